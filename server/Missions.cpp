/*
 * Advances missions and tells how far they are. Missions::Count decides whether a step is earned
 * and announces it; MissionProgress::Count then applies a step to a list of missions, where
 * Mission::Asks tells which of them it concerns. A mission's state isn't stored but follows from
 * its value, its goal and whether the reward has been taken.
 */
#include "server/Missions.h"

#include "client/base/ParseUtility.h"
#include "server/Calendar.h"
#include "server/Listeners.h"

// With whom somebody has advanced missions today. To leave a user and come back does it again only on another day:
// there are not so many people.
struct KnownUsers {
    RECORD(KnownUsers)
    int64_t Day = 0;
    // Each type has its own list, so the same user can count once today for one type and once for
    // another.
    std::map<int, std::vector<int64_t>> ByMission; // by MissionType
};
DESCRIBE(KnownUsers, Day, ByMission)

DESCRIBE(MissionCount, Index, Value, IsTaken)
DESCRIBE(MissionProgress, Counts)

static bool IsFirstTime(Caller& caller, const MissionStep& step) {
    // Steps without another user count every time and leave the record alone.
    if (step.With == 0) return true;
    KnownUsers& today = caller.Own<KnownUsers>();
    // Nothing clears the record at midnight: the first step with a user on another day replaces
    // it, lists and all.
    if (const int64_t day = Calendar::DayOf(caller.Now()); today.Day != day) today = {.Day = day};
    std::vector<int64_t>& known = today.ByMission[static_cast<int>(step.Type)];
    if (std::ranges::count(known, step.With)) return false;
    known.push_back(step.With);
    return true;
}

// What a new account is given by the servers isn't earned.
void Missions::Count(Caller& caller, const MissionStep& step) {
    // The order of the tests matters: IsFirstTime writes the other user down, so a step that isn't
    // earned must not get that far, or it would use up his one time today.
    const UserAccount& account = caller.Account();
    const bool isEarned = step.Count > 0 && (account.IsPlayer() || account.IsPerson());
    if (isEarned && IsFirstTime(caller, step)) caller.Announce(step);
}

bool Mission::Asks(const MissionStep& step) const {
    if (Type != step.Type || Values.empty()) return false;
    // Reads the text at that place as the type of the wanted value and compares the two. A place
    // that the mission doesn't fill matches nothing.
    auto names = [this](size_t place, auto wanted) {
        return place < Values.size() && ParsingExtensions::Parse(Values[place], decltype(wanted)()) == wanted;
    };
    switch (Type) {
    case MissionType::ClearMission: return names(0, step.Cycle);
    case MissionType::RentCostume:
    case MissionType::BuyCostume: return names(0, step.Slot);
    case MissionType::PlayRidUvev:
        // None as the second value accepts any team. With no second value at all neither test
        // matches, and the mission never advances.
        return names(0, step.Category) && (names(1, TeamSetting::None) || names(1, step.Team));
    case MissionType::AddPoint: return names(0, step.Point);
    // Must be equal, not at least: a mission for 3 advances with the step that says 3, not with
    // the one that says 4.
    case MissionType::ClearDailyMission: return names(0, step.DoneToday);
    case MissionType::None:
    case MissionType::ClearShowDancer:
    case MissionType::UseDen:
    case MissionType::UseRuby:
    case MissionType::UseCondition:
    case MissionType::ChargeRuby:
    case MissionType::ChargeCondition:
    case MissionType::AddDen:
    case MissionType::AddRuby:
    case MissionType::MakeFriends:
    case MissionType::ClearAllDailyMission:
    case MissionType::ClearShowPuzzle:
    case MissionType::FollowGet:
    case MissionType::FollowGive:
    case MissionType::ClearLordOfStar:
    case MissionType::ClearStarAcademy:
    // There is no default, so a compiler that warns of unhandled values points out a new type
    // here.
    case MissionType::ChargeGold: break; // each counts
    }
    return true;
}

// Adds a count of 0 for a mission not met before. That may move the others, so a reference from an
// earlier call must not be used after it.
MissionCount& MissionProgress::Of(int index) {
    auto found = std::ranges::find(Counts, index, &MissionCount::Index);
    return found == Counts.end() ? Counts.emplace_back(MissionCount{.Index = index}) : *found;
}

// Gives how many missions this step has completed, including those that count completed missions.
int MissionProgress::Count(const std::vector<Mission>& missions, const MissionStep& step) {
    int cleared = 0;
    for (const Mission& mission : missions) {
        if (!mission.Asks(step)) continue;
        int& value = Of(mission.Index).Value;
        // A full mission is passed over, so it is reported as cleared just once.
        if (value >= mission.Goal) continue;
        // Added in 64 bits, since the sum may not fit an int, then held at the goal: 4 and a step
        // of 3 make 5 where the goal is 5.
        value = static_cast<int>(std::min<int64_t>(int64_t{value} + step.Count, mission.Goal));
        if (value == mission.Goal) ++cleared;
    }
    const MissionStep clearing{.Type = MissionType::ClearMission, .Count = cleared, .Cycle = EventCycleType::NoCycle};
    // What was cleared goes through the list once more as a step of its own. If 2 were cleared and
    // a ClearMission mission with goal 2 asks for them, the result is 3. A clearing step doesn't
    // start another, which ends the recursion.
    return cleared == 0 || step.Type == MissionType::ClearMission ? cleared : cleared + Count(missions, clearing);
}

int MissionProgress::ValueOf(const Mission& mission) const {
    auto found = std::ranges::find(Counts, mission.Index, &MissionCount::Index);
    return found == Counts.end() ? 0 : std::min(found->Value, mission.Goal); // which may have been higher
}

// The goal is compared before IsTaken, so a mission whose goal has since risen above the value is
// open again, even if its reward was taken.
EventItemState MissionProgress::StateOf(const Mission& mission) const {
    auto found = std::ranges::find(Counts, mission.Index, &MissionCount::Index);
    if (found == Counts.end() || found->Value < mission.Goal) return EventItemState::NotCleared;
    return found->IsTaken ? EventItemState::RewardReceived : EventItemState::Cleared;
}

// Only Cleared passes. A second try finds RewardReceived and gets the same refusal as a mission
// that isn't done.
void MissionProgress::Take(const Mission& mission, Refusal notCleared) {
    Require(StateOf(mission) == EventItemState::Cleared, notCleared);
    Of(mission.Index).IsTaken = true;
}

// Rewards already taken don't count, and an empty list has none.
bool MissionProgress::HasReward(const std::vector<Mission>& missions) const {
    return std::ranges::any_of(missions,
                               [this](const Mission& mission) { return StateOf(mission) == EventItemState::Cleared; });
}
