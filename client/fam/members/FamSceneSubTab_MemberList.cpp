/*
 * Runs the member tab: it sorts the list, switches between normal and management mode, and opens
 * the way to the waiting list and out of the fam. The sort column, direction and mode live here;
 * the scroll controller receives the first two with each load, and the rows ask for the mode while
 * they are drawn. Opening the tab requests fresh members, and the answers to the registered
 * packets come back through UpdateUI.
 */
#include "client/fam/members/FamSceneSubTab_MemberList.h"

#include "client/app/language/LanguageUtility.h"
#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamNoticeNetData.h"
#include "client/fam/FamPacket.h"
#include "client/fam/FamUtility.h"
#include "client/fam/members/PopFamWaitUserList.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(FamSceneSubTab_MemberList::SortInfo, _sortType, _ascIconObject, _desIconObject)
DESCRIBE(FamSceneSubTab_MemberList, _sortTabs, _scrollController, _memberCountText, _memberManagementBtn,
         _waitUserListBtn, _memberManagementCompleteBtn, _waitUserNoticeIconObject, OnClickSort,
         OnClickMemberManagement, OnClickMemberManagementComplete, OnClickWaitUserList, OnClickLeaveFam)

using FamUtility::CheckPermission;
using FamUtility::ManagementType;

void FamSceneSubTab_MemberList::Open() {
    _sortAscending = false;
    // Clearing the column makes the next call see a new one. If MemberInfo were still set from the
    // last visit, the same call would count as a second click and turn the order to ascending.
    _sortTabType = FamMemberSortType::None;
    SetSortList(FamMemberSortType::MemberInfo);
    FamSceneSubTab::Open();
    _scrollController->ResetScrollPosition();
    SetViewMode(ViewModeType::Normal);
    PacketManager::GetPacketProc<FamPacket>().RequestFamUserInfo(); // no notice says who has come or left
}

void FamSceneSubTab_MemberList::UpdateUI() {
    const FamInfo& fam = NetDataManager::FamJoinNetData().Fam;
    _scrollController->LoadMembers(_sortTabType, _sortAscending);
    _memberCountText->SetText(LanguageUtility::GetDescriptionFormat("fam_we_excessive", fam.CurrUser, fam.MaxUser));
    UpdateManagedBtnGroup();
    // Runs after the new list is loaded, so the rows are refreshed with the current members and
    // the mode that is really allowed.
    SetViewMode(_curViewMode); // the player may have lost his position
}

void FamSceneSubTab_MemberList::SetViewMode(ViewModeType viewMode) {
    // Management mode is granted only with the right to kick. Without it the request falls back to
    // Normal, which is how a player who loses that right is taken out of the mode.
    const bool isManagement = viewMode == ViewModeType::Management && CheckPermission(ManagementType::MemberKick);
    // Must be set before RefreshContentList, because each row reads IsManagement() to choose
    // between buttons and connection state.
    _curViewMode = isManagement ? ViewModeType::Management : ViewModeType::Normal;
    _memberManagementBtn->GetObject().SetActive(!isManagement);
    _memberManagementCompleteBtn->GetObject().SetActive(isManagement);
    _scrollController->RefreshContentList();
}

void FamSceneSubTab_MemberList::UpdateManagedBtnGroup() {
    const bool mayManage = CheckPermission(ManagementType::MemberKick);
    _memberManagementBtn->SetInteractable(mayManage);
    _memberManagementCompleteBtn->SetInteractable(mayManage);
    const auto joinType = NetDataManager::FamJoinNetData().Fam.FamJoinType;
    // The waiting list exists for the player only where joining needs approval; there the button
    // is visible to everybody, but can be pressed only with the permission below.
    _waitUserListBtn->GetObject().SetActive(joinType == SharedDefine_Fam::FamJoinType::Approval);
    _waitUserListBtn->SetInteractable(CheckPermission(ManagementType::WaitUserAcceptAndRejeck));
    _waitUserNoticeIconObject->SetActive(
        NetDataManager::FamNoticeNetData().CheckNotice_JoinWaitUserList(/*checkUserCount=*/true));
}

void FamSceneSubTab_MemberList::SetSortList(FamMemberSortType sortType) {
    // A new column starts descending, and the same column flips. From DailyFamPoint descending,
    // another click on it gives ascending, while a click on WeeklyFamPoint gives descending. The
    // old column is compared here, so it may be overwritten only afterwards.
    _sortAscending = sortType == _sortTabType && !_sortAscending;
    _sortTabType = sortType;
    for (const SortInfo& tab : _sortTabs) {
        // One arrow at most is lit per tab, and none on the tabs that are not in force.
        const bool isInForce = tab._sortType == sortType;
        tab._ascIconObject->SetActive(isInForce && _sortAscending);
        tab._desIconObject->SetActive(isInForce && !_sortAscending);
    }
}
void FamSceneSubTab_MemberList::OnClickSort(FamMemberSortType sortType) {
    // Comes before UpdateUI, which loads the members with the column and direction set here.
    SetSortList(sortType);
    _scrollController->ResetScrollPosition();
    UpdateUI();
}

void FamSceneSubTab_MemberList::OnClickWaitUserList() {
    if (auto popup = PopFamWaitUserList::CreatePopup()) popup->Open();
}
void FamSceneSubTab_MemberList::OnClickLeaveFam() {
    // Only the wording of the question depends on this; the request is the same.
    const bool isLast = NetDataManager::FamJoinNetData().Fam.CurrUser <= 1;
    MessageBoxUtility::MessageBoxConfirmCancel(
        LanguageUtility::GetDescription(isLast ? "fam_leave_last_warning" : "fam_leave_warning"),
        [] { PacketManager::GetPacketProc<FamPacket>().RequestLeaveFam(); });
}
