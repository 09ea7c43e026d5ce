#pragma once

#include "client/stages/story/academy/StarAcademy_StageInfo.h"
#include "protocol/PveIngame.h"

// The academy campaign.
struct StarAcademyNetData {
    StarAcademy_StageInfo StageInfo;
    std::optional<Messages::StarAcademyResultData> StarAcademyResultData; // of the last dance

    void Clear() { *this = {}; }
};
