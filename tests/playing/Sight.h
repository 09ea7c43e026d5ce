#pragma once

#include "client/app/scenes/SceneType.h"
#include "engine/core/Vector.h"
#include "engine/scene/SceneObject.h"

// What a player sees of the interface. Rectangles are in pixels of the screen.
namespace Sight {

constexpr float Faint = 0.05f; // whatever shows less than that isn't seen

SceneType CurrentScene(); // none while there is none
std::string PathOf(const SceneObject& object);

Rect Overlap(Rect a, Rect b); // without width or height where they don't
bool IsEmpty(Rect area);

Rect ToScreen(const RectTransform& rect, Rect area); // in which a part of its plane lies
Rect SeenPart(const SceneObject& object);            // of its rectangle: no list and no edge of the screen cuts it off

// Not faded out, shrunk to nothing, beyond the edge of the screen, or scrolled away by a list.
bool IsOnScreen(const SceneObject& object, float alpha = 1);
bool IsVisible(const SceneObject& object);

} // namespace Sight
