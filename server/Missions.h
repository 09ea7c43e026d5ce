#pragma once

#include "server/Caller.h"

// Something that a player has done and that missions may ask for, with what matters to them.
struct MissionStep {
    MissionType Type{};
    int Count = 1;
    GameCategory Category{};   // PlayRidUvev
    TeamSetting Team{};        // likewise
    CostumeSlotType Slot{};    // BuyCostume, RentCostume
    MonetaryPointType Point{}; // AddPoint
    bool IsFromDuel = false;   // AddDen, AddRuby, AddPoint: won in the hand duel
    EventCycleType Cycle{};    // ClearMission
    int DoneToday = 0;         // ClearDailyMission: so many daily missions, now that one more is done
    int64_t With = 0;          // FollowGive, FollowGet, MakeFriends: the other one, who counts once a day
};

// Missions of all kinds: of events, of the player's fam, of the season pass. Whoever serves what they ask for says so
// with one call, and need not know who listens:
//
//     Missions::Count(caller, {MissionType::ClearStarAcademy});
//     Missions::Count(caller, {.Type = MissionType::BuyCostume, .Slot = CostumeSlotType::Hair});
//
// What is spent, earned and bought with money, points and condition is counted by Bag and Condition: don't do it again.
namespace Missions {

void Count(Caller& caller, const MissionStep& step); // listeners hear a MissionStep

} // namespace Missions

// A row of any table of missions.
struct Mission {
    int Index = 0;
    MissionType Type{};
    std::vector<std::string> Values; // LanguageValueArray
    int Goal = 0;

    static Mission Of(const auto& row) {
        if constexpr (requires { row.EventMissionType; })
            return {row.MissionIndex, row.EventMissionType, row.LanguageValueArray, row.Count};
        else
            return {row.Index, row.MissionType, row.LanguageValueArray, row.Count};
    }
    bool Asks(const MissionStep& step) const;
};

struct MissionCount {
    RECORD(MissionCount)
    int Index = 0;
    int Value = 0;
    bool IsTaken = false; // its reward
};

// How far somebody is with the missions of a table, for the state of the family that has it:
//
//     if (own.Progress.Count(missions, step)) TellReward(caller);   // one is done now
//     own.Progress.Take(mission, ResultCode::NotFound);             // its reward is claimed
//     items.push_back(own.Progress.ItemOf<SeasonPassMissionItem>(mission));
struct MissionProgress {
    RECORD(MissionProgress)
    std::vector<MissionCount> Counts;

    // Also towards the missions that ask to finish others of the same table (ClearMission with NoCycle). Gives how many
    // are done that weren't.
    int Count(const std::vector<Mission>& missions, const MissionStep& step);
    EventItemState StateOf(const Mission& mission) const;
    int ValueOf(const Mission& mission) const;
    void Take(const Mission& mission, Refusal notCleared);
    bool HasReward(const std::vector<Mission>& missions) const; // one waits

    template <class Item> Item ItemOf(const Mission& mission) const {
        Item item;
        item.Index = mission.Index;
        item.Value = ValueOf(mission);
        item.State = StateOf(mission);
        return item;
    }

private:
    MissionCount& Of(int index);
};
