/*
 * Starts the game in one of two ways: in a window when there is no option, or without one for
 * --picture, which saves the last screen as a PNG. Both load the scene Logo and run between
 * Engine::Start and Engine::Shutdown. The lock on the data folder is held for the whole run.
 * Standard exceptions that reach main become a message and the exit code 1.
 */
#include "client/app/phone/WindowProcedureManager.h"
#include "engine/app/Engine.h"
#include "engine/content/Content.h"
#include "engine/content/DataFolderLock.h"
#include "engine/content/Files.h"
#include "engine/render/Drawable.h"
#include "engine/render/Sprite.h"
#include "engine/scene/Scenes.h"
#include "engine/task/TaskRunner.h"

#include <cstdio>

static Task<> QuitAfter(float seconds) {
    co_await Wait::RealSeconds(seconds);
    Engine::Quit();
}

// Plays without a window and keeps what is on the screen in the end.
static void TakePicture(const std::string& file, float seconds) {
    Engine::Start({.title = "Kivendo", .hasWindow = false});
    Scenes::Load("Logo");
    // Started ahead of Run, as the lines after Run are reached only once the engine has quit.
    StartGlobalTask(QuitAfter(seconds));
    Engine::Run();
    // Must come before Shutdown, while there is still an engine to take the picture from.
    Files::Write(file, Drawing::TakePicture().EncodePng());
    Engine::Shutdown();
}

static void Play() {
    Engine::Start({.title = "Kivendo"});
    Window::SetSizeRules(WindowProcedureManager::SizeRules());
    // Without this sprite the game starts all the same and sets no icon.
    if (const Shared<Sprite> record = Content::Load<Sprite>("Title/record")) Window::SetIcon(*record);
    Scenes::Load("Logo");
    Engine::Run();
    Engine::Shutdown();
}

int main(int count, char** arguments) {
    try {
        DataFolderLock lock("Game");
        std::string option = count > 1 ? arguments[1] : "";
        // "--picture shot.png 10" makes count 4 and gives 10 seconds; without the last word it is
        // 6.
        float seconds = count > 3 ? std::strtof(arguments[3], nullptr) : 6;
        if (option.empty())
            Play();
        else if (option == "--picture" && count > 2)
            TakePicture(arguments[2], seconds);
        else
            throw std::runtime_error("there is no option \"" + option + "\"");
        return 0;
    } catch (const DataFolderLock::InUse& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "Kivendo can't start: %s\n", error.what());
        std::fprintf(stderr,
                     "Without a display: ./play --picture FILE.png [SECONDS] saves what is on the screen then.\n");
        return 1;
    }
}
