#include "client/avatar/AvatarUtility.h"

#include "client/login/ResourceLoad.h"

void AvatarUtility::ClearContentAnimationBundle() { ResourceLoad::ClearStartsWithBundle("Avatar/ContentAnimation"); }
