/*
 * Fills one row of the friend panel with a person and decides which buttons and marks fit the
 * moment. InitializeScrollItem keeps the person and his group, draws what depends on him alone and
 * ends in Refresh, which reads the panel's mode and choices and the friend store anew, so it can
 * be run again after either has changed. A click leaves the row as it is: it goes to the panel
 * above, or out to the server as a request.
 */
#include "client/social/friends/FriendUI_ScrollItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/language/TimeUtility.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/social/friends/FriendNetData.h"
#include "client/social/friends/FriendshipsPacket.h"
#include "client/social/friends/PopChatRoom_FriendUI.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(FriendUI_ScrollItem, _userProfileUI, _gradeImage, _nickNameText, _accessTimeText, _accessTimeOn,
         _accessTimeOff, _friendGroup, _requestGroup, _searchGroup, _favoriteFriendOn, _favoriteFriendOff,
         _sendFriendRequest, _alreadyFriendRequest, _checkBox, _checkMark, _alreadyInviteBg, _deleteGroup, _deleteMark,
         OnClickRow, OnClickCreateChat, OnClickFavorite, OnClickRefuse, OnClickAccept, OnClickFriendRequest,
         OnClickCheck)

static FriendshipsPacket& Service() { return PacketManager::GetPacketProc<FriendshipsPacket>(); }

// The panel is found through the row's parents at every call, so a row must already hang below it
// when it is filled.
PopChatRoom_FriendUI& FriendUI_ScrollItem::Panel() const { return *GetComponentInParent<PopChatRoom_FriendUI>(); }

void FriendUI_ScrollItem::InitializeScrollItem(const Messages::UserSimpleInfo& user, FriendUIScrollGroupType group) {
    _user = user;
    _group = group;
    _userProfileUI->SetProfile(user, /*useLevel=*/true);
    _userProfileUI->SetActiveProfileBtn(false); // the whole row opens it
    DancerGradeUtility::SetSpriteDancerGrade(_gradeImage, user.UserGrade);
    _nickNameText->SetText(user.UserNick);
    _accessTimeText->SetText(TimeUtility::GetLanguage_ConnectState(user));
    // Somebody without a session is offline; whatever other place his session names counts as
    // online.
    const bool isOnline = user.Session.Type != SessionLocationType::None;
    _accessTimeOn->SetActive(isOnline);
    _accessTimeOff->SetActive(!isOnline);
    Refresh();
}

void FriendUI_ScrollItem::Refresh() {
    using enum FriendUIScrollGroupType;
    const FriendNetData& friends = NetDataManager::FriendNetData();
    const bool isManaging = Panel().CurrentFriendUIType() == FriendUIType::Friend;
    const bool isDeleting = Panel().IsSelectDeleteState();
    // A row of a received request does not count as a friend's, even if its sender is in the
    // friend list, so the answer buttons and the friend buttons cannot show together. A found
    // person who becomes a friend changes from the search buttons to the friend buttons at the
    // next Refresh.
    const bool isFriend = _group != TakeRequest && friends.IsFriend(_user.UserSeq); // who was found may become one

    _friendGroup->SetActive(isManaging && isFriend && !isDeleting);
    _requestGroup->SetActive(isManaging && _group == TakeRequest);
    _searchGroup->SetActive(isManaging && _group == SearchFriend && !isFriend);
    _favoriteFriendOn->SetActive(friends.IsFavorite(_user.UserSeq));
    _favoriteFriendOff->SetActive(!friends.IsFavorite(_user.UserSeq));
    _alreadyFriendRequest->SetActive(friends.IsFriendRequest(_user.UserSeq));
    _sendFriendRequest->SetActive(!friends.IsFriendRequest(_user.UserSeq));

    const bool isMember = Panel().IsMember(_user.UserSeq);
    // Boxes belong to the two chat modes, and those who are in the chat already get the invited
    // background instead.
    _checkBox->SetActive(!isManaging && !isMember);
    _checkMark->SetActive(Panel().IsChosenToInvite(_user.UserSeq));
    _alreadyInviteBg->SetActive(isMember);
    _deleteGroup->SetActive(isDeleting);
    _deleteMark->SetActive(Panel().IsChosenToDelete(_user.UserSeq));
}

void FriendUI_ScrollItem::OnClickRow() {
    if (Panel().IsSelectDeleteState())
        Panel().SelectDelete(_user.UserSeq);
    else
        Panel().OpenProfile(_user.UserSeq);
}

void FriendUI_ScrollItem::OnClickCreateChat() { Panel().CreateChat(InviteUserData::Of(_user)); }
void FriendUI_ScrollItem::OnClickFavorite() { Panel().SetFavorite(_user.UserSeq); }
void FriendUI_ScrollItem::OnClickRefuse() { Service().RequestRejectFriendRequest(_user.UserSeq); }
void FriendUI_ScrollItem::OnClickAccept() { Service().RequestAcceptFriendRequest(_user.UserSeq); }
void FriendUI_ScrollItem::OnClickCheck() { Panel().SelectInvite(InviteUserData::Of(_user)); }

void FriendUI_ScrollItem::OnClickFriendRequest() {
    // The player may find himself by a search; he is told so here and no request goes out.
    if (_user.UserSeq == NetDataManager::PlayerData().UserSeq)
        return MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("friend_fail_request_me"));
    Service().RequestAddFriendRequest(_user.UserSeq);
}
