#pragma once

#include "engine/core/OrderedMap.h"
#include "protocol/SeasonPass.h"

#include <optional>

enum class SeasonPassTab : int { Reward, DailyMission, SeasonMission };
DESCRIBED_ENUM(SeasonPassTab)

// What the servers have told of the season pass. Its rules: SeasonPassUtility.
struct SeasonPassNetData {
    // Sets of missions by their season pass index.
    class MissionSets {
    public:
        using Item = Messages::SeasonPassMissionItem;

        void Set(const Messages::SeasonPassMission& mission); // in place of all others
        void Change(int seasonPassIndex, const Item& item);   // nothing when it isn't there
        std::vector<Item> Sorted(int seasonPassIndex) const;  // those with a waiting reward first
        void Clear() { _sets.Clear(); }

    private:
        OrderedMap<int, std::vector<Item>> _sets;
    };
    struct SeasonPassDetailInfo {
        std::vector<EventItemState> FreeState, PaidState; // of each line, in the order of the table
    };

    std::vector<Messages::SeasonPassInfo> ProgressSeasonPassInfo; // the season and its sets of missions
    std::optional<SeasonPassDetailInfo> SeasonPassDetail;         // none until the screen has asked for it
    MissionSets DaliyMission, SeasonMission;
    int CurrentSeasonIndex = 0, CurrentDaliyMissionIndex = 0, CurrentSeasonMissionIndex = 0; // 0: none is running
    int TotalExpPoint = 0, LimitExp = 0, SeasonMaxLevel = 0;
    bool IsBuyPass = false;
    std::vector<int> UpdataIndexList; // whose marks were told last

    int CurrentSeasonLevel() const;
    int CurrentSeasonExp() const; // within the level

    const Messages::SeasonPassInfo* GetSeasonPassInfo(SeasonPassTab tab) const; // none while it isn't running

    void AddProgressSeasonPass(const Messages::SeasonPassInfo& info);
    void UpdateProgressSeasonPass(const std::vector<Messages::SeasonPassNotificationInfo>& marks);
    // The states are digits, one for each line: those of the free ones, a comma, and those of the paid ones.
    void AddSeasonPassDetail(int seasonPassIndex, std::string_view states, int point);
    void UpdateSeasonPassState(int seasonPassIndex, const std::vector<int>& lines, EventItemState state);
    void UpdateSeasonPassBuy(); // all lines up to the present level can be claimed now
    void AddExpPoint(int point);
    void Clear();
};
