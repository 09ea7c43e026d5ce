#include "server/Accounts.h"
#include "server/LordOfStarRun.h"
#include "server/People.h"
#include "server/StarAcademyRun.h"

// Has danced both campaigns today: buffs wait for his choice, and Jun rests.
static const Given busy("Busy", [](Caller& caller) {
    constexpr int Jun = 1, AnyStage = 110101, FirstRound = 1001;
    Given::Apply(caller, "Veteran");
    caller.Own<LordOfStarRun>() = {.StageId = AnyStage, .Friends = {People::All(caller.World).at(Jun)}};
    LordOfStarRun::End(caller, {});
    StarAcademyRun academy(caller);
    academy.Progress().LastRoundId = FirstRound;
    academy.Progress().NextReset = caller.Now().AddDays(1);
    academy.OfferBuffs();
});
