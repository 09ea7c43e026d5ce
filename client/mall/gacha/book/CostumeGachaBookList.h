/*
 * Lists gacha machines for the two screens that fill it, the book and the list of machines to open
 * again. Both call Initialize first and then ShowMachines with table rows; Of turns a row into an
 * item that keeps the title, progress and flags for the cells. Search and Sort are static and work
 * on the items they are given, without touching the state of the list.
 */
#pragma once

#include "client/mall/gacha/CostumeGachaUtility.h"
#include "client/ui/lists/TableViewGrid.h"

class Dropdown;
class Image;
class SearchField;
class Slider;
class TextLabel;

// A machine of the list, as it was when the list was loaded.
struct CostumeGachaBookItem {
    CostumeGachaUtility::MasterRow masterTableData;
    std::string Title;
    int Percent = 0;
    bool CanComplete = false, IsComplete = false;
    // Compares all fields, so two items of the same machine differ as soon as the percentage or a
    // flag has changed.
    friend bool operator==(const CostumeGachaBookItem&, const CostumeGachaBookItem&) = default;

    static CostumeGachaBookItem Of(const CostumeGachaUtility::MasterRow& machine);
};

// Its page opens at a touch.
class CostumeGachaBookCell : public TableViewCell<CostumeGachaBookItem> {
    COMPONENT(CostumeGachaBookCell, TableViewCell<CostumeGachaBookItem>)
public:
    void UpdateContent(const CostumeGachaBookItem& item) override;

private:
    void OnClickSelect();

    Ref<Image> _costumeGachaBgImage;
    Ref<TextLabel> _costumeGachaTitleText, _curGaugeText;
    Ref<Slider> _curGaugeImage;
    Ref<SceneObject> _percentGaugeGroup, _noticeObject, _completeObject, _lockObject;
    int64_t _masterIndex = 0;
};

class CostumeGachaBookRow : public TableViewRow<CostumeGachaBookItem> {
    COMPONENT(CostumeGachaBookRow, TableViewRow<CostumeGachaBookItem>)
};

class CostumeGachaBookGrid : public TableViewGrid<CostumeGachaBookItem> {
    COMPONENT(CostumeGachaBookGrid, TableViewGrid<CostumeGachaBookItem>)
};

// Machines that can be searched by their titles and sorted. The template `Popup/CostumeGacha/MachineList` has all of
// it.
class CostumeGachaBookList : public CommonBehaviour {
    COMPONENT(CostumeGachaBookList, CommonBehaviour)
public:
    // Without explicit values these run from 0 to 3 in this order; one put in between would shift
    // those after it.
    enum class SortType { None, Index, Percent, Name };

    void Initialize(); // the newest first, and no search
    void ShowMachines(const std::vector<CostumeGachaUtility::MasterRow>& machines, bool resetScrollPosition);

    // Takes the items by value: a caller that passes its own vector keeps it whole, and can search
    // it again for another title.
    static std::vector<CostumeGachaBookItem> Search(std::vector<CostumeGachaBookItem> items, std::string_view title);
    static std::vector<CostumeGachaBookItem> Sort(SortType sortType, std::vector<CostumeGachaBookItem> items);

private:
    void UpdateCostumeGachaScrollUI(bool resetScrollPosition);
    void OnDropdownChangedSort(int sortIndex);
    // Goes back to the top, since a position within the former result means nothing in the new
    // one.
    void OnSearch() { UpdateCostumeGachaScrollUI(/*resetScrollPosition=*/true); }

    Ref<CostumeGachaBookGrid> _costumeGachaScrollController;
    Ref<SceneObject> _emptyObject;
    Ref<SearchField> _search;
    Ref<Dropdown> _sortDropdown;
    SortType _curSortType = SortType::Index;
    std::vector<CostumeGachaBookItem> _curCostumeGachaList;
};
