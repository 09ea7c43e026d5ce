#include "client/avatar/AvatarManager.h"

DESCRIBE(AvatarManager)

void AvatarManager::Initialize() {}
