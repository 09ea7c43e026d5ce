#pragma once

#include "engine/core/Action.h"
#include "engine/core/Describe.h"
#include "engine/task/Task.h"

enum class ContentsKey { None, VoiceChat, Coupon };
DESCRIBED_ENUM(ContentsKey)

// Switches of a small table that is fetched at every login. They turn features on and off without a new package.
namespace PreferenceDataUtility {

Task<> PreferenceDataLoad(Action<void(std::string error)> errorCallback); // after an error the last switches stay

bool IsContainKey(ContentsKey contentsKey);
bool IsGetValue(ContentsKey contentsKey); // false when there is no such switch

} // namespace PreferenceDataUtility
