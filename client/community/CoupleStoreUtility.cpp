#include "client/community/CoupleStoreUtility.h"

#include "client/login/ResourceLoad.h"

void CoupleStoreUtility::ClearCoupleCostumeBundle() {
    for (const char* folder : {"Couple/Ring", "Couple/Wallpaper", "Couple/PoseMotion", "Couple/Registration"})
        ResourceLoad::ClearStartsWithBundle(folder);
}
