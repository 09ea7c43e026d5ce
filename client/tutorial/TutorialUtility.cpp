#include "client/tutorial/TutorialUtility.h"

void TutorialUtility::ClearTargetObjectLIst() {}
