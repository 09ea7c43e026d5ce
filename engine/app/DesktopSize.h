#pragma once

#include "engine/core/Vector.h"

#include <optional>

struct SDL_Window;
union SDL_Event;

namespace DesktopSize {

// The size of the window, where the desktop tells it with this event. The window library only passes on sizes that are
// new: when the desktop refuses one, the library goes on as if the window had it.
std::optional<Vector2> Read(const SDL_Event& event, SDL_Window* window);

} // namespace DesktopSize
