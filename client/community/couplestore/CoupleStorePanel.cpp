/*
 * Keeps the full list of a tab and shows a searched and sorted copy of it. A new list, a search or
 * another sort order leads to UpdateScrollItem, which starts from the full list again, so an
 * earlier search loses nothing.
 */
#include "client/community/couplestore/CoupleStorePanel.h"

#include "client/community/couplestore/CoupleStoreScrollController.h"
#include "engine/ui/Dropdown.h"

DESCRIBE(CoupleStorePanel, _sortDropdown, _scrollController, OnDropdownChangedSort)

void CoupleStorePanel::InitDropdown() { _sortDropdown->SetTexts(ShoppingMallUtility::SortTexts()); }

void CoupleStorePanel::SetStorePanel(CoupleStoreListUtility::ItemList costumeList, bool resetScrollPosition,
                                     bool appearAction) {
    _costumeList = std::move(costumeList);
    UpdateScrollItem(resetScrollPosition, appearAction);
}

void CoupleStorePanel::UpdateScrollItem(bool resetScrollPosition, bool appearAction) {
    if (_costumeList.empty()) return SetViewMode(ViewModeType::Empty);
    CoupleStoreListUtility::ItemList found = CoupleStoreListUtility::FindItemList(_costumeList, FindMsg());
    if (found.empty()) return SetViewMode(ViewModeType::NotFound);
    CoupleStoreListUtility::SortItemList(found, _curDefaultSortType);
    SetViewMode(ViewModeType::ScrollView);
    // The cells have to be filled before AppearAction, which animates the cells it finds at that
    // moment.
    _scrollController->LoadItems(found);
    if (resetScrollPosition) _scrollController->ResetScrollPosition();
    if (appearAction) _scrollController->AppearAction();
}

void CoupleStorePanel::OnDropdownChangedSort(int sortIndex) {
    // The dropdown counts from 0 and the sort types here from 1, so index 0 becomes value 1. The
    // texts from SortTexts must follow the order of the enum.
    _curDefaultSortType = static_cast<ShoppingMallUtility::CostumeSortType>(sortIndex + 1);
    UpdateScrollItem(/*resetScrollPosition=*/true, /*appearAction=*/false);
}
