#include "client/stages/story/LordOfStarUtility.h"

#include "client/login/ResourceLoad.h"

void LordOfStarUtility::ClearBundle() { ResourceLoad::ClearStartsWithBundle("LordOfStarMap"); }
