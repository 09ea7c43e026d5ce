#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Board.h"

// The magazine of the day.
struct MagazineNetData {
    bool IsFirstPopup = true; // it hasn't opened by itself yet
    DateTime MagazineDate;
    std::vector<Messages::MagazineInfo> MagazineInfoList;

    void Clear() { *this = {}; }
};
