#pragma once

#include "engine/core/DateTime.h"
#include "protocol/PveIngame.h"

// The academy campaign.
struct StarAcademyNetData {
    struct StarAcademy_StageInfo {
        DateTime NextResetStageTime;
        int LastRoundIndex = 0;                                     // cleared
        std::vector<int> AlreadyBuffIndexList, RandomBuffIndexList; // held, and offered
        std::vector<PveMissionState> RoundMissionStateList, StarMissionStateList;
        int CurrentAvatarRoundIndex = 0, SelectEventRoundIndex = 0;
        int RandomBuffRetry = 0, ResetStageRetry = 0;
    };
    StarAcademy_StageInfo StageInfo;
    Messages::StarAcademyResultData StarAcademyResultData;

    void Clear() { StageInfo = {}; }
};
