#pragma once

#include "engine/core/Binding.h"
#include "engine/ui/Selectable.h"

// A number between two others, chosen by moving a handle from left to right. Without a handle and with nothing to touch
// it is a gauge.
class Slider : public Selectable, public IInitializePotentialDragHandler, public IDragHandler {
    COMPONENT(Slider, Selectable)
public:
    BindableEvent<float> onValueChanged;

    float Value() const { return _value; }
    void SetValue(float value);
    void SetValueWithoutNotify(float value);
    float Min() const { return _min; }
    float Max() const { return _max; }
    void SetRange(float min, float max);

    void OnPointerDown(PointerEventData& data) override;
    void OnInitializePotentialDrag(PointerEventData& data) override;
    void OnDrag(PointerEventData& data) override;

protected:
    void OnFieldsSet() override;

private:
    float Allowed(float value) const;
    float Ratio() const;
    std::optional<float> RatioAt(Vector2 screen) const;
    void Follow(const PointerEventData& data);
    void Show();

    float _min = 0, _max = 1, _value = 0;
    bool _isWhole = false; // only whole numbers
    // Both lie in a rectangle as long as the way of the handle.
    Ref<RectTransform> _handle;
    Ref<RectTransform> _fill; // reaches up to the handle; an image of the type Filled shows its part instead
    float _grip = 0;          // from the finger to the middle of the handle
};
