#pragma once

#include "protocol/PveWaiting.h"

#include <optional>

// The single-player server of the stage that was prepared.
struct PVENetData {
    std::optional<Messages::PveConnectInfo> PveConnectInfo;

    void Clear() { *this = {}; }
};
