/*
 * Lists the friends who are in a game room or a channel, and lets the player follow one into a
 * room. The controller passes on only user numbers in sorted order; each item looks up the
 * friend's record when it gets its number, and hands the number to the current scene on a tap.
 */
#include "client/social/friends/FriendRoomListScrollController.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneBase.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/rooms/IGameRoomHall.h"
#include "client/social/friends/FriendNetData.h"
#include "engine/ui/Selectable.h"
#include "engine/ui/TextLabel.h"

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

DESCRIBE(FriendRoomListScrollItem, _gradeImage, _nickNameText, _userProfileUI, _onObject, _offObject, _stateText,
         _channelText, _joinButton, OnClickFriendJoin)
DESCRIBE(FriendRoomListScrollController, _emptyUIGroup)

void FriendRoomListScrollItem::UpdateContent(int64_t friendUserID) {
    // Kept for OnClickFriendJoin, which has nothing else to tell it whom to follow.
    _currentFriendUSerID = friendUserID;
    const Messages::UserFriendInfo* user = NetDataManager::FriendNetData().GetFriendInfo(friendUserID);
    if (!user) return; // no longer a friend
    DancerGradeUtility::SetSpriteDancerGrade(_gradeImage, user->UserGrade);
    _nickNameText->SetText(user->UserNick);
    _userProfileUI->SetProfile(*user, /*useLevel=*/true);
    // Friends in a channel are listed too, but only one in a game room can be followed, so this
    // one test drives the on and off marks, both texts and the button.
    const bool isInRoom = user->Session.Type == SessionLocationType::GameRoom;
    _onObject->SetActive(isInRoom);
    _offObject->SetActive(!isInRoom);
    _stateText->SetText(GetDescription(isInRoom ? "friend_room_on" : "friend_room_off"));
    _channelText->SetText(isInRoom ? GetDescriptionFormat("friend_room_connect_channel", user->Session.ValueString)
                                   : GetDescription("friend_room_nonconnect_channel"));
    _joinButton->SetInteractable(isInRoom);
}

void FriendRoomListScrollItem::OnClickFriendJoin() {
    // Only a scene that is an IGameRoomHall can follow a friend; in any other the cast gives null
    // and the tap does nothing.
    if (auto* hall = dynamic_cast<IGameRoomHall*>(SceneBase::Current().Get()))
        hall->FollowFriendRoom(_currentFriendUSerID);
}

void FriendRoomListScrollController::LoadData() {
    ResetScrollPosition();
    // The order of these two types has no effect, as they only filter; the sort goes by their enum
    // values.
    std::vector<int64_t> friends = NetDataManager::FriendNetData().GetSortFollowFriendSeqList(
        {SessionLocationType::GameRoom, SessionLocationType::Channel});
    // Has to be asked before the list is moved away below.
    _emptyUIGroup->SetActive(friends.empty());
    TableViewController::LoadData(std::move(friends));
}
