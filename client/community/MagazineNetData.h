#pragma once

#include "client/net/messages/Board.h"
#include "engine/core/DateTime.h"

// The magazine of the day.
struct MagazineNetData {
    bool IsFirstPopup = true; // it hasn't opened by itself yet
    DateTime MagazineDate;
    std::vector<Messages::MagazineInfo> MagazineInfoList;

    void Clear() { *this = {}; }
};
