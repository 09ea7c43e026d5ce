/*
 * Hands the dancer to be followed to the free-look camera and zooms it by the distance between two
 * fingers. LateUpdate measures that distance and ZoomInOut compares it with the last one it
 * accepted.
 */
#include "client/rooms/skin/GameRoomVirtualCameraController.h"

#include "client/app/screen/CameraManager.h"
#include "engine/camera/FreeLook.h"
#include "engine/core/Clock.h"
#include "engine/input/Input.h"

DESCRIBE(GameRoomVirtualCameraController, _freeLook, _minFov, _maxFov, _zoomInOutThreshold, _fovZoomInOutRate)

void GameRoomVirtualCameraController::Wake() {
    CommonBehaviour::Wake();
    if (const auto& cameras = CameraManager::Instance()) cameras->SetActiveCameraBrain(true);
}

void GameRoomVirtualCameraController::SetFollwAndLookat(int slotIndex, const Ref<Transform>& lookAt,
                                                        const Ref<Transform>& follow) {
    _slotIndex = slotIndex;
    _freeLook->SetLookAt(lookAt);
    _freeLook->SetFollow(follow);
}

bool GameRoomVirtualCameraController::IsAxis() const { return _freeLook->AxisInput() != Vector2(); }

void GameRoomVirtualCameraController::LateUpdate() {
    CommonBehaviour::LateUpdate();
    const std::vector<Touch>& touches = Input::Touches();
    // A finger that has just come down or is leaving would make the distance jump.
    const bool areTwo = touches.size() == 2 && std::ranges::none_of(touches, [](const Touch& touch) {
                            return touch.phase == TouchPhase::Began || touch.IsOver();
                        });
    if (areTwo && !_isFixedCamera)
        ZoomInOut((touches[0].position - touches[1].position).Length());
    else
        _preTouchDistance.reset();
}

void GameRoomVirtualCameraController::ZoomInOut(float touchDistance) {
    // The first measurement gives a change of 0 and just sets the start. From 200 to 230 the
    // change is -30, which narrows the view and brings the dancer nearer.
    const float change = _preTouchDistance.value_or(touchDistance) - touchDistance;
    // The old distance is kept, so slow movements add up: with a threshold of 10, 200 to 194 does
    // nothing, but 189 then counts as 11.
    if (_preTouchDistance && std::abs(change) < _zoomInOutThreshold) return;
    _preTouchDistance = touchDistance;
    _freeLook->SetFieldOfView(
        std::clamp(_freeLook->FieldOfView() + change * _fovZoomInOutRate * Clock::DeltaTime(), _minFov, _maxFov));
}
