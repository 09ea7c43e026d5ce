/*
 * The one function here has an empty body.
 */
#include "client/lobby/TutorialUtility.h"

void TutorialUtility::ClearTargetObjectLIst() {}
