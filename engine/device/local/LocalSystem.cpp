/*
 * Answers questions about the device from the settings, the environment and SDL. The browser, the
 * screen saver and the system's clipboard are touched only when HasWindow finds a real video
 * driver. Otherwise a request just leaves its trace in the object's fields, where it can be read
 * back.
 */
#include "engine/device/local/LocalSystem.h"

#include "engine/core/Console.h"
#include "engine/core/Text.h"

#include <SDL.h>
#include <iostream>
#include <unistd.h>

namespace {

// SDL names no driver until its video part is started, so null also counts as no window.
bool HasWindow() {
    const char* driver = SDL_GetCurrentVideoDriver();
    return driver && std::string_view(driver) != "offscreen" && std::string_view(driver) != "dummy";
}

// "th_TH.UTF-8", as the system's environment names it
std::string MachineLocale() {
    // LC_ALL overrides LC_MESSAGES, which overrides LANG. One that is set but empty is passed
    // over.
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"})
        if (const char* value = std::getenv(name); value && *value) return value;
    return {};
}

// What opens an address for the library. Without it, the library says that all went well.
bool HasBrowser() {
    const char* path = std::getenv("PATH");
    return std::ranges::any_of(Text::Split(path ? path : "", ":"), [](const std::string& folder) {
        return access((folder + "/xdg-open").c_str(), X_OK) == 0;
    });
}

} // namespace

std::string LocalSystem::Language() const {
    if (!_settings.language.empty()) return _settings.language;
    const std::string locale = MachineLocale();
    // "th_TH.UTF-8" is cut to "th"; "C" has nothing to cut, matches nothing and gives "en".
    return locale.substr(0, locale.find_first_of("_.@")) == "th" ? "th" : "en";
}

bool LocalSystem::OpenAddress(const std::string& address) {
    std::string start = Text::ToLower(address.substr(0, 9));
    auto begins = [&](const char* scheme) { return start.starts_with(scheme); };
    if (!begins("http://") && !begins("https://") && !begins("market://")) return false;
    // Noted before the window and the browser are looked for, so it is set even when the answer is
    // false.
    openedAddress = address;
    if (!HasWindow()) return true;
    if (!HasBrowser()) return false;
    std::cout << "The phone's browser opens " << Console::Plain(address) << std::endl;
    // The browser outlives the game. It must keep no connection open, nor the local servers running.
    close_range(STDERR_FILENO + 1, ~0U, CLOSE_RANGE_CLOEXEC);
    return SDL_OpenURL(address.c_str()) == 0;
}

void LocalSystem::SetScreenKeptOn(bool keepOn) {
    isScreenKeptOn = keepOn;
    if (HasWindow()) keepOn ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
}

void LocalSystem::SetClipboard(const std::string& text) {
    _clipboard = text;
    if (HasWindow()) SDL_SetClipboardText(text.c_str());
}

std::string LocalSystem::Clipboard() const {
    if (!HasWindow()) return _clipboard;
    std::unique_ptr<char, void (*)(void*)> text(SDL_GetClipboardText(), SDL_free);
    return text ? text.get() : "";
}
