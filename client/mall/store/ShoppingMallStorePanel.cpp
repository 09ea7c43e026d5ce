/*
 * Turns the list it is given into the one that is seen. SetStorePanel stores the full list and the
 * tabs; UpdateScrollItem then searches, sorts, adds the tutorial's present and chooses between the
 * list and an empty view. A new order or the closing of the members' view runs the same step again
 * on the stored list, which stays whole, so nothing has to be picked anew.
 */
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
#include "engine/ui/TextLabel.h"

DESCRIBE(ShoppingMallStorePanel, _sortDropdown, _vipMemberObject, _emptyItemText, _scrollController, _vipUserProfile,
         _vipHostObject, _vipUserGradeText, _vipUserNickText, OnDropdownChangedSort, OnClickBlackMembership,
         OnClickVipMemberViewClose)

using ShoppingMallStoreUtility::ItemList;
using Sort = ShoppingMallUtility::CostumeSortType;

void ShoppingMallStorePanel::SetStorePanel(ItemList costumeList, CategoryTabType categoryTab, CostumeTabType costumeTab,
                                           bool isMyGender, bool resetScrollPosition, bool appearAction) {
    // Compared before _categoryTab is overwritten below. A search lasts while he changes the
    // costume tab and ends when he changes the shop.
    if (categoryTab != _categoryTab) ClearSearch();
    _costumeList = std::move(costumeList);
    _categoryTab = categoryTab;
    _costumeTab = costumeTab;
    _isMyGender = isMyGender;
    InitDropdown();
    UpdateScrollItem(resetScrollPosition, appearAction);
}

void ShoppingMallStorePanel::InitDropdown() {
    _sortDropdown->SetTexts(ShoppingMallUtility::SortTexts());
    // Rows count from 0 and the sort types offered from 1: value 3 is row 2, and
    // OnDropdownChangedSort adds the one back.
    _sortDropdown->SetValueWithoutNotify(static_cast<int>(_curDefaultSortType) - 1);
}

void ShoppingMallStorePanel::OnDropdownChangedSort(int sortIndex) {
    _curDefaultSortType = static_cast<Sort>(sortIndex + 1);
    UpdateScrollItem(/*resetScrollPosition=*/true, /*appearAction=*/false);
}

void ShoppingMallStorePanel::UpdateScrollItem(bool resetScrollPosition, bool appearAction) {
    // Whatever brings the list back, be it a tab, a new order or the close button, also puts the
    // members' view away.
    _vipMemberObject->SetActive(false);
    ItemList shown = ShoppingMallStoreUtility::UpdateSortList(
        _curDefaultSortType, ShoppingMallStoreUtility::FindItemList(_costumeList, FindMsg()));
    // After search and order, so that neither can drop the present or move it from the top.
    AddTutorialItem(shown);
    if (shown.empty()) {
        _emptyItemText->SetText(
            LanguageUtility::GetDescription(ShoppingMallStoreUtility::GetEmptyView_Text(_categoryTab, _costumeTab)));
        // Tells an empty shop from an empty search: 12 costumes of which none fits give NotFound,
        // no costumes at all give Empty.
        return SetViewMode(_costumeList.empty() ? ViewModeType::Empty : ViewModeType::NotFound);
    }
    SetViewMode(ViewModeType::ScrollView);
    _scrollController->LoadData(shown, resetScrollPosition);
    if (appearAction) _scrollController->AppearAction();
}

// The present lies on top until the player has taken it.
void ShoppingMallStorePanel::AddTutorialItem(ItemList& list) const {
    auto tutorial = TutorialUtility::GetTutorial<TutorialSenario_ShoppingMall>(TutorialType::ShoppingMall);
    // No present once it has been bought, for the other gender, or when the tutorial isn't on.
    if (!tutorial || tutorial->CostumeBuySucc || !_isMyGender ||
        !TutorialUtility::HasTutorial(TutorialType::ShoppingMall, /*checkPlay=*/true))
        return;
    if (TableRow<CostumeCSVData> present = CostumeUtility::GetTutorialCostumeTableData())
        list.insert(list.begin(), {.costumeTableData = present,
                                   .badge = ShoppingMallProductUtility::GetCostumeBadge(present->Index),
                                   .isMyGender = true});
}

// ---- For members only

void ShoppingMallStorePanel::ShowVipMember() {
    SetViewMode(ViewModeType::None);
    _vipMemberObject->SetActive(true);
    const auto& members = NetDataManager::ShoppingMallInfoNetData().TodayBlackMemberList;
    _vipHostObject->SetActive(members.empty());
    _vipUserProfile->GetObject().SetActive(!members.empty());
    // Picking needs at least one member, so without any the host's texts end the method here.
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
    // The stored list and the order are as they were, so he comes back to where he left it.
    UpdateScrollItem(/*resetScrollPosition=*/false, /*appearAction=*/false);
}
