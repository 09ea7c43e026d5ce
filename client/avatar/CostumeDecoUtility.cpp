#include "client/avatar/CostumeDecoUtility.h"

#include "client/login/ResourceLoad.h"

void CostumeDecoUtility::ClearCostumeDecoBundle() { ResourceLoad::ClearStartsWithBundle("Avatar/Parts_Deco"); }
