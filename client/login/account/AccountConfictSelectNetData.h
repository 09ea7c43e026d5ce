#pragma once

#include <string>

// Which of the accounts that claim one sign-in the player has chosen.
struct AccountConfictSelectNetData {
    std::string AccountConfictSelectSnId;
};
