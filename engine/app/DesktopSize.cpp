/*
 * Takes the window's size straight from the X11 event that SDL wraps; built without X11 support,
 * it has no answer.
 */
#include "engine/app/DesktopSize.h"

#include <SDL.h>
#include <SDL_syswm.h> // brings names of the display's library that no other file could bear

std::optional<Vector2> DesktopSize::Read(const SDL_Event& event, SDL_Window* window) {
#ifdef SDL_VIDEO_DRIVER_X11
    if (event.type != SDL_SYSWMEVENT || event.syswm.msg->subsystem != SDL_SYSWM_X11) return std::nullopt;
    SDL_SysWMinfo info;
    // SDL_GetWindowWMInfo fails unless the version is filled in before.
    SDL_VERSION(&info.version);
    const XEvent& told = event.syswm.msg->msg.x11.event;
    // Events of other windows are passed over.
    if (told.type != ConfigureNotify || !SDL_GetWindowWMInfo(window, &info) ||
        told.xconfigure.window != info.info.x11.window)
        return std::nullopt;
    return Vector2(told.xconfigure.width, told.xconfigure.height);
#else
    return std::nullopt;
#endif
}
