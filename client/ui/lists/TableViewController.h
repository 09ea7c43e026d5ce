#pragma once

#include "client/ui/lists/TableView.h"
#include "client/ui/lists/TableViewCell.h"

// A list of items, each shown by a TableViewCell<T>. A screen derives its list from this, says how high a row is, and
// loads it:
//
//     class MailList : public TableViewController<MailInfo> {
//         COMPONENT(MailList, TableViewController<MailInfo>)
//         float CellHeightAtIndex(int) override { return _baseHeight; }
//         float _baseHeight = 88;
//     };
//     _mailList->LoadData(mails);
//
// Items that are compared (to find them again) need an operator ==.
template <class T> class TableViewController : public TableView {
public:
    // Shows these items instead of what was there. The place of the content stays as far as there is one.
    void LoadData(std::vector<T> items) {
        _tableData = std::move(items);
        UpdateContents();
    }
    // The same for items that come and go by themselves: the first one that the player sees and that is still there
    // keeps its place under his finger.
    void LoadDataInPlace(std::vector<T> items) {
        std::vector<std::pair<T, float>> seen;
        for (const Ref<TableCell>& cell : Cells())
            if (IsSeen(*cell)) seen.emplace_back(_tableData[cell->DataIndex()], PlaceOf(*cell));
        _tableData = std::move(items);
        for (const auto& [item, place] : seen) {
            const int index = IndexOf(_tableData, item);
            if (index < 0) continue;
            MoveContent(PlaceAtIndex(index) - place);
            break;
        }
        UpdateContents();
    }
    const std::vector<T>& TableData() const { return _tableData; }

    // Draws the cells of this item again.
    void RefreshContent(TableItem<T> content) {
        for (const Ref<TableCell>& cell : Cells())
            if (int index = cell->DataIndex(); HasItem(index) && _tableData[index] == content) cell->RefreshContent();
    }
    // Tells every cell which item is selected, also those that come into sight later.
    virtual void SelectContent(TableItem<T> selectIndex) {
        _selected = selectIndex;
        for (const Ref<TableCell>& cell : Cells()) CellOf(*cell).SelectContent(selectIndex);
    }

    // The items that are folded out; how high that makes them is up to CellHeightAtIndex.
    const std::vector<T>& FoldoutUIIndexList() const { return _foldoutUIIndex; }

protected:
    void SortingCell(SortingCellType type, TableItem<T> item) { SortingCellAtIndex(type, IndexOf(_tableData, item)); }
    void Foldoutindex(TableItem<T> item) {
        int index = IndexOf(_foldoutUIIndex, item);
        if (index < 0)
            _foldoutUIIndex.push_back(item);
        else
            _foldoutUIIndex.erase(_foldoutUIIndex.begin() + index);
    }

    std::vector<T> _tableData;

private:
    static int IndexOf(const std::vector<T>& items, TableItem<T> item) {
        auto found = std::find(items.begin(), items.end(), item);
        return found == items.end() ? -1 : static_cast<int>(found - items.begin());
    }
    TableViewCell<T>& CellOf(TableCell& cell) const {
        if (auto* own = dynamic_cast<TableViewCell<T>*>(&cell)) return *own;
        ThrowWrongCell(cell);
    }
    int ItemCount() const override { return static_cast<int>(_tableData.size()); }
    void FillCell(TableCell& cell) override {
        TableViewCell<T>& own = CellOf(cell);
        own.UpdateContent(_tableData[cell.DataIndex()]);
        if (_selected) own.SelectContent(*_selected);
    }

    std::optional<T> _selected;
    std::vector<T> _foldoutUIIndex;
};
