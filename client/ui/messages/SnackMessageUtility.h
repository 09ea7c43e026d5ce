#pragma once

#include <string>

namespace SnackMessageUtility {

// In the player's language, for so many seconds of real time; 0 leaves that to the display.
void SetSnackMessage(std::string message, float durationTime = 0);
void SetSnackMessageLater(std::string message); // without haste: who dances reads it in the next scene
void SnackMessageClear();

} // namespace SnackMessageUtility
