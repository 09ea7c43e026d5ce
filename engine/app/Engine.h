#pragma once

#include <string>

// The frames of the game, one after the other. docs/engine.md tells their order.
namespace Engine {

struct Settings {
    std::string title;
    bool hasWindow = true;   // without one, frames are stepped by hand
    bool hasGraphics = true; // without a window: pictures can be taken
};

void Start(const Settings& settings);
// One whole frame that lasted so long.
void Step(double seconds);
// Steps frames in real time until Quit or until the window is closed. Then the game goes into the background. The time
// in which the machine sleeps counts like the time there.
void Run();
void Quit();
bool IsQuitting();
void Shutdown(); // runs the quit hooks, then ends everything

void SetTargetFrameRate(int framesPerSecond);
// The time in the background doesn't count, and no frames run there. Before, there is one without a length, in which
// leaves what the components send when they hear of it: the player may never come back.
void SetInBackground(bool isInBackground);

} // namespace Engine
