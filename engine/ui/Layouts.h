#pragma once

#include "engine/scene/SceneObject.h"

#include <optional>

enum class Axis { Horizontal, Vertical };

// What an object would like to have on one axis. Flexible ones share what is left, in proportion.
struct LayoutSize {
    float min = 0, preferred = 0, flexible = 0;
};

// Sizes and places that follow from content: groups place their children, fitters take the size of what they hold.
// Everything is brought up to date once a frame, before drawing; widths first, because heights of texts follow from
// them.
namespace Layouts {

// Brings the object and everything below it up to date now, for whoever needs sizes in the middle of a frame. It costs
// nothing where nothing has changed.
void Refresh(SceneObject& object);
inline void Refresh(const Component& component) { Refresh(component.GetObject()); }

// What the components of the object ask for; none when they don't mind.
std::optional<LayoutSize> WantedSize(const SceneObject& object, Axis axis);
// The size that the object has outside any group: that of its content where it fits itself to it, or its own.
float OwnSize(const RectTransform& rect, Axis axis);

} // namespace Layouts

inline float& Along(Axis axis, Vector2& vector) { return axis == Axis::Horizontal ? vector.x : vector.y; }
inline float Along(Axis axis, const Vector2& vector) { return axis == Axis::Horizontal ? vector.x : vector.y; }
