/*
 * Each LateUpdate asks for the best virtual camera, starts a blend when it is another than before,
 * and puts the resulting view on the object's transform and camera. The last view shown is kept,
 * as the next blend may have to start from it.
 */
#include "engine/camera/CameraBrain.h"

#include "engine/core/Clock.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"

DESCRIBE(CameraBrain)

static CameraView Blend(const CameraView& from, const CameraView& to, float part) {
    // Eases in and out: a part of 0.25 gives a way of about 0.16.
    float way = part * part * (3 - 2 * part);
    return {Lerp(from.position, to.position, way), Slerp(from.rotation, to.rotation, way),
            Lerp(from.fieldOfView, to.fieldOfView, way)};
}

void CameraBrain::Wake() {
    Base::Wake();
    _camera = GetComponent<Camera>();
}

void CameraBrain::OnDisabled() {
    Base::OnDisabled();
    _live = nullptr;
    _shown.reset();
    _blendTime = 0;
}

void CameraBrain::LateUpdate() {
    Base::LateUpdate();
    Ref<VirtualCamera> best = VirtualCamera::Best();
    _blended += Clock::DeltaTime();
    if (best != _live) ChangeTo(best);
    if (!_live || !_camera) return;
    float aspect = _camera->Aspect();
    if (!IsBlending()) return Show(_live->View(aspect));
    if (_leaving && _leaving->IsActiveAndEnabled()) _from = _leaving->View(aspect);
    Show(Blend(_from, _live->View(aspect), _blended / _blendTime));
}

void CameraBrain::ChangeTo(const Ref<VirtualCamera>& next) {
    // Must come before the fields below change. A blend cut short leaves no camera to follow, so
    // the next one starts from the last view shown, standing still.
    _leaving = IsBlending() ? nullptr : _live;
    _from = _shown.value_or(CameraView());
    _blendTime = next && _shown ? next->BlendTime() : 0; // the first view has nowhere to come from
    _blended = 0;
    _live = next;
}

void CameraBrain::Show(const CameraView& view) {
    _shown = view;
    GetTransform().SetPosition(view.position);
    GetTransform().SetRotation(view.rotation);
    _camera->SetFieldOfView(view.fieldOfView);
}
