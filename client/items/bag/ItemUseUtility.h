#pragma once

#include "client/items/OwnObtainItemInfo.h"
#include "engine/task/Task.h"

// What using an item from the bag does: it asks the servers, or opens the screen that goes on with it.
namespace ItemUseUtility {

bool IsUsable(const OwnObtainItemInfo& item);
Task<> Use(Shared<OwnObtainItemInfo> item, int count); // asks the player first where something would be lost

} // namespace ItemUseUtility
