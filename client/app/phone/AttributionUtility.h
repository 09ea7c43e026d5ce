#pragma once

#include <string>

// Tells the publisher which advert brought the player.
namespace AttributionUtility {

void Initialize();
void SetDeviceToken(const std::string& deviceToken); // of push messages

} // namespace AttributionUtility
