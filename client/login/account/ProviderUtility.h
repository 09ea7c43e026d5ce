#pragma once

#include "engine/core/Asset.h"
#include "protocol/Enums.h"

class Sprite;

namespace ProviderUtility {

Shared<Sprite> GetProviderSprite(Provider provider); // its icon; none when it has none

} // namespace ProviderUtility
