/*
 * Turns a one-finger drag into two angles, places the object on a sphere around the followed
 * target and points it at what it looks at.
 */
#include "engine/camera/FreeLook.h"

#include "engine/input/Input.h"
#include "engine/ui/EventSystem.h"

DESCRIBE(FreeLook, (_follow, Key("follow")), (_lookAt, Key("lookAt")), (_distance, Key("distance")),
         (_angles, Key("angles")), (_limits, Key("limits")), (_speed, Key("speed")))

void FreeLook::Update() {
    Base::Update();
    const std::vector<Touch>& touches = Input::Touches();
    const bool isTurning = touches.size() == 1 && !EventSystem::IsPointerOverUI(touches[0].finger);
    _input = isTurning ? touches[0].delta : Vector2();
    if (!_follow) return;
    // At a speed of 0.25, a drag of 40 pixels turns it by 10 degrees.
    _angles.x += _input.x * _speed;
    _angles.y = std::clamp(_angles.y - _input.y * _speed, _limits.x, _limits.y);
    const Quaternion turn = Quaternion::AngleAxis(_angles.x, {0, 1, 0}) * Quaternion::AngleAxis(_angles.y, {1, 0, 0});
    GetTransform().SetPosition(_follow->Position() + turn * Vector3(0, 0, -_distance));
    // Measured from the new place, so this has to come after SetPosition.
    const Vector3 ahead = (_lookAt ? _lookAt : _follow)->Position() - GetTransform().Position();
    if (ahead.Length() > 0) GetTransform().SetRotation(Quaternion::LookRotation(ahead));
}
