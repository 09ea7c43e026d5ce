#pragma once

#include "client/data/tables/CampaignTables.h"
#include "protocol/PveIngame.h"
#include "server/Caller.h"

// The star episode that a user has prepared, with his team. Its game judges the dance (StageGame), and ends it here:
//
//     const LordOfStarRun& run = caller.Own<LordOfStarRun>();
//     answer.ResultData = LordOfStarRun::End(caller, {.PlayerPoint = …, .NpcPoint = …, .IsClear = …});
struct LordOfStarRun {
    RECORD(LordOfStarRun)
    int StageId = 0;
    std::vector<int64_t> Friends; // who dance with him
    std::vector<int> Supporters;  // likewise, from the Npc table

    static TableRow<LordOfStarCSVData> Stage(Caller& caller); // a Refusal when he has prepared none
    // Keeps what he has reached, and completes the result. The friends rest from now on.
    static Messages::LordOfStarResultData End(Caller& caller, Messages::LordOfStarResultData result);
};
