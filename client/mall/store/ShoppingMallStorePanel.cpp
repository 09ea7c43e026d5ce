#include "client/mall/store/ShoppingMallStorePanel.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/CostumeUtility.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/mall/ShoppingMallGradeUtility.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/mall/ShoppingMallProductUtility.h"
#include "client/mall/grade/PopBlackMembership.h"
#include "client/mall/store/ShoppingMallStoreScrollController.h"
#include "client/mall/tutorial/TutorialSenario_ShoppingMall.h"
#include "client/net/NetDataManager.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/widgets/CommonDropDown.h"
#include "engine/core/Random.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ShoppingMallStorePanel, _sortDropdown, _findInputField, _findOnObject, _findOffObject, _scrollTopObject,
         _emptyItemObject, _notFoundObject, _vipMemberObject, _emptyItemText, _scrollController, _vipUserProfile,
         _vipHostObject, _vipUserGradeText, _vipUserNickText, OnDropdownChangedSort, OnInputField_Find,
         OnClickFindModeOff, OnClickBlackMembership, OnClickVipMemberViewClose)

using ShoppingMallStoreUtility::ItemList;
using Sort = ShoppingMallUtility::SortType;

void ShoppingMallStorePanel::SetStorePanel(ItemList costumeList, CategoryTabType categoryTab, CostumeTabType costumeTab,
                                           bool resetScrollPosition, bool appearAction) {
    if (categoryTab != _categoryTab) _findMsg.clear();
    _costumeList = std::move(costumeList);
    _categoryTab = categoryTab;
    _costumeTab = costumeTab;
    InitDropdown();
    UpdateScrollItem(resetScrollPosition, appearAction);
}

void ShoppingMallStorePanel::InitDropdown() {
    std::vector<std::string> texts;
    for (int sort = static_cast<int>(Sort::Normal); sort < static_cast<int>(Sort::Max); ++sort)
        texts.push_back(ShoppingMallUtility::ToStringSortLanguage(static_cast<Sort>(sort)));
    _sortDropdown->SetTexts(texts);
    _sortDropdown->SetValueWithoutNotify(static_cast<int>(_curDefaultSortType) - 1);
}

void ShoppingMallStorePanel::OnDropdownChangedSort(int sortIndex) {
    _curDefaultSortType = static_cast<Sort>(sortIndex + 1);
    UpdateScrollItem(/*resetScrollPosition=*/true, /*appearAction=*/false);
}

void ShoppingMallStorePanel::OnInputField_Find(const std::string& msg) {
    _findMsg = ShoppingMallStoreUtility::WithoutBlanks(msg);
    UpdateScrollItem(/*resetScrollPosition=*/true, /*appearAction=*/false);
}

void ShoppingMallStorePanel::UpdateScrollItem(bool resetScrollPosition, bool appearAction) {
    _findInputField->SetTextWithoutNotify(_findMsg);
    _findOnObject->SetActive(_findMsg.empty());
    _findOffObject->SetActive(!_findMsg.empty());
    ItemList shown = ShoppingMallStoreUtility::UpdateSortList(
        _curDefaultSortType, ShoppingMallStoreUtility::FindItemList(_costumeList, _findMsg));
    AddTutorialItem(shown);
    if (shown.empty()) {
        _emptyItemText->SetText(LanguageUtility::GetDescription(
            ShoppingMallStoreUtility::GetEmptyView_Text(_categoryTab, _costumeTab)));
        return SetViewMode(_costumeList.empty() ? ViewModeType::Empty : ViewModeType::NotFound);
    }
    SetViewMode(ViewModeType::ScrollView);
    _scrollController->LoadData(shown, resetScrollPosition);
    if (appearAction) _scrollController->AppearAction();
}

// The present lies on top until the player has taken it.
void ShoppingMallStorePanel::AddTutorialItem(ItemList& list) const {
    auto tutorial = TutorialUtility::GetTutorial<TutorialSenario_ShoppingMall>(TutorialType::ShoppingMall);
    const bool isMyGender = _costumeList.empty() || _costumeList.front().isMyGender;
    if (!tutorial || tutorial->CostumeBuySucc || !isMyGender ||
        !TutorialUtility::HasTutorial(TutorialType::ShoppingMall, /*checkPlay=*/true))
        return;
    if (TableRow<CostumeCSVData> present = CostumeUtility::GetTutorialCostumeTableData())
        list.insert(list.begin(), {.costumeTableData = present,
                                   .badge = ShoppingMallProductUtility::GetCostumeBadge(present->Index),
                                   .isMyGender = true});
}

void ShoppingMallStorePanel::SetViewMode(ViewModeType view) {
    _scrollTopObject->SetActive(view != ViewModeType::Empty);
    _emptyItemObject->SetActive(view == ViewModeType::Empty);
    _notFoundObject->SetActive(view == ViewModeType::NotFound);
    _scrollController->GetObject().SetActive(view == ViewModeType::ScrollView);
    _vipMemberObject->SetActive(view == ViewModeType::VipMember);
    if (view == ViewModeType::VipMember) UpdateVipMemberProfile();
}

// ---- For members only

void ShoppingMallStorePanel::UpdateVipMemberProfile() {
    const auto& members = NetDataManager::ShoppingMallInfoNetData().TodayBlackMemberList;
    _vipHostObject->SetActive(members.empty());
    _vipUserProfile->GetObject().SetActive(!members.empty());
    if (members.empty()) {
        _vipUserGradeText->SetText(LanguageUtility::GetDescription("mall_member_today"));
        return _vipUserNickText->SetText(LanguageUtility::GetDescription("mall_member_host"));
    }
    const auto& member = Random::Pick(members);
    _vipUserProfile->SetProfile(member.NetUserInfo, /*useLevel=*/false);
    _vipUserGradeText->SetText(ShoppingMallGradeUtility::GetGradeLanguage(member.GradeType, /*kr=*/false));
    _vipUserNickText->SetText(member.NetUserInfo.UserNick);
}

void ShoppingMallStorePanel::OnClickBlackMembership() {
    if (Ref<PopBlackMembership> popup = PopBlackMembership::CreatePopup()) popup->Open();
}

void ShoppingMallStorePanel::OnClickVipMemberViewClose() {
    UpdateScrollItem(/*resetScrollPosition=*/false, /*appearAction=*/false);
}
