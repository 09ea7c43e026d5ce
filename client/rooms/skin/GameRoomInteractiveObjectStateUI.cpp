/*
 * Hides the bubble at first, until SetInteractiveState shows it, and gives its tracker the object
 * camera as the target to look at.
 */
#include "client/rooms/skin/GameRoomInteractiveObjectStateUI.h"

#include "client/app/screen/CameraManager.h"
#include "client/ui/motion/ObjectLookAtTracker.h"
#include "engine/render/Camera.h"

DESCRIBE(GameRoomInteractiveObjectStateUI, _uiGroup, _objectLookAtTracker)

void GameRoomInteractiveObjectStateUI::Wake() {
    CommonBehaviour::Wake();
    SetInteractiveState(false);
}

void GameRoomInteractiveObjectStateUI::Start() {
    CommonBehaviour::Start();
    // Without a CameraManager the tracker keeps the target it has.
    if (const auto& cameras = CameraManager::Instance())
        _objectLookAtTracker->target = &cameras->ObjectCamera()->GetTransform();
}
