/*
 * Lines children up in a row or column. Measure tells the layout above what they need together,
 * while Arrange divides the room there is and places them. Both get the needs of a child from
 * ChildWish, which applies the size rule of the axis. Along the direction sizes add up and compete
 * for room; across it each child is treated alone.
 */
#include "engine/ui/LinearLayout.h"

DESCRIBE_ENUM(ChildSize, Own, Preferred, Fill)
DESCRIBE(LinearLayout, (_spacing, Key("spacing")), (_childWidth, Key("childWidth")), (_childHeight, Key("childHeight")))
DESCRIBE(HorizontalLayout)
DESCRIBE(VerticalLayout)

std::optional<LayoutSize> LinearLayout::ChildWish(const RectTransform& child, Axis axis) const {
    ChildSize rule = ChildRule(axis);
    std::optional<LayoutSize> wanted;
    if (rule != ChildSize::Own) wanted = Layouts::WantedSize(child.GetObject(), axis);
    // Fill may return nothing, as the child takes its share anyway. For the other rules the own
    // size steps in, as minimum and preferred alike, so that such a child never shrinks.
    if (wanted || rule == ChildSize::Fill) return wanted;
    float own = Layouts::OwnSize(child, axis);
    return LayoutSize{own, own};
}

std::optional<LayoutSize> LinearLayout::Measure(Axis axis) const {
    std::vector<RectTransform*> children = Children();
    float around = PaddingAlong(axis);
    if (axis == Direction() && !children.empty()) around += _spacing * (children.size() - 1);
    LayoutSize total;
    // A group without children still asks for its padding, but one whose children all have no wish
    // has none either.
    bool hasWishes = children.empty();
    for (const RectTransform* child : children) {
        std::optional<LayoutSize> wish = ChildWish(*child, axis);
        if (!wish) continue;
        hasWishes = true;
        // Preferred sizes of 100, 50 and 50 with a spacing of 10 make 220 along the direction, but
        // 100 across it, before padding.
        auto count = [&](float& sum, float size) { sum = axis == Direction() ? sum + size : std::max(sum, size); };
        count(total.min, wish->min);
        count(total.preferred, wish->preferred);
    }
    if (!hasWishes) return std::nullopt;
    return LayoutSize{total.min + around, total.preferred + around};
}

void LinearLayout::Arrange(Axis axis) {
    if (axis == Direction())
        ArrangeInLine(axis);
    else
        ArrangeAcross(axis);
}

void LinearLayout::ArrangeInLine(Axis axis) {
    std::vector<RectTransform*> children = Children();
    if (children.empty()) return;
    std::vector<LayoutSize> wishes;
    LayoutSize total;
    for (const RectTransform* child : children) {
        LayoutSize wish = ChildWish(*child, axis).value_or(LayoutSize());
        if (ChildRule(axis) == ChildSize::Fill) { // equal shares, whatever they hold
            // Starting from the minimum leaves the rest of the room to be shared by weight:
            // without minimums, weights of 1 and 2 split 300 into 100 and 200.
            wish.preferred = wish.min;
            if (wish.flexible <= 0) wish.flexible = 1;
        }
        wish.preferred = std::max(wish.preferred, wish.min);
        total.min += wish.min;
        total.preferred += wish.preferred;
        total.flexible += wish.flexible;
        wishes.push_back(wish);
    }
    float gaps = _spacing * (children.size() - 1), room = InnerSize(axis) - gaps;
    // Children shrink to their minimums at most; if even those don't fit, they run over the room.
    float extra = std::max(room - total.preferred, 0.0f), shortage = total.preferred - std::max(room, total.min);
    auto sizeOf = [&](const LayoutSize& wish) {
        // Each gives up in proportion to what it has above its minimum. Two that prefer 150, with
        // minimums of 50 and 100, have 75 too much in a room of 225 and become 100 and 125. A
        // shortage above zero means that the preferred total exceeds the minimum total, so the
        // divisor isn't zero.
        if (shortage > 0)
            return wish.preferred - shortage * (wish.preferred - wish.min) / (total.preferred - total.min);
        return total.flexible > 0 ? wish.preferred + extra * wish.flexible / total.flexible : wish.preferred;
    };
    float used = gaps;
    // The alignment moves the line as a whole, so its full length must be known before the first
    // child is placed.
    for (const LayoutSize& wish : wishes) used += sizeOf(wish);
    float begin = Begin(axis, used);
    for (size_t i = 0; i < children.size(); ++i) {
        float size = sizeOf(wishes[i]);
        Place(*children[i], axis, begin, size);
        begin += size + _spacing;
    }
}

void LinearLayout::ArrangeAcross(Axis axis) {
    float room = InnerSize(axis);
    for (RectTransform* child : Children()) {
        LayoutSize wish = ChildWish(*child, axis).value_or(LayoutSize());
        bool fills = ChildRule(axis) == ChildSize::Fill || wish.flexible > 0;
        float size = fills ? room : std::min(wish.preferred, room);
        // The minimum comes last and may exceed the room: a child with its own size of 100 keeps
        // it in a room of 80.
        size = std::max(size, wish.min);
        Place(*child, axis, Begin(axis, size), size);
    }
}
