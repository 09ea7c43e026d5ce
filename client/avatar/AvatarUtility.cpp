#include "client/avatar/AvatarUtility.h"

#include "client/storage/packages/ResourceLoad.h"

void AvatarUtility::ClearContentAnimationBundle() { ResourceLoad::ClearStartsWithBundle("Avatar/ContentAnimation"); }
