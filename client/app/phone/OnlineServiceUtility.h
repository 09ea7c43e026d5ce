/*
 * Offers one call that starts the online services; either callback may be left out.
 */
#pragma once

#include "engine/core/Action.h"

#include <string>

namespace OnlineServiceUtility {

void InitializeOnlineServices(Action<void()> successCallback = {}, Action<void(std::string error)> errorCallback = {});

} // namespace OnlineServiceUtility
