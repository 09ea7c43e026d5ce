#include "client/avatar/CostumeUtility.h"

#include "client/login/ResourceLoad.h"

void CostumeUtility::ClearCustumeBundle() {
    for (const char* folder : {"Avatar/Parts", "Thumbnail/Avatar"}) ResourceLoad::ClearStartsWithBundle(folder);
}
