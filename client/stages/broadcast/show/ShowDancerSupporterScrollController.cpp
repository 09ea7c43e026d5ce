/*
 * Builds the list of those who may dance along and draws its rows. MakeList joins the family
 * members from the network store with the supporters from the table, LoadData sorts them and hands
 * them to the table view, and each row asks the ShowDancer above it whether it is selected. A
 * click goes to that same ShowDancer, which changes the slots and refreshes the list.
 */
#include "client/stages/broadcast/show/ShowDancerSupporterScrollController.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/NpcTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/stages/broadcast/show/ShowDancer.h"
#include "client/stages/broadcast/show/ShowDancerNetData.h"
#include "client/stages/broadcast/show/SupporterUtility.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

using enum ShowDancerTargetType;

DESCRIBE(ShowDancerSupporterScrollController)
DESCRIBE(ShowDancerSupporterScrollItem, _profile, _dancerGradeImage, _nickNameText, _labelText, _selectObject,
         OnClickItem)

static std::vector<ShowDancerFamSupprotInfo> MakeList(int myDancerGrade) {
    std::vector<ShowDancerFamSupprotInfo> list;
    for (const auto& member : NetDataManager::ShowDancerNetData().FamUserInfoDataList) {
        const auto& user = member.FamUserInfo.UserInfo;
        list.push_back({FamMember, user.UserSeq, user.UserGrade, user.UserNick});
    }
    // Every row of the table is offered, with a grade that depends on the player's own.
    for (TableRow<SupporterCSVData> row : CSVDataManager::SUPPORTER)
        list.push_back({Supporter, row->Index, row->GetSupporterDancerGrade(myDancerGrade), row->NpcName()});
    return list;
}

void ShowDancerSupporterScrollController::LoadData(int myDancerGrade) {
    std::vector<ShowDancerFamSupprotInfo> list = MakeList(myDancerGrade);
    std::ranges::stable_sort(list, {}, [](const ShowDancerFamSupprotInfo& supporter) {
        // Sorts by type, then by grade from high to low, then by name. The minus turns the order
        // round: grades 12 and 5 become -12 and -5, so 12 comes first.
        return std::tuple(supporter.SupportType, -supporter.Grade, supporter.NickName);
    });
    TableViewController::LoadData(std::move(list));
    ResetScrollPosition();
}

void ShowDancerSupporterScrollItem::UpdateContent(const ShowDancerFamSupprotInfo& supporter) {
    // Kept for the click, which comes later and has no argument of its own.
    _supporter = supporter;
    if (supporter.SupportType == FamMember)
        ShowFamMember();
    else
        ShowSupporter();
    // The row must lie beneath a ShowDancer. The mark is read from the slots on each update, so
    // the row keeps no selection of its own.
    _selectObject->SetActive(GetComponentInParent<ShowDancer>()->IsSelectSupporter(supporter));
}

void ShowDancerSupporterScrollItem::ShowFamMember() {
    // The list entry has only number, grade and name; picture, gender and level come from the
    // stored member.
    const auto* member = NetDataManager::ShowDancerNetData().GetShowDancerFamInfo(_supporter.Value);
    if (!member) return;
    const auto& user = member->FamUserInfo.UserInfo;
    _nickNameText->SetText(user.UserNick);
    _labelText->SetText(LanguageUtility::GetDescription("broadcast_friend"));
    DancerGradeUtility::SetSpriteDancerGrade(_dancerGradeImage, user.UserGrade);
    _profile->SetProfile(user.ProfileInfo, user.UserSeq, user.AvatarGender,
                         /*useFrame=*/true, /*useLevel=*/true, user.Level);
}

void ShowDancerSupporterScrollItem::ShowSupporter() {
    _nickNameText->SetText(_supporter.NickName);
    _labelText->SetText(LanguageUtility::GetDescription("broadcast_support"));
    DancerGradeUtility::SetSpriteDancerGrade(_dancerGradeImage, _supporter.Grade);
    // A supporter has no level in the list entry, so the row shows the player's own.
    _profile->SetProfile_Custom(SupporterUtility::GetSupporterProfileSprite(_supporter.Value), /*useFrame=*/true,
                                /*frameIndex=*/0, /*useLevel=*/true, NetDataManager::PlayerData().Level);
}

void ShowDancerSupporterScrollItem::OnClickItem() {
    // Passes a copy, since OnSelectSupporter refreshes the list before it returns, and an update
    // of this row assigns _supporter again.
    GetComponentInParent<ShowDancer>()->OnSelectSupporter(ShowDancerFamSupprotInfo(_supporter));
}
