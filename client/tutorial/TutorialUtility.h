#pragma once

// The rules of the tutorial.
namespace TutorialUtility {

void ClearTargetObjectLIst(); // of what it points at in the scene

} // namespace TutorialUtility
