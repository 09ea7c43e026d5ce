/*
 * Starts the engine, loads the Logo scene and runs until the end.
 */
#include "engine/app/Engine.h"
#include "engine/scene/Scenes.h"

int main() {
    Engine::Start({.title = "Kivendo"});
    Scenes::Load("Logo");
    Engine::Run();
    Engine::Shutdown();
}
