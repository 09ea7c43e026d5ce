/*
 * Draws one row of the observer list and handles its kick and mute buttons. The row stores the
 * user's number and looks the observer up in the room's data at each redraw and click, so it keeps
 * no pointer between calls to someone who may leave. A kick has to be confirmed in a message box
 * first, while a mute goes straight to the voice chat.
 */
#include "client/rooms/room/GameRoomObserverUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/social/voice/VoiceChatManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(GameRoomObserverUI, _userProfileUI, _gradeImage, _voiceChatMuteImage, _nickNameText, _kickButtonObject,
         _voiceChatMuteObject, _voiceChatMuteOnSprite, _voiceChatMuteOffSprite, OnClickObserverKick, OnClickMute)

using Messages::RoomUserObserver;

static const GameRoomNetData& Room() { return NetDataManager::GameRoomNetData(); }

// Empty when the room's channel has no participant with the observer's voice key, so callers test
// it before use.
static std::optional<VoiceParticipant> Voice(const RoomUserObserver& observer) {
    return VoiceChatManager::Instance().GetChannelParticipant(Room().VoiceChatRoomChannelName,
                                                              observer.UserVioceData.UserVoiceChatKey);
}

const RoomUserObserver* GameRoomObserverUI::Observer() const { return Room().ObserverUserData.Find(_userSeq); }

void GameRoomObserverUI::UpdateContent(int64_t userSeq) {
    _userSeq = userSeq;
    RefreshContent();
}

void GameRoomObserverUI::RefreshContent() {
    const RoomUserObserver* observer = Observer();
    // For an observer who has gone, the row stays as it was last drawn.
    if (!observer) return;
    _kickButtonObject->SetActive(Room().IsMaster());
    _nickNameText->SetText(observer->UserNick);
    DancerGradeUtility::SetSpriteDancerGrade(_gradeImage, observer->UserGrade);
    _userProfileUI->SetProfile(*observer, /*useLevel=*/false);
    SetVoiceChatUI(*observer);
}

void GameRoomObserverUI::SetVoiceChatUI(const RoomUserObserver& observer) {
    const auto voice = Voice(observer);
    const bool isMe = observer.UserSeq == NetDataManager::PlayerData().UserSeq;
    // The player himself gets no mute button, and neither does an observer who isn't in the voice
    // channel.
    _voiceChatMuteObject->SetActive(voice && !isMe);
    if (voice) _voiceChatMuteImage->SetSprite(voice->isMuted ? _voiceChatMuteOnSprite : _voiceChatMuteOffSprite);
}

void GameRoomObserverUI::OnClickObserverKick() {
    const RoomUserObserver* observer = Observer();
    if (!observer) return;
    // The number is captured by value, since the observer's data may be gone when the box is
    // answered. The room is asked again at that moment: if the player is no longer master or the
    // observer has left, nothing is sent.
    auto kick = [userSeq = _userSeq] {
        if (Room().IsMaster() && Room().ObserverUserData.Contains(userSeq))
            PacketManager::GetPacketProc<GameRoomPacket>().RequestKickGameRoomObserver(userSeq);
    };
    MessageBoxUtility::MessageBoxConfirmCancel(
        LanguageUtility::GetDescriptionFormat("riduvev_kick_msg", observer->UserNick), {this, kick});
}

void GameRoomObserverUI::OnClickMute() {
    const RoomUserObserver* observer = Observer();
    if (!observer) return;
    // The mute state is looked up at the click and turned round, so a muted participant is
    // unmuted. The sprite isn't changed here; it follows at the next refresh of the row.
    if (const auto voice = Voice(*observer))
        VoiceChatManager::Instance().SetParticipantMute(Room().VoiceChatRoomChannelName, voice->account,
                                                        !voice->isMuted);
}
