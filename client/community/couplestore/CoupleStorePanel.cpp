#include "client/community/couplestore/CoupleStorePanel.h"

#include "client/community/couplestore/CoupleStoreScrollController.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"

DESCRIBE(CoupleStorePanel, _sortDropdown, _findInputField, _findOnObject, _findOffObject, _scrollTopObject,
         _emptyItemObject, _notFoundObject, _scrollController, OnDropdownChangedSort, OnInputField_Find,
         OnClickFindModeOff)

void CoupleStorePanel::InitDropdown() {
    std::vector<std::string> names;
    for (int type = static_cast<int>(ShoppingMallUtility::SortType::Normal);
         type < static_cast<int>(ShoppingMallUtility::SortType::Max); ++type)
        names.push_back(ShoppingMallUtility::ToStringSortLanguage(static_cast<ShoppingMallUtility::SortType>(type)));
    _sortDropdown->SetTexts(names);
}

void CoupleStorePanel::SetStorePanel(CoupleStoreListUtility::ItemList costumeList, bool resetScrollPosition,
                                     bool appearAction) {
    _costumeList = std::move(costumeList);
    UpdateScrollItem(resetScrollPosition, appearAction);
}

void CoupleStorePanel::UpdateScrollItem(bool resetScrollPosition, bool appearAction) {
    _findInputField->SetTextWithoutNotify(_findMsg);
    _findOnObject->SetActive(_findMsg.empty());
    _findOffObject->SetActive(!_findMsg.empty());
    if (_costumeList.empty()) return SetViewMode(ViewModeType::Empty);
    CoupleStoreListUtility::ItemList found = CoupleStoreListUtility::FindItemList(_costumeList, _findMsg);
    if (found.empty()) return SetViewMode(ViewModeType::NotFound);
    CoupleStoreListUtility::SortItemList(found, _curDefaultSortType);
    SetViewMode(ViewModeType::ScrollView);
    _scrollController->LoadItems(found);
    if (resetScrollPosition) _scrollController->ResetScrollPosition();
    if (appearAction) _scrollController->AppearAction();
}

void CoupleStorePanel::SetViewMode(ViewModeType view) {
    _scrollTopObject->SetActive(view != ViewModeType::Empty);
    _emptyItemObject->SetActive(view == ViewModeType::Empty);
    _notFoundObject->SetActive(view == ViewModeType::NotFound);
    _scrollController->GetObject().SetActive(view == ViewModeType::ScrollView);
}

void CoupleStorePanel::OnDropdownChangedSort(int sortIndex) {
    _curDefaultSortType = static_cast<ShoppingMallUtility::SortType>(sortIndex + 1);
    UpdateScrollItem(/*resetScrollPosition=*/true, /*appearAction=*/false);
}

void CoupleStorePanel::OnInputField_Find(const std::string& msg) {
    _findMsg = msg;
    std::erase(_findMsg, ' ');
    UpdateScrollItem(/*resetScrollPosition=*/true, /*appearAction=*/false);
}
