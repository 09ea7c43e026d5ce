/*
 * Runs the buttons for dealing with another user: friendship, chat, mail, block and report.
 * SetUser must come first, since the handlers use the stored user. Which buttons show is worked
 * out afresh from NetDataManager after an answer or a notice from the server, so
 * RefreshFriendAndBlock may run more than once for the same change.
 */
#include "client/player/profile/CharacterInfoActions.h"

#include "client/app/language/LanguageUtility.h"
#include "client/community/mail/PopMailWrite.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/PlayerPacket.h"
#include "client/player/profile/PopCharacterInfo.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chatroom/PopChatRoom.h"
#include "client/social/friends/FriendNetData.h"
#include "client/social/friends/FriendshipsPacket.h"
#include "client/social/friends/InviteUserData.h"
#include "client/social/friends/PopReport.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/scene/RectTransform.h"
#include "engine/tween/Tween.h"
#include "engine/ui/CanvasGroup.h"

DESCRIBE(CharacterInfoActions, _friendSendIcon, _friendSentIcon, _friendIcon, _blockButton, _unblockButton,
         _foldOutBackground, _foldOutArrow, _foldOutGroup, _foldedWidth, _openWidth, OnClickFoldOutBtn,
         OnClickAddFriend, OnClickChat, OnClickLetter, OnClickAddBlockUser, OnClickRemoveBlockUser, OnClickReport)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

void CharacterInfoActions::SetUser(const Messages::UserSimple& user) {
    // Static, so it is shared by all instances: exchange gives true just once in a run. That first
    // time the row keeps its open state; later it is folded at once, in 0 seconds.
    static bool FirstCharacterInfoPopEnter = true;
    if (!std::exchange(FirstCharacterInfoPopEnter, false)) Fold(/*isOpen=*/false, 0);
    _user = user;
    RefreshFriendAndBlock();
}

void CharacterInfoActions::RefreshFriendAndBlock() {
    const FriendNetData& friends = NetDataManager::FriendNetData();
    const bool isBlocked = NetDataManager::PlayerData().IsBlockUser(_user.UserSeq);
    const bool isFriend = friends.IsFriend(_user.UserSeq);
    // Friend and asked exclude each other, so exactly one of the three friend icons shows. A
    // blocked user doesn't count as asked.
    const bool isAsked = !isFriend && !isBlocked && friends.IsFriendRequest(_user.UserSeq);
    _blockButton->SetActive(!isBlocked);
    _unblockButton->SetActive(isBlocked);
    _friendIcon->SetActive(isFriend);
    _friendSentIcon->SetActive(isAsked);
    _friendSendIcon->SetActive(!isFriend && !isAsked);
}

void CharacterInfoActions::PacketResultCallback(PacketHeader, int result) {
    if (Succeeded(result)) RefreshFriendAndBlock();
}

void CharacterInfoActions::Fold(bool isOpen, float seconds) {
    _isFoldedOut = isOpen;
    // Two tweens at once would both write the width, the arrow and the alpha.
    _foldTween.Cancel();
    // The part runs from 0 (folded) to 1 (open). Halfway, with widths 72 and 488, the background
    // is 280 wide, the arrow stands at -90 degrees and the alpha is 0.5. At 0 the group is
    // switched off altogether.
    _foldTween = Tween::Value(this, {isOpen ? 0.0f : 1.0f, isOpen ? 1.0f : 0.0f}, seconds, [this](float part) {
        _foldOutBackground->SetWidth(std::lerp(_foldedWidth, _openWidth, part));
        _foldOutArrow->SetLocalEulerAngles({0, 0, 180 * (part - 1)});
        _foldOutGroup->SetAlpha(part);
        _foldOutGroup->GetObject().SetActive(part > 0);
    });
}

void CharacterInfoActions::OnClickAddFriend() {
    // A second click while the request is still under way does nothing.
    if (!_asking.IsRunning()) _asking = StartTask(AskForFriendship());
}

Task<> CharacterInfoActions::AskForFriendship() {
    auto& friends = PacketManager::GetPacketProc<FriendshipsPacket>();
    const RequestResult result = co_await friends.RequestAddFriendRequest(_user.UserSeq);
    RefreshFriendAndBlock();
    // When the answer is Blocked, the player is asked whether to unblock the user. The friend
    // request isn't sent again after that.
    if (result.Is(Messages::AddFriendRequestResult::Blocked)) OnClickRemoveBlockUser();
}

void CharacterInfoActions::OnClickChat() {
    ChatManager::Instance()->PopChatRoom()->OpenPrivateChat(InviteUserData::Of(_user));
    // The profile closes once the private chat has been opened.
    GetComponentInParent<PopCharacterInfo>()->ClosePopUp(/*isUnconditional=*/true);
}

void CharacterInfoActions::OnClickLetter() {
    if (auto popup = PopMailWrite::CreatePopup()) popup->Open(_user, PopMailWrite::TargetModeType::Id);
}

void CharacterInfoActions::OnClickAddBlockUser() {
    std::string question = GetDescriptionFormat("block_confirm", _user.UserNick) + "\n\n" +
                           GetDescription("msg_block_notice1") + "\n" + GetDescription("msg_block_notice2");
    // The request is sent only from the confirm callback.
    MessageBoxUtility::MessageBoxConfirmCancel(
        question,
        {this, [this] {
             StartTask(RefreshAfter(PacketManager::GetPacketProc<PlayerPacket>().RequestAddBlockUser(_user.UserSeq)));
         }});
}

void CharacterInfoActions::OnClickRemoveBlockUser() {
    MessageBoxUtility::MessageBoxConfirmCancel(
        GetDescriptionFormat("msg_unblock", _user.UserNick),
        {this, [this] {
             StartTask(
                 RefreshAfter(PacketManager::GetPacketProc<PlayerPacket>().RequestRemoveBlockUser(_user.UserSeq)));
         }});
}

// Refreshes after a failure, too: the buttons then simply show the state that is still stored.
Task<> CharacterInfoActions::RefreshAfter(PendingRequest change) {
    co_await std::move(change).Succeeds();
    RefreshFriendAndBlock();
}

void CharacterInfoActions::OnClickReport() {
    if (Ref<PopReport> popup = PopReport::CreatePopup())
        popup->OpenPopup({.UserSeq = _user.UserSeq, .NickName = _user.UserNick});
}
