/*
 * Declares the component that answers the room's packets: PACKET_CALLBACK lists the codes it deals
 * with, and PacketResultCallback hands them on to the private redraw methods. It keeps no copy of
 * the room's state, since what has changed is read from the room's data. Between packets it holds
 * only its links to the panels and the handle of the countdown.
 */
#pragma once

#include "client/net/PacketCallbackBase.h"
#include "engine/task/Task.h"

class GameRoomBGController;
class GameRoomInfoUI;
class GameRoomLegendCrewUI;
class GameRoomObserverListPop;
class GameRoomPartyUI;
class GameRoomPlayerSlotController;
class GameRoomSlotUserInfoUI;

// Draws again what the room's service has marked as changed, calls on a master who lets the others wait, and leads
// everybody into the game.
class GameRoomPacketReceiver : public PacketCallbackBase {
    // The list below and the switch in PacketResultCallback name the same codes, so a new packet
    // has to be added to both. A listed code without a case would reach the default and do
    // nothing.
    COMPONENT(GameRoomPacketReceiver, PacketCallbackBase)
    PACKET_CALLBACK(GAMEROOM_MINOR::NTFEnterGameRoomDancer, GAMEROOM_MINOR::NTFEnterGameRoomObserver,
                    GAMEROOM_MINOR::NTFLeaveGameRoomDancer, GAMEROOM_MINOR::NTFLeaveGameRoomObserver,
                    GAMEROOM_MINOR::NTFChangedGameRoomMaster, GAMEROOM_MINOR::NTFAcquireGameRoomMaster,
                    GAMEROOM_MINOR::NTFKickGameRoomDancer, GAMEROOM_MINOR::NTFKickGameRoomObserver,
                    GAMEROOM_MINOR::NTFChangeGameRoomOption, GAMEROOM_MINOR::NTFSetGameRoomTeamColor,
                    GAMEROOM_MINOR::NTFGameRoomDancerToObserver, GAMEROOM_MINOR::NTFGameRoomObserverToDancer,
                    GAMEROOM_MINOR::NTFSetGameRoomDancerSlotState, GAMEROOM_MINOR::NTFSetReadyGameRoomUser,
                    GAMEROOM_MINOR::NTFPreStartGameRoom, GAMEROOM_MINOR::PreStartInterrupt,
                    GAMEROOM_MINOR::NTFPlayEndGameRoom, GAMEROOM_MINOR::NTFChangePlayerCoupleData,
                    GAMEROOM_MINOR::NTFChangePlayerFamData, GAMEROOM_MINOR::NTFGameRoomUserInfoChanged,
                    GAMEROOM_MINOR::GetWeddingPartyInfo, GAMEROOM_MINOR::NtfWeddingPartyInfoChanged,
                    GAMEROOM_MINOR::GetLovePartyInfo, GAMEROOM_MINOR::NtfLovePartyInfoChanged,
                    GAMEROOM_MINOR::GetLegendCrewInfo, GAMEROOM_MINOR::NtfLegendCrewInfoChanged)
public:
    void MusicDownLoadAndChangeIngameScene();
    // May be called after any change: it ends a countdown if the player isn't master, and starts
    // none while the room's warning flag is set.
    void MasterAllReadyCheck(); // warns a master for whom all wait
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void OnUsersChanged();
    void OnMasterChanged();
    void RedrawReadyStates();
    void RedrawTeamColors();
    void RedrawObservers();
    void CloseSlotMenu();
    void ShowLegendCrew();
    void ShowParty();
    Task<> MasterKickProcess();

    Ref<GameRoomPlayerSlotController> _playUserSlotController;
    Ref<GameRoomInfoUI> _gameroomInfoUI;
    Ref<GameRoomBGController> _gameRoomBGController;
    Ref<GameRoomObserverListPop> _gameRoomObserverListPop;
    Ref<GameRoomSlotUserInfoUI> _gameRoomSlotUserInfoUI;
    Ref<GameRoomLegendCrewUI> _gameRoomLegendCrewUI;
    // Two panels of one class; ShowParty enables the one that fits the room's category and
    // disables the other.
    Ref<GameRoomPartyUI> _gameRoomWeddingUI, _gameRoomLovePartyUI;
    // While this runs, the master has been warned and the seconds are being counted;
    // OnMasterChanged reads it to hold back its own message.
    TaskHandle _masterKickProcess;
};
