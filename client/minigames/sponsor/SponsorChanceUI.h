#pragma once

#include "client/net/PacketCallbackBase.h"

class SponsorChanceInGameUI;
class SponsorChanceResultUI;
class SponsorChanceWaitRoomUI;

// Shows one of the three views: the list leads into a room, a room that has ended to its result, and both back again.
class SponsorChanceUI : public PacketCallbackBase {
    COMPONENT(SponsorChanceUI, PacketCallbackBase)
    PACKET_CALLBACK(SPONSORSHIP_INGAME_MINOR::NTFEnded, SPONSORSHIP_INGAME_MINOR::Enter)
public:
    void InitializeUI(bool isFirstInit); // the list; after a room anew, with what has been won there
    void LeaveToLobby();
    void LeaveLostRoom(); // its connection has ended: back to the list
    void EscapeBackMove();
    void Close();

    void PacketResultCallback(PacketHeader header, int result) override;

private:
    Task<> ReturnToWaitRoom();

    Ref<SponsorChanceWaitRoomUI> _waitRoomUI;
    Ref<SponsorChanceInGameUI> _inGameUI;
    Ref<SponsorChanceResultUI> _resultUI;
};
