/*
 * Clear and Initialize do nothing and keep no state.
 */
#include "client/lobby/TutorialManager.h"

void TutorialManager::Clear() {}
void TutorialManager::Initialize() {}
