#pragma once

#include "engine/ui/LayoutGroup.h"

// How large the children of a row or column become on an axis.
enum class ChildSize {
    Own,       // as they are
    Preferred, // as their content asks; those without a wish stay as they are
    Fill,      // they share the whole room
};
DESCRIBED_ENUM(ChildSize)

// One child after the other.
class LinearLayout : public LayoutGroup {
    COMPONENT(LinearLayout, LayoutGroup)
public:
    std::optional<LayoutSize> Measure(Axis axis) const override;
    void Arrange(Axis axis) override;

protected:
    virtual Axis Direction() const = 0;

private:
    ChildSize ChildRule(Axis axis) const { return axis == Axis::Horizontal ? _childWidth : _childHeight; }
    std::optional<LayoutSize> ChildWish(const RectTransform& child, Axis axis) const;
    void ArrangeInLine(Axis axis);
    void ArrangeAcross(Axis axis);

    float _spacing = 0;
    ChildSize _childWidth = ChildSize::Own, _childHeight = ChildSize::Own;
};

// From left to right.
class HorizontalLayout : public LinearLayout {
    COMPONENT(HorizontalLayout, LinearLayout)
protected:
    Axis Direction() const override { return Axis::Horizontal; }
};

// From top to bottom.
class VerticalLayout : public LinearLayout {
    COMPONENT(VerticalLayout, LinearLayout)
protected:
    Axis Direction() const override { return Axis::Vertical; }
};
