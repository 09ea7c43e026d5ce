#pragma once

#include "engine/core/Describe.h"

enum class LocalNotificationType : int { Condition = 1 };
DESCRIBED_ENUM(LocalNotificationType)

// Notes that the phone shows while the game is in the background.
namespace LocalNotificationUtility {

void SetLocalNotification(); // the player's condition is full again
void ClearAllLocalNotification();

} // namespace LocalNotificationUtility
