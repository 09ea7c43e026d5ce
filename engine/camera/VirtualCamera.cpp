/*
 * Keeps a list of the enabled cameras, from which Best picks one, and works out what a camera sees
 * from its targets, offset, roll and the shape of the screen.
 */
#include "engine/camera/VirtualCamera.h"

DESCRIBE(VirtualCamera, (_priority, Key("priority")), (_fieldOfView, Key("fieldOfView")), (_roll, Key("roll")),
         (_leastAspect, Key("leastAspect")), (_blendTime, Key("blendTime")), (_follow, Key("follow")),
         (_lookAt, Key("lookAt")), (_followOffset, Key("followOffset")))

static std::vector<VirtualCamera*>& Enabled() { // the newest last
    static std::vector<VirtualCamera*> cameras;
    return cameras;
}

void VirtualCamera::OnEnabled() {
    Base::OnEnabled();
    Enabled().push_back(this);
}

void VirtualCamera::OnDisabled() {
    Base::OnDisabled();
    std::erase(Enabled(), this);
}

void VirtualCamera::SetPriority(int priority) {
    if (std::exchange(_priority, priority) == priority) return;
    // Moves it to the end, where it wins ties. A disabled one isn't in the list, so erase gives 0
    // and it stays out.
    if (std::erase(Enabled(), this)) Enabled().push_back(this);
}

Ref<VirtualCamera> VirtualCamera::Best() {
    VirtualCamera* best = nullptr;
    for (VirtualCamera* camera : Enabled())
        if (!best || camera->_priority >= best->_priority) best = camera;
    return best;
}

CameraView VirtualCamera::View(float aspect) const {
    Vector3 position = _follow ? _follow->Position() + _followOffset : GetTransform().Position();
    Quaternion rotation = GetTransform().Rotation();
    if (_lookAt && _lookAt->Position() != position) rotation = Quaternion::LookRotation(_lookAt->Position() - position);
    // With a least aspect of 1.5 on a screen of 0.75 the tangent doubles, so 40 degrees become
    // about 72.
    float height = std::tan(_fieldOfView * DegreesToRadians / 2) * std::max(_leastAspect / aspect, 1.0f);
    return {position, rotation * Quaternion::AngleAxis(_roll, {0, 0, 1}), 2 * std::atan(height) * RadiansToDegrees};
}
