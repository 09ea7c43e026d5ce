#pragma once

#include "protocol/Enums.h"

#include <string>

// Somebody who may dance beside the player on air.
struct ShowDancerFamSupprotInfo {
    ShowDancerTargetType SupportType{};
    int64_t Value = 0; // the user, or the row of the supporter: either kind has numbers of its own
    int Grade = 0;
    std::string NickName;

    friend bool operator==(const ShowDancerFamSupprotInfo& a, const ShowDancerFamSupprotInfo& b) {
        return a.SupportType == b.SupportType && a.Value == b.Value;
    }
};
