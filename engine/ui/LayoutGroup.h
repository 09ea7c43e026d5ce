#pragma once

#include "engine/text/TextLayout.h"
#include "engine/ui/Layouts.h"

// Gives the objects right below it their places. It leaves out inactive ones and those that ignore layouts.
class LayoutGroup : public Component {
    COMPONENT(LayoutGroup, Component)
public:
    // What all children together need, with the padding; none when none of them minds.
    virtual std::optional<LayoutSize> Measure(Axis axis) const = 0;
    virtual void Arrange(Axis axis) = 0;

protected:
    std::vector<RectTransform*> Children() const;
    float PaddingAlong(Axis axis) const;
    float InnerSize(Axis axis) const;
    // Where children that take up `size` begin: from the left or from the top.
    float Begin(Axis axis, float size) const;
    static void Place(RectTransform& child, Axis axis, float begin, float size);

    void OnFieldsSet() override { GetObject().MarkChanged(); }

private:
    RectOffset _padding;
    TextAnchor _alignment = TextAnchor::UpperLeft; // of all children together, where room is left
};
