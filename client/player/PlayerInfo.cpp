#include "client/player/PlayerInfo.h"

bool PlayerInfo::HasCostume(int64_t index) const {
    return std::ranges::any_of(OwnedCostumes,
                               [=](const auto& owned) { return owned.CostumeSimple.CostumeId == index; });
}
