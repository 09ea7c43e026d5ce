/*
 * Builds the tweens that change transforms, colours and transparency. Each function pairs a writer
 * with a reader bound to the target and hands them to Tween::Start; rotation goes through Value
 * and needs no reader. The reader serves only to find the first value when the range has none.
 * Vectors share the Property template, while colours share TintAny and FadeAny, which work on
 * graphics and renderers through overloads. The closures hold the target by address and belong to
 * it as owner, since they run long after the call has returned.
 */
#include "engine/tween/Tween.h"

#include "engine/render/SpriteRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"

namespace {

// Any axis but X means y here, Z included.
float& At(Vector2& vector, TweenAxis axis) { return axis == TweenAxis::X ? vector.x : vector.y; }
// Returns a reference, so that callers can read a component or change it in their own copy of the
// vector.
float& At(Vector3& vector, TweenAxis axis) {
    return axis == TweenAxis::X ? vector.x : axis == TweenAxis::Y ? vector.y : vector.z;
}

// A vector of the target.
template <class V, class C> struct Property {
    // The getter and setter to use, as member pointers, so the two Start functions serve every
    // property listed below.
    V (C::*get)() const;
    void (C::*set)(V);

    // Moves the whole vector, so each step overwrites all its components.
    TweenHandle Start(C& target, TweenRange<V> range, float seconds, TweenOptions options) const {
        return Tween::Start<V>(std::move(range), seconds, {&target, set}, {&target, std::bind_front(get, &target)},
                               std::move(options));
    }
    TweenHandle Start(C& target, TweenAxis axis, TweenRange<float> range, float seconds, TweenOptions options) const {
        // Copies the Property and the target's address, because the closure outlives this call and
        // its parameters.
        auto read = [=, this_ = *this, at = &target] {
            V vector = (at->*this_.get)();
            return At(vector, axis);
        };
        // Reads the vector anew at each step and replaces one component. Thus a tween of x and
        // another of y can run on the same target without undoing each other.
        auto write = [=, this_ = *this, at = &target](float value) {
            V vector = (at->*this_.get)();
            At(vector, axis) = value;
            (at->*this_.set)(vector);
        };
        return Tween::Start<float>(std::move(range), seconds, {&target, write}, {&target, read}, std::move(options));
    }
};

constexpr Property<Vector3, Transform> position{&Transform::Position, &Transform::SetPosition};
constexpr Property<Vector3, Transform> localPosition{&Transform::LocalPosition, &Transform::SetLocalPosition};
constexpr Property<Vector3, Transform> localScale{&Transform::LocalScale, &Transform::SetLocalScale};
constexpr Property<Vector2, RectTransform> anchoredPosition{&RectTransform::AnchoredPosition,
                                                            &RectTransform::SetAnchoredPosition};

// These overloads let the two templates below treat graphics and renderers alike.
Color ColorOf(const Graphic& graphic) { return graphic.GetColor(); }
void SetColorOf(Graphic& graphic, Color color) { graphic.SetColor(color); }

Color ColorOf(Renderer& renderer) {
    auto* sprite = dynamic_cast<SpriteRenderer*>(&renderer);
    return sprite ? sprite->GetColor() : renderer.GetMaterial().GetColor();
}
// Must choose between sprite and material just as ColorOf does: a fade reads the colour, changes
// its alpha and writes it back, so both have to mean the same colour.
void SetColorOf(Renderer& renderer, Color color) {
    if (auto* sprite = dynamic_cast<SpriteRenderer*>(&renderer))
        sprite->SetColor(color);
    else
        renderer.GetMaterial().SetColor("_Color", color);
}

// Writes the whole colour, alpha included, so beside a fade of the same target the step that runs
// later decides the alpha.
template <class C> TweenHandle TintAny(C& target, TweenRange<Color> range, float seconds, TweenOptions options) {
    return Tween::Start<Color>(std::move(range), seconds,
                               {&target, [&target](Color color) { SetColorOf(target, color); }},
                               {&target, [&target] { return ColorOf(target); }}, std::move(options));
}

template <class C> TweenHandle FadeAny(C& target, TweenRange<float> range, float seconds, TweenOptions options) {
    // Takes the present colour at each step and changes only its alpha, so red, green and blue set
    // meanwhile by a tint or other code are kept.
    auto write = [&target](float alpha) { SetColorOf(target, ColorOf(target).WithAlpha(alpha)); };
    return Tween::Start<float>(std::move(range), seconds, {&target, write},
                               {&target, [&target] { return ColorOf(target).a; }}, std::move(options));
}

// A Graphic goes before a Renderer, and start is called at most once. Without either the result is
// an empty handle, which callers can test as a bool.
TweenHandle ForLooks(SceneObject& target, auto start) {
    if (Ref<Graphic> graphic = target.GetComponent<Graphic>()) return start(*graphic);
    if (Ref<Renderer> renderer = target.GetComponent<Renderer>()) return start(*renderer);
    return nullptr;
}

} // namespace

// Defines both overloads of a function, for the whole vector and for a single axis, from one of
// the properties above.
#define TWEEN(name, property, Target, V)                                                                               \
    TweenHandle Tween::name(Target& target, TweenRange<V> range, float seconds, TweenOptions options) {                \
        return property.Start(target, std::move(range), seconds, std::move(options));                                  \
    }                                                                                                                  \
    TweenHandle Tween::name(Target& target, TweenAxis axis, TweenRange<float> range, float seconds,                    \
                            TweenOptions options) {                                                                    \
        return property.Start(target, axis, std::move(range), seconds, std::move(options));                            \
    }
TWEEN(Move, position, Transform, Vector3)
TWEEN(LocalMove, localPosition, Transform, Vector3)
TWEEN(AnchoredMove, anchoredPosition, RectTransform, Vector2)
TWEEN(Scale, localScale, Transform, Vector3)

TweenHandle Tween::Rotate(Transform& target, Vector3 axis, float degrees, float seconds, TweenOptions options) {
    // The rotation is read at the first step, so after the delay, and kept in the closure. Every
    // step turns from that start instead of from the last result: rounding errors do not add up,
    // and a repeated pass begins at the same rotation. For 90 degrees, half the way is start times
    // 45.
    auto turn = [&target, axis, start = std::optional<Quaternion>()](float angle) mutable {
        if (!start) start = target.LocalRotation();
        // The turn stands on the right of the product, so the axis is meant in the target's own
        // space.
        target.SetLocalRotation(*start * Quaternion::AngleAxis(angle, axis));
    };
    return Value(&target, {0, degrees}, seconds, turn, std::move(options));
}

TweenHandle Tween::Tint(Graphic& target, TweenRange<Color> range, float seconds, TweenOptions options) {
    return TintAny(target, std::move(range), seconds, std::move(options));
}
TweenHandle Tween::Tint(Renderer& target, TweenRange<Color> range, float seconds, TweenOptions options) {
    return TintAny(target, std::move(range), seconds, std::move(options));
}
TweenHandle Tween::Fade(Graphic& target, TweenRange<float> range, float seconds, TweenOptions options) {
    return FadeAny(target, std::move(range), seconds, std::move(options));
}
TweenHandle Tween::Fade(Renderer& target, TweenRange<float> range, float seconds, TweenOptions options) {
    return FadeAny(target, std::move(range), seconds, std::move(options));
}
TweenHandle Tween::Fade(CanvasGroup& target, TweenRange<float> range, float seconds, TweenOptions options) {
    // Alpha is a value of its own here, so no colour has to be read and written back.
    return Start<float>(std::move(range), seconds, {&target, &CanvasGroup::SetAlpha},
                        {&target, [&target] { return target.Alpha(); }}, std::move(options));
}
TweenHandle Tween::Tint(SceneObject& target, TweenRange<Color> range, float seconds, TweenOptions options) {
    // The generic parameter has the type that was found, which selects the Graphic or the Renderer
    // overload. Moving the options is possible because only one of the two is called.
    return ForLooks(target, [&](auto& looks) { return Tint(looks, range, seconds, std::move(options)); });
}
TweenHandle Tween::Fade(SceneObject& target, TweenRange<float> range, float seconds, TweenOptions options) {
    // Looks for a Graphic or a Renderer only; an object that has just a CanvasGroup needs the
    // overload for that.
    return ForLooks(target, [&](auto& looks) { return Fade(looks, range, seconds, std::move(options)); });
}
