#include "client/tutorial/TutorialManager.h"

void TutorialManager::Clear() {}
void TutorialManager::Initialize() {}
