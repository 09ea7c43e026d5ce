#include "server/Accounts.h"
#include "server/Missions.h"

// Has done what missions ask for, also those of his fam.
static const Given achiever("Achiever", [](Caller& caller) {
    constexpr int Dances = 20;
    Given::Apply(caller, "FamMaster");
    caller.Account().RegDt = caller.Now().ticks; // from now on he earns what he gets
    Missions::Count(caller, {.Type = MissionType::PlayRidUvev,
                             .Count = Dances,
                             .Category = GameCategory::DanceBattle,
                             .Team = TeamSetting::Team});
});

// Has a place in a ranking that is over.
static const Given winner("Winner", [](Caller& caller) {
    constexpr int Days = 4;
    caller.Account().RegDt = caller.Now().AddDays(-Days).ticks;
    Given::Apply(caller, "Ranked");
});
