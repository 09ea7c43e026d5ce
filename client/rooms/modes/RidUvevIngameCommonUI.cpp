/*
 * Shows and hides what lies over a dance, and lets an observer leave the room. Wake hides all
 * three groups, so each stays away until its own call enables it. The direction buttons get the
 * stage, the camera and the dancers before they are switched on.
 */
#include "client/rooms/modes/RidUvevIngameCommonUI.h"

#include "client/net/PacketManager.h"
#include "client/rhythm/hud/DirectionButtonUI.h"
#include "client/rhythm/stage/StageBase.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rooms/GameRoomPacket.h"

DESCRIBE(RidUvevIngameCommonUI, _uiGroup, _observerExitButtonGroup, _directionButtonGroup, OnClickObserverExit)

void RidUvevIngameCommonUI::Wake() {
    CommonBehaviour::Wake();
    SetEnableUI(false);
    EnableObserverExitButton(false);
    _directionButtonGroup->EnableDirectionButton(false);
}

void RidUvevIngameCommonUI::SetEnableUI(bool enable) { _uiGroup->SetActive(enable); }
void RidUvevIngameCommonUI::EnableObserverExitButton(bool enable) { _observerExitButtonGroup->SetActive(enable); }

void RidUvevIngameCommonUI::EnableDirectionButton(const Ref<StageBase>& stageBase,
                                                  const Ref<StageCameraController>& stageCameraController,
                                                  const Ref<GameModeAvatarController>& gameModeAvatarController) {
    _directionButtonGroup->SetController(stageBase, stageCameraController, gameModeAvatarController);
    _directionButtonGroup->EnableDirectionButton(true); // when the player wants them
}

void RidUvevIngameCommonUI::OnClickObserverExit() {
    // The handle keeps a single request on its way: further clicks do nothing while LeaveRoom
    // runs, and a click after it has ended sends a new one.
    if (!_leaving.IsRunning()) _leaving = StartTask(LeaveRoom()); // no loading block says that he is on his way
}

Task<> RidUvevIngameCommonUI::LeaveRoom() {
    co_await PacketManager::GetPacketProc<GameRoomPacket>().RequestLeaveGameRoom().Succeeds();
}
