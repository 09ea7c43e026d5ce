#pragma once

#include "engine/core/Vector.h"

#include <optional>
#include <string_view>

class SceneObject;

// The look of the game, in one file, "Look/Styles.xml": colours by name, and named styles, which give an object its
// components, their values and perhaps children.
namespace Styles {

std::optional<Color> FindColor(std::string_view name);
bool Apply(std::string_view name, SceneObject& object); // false when there is no such style
void Reload();

} // namespace Styles
