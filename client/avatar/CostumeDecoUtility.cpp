#include "client/avatar/CostumeDecoUtility.h"

#include "client/storage/packages/ResourceLoad.h"

void CostumeDecoUtility::ClearCostumeDecoBundle() { ResourceLoad::ClearStartsWithBundle("Avatar/Parts_Deco"); }
