#pragma once

#include "client/avatar/color/CustomGradient.h"
#include "client/base/CommonBehaviour.h"
#include "engine/ui/EventSystem.h"

// Which colour of a gradient another one's picked colour replaces.
enum class CustomGradientRuntimeOverrideType : int { None, BaseColor, SubBlendCorner, SubBlendSegment };
DESCRIBED_ENUM(CustomGradientRuntimeOverrideType)
struct CustomGradientOverrider {
    RECORD(CustomGradientOverrider)
    CustomGradientRuntimeOverrideType type{};
    int baseColorIndex = 0; // a key
    SubBlend_Corner targetCorner{};
    SubBlend_Segment targetSegment{};

    void Apply(CustomGradient& target, Color color) const;
};

// Lets a finger pick a colour of a gradient, which the image on its object shows. A field can hand its colour on to
// others that mix theirs from it: one move on the field then also changes what they have picked.
class CustomGradientEntity : public CommonBehaviour, public IPointerDownHandler, public IDragHandler {
    COMPONENT(CustomGradientEntity, CommonBehaviour)
public:
    enum class FollowerScrollType : int { Both, Horizontal, Vertical };

    Event<> OnPickerSelect;

    void SetPosition(float xTime, float yTime); // tells of it in this frame's update
    void SetPositionNotifySelect(float xTime, float yTime, bool send);
    void SetPositionByFollowerScreenPos(Vector2 screenPos);
    Color Evaluate() const { return Evaluate(_xTime, _yTime); }
    Color Evaluate(float xTime, float yTime) const { return Color(_gradient.Evaluate(xTime, yTime)); }

    void OnPointerDown(PointerEventData& data) override { SetPositionByFollowerScreenPos(data.position); }
    void OnDrag(PointerEventData& data) override { SetPositionByFollowerScreenPos(data.position); }

protected:
    void Wake() override;
    void Update() override;

private:
    void SendColorToNextReceiver(bool useSelectCallback);
    void OverrideColor(Color color);
    void MoveFollower(float xTime, float yTime);

    static constexpr int TextureSize = 32;
    CustomGradient _gradient;
    CustomGradientOverrider _overrider;
    std::vector<Ref<CustomGradientEntity>> _overrideReceivers;
    Ref<RectTransform> _pointerFollower; // lies in the image
    FollowerScrollType _scrollType{};
    float _xTime = 0.5f, _yTime = 0.5f;
    bool _updateColorOverrideChain = false;
};
DESCRIBED_ENUM(CustomGradientEntity::FollowerScrollType)
