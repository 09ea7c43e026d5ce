#pragma once

#include "client/community/couplestore/CoupleStoreListUtility.h"
#include "client/ui/lists/SearchPanel.h"

class CoupleStoreScrollController;
class Dropdown;

// The couple costumes of a tab, which can be sorted and searched.
class CoupleStorePanel : public SearchPanel {
    COMPONENT(CoupleStorePanel, SearchPanel)
public:
    void InitDropdown();
    void SetStorePanel(CoupleStoreListUtility::ItemList costumeList, bool resetScrollPosition, bool appearAction);
    using SearchPanel::ClearSearch; // another category has been opened

protected:
    void UpdateScrollItem(bool resetScrollPosition, bool appearAction) override;

private:
    void OnDropdownChangedSort(int sortIndex);

    Ref<Dropdown> _sortDropdown;
    Ref<CoupleStoreScrollController> _scrollController;

    CoupleStoreListUtility::CostumeSortType _curDefaultSortType = CoupleStoreListUtility::CostumeSortType::Normal;
    CoupleStoreListUtility::ItemList _costumeList;
};
