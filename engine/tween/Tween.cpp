#include "engine/tween/Tween.h"

#include "engine/scene/RectTransform.h"

namespace {

float& At(Vector2& vector, TweenAxis axis) { return axis == TweenAxis::X ? vector.x : vector.y; }
float& At(Vector3& vector, TweenAxis axis) {
    return axis == TweenAxis::X ? vector.x : axis == TweenAxis::Y ? vector.y : vector.z;
}

// A vector of the target.
template <class V, class C> struct Property {
    V (C::*get)() const;
    void (C::*set)(V);

    TweenHandle Start(C& target, TweenRange<V> range, float seconds, TweenOptions options) const {
        return Tween::Start<V>(std::move(range), seconds, {&target, set}, {&target, std::bind_front(get, &target)},
                               std::move(options));
    }
    TweenHandle Start(C& target, TweenAxis axis, TweenRange<float> range, float seconds, TweenOptions options) const {
        auto read = [=, this_ = *this, at = &target] {
            V vector = (at->*this_.get)();
            return At(vector, axis);
        };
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

} // namespace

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
    auto turn = [&target, axis, start = std::optional<Quaternion>()](float angle) mutable {
        if (!start) start = target.LocalRotation();
        target.SetLocalRotation(*start * Quaternion::AngleAxis(angle, axis));
    };
    return Value(&target, {0, degrees}, seconds, turn, std::move(options));
}
