#pragma once

#include "client/data/tables/CampaignTables.h"
#include "protocol/PveIngame.h"
#include "server/Caller.h"

// How far a user is in the academy today. He chooses one stage a day, and the next day all begins anew.
struct StarAcademyProgress {
    RECORD(StarAcademyProgress)
    int LastRoundId = 0; // that he has cleared; 1000 times the stage at its begin, 0 without one
    std::vector<PveMissionState> RoundMission, StarMission;
    std::vector<int> AlreadyBuffIds, RandomBuffIds;
    int RandomBuffRetry = 0, ResetStageRetry = 0;
    DateTime NextReset;
    std::vector<int> RewardedIds; // rounds and stages whose first win he has had, ever
};

// What the academy's answers and its dances have in common.
//
//     StarAcademyRun run(caller);
//     int64_t score = run.Boost(Judgement::Perfect, 400);       // with the buffs that he wears and holds
//     answer.ResultData = run.End(roundId, isWon, missionState); // keeps his progress, and grants what he has won
class StarAcademyRun {
public:
    explicit StarAcademyRun(Caller owner); // begins a new day when it is time

    StarAcademyProgress& Progress() { return _owner.Own<StarAcademyProgress>(); }
    int StageIndex();
    TableRow<StarAcademyStageCSVData> Stage();                   // none before he has chosen one
    std::vector<TableRow<StarAcademyRoundCSVData>> NextRounds(); // the one that comes, or all choices of an event
    std::vector<int> DressBuffs();                               // none until he wears all of the dress code
    int64_t Boost(Judgement judgement, int64_t score);

    // Without the scores.
    Messages::StarAcademyResultData End(int roundId, bool isClear, PveMissionState missionState);
    void OfferBuffs();
    // One of the stage's, by its place: when he has the stars for it, and hasn't taken it yet.
    std::vector<Messages::GiftItemInfo> TakeStarReward(int place);
    void SendUnclaimed(); // by mail, before he loses his stars and his place on the way

private:
    std::vector<TableRow<StarAcademyStarMissionCSVData>> StarMissions();
    std::vector<TableRow<StarAcademyRoundCSVData>> Rounds();
    bool IsFirst(int id); // and from now on it isn't

    Caller _owner;
};
