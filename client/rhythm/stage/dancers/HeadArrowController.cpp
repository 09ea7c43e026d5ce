/*
 * Each LateUpdate puts the arrow over its target and turns it to the object camera.
 * EnableHeadArrow supplies both and places the arrow at once, without waiting for the next frame.
 */
#include "client/rhythm/stage/dancers/HeadArrowController.h"

#include "client/app/screen/CameraManager.h"
#include "client/avatar/HeadTracker.h"
#include "engine/render/Camera.h"

DESCRIBE(HeadArrowController, _lookAtTransform, _target, _offSet)

void HeadArrowController::EnableHeadArrow(const Ref<Transform>& target) {
    if (const auto& cameras = CameraManager::Instance()) _lookAtTransform = &cameras->ObjectCamera()->GetTransform();
    _target = target;
    Follow();
}

void HeadArrowController::LateUpdate() {
    CommonBehaviour::LateUpdate();
    Follow();
}

void HeadArrowController::Follow() {
    // The height never comes from the target, so a jump does not lift the arrow.
    if (_target) GetTransform().SetPosition({_target->Position().x, _offSet.y, _target->Position().z});
    if (_lookAtTransform) HeadTracker::Face(GetTransform(), _lookAtTransform);
}
