/*
 * Switches between the list, the room and the result. A successful Enter closes the list and opens
 * the room, and the notice of the end replaces the room with its result. From there InitializeUI
 * leads back to the list, which is first fetched anew together with the rewards.
 */
#include "client/minigames/sponsor/SponsorChanceUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/minigames/sponsor/SponsorChanceResultUI.h"
#include "client/minigames/sponsor/SponsorChanceRoomPacket.h"
#include "client/minigames/sponsor/room/SponsorChanceInGameUI.h"
#include "client/minigames/sponsor/waitroom/SponsorChanceWaitRoomUI.h"
#include "client/net/PacketManager.h"
#include "client/ui/messages/MessageBoxUtility.h"

DESCRIBE(SponsorChanceUI, _waitRoomUI, _inGameUI, _resultUI)

static SponsorChanceRoomPacket& Service() { return PacketManager::GetPacketProc<SponsorChanceRoomPacket>(); }

void SponsorChanceUI::InitializeUI(bool isFirstInit) {
    // The scene has just fetched the list by now, so it can be shown without another request.
    if (isFirstInit) return _waitRoomUI->Open();
    StartTask(ReturnToWaitRoom());
}

Task<> SponsorChanceUI::ReturnToWaitRoom() {
    co_await Service().RequestEnterWithProcessResult();
    _waitRoomUI->Open(); // with the old list when there is no new one
}

void SponsorChanceUI::LeaveToLobby() {
    Service().RequestLeave();
    SceneLoader::SceneLoad(SceneType::Main);
}

// Who wasn't in yet may tap again.
void SponsorChanceUI::LeaveLostRoom() {
    // Once the result has taken the room's place, a lost connection changes nothing and the result
    // stays up.
    if (!_inGameUI->IsOpen()) return;
    MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("sponsor_lost"));
    _inGameUI->BackMove();
}

void SponsorChanceUI::PacketResultCallback(PacketHeader header, int result) {
    if (!Succeeded(result)) return;
    if (header == SPONSORSHIP_INGAME_MINOR::Enter) {
        _waitRoomUI->Close();
        // The room gets InitializeUI as its way back to the list.
        _inGameUI->Open({this, &SponsorChanceUI::InitializeUI});
    } else if (_inGameUI->IsOpen()) {
        // NTFEnded is the one other header this class listens to. It counts only while the room is
        // open.
        _inGameUI->Close();
        _resultUI->Open();
    }
}

void SponsorChanceUI::EscapeBackMove() {
    if (_waitRoomUI->IsOpen()) return LeaveToLobby();
    if (_inGameUI->IsOpen()) return _inGameUI->BackMove();
    if (_resultUI->IsOpen()) _resultUI->OnClickConfirm();
}

void SponsorChanceUI::Close() {
    _waitRoomUI->Close();
    _inGameUI->Close();
    _resultUI->Close();
}
