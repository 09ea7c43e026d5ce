/*
 * Lets an object replace the sizes its content asks for, value by value on each axis. The setters
 * mark the object as changed, and Layouts::WantedSize calls Override last, so values set here win
 * over those of a group or graphic.
 */
#include "engine/ui/LayoutElement.h"

DESCRIBE(LayoutElement, (_ignoresLayout, Key("ignoresLayout")), (_minWidth, Key("minWidth")),
         (_minHeight, Key("minHeight")), (_preferredWidth, Key("preferredWidth")),
         (_preferredHeight, Key("preferredHeight")), (_flexibleWidth, Key("flexibleWidth")),
         (_flexibleHeight, Key("flexibleHeight")))

void LayoutElement::SetIgnoresLayout(bool ignores) {
    if (_ignoresLayout == ignores) return;
    _ignoresLayout = ignores;
    GetObject().MarkChanged();
}

void LayoutElement::SetPreferredSize(Vector2 size) {
    _preferredWidth = size.x;
    _preferredHeight = size.y;
    GetObject().MarkChanged();
}

void LayoutElement::Override(Axis axis, std::optional<LayoutSize>& size) const {
    bool isHorizontal = axis == Axis::Horizontal;
    float min = isHorizontal ? _minWidth : _minHeight;
    float preferred = isHorizontal ? _preferredWidth : _preferredHeight;
    float flexible = isHorizontal ? _flexibleWidth : _flexibleHeight;
    // An empty size stays empty here, so that an element without values doesn't turn no wish into
    // a wish for zero.
    if (min < 0 && preferred < 0 && flexible < 0) return;
    LayoutSize result = size.value_or(LayoutSize());
    if (min >= 0) result.min = min;
    if (preferred >= 0) result.preferred = preferred;
    if (flexible >= 0) result.flexible = flexible;
    // The minimum wins: 50 with a preferred 30 gives 50 for both.
    result.preferred = std::max(result.preferred, result.min);
    size = result;
}
