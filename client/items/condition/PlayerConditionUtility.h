#pragma once

#include "client/data/tables/PlayerTables.h"
#include "protocol/Limits.h"
#include "protocol/Models.h"

// The rules of the condition, which dancing costs and time brings back.
namespace PlayerConditionUtility {

constexpr int MAX_CONDITION_VALUE = Limits::Condition;
using ::GetConditionType;

// As a server tells it: the value, and the seconds until the next point comes back. The status bar counts on.
void SetCondition(int condition, int remainSec);

// What brings the condition up to the target, out of the player's bag: the weakest items first, and of those the ones
// that expire first. Another one may be needed afterwards; none when there is nothing to do.
std::optional<Messages::ItemInfo> GetItemToUse(int condition, int target);

} // namespace PlayerConditionUtility
