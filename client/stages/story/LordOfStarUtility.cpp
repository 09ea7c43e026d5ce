#include "client/stages/story/LordOfStarUtility.h"

#include "client/storage/packages/ResourceLoad.h"

void LordOfStarUtility::ClearBundle() { ResourceLoad::ClearStartsWithBundle("LordOfStarMap"); }
