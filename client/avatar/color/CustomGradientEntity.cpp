/*
 * Turns touches on a gradient into a picked colour and passes it on to other entities. A touch is
 * converted to a place between 0 and 1, which moves the follower and marks the change; the next
 * Update raises OnPickerSelect and hands the colour to the receivers. Each receiver puts it into
 * its own gradient, redraws and passes on its own colour within the same call. The receivers must
 * therefore not form a ring.
 */
#include "client/avatar/color/CustomGradientEntity.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

DESCRIBE_ENUM(CustomGradientRuntimeOverrideType, None, BaseColor, SubBlendCorner, SubBlendSegment)
DESCRIBE_ENUM(CustomGradientEntity::FollowerScrollType, Both, Horizontal, Vertical)
DESCRIBE(CustomGradientOverrider, type, baseColorIndex, targetCorner, targetSegment)
DESCRIBE(CustomGradientEntity, (_gradient, Key("gradient")), (_overrider, Key("overrider")), _overrideReceivers,
         _pointerFollower, _scrollType)

void CustomGradientOverrider::Apply(CustomGradient& target, Color color) const {
    switch (type) {
    case CustomGradientRuntimeOverrideType::None: break;
    case CustomGradientRuntimeOverrideType::BaseColor: target.UpdateKeyColor(baseColorIndex, color); break;
    case CustomGradientRuntimeOverrideType::SubBlendCorner:
        target.ChangeSubBlendColor_Corner(targetCorner, color);
        break;
    case CustomGradientRuntimeOverrideType::SubBlendSegment:
        target.ChangeSubBlendColor_Segment(targetSegment, color);
        break;
    }
    // The changes above touch only the stored colours, so the textures have to be drawn again
    // here.
    target.UpdateTexture();
}

void CustomGradientEntity::Wake() {
    CommonBehaviour::Wake();
    GetComponent<Image>()->SetSprite(std::make_shared<Sprite>(_gradient.GetTexture(TextureSize, TextureSize)));
}

void CustomGradientEntity::Update() {
    CommonBehaviour::Update();
    // Several moves in one frame are told of once. The flag is cleared before sending, so a
    // listener that calls SetPosition marks a new change instead of losing it.
    if (std::exchange(_updateColorOverrideChain, false)) SendColorToNextReceiver(/*useSelectCallback=*/true);
}

void CustomGradientEntity::SetPosition(float xTime, float yTime) {
    _updateColorOverrideChain = true;
    MoveFollower(xTime, yTime);
}

// The receivers get the colour at once in either case; send decides only whether this entity
// raises its own event.
void CustomGradientEntity::SetPositionNotifySelect(float xTime, float yTime, bool send) {
    MoveFollower(xTime, yTime);
    SendColorToNextReceiver(send);
}

void CustomGradientEntity::MoveFollower(float xTime, float yTime) {
    _xTime = Clamp01(xTime);
    _yTime = Clamp01(yTime);
    if (!_pointerFollower) return;
    // An axis that doesn't scroll holds the follower in the middle, though the time stored for it
    // can be another.
    const Vector2 place{_scrollType == FollowerScrollType::Vertical ? 0.5f : _xTime,
                        _scrollType == FollowerScrollType::Horizontal ? 0.5f : _yTime};
    _pointerFollower->SetAnchorMin(place);
    _pointerFollower->SetAnchorMax(place);
}

// Does nothing without a follower or a field with an area. In a field that starts at -50 and is
// 100 wide, a local x of 25 gives 0.75. A finger outside the field gives values beyond 0 to 1,
// which MoveFollower clamps.
void CustomGradientEntity::SetPositionByFollowerScreenPos(Vector2 screenPos) {
    const Rect field = GetRect().GetRectangle();
    std::optional<Vector2> place = Canvas::ScreenToLocal(GetRect(), screenPos);
    if (!_pointerFollower || !place || field.width <= 0 || field.height <= 0) return;
    SetPosition(_scrollType == FollowerScrollType::Vertical ? 0 : (place->x - field.x) / field.width,
                _scrollType == FollowerScrollType::Horizontal ? 0 : (place->y - field.y) / field.height);
}

void CustomGradientEntity::SendColorToNextReceiver(bool useSelectCallback) {
    if (useSelectCallback) OnPickerSelect();
    for (const Ref<CustomGradientEntity>& receiver : _overrideReceivers)
        if (receiver) receiver->OverrideColor(Evaluate());
}

// The picked place stays the same; only the colour found there may change, and that is what goes
// on down the chain.
void CustomGradientEntity::OverrideColor(Color color) {
    _overrider.Apply(_gradient, color);
    SendColorToNextReceiver(/*useSelectCallback=*/true);
}
