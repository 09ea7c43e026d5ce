/*
 * Keeps a count label above a followed transform and turned to the object camera. SetCount decides
 * whether the label shows, and Follow places it, both when the target is set and in each
 * LateUpdate.
 */
#include "client/rooms/modes/couple/CoupleDanceSynchroPerfectCountUI.h"

#include "client/app/screen/CameraManager.h"
#include "client/avatar/HeadTracker.h"
#include "engine/animation/Animator.h"
#include "engine/core/Format.h"
#include "engine/render/Camera.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CoupleDanceSynchroPerfectCountUI, _group, _countText, _animator, _offSetY)

void CoupleDanceSynchroPerfectCountUI::SetFollowTransform(const Ref<Transform>& followTransform) {
    _followTransform = followTransform;
    // Places the label at once, so it need not wait for the next LateUpdate to leave its old
    // place.
    Follow();
}

void CoupleDanceSynchroPerfectCountUI::SetCount(int count) {
    // A count of 0 or less hides the group and skips the animation; the text is written in either
    // case.
    _group->SetActive(count > 0);
    _countText->SetText(Format("{0:n0}", count));
    if (count > 0) _animator->Play("Count");
}

void CoupleDanceSynchroPerfectCountUI::LateUpdate() {
    CommonBehaviour::LateUpdate();
    Follow();
}

void CoupleDanceSynchroPerfectCountUI::Follow() {
    // Without a target the label stays where it is.
    if (!_followTransform) return;
    Transform& own = GetTransform();
    // With the default offset of 2, a couple at height 0 has its label at height 2.
    own.SetPosition(_followTransform->Position() + Vector3(0, _offSetY, 0));
    const Ref<Camera>& camera = CameraManager::Instance()->ObjectCamera();
    HeadTracker::Face(own, camera ? &camera->GetTransform() : nullptr);
}
