#pragma once

#include "client/net/messages/Enums.h"
#include "engine/core/Asset.h"

class Sprite;

namespace ProviderUtility {

Shared<Sprite> GetProviderSprite(Provider provider); // its icon; none when it has none

} // namespace ProviderUtility
