#pragma once

#include "engine/app/Screen.h"

// The game lies on its side; only the chat room can stand upright.
namespace ScreenOrientationUtility {

inline void SetScreenOrientation(bool isPortrait) {
    Screen::SetOrientation(isPortrait ? Screen::Orientation::Portrait : Screen::Orientation::Landscape);
}

} // namespace ScreenOrientationUtility
