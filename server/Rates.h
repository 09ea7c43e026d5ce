#pragma once

#include "server/Caller.h"

enum class ItemGlobalBuffType : uint8_t;

// What a user earns by playing: his buffs and the hot time, his condition and his VIP grade change it. What is more
// goes into the bonus, and what is less comes off the rest.
//
//     ApplyRates(caller, ItemGlobalBuffType::Den_Add, reward.DefaultDen, reward.BonusDen);
void ApplyRates(Caller& user, ItemGlobalBuffType earned, int& basic, int& bonus);
