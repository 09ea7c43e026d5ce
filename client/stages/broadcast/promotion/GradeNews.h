#pragma once

#include "engine/task/Task.h"

class SceneBase;

// What a scene greets the player with when a dance has raised his grade, or opened a promotion.
namespace GradeNews {

void Queue(SceneBase& scene);  // among its other popups
Task<> Show(SceneBase& scene); // alone; nothing during a new player's tutorial

} // namespace GradeNews
