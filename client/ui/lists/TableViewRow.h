#pragma once

#include "client/ui/lists/TableViewCell.h"

// A row of a grid. Its item is a list, of which each of its own cells shows one element; those left over are hidden.
// The template has the first cell; the others are copies. All share the width of the row.
template <class T> class TableViewRow : public TableViewCell<std::vector<T>> {
    COMPONENT_TEMPLATE(TableViewRow, TableViewCell<std::vector<T>>, _cell, _columnCount, _spacing)
public:
    int ColumnCount() const { return _columnCount; }

    void UpdateContent(const std::vector<T>& items) override {
        MakeCells();
        for (size_t i = 0; i < _cells.size(); ++i) {
            bool isShown = i < items.size();
            _cells[i]->onRecycled();
            if (!isShown && _cells[i]->GetObject().IsActiveSelf()) _cells[i]->DisableContent();
            _cells[i]->GetObject().SetActive(isShown);
            if (isShown) _cells[i]->UpdateContent(items[i]);
        }
    }
    // The selected element alone, in a list.
    void SelectContent(const std::vector<T>& selected) override {
        for (const Ref<TableViewCell<T>>& cell : _cells)
            if (!selected.empty()) cell->SelectContent(selected.front());
    }
    void RefreshContent() override {
        for (const Ref<TableViewCell<T>>& cell : _cells)
            if (cell->GetObject().IsActiveSelf()) cell->RefreshContent();
    }
    void DisableContent() override {
        for (const Ref<TableViewCell<T>>& cell : _cells) {
            cell->onRecycled();
            cell->DisableContent();
        }
    }

private:
    void MakeCells() {
        if (!_cells.empty()) return;
        _cells.push_back(_cell.template As<TableViewCell<T>>());
        while (static_cast<int>(_cells.size()) < _columnCount)
            _cells.push_back(Instantiate(_cells.front(), _cell->GetObject().Parent()));
        for (int i = 0; i < _columnCount; ++i) PlaceAt(i, _cells[i]->GetRect());
    }
    void PlaceAt(int column, RectTransform& rect) const {
        float count = static_cast<float>(_columnCount), low = rect.OffsetMin().y, high = rect.OffsetMax().y;
        rect.SetAnchorMin({column / count, rect.AnchorMin().y});
        rect.SetAnchorMax({(column + 1) / count, rect.AnchorMax().y});
        rect.SetOffsetMin({column * _spacing / count, low});
        rect.SetOffsetMax({(column + 1 - count) * _spacing / count, high});
    }

    Ref<TableCell> _cell;
    int _columnCount = 1;
    float _spacing = 16; // between them
    std::vector<Ref<TableViewCell<T>>> _cells;
};
