/*
 * Runs the one menu that all slots share. SetEnableUI opens, moves and closes it and remembers
 * only a slot number, so each action looks up the dancer anew and does nothing to a slot that has
 * been left. The actions close the menu at once, except a friend request, which leaves it open
 * until the server answers. The packet callback is registered only while the menu is open.
 */
#include "client/rooms/room/GameRoomSlotUserInfoUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/profile/PopCharacterInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/social/friends/FriendNetData.h"
#include "client/social/friends/FriendshipsPacket.h"
#include "client/social/voice/VoiceChatManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/motion/ObjectPositionTracker.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"

DESCRIBE_ENUM(SlotUserInfoButtonType, None, MasterDelegate, UserInfo, FriendAdd, ForcedExitRoom, VoiceChatMute)
DESCRIBE(SlotUserInfoButton, _slotUserInfoButtonType, _button)
DESCRIBE(GameRoomSlotUserInfoUI, _uiGroup, _userInfoButtonList, _objectPositionTracker, _voiceChatMuteImage,
         _voiceChatMuteOnSprite, _voiceChatMuteOffSprite, OnClickMasterDelegate, OnClickUserInfo, OnClickFriendAdd,
         OnClickForcedExitRoom, OnClickVoiceChatMute, OnClickClose)

using Messages::RoomUserDancer;

static const GameRoomNetData& Room() { return NetDataManager::GameRoomNetData(); }
static GameRoomPacket& Service() { return PacketManager::GetPacketProc<GameRoomPacket>(); }

// Whether the player may still send away this very dancer: the question stays open while others come and go.
static bool CanKick(int slotIndex, int64_t userSeq) {
    // The number of the slot alone isn't enough. If the question was about user 7 in slot 3 and
    // user 9 stands there when it is confirmed, nothing is sent. The player may also have lost the
    // role of master by then.
    const RoomUserDancer* dancer = Room().GetPlaySlotInfo(slotIndex);
    return Room().IsMaster() && dancer && dancer->GetUserSeq() == userSeq;
}

void GameRoomSlotUserInfoUI::Wake() {
    CommonBehaviour::Wake();
    _uiGroup->SetActive(false);
}

void GameRoomSlotUserInfoUI::OnDestroyed() {
    // The menu may still be open when its object goes, and its registration must not outlive it.
    RemovePacketBaseCallback();
    CommonBehaviour::OnDestroyed();
}

const RoomUserDancer* GameRoomSlotUserInfoUI::Dancer() const {
    const RoomUserDancer* dancer = Room().GetPlaySlotInfo(_currentSlotIndex);
    // A slot can exist with nobody in it, so an empty slot and a missing one both give null.
    return dancer && dancer->HasUserValue ? dancer : nullptr;
}

void GameRoomSlotUserInfoUI::SetEnableUI(bool enable, int selectSlotIndex, const Ref<Transform>& rootPositionObject) {
    // Must come before Dancer(), which reads this number.
    _currentSlotIndex = selectSlotIndex;
    _objectPositionTracker->SetTarget(rootPositionObject);
    // Asking to open isn't enough: an empty slot or the player's own leaves the menu closed.
    _isOpen = enable && Dancer() && selectSlotIndex != Room().MySlotIndex();
    _uiGroup->SetActive(_isOpen);
    // Removed even when opening, because a touch on a second dancer can move the menu without
    // closing it first; otherwise the callback would be added twice.
    RemovePacketBaseCallback();
    if (!_isOpen) return;
    AddPacketBaseCallback();
    ShowButtons(*Dancer());
}

void GameRoomSlotUserInfoUI::ShowButtons(const RoomUserDancer& dancer) {
    const auto voice = VoiceChatManager::Instance().GetChannelParticipant(Room().VoiceChatRoomChannelName,
                                                                          dancer.UserVioceData.UserVoiceChatKey);
    // Without a voice participant the picture is left as it was, since its button is hidden below.
    if (voice) _voiceChatMuteImage->SetSprite(voice->isMuted ? _voiceChatMuteOnSprite : _voiceChatMuteOffSprite);
    for (const SlotUserInfoButton& entry : _userInfoButtonList) {
        using enum SlotUserInfoButtonType;
        const SlotUserInfoButtonType type = entry._slotUserInfoButtonType;
        // The last branch takes in handing over the master's role and sending a dancer away, which
        // only the master sees.
        const bool isShown = type == FriendAdd       ? !NetDataManager::FriendNetData().IsFriend(dancer.GetUserSeq())
                             : type == VoiceChatMute ? voice.has_value()
                             : type == UserInfo      ? true
                                                     : Room().IsMaster();
        entry._button->GetObject().SetActive(isShown);
    }
}

void GameRoomSlotUserInfoUI::OnClickMasterDelegate() {
    if (Dancer()) Service().RequestCGiveGameRoomMaster(_currentSlotIndex);
    OnClickClose();
}

void GameRoomSlotUserInfoUI::OnClickUserInfo() {
    if (Dancer())
        if (auto popup = PopCharacterInfo::CreatePopup()) popup->OpenPopup(Dancer()->GetUserSeq());
    OnClickClose();
}

void GameRoomSlotUserInfoUI::OnClickFriendAdd() {
    if (!Dancer()) return OnClickClose();
    // The menu isn't closed here: PacketResultCallback does it when the answer arrives.
    PacketManager::GetPacketProc<FriendshipsPacket>().RequestAddFriendRequest(Dancer()->GetUserSeq());
}

void GameRoomSlotUserInfoUI::OnClickForcedExitRoom() {
    if (const RoomUserDancer* dancer = Dancer()) {
        // Slot and user are copied, because OnClickClose below sets _currentSlotIndex to -1 before
        // the player has answered, and the dancer's record may have changed by then.
        auto kick = [slotIndex = _currentSlotIndex, userSeq = dancer->GetUserSeq()] {
            if (CanKick(slotIndex, userSeq)) Service().RequestKickGameRoomDancer(slotIndex);
        };
        MessageBoxUtility::MessageBoxConfirmCancel(
            LanguageUtility::GetDescriptionFormat("riduvev_kick_msg", dancer->UserInfo.UserNick), {this, kick});
    }
    OnClickClose();
}

void GameRoomSlotUserInfoUI::OnClickVoiceChatMute() {
    if (const RoomUserDancer* dancer = Dancer()) {
        const std::string &channel = Room().VoiceChatRoomChannelName, &account = dancer->UserVioceData.UserVoiceChatKey;
        VoiceChatManager& voice = VoiceChatManager::Instance();
        // The mute state is read again at the click, so the toggle starts from what holds now and
        // not from the picture drawn at opening. Whoever has left the channel is skipped.
        if (auto participant = voice.GetChannelParticipant(channel, account))
            voice.SetParticipantMute(channel, account, !participant->isMuted);
    }
    OnClickClose();
}

void GameRoomSlotUserInfoUI::OnClickClose() { SetEnableUI(false); }

// Closes whatever the result was.
void GameRoomSlotUserInfoUI::PacketResultCallback(PacketHeader, int) { OnClickClose(); }
