/*
 * Keeps a number within a range and ties it to a handle and a fill. Each new value goes through
 * SetValueWithoutNotify, which limits it with Allowed and moves the parts with Show; SetValue adds
 * the event if the number has changed. Touches go the other way: RatioAt turns a screen position
 * into a share of the way, and Follow turns that into a value.
 */
#include "engine/ui/Slider.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

DESCRIBE(Slider, (_min, Key("min")), (_max, Key("max")), (_value, Key("value")), (_isWhole, Key("wholeNumbers")),
         (_handle, Key("handle")), (_fill, Key("fill")), onValueChanged)

// What is no number, such as a share of nothing, counts as the smallest one.
float Slider::Allowed(float value) const {
    if (_isWhole) value = std::round(value);
    // With _max below _min the upper limit becomes _min, so every value ends there; std::clamp
    // would be undefined for such a range.
    return value > _min ? std::min(value, std::max(_min, _max)) : _min;
}

void Slider::SetValue(float value) {
    float old = _value;
    SetValueWithoutNotify(value);
    if (_value != old) onValueChanged(_value);
}

void Slider::SetValueWithoutNotify(float value) {
    _value = Allowed(value);
    Show();
}

void Slider::SetRange(float min, float max) {
    _min = min;
    _max = max;
    // Limits the old number to the new range, and moves the parts even if it stays, since its
    // share of the range may differ.
    SetValue(_value);
}

void Slider::OnFieldsSet() {
    Base::OnFieldsSet();
    SetValueWithoutNotify(_value);
}

float Slider::Ratio() const { return _max > _min ? (_value - _min) / (_max - _min) : 0; }

void Slider::Show() {
    float ratio = Ratio();
    if (_handle) {
        _handle->SetAnchorMin({ratio, _handle->AnchorMin().y});
        _handle->SetAnchorMax({ratio, _handle->AnchorMax().y});
    }
    if (!_fill) return;
    Ref<Image> image = _fill->GetComponent<Image>();
    if (image && image->GetImageType() == Image::Type::Filled)
        image->SetFillAmount(ratio);
    else
        _fill->SetAnchorMax({ratio, _fill->AnchorMax().y});
}

std::optional<float> Slider::RatioAt(Vector2 screen) const {
    const Ref<RectTransform>& part = _handle ? _handle : _fill;
    SceneObject* way = part ? part->GetObject().Parent() : nullptr;
    if (!way || !way->HasRect() || way->GetRect().Size().x <= 0) return std::nullopt;
    std::optional<Vector2> place = Canvas::ScreenToLocal(way->GetRect(), screen);
    Rect area = way->GetRect().GetRectangle();
    // A way from x = -50 with width 100 and a finger at 25 give 0.75. Beyond the ends the share
    // leaves 0 to 1, and Allowed limits the value later.
    return place ? std::optional((place->x - area.x) / area.width) : std::nullopt;
}

void Slider::OnPointerDown(PointerEventData& data) {
    Base::OnPointerDown(data);
    // A handle that is taken doesn't jump under the finger; elsewhere it comes to it.
    std::optional<Vector2> onHandle = _handle ? Canvas::ScreenToLocal(*_handle, data.position) : std::nullopt;
    bool isTaken = onHandle && _handle->GetRectangle().Contains(*onHandle);
    // With the handle at 0.5 and the finger at 0.53 the grip is -0.03, so a drag to 0.63 gives
    // 0.6.
    _grip = isTaken ? Ratio() - RatioAt(data.position).value_or(Ratio()) : 0;
    if (!isTaken) Follow(data);
}

void Slider::OnInitializePotentialDrag(PointerEventData& data) { data.useDragThreshold = false; }
void Slider::OnDrag(PointerEventData& data) { Follow(data); }

void Slider::Follow(const PointerEventData& data) {
    if (!IsInteractable()) return;
    if (std::optional<float> ratio = RatioAt(data.position)) SetValue(_min + (*ratio + _grip) * (_max - _min));
}
