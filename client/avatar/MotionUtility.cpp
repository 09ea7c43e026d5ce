#include "client/avatar/MotionUtility.h"

#include "client/storage/packages/ResourceLoad.h"

void MotionUtility::ClearMotionBundle() {
    for (const char* folder : {"Avatar/Animation/Motion", "Thumbnail/Avatar/Motion"})
        ResourceLoad::ClearStartsWithBundle(folder);
}
