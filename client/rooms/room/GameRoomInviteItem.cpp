/*
 * Fills one row of the invite list from a shared invitee record and passes a press of its button
 * on to the popup. The row keeps the record it was last given, so the press acts on that very
 * object and not on a copy.
 */
#include "client/rooms/room/GameRoomInviteItem.h"

#include "client/avatar/profile/UserProfileUI.h"
#include "client/fam/FamJoinNetData.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/rooms/room/GameRoomInvitePop.h"
#include "engine/ui/Selectable.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(GameRoomInviteItem, _gameRoomInvitePop, _userProfileUI, _famMasterObject, _coupleObject, _gradeImage,
         _nickNameText, _inviteButton, OnClickInvite)
DESCRIBE(GameRoomInviteList)

static bool IsFamMaster(int64_t userSeq) {
    // A user who isn't found among the members gives null here and so doesn't count as the master.
    const FamUserInfo* member = NetDataManager::FamJoinNetData().GetMemberInfo(userSeq);
    return member && member->FamPosition == SharedDefine_Fam::FamPosition::Master;
}

void GameRoomInviteItem::UpdateContent(const std::shared_ptr<GameRoomInvitee>& user) {
    _user = user;
    _userProfileUI->SetProfile(user->User, /*useLevel=*/true);
    _famMasterObject->SetActive(IsFamMaster(user->User.UserSeq));
    _coupleObject->SetActive(NetDataManager::PlayerData().Couple.IsPartner(user->User.UserSeq));
    DancerGradeUtility::SetSpriteDancerGrade(_gradeImage, user->User.UserGrade);
    _nickNameText->SetText(user->User.UserNick);
    _inviteButton->SetInteractable(user->CanBeInvited);
}

void GameRoomInviteItem::OnClickInvite() {
    _gameRoomInvitePop->Invite(*_user);
    // Invite clears CanBeInvited in the record but doesn't redraw this row, so the button is
    // switched off here as well.
    _inviteButton->SetInteractable(false);
}
