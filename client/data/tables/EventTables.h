/*
 * Holds the rows of the event tables as plain structs that are filled once and then asked through
 * const methods. EventIndex ties tabs, missions, prices, rankings and small games to the event in
 * EventCSVData, while attendance rows go by AttendanceIndex and exchange items by MissionIndex.
 * Rewards lie in the rows as separate columns of types, ids, quantities and mostly periods;
 * methods such as RewardInfoList gather them into EventRewardInfo, so callers need not walk the
 * columns themselves.
 */
#pragma once

#include "client/data/tables/RewardLine.h"
#include "client/data/tables/TutorialTables.h"
#include "engine/core/DateTime.h"
#include "engine/core/Vector.h"

enum class EventTabUIGroup : uint8_t {
    None,
    Surprise,
    Challenge,
    Limit,
    EventPackage,
    Attendance,
    FamMission,
    FamMission_Special
};
DESCRIBED_ENUM(EventTabUIGroup)

// Every event that the servers can run.
struct EventCSVData {
    RECORD(EventCSVData)
    int EventIndex = 0;
    ::EventGroupType EventGroupType{}; // which tables hold its contents
    ::EventUserType EventUserType{};
};

// How it looks among the others.
struct EventTabCSVData {
    RECORD(EventTabCSVData)
    int EventIndex = 0;
    EventTabUIGroup EventTabGroup{};
    // Two kinds of strings stand side by side here: the file name of a picture and the code of a
    // text, not the text itself.
    std::string IconFileName, _tabLanguageCode;
    Color TabTextColor{0, 0, 0, 0};
    std::string TitleBGFileName, _titleLanguageCode;
    Color TitleTextColor{0, 0, 0, 0};
    // The title may run over two lines, and the second has its own code and colour, so changing
    // the first leaves it alone.
    std::string _titleNextLineLanguageCode;
    Color TitleNextTextColor{0, 0, 0, 0};
    bool EnableGuideButton = false;
    ::GuideType GuideType{};

    std::string TabDescription() const;
    std::string TitleDescription() const;
    std::string TitleDescription_NextLine() const;
};

// Missions. What a mission says: EventMissionUtility.

struct BaseEventMissionCSVData {
    RECORD(BaseEventMissionCSVData)
    int MissionIndex = 0, EventIndex = 0;
    MissionType EventMissionType{};
    std::vector<std::string> LanguageValueArray; // what the description is filled with
    int Count = 0;
    // Code of the pattern that LanguageValueArray fills, so its places and the number of values
    // have to be kept in step.
    std::string _languageCode;
};

// A reward is spread over the four arrays by position: quantities of {100, 1} mean 100 of the
// first and 1 of the second. An entry added to one array needs its partner in the others.
struct EventMissionCSVData : BaseEventMissionCSVData {
    RECORD(EventMissionCSVData, BaseEventMissionCSVData)
    std::vector<ObtainType> RewardTypeArray;
    std::vector<int64_t> RewardIdArray;
    std::vector<int> RewardQtyArray, RewardPeriodArray;

    std::vector<EventRewardInfo> RewardInfoList() const;
};

// Identity and text come from BaseEventMissionCSVData, the rewards from EventMissionCSVData, and
// this adds just the day.
struct EventDailyMissionCSVData : EventMissionCSVData {
    RECORD(EventDailyMissionCSVData, EventMissionCSVData)
    int Day = 0; // 0: for clearing all others
};

// Pays in points of the event instead of items, so it derives from the base directly and carries
// no reward arrays.
struct EventExchangeMissionCSVData : BaseEventMissionCSVData {
    RECORD(EventExchangeMissionCSVData, BaseEventMissionCSVData)
    int64_t RewardEventPoint = 0, RewardLimitCount = 0;
};

// Attendance. {0} of a description is the day.

struct EventAttendanceCSVData {
    RECORD(EventAttendanceCSVData)
    int AttendanceIndex = 0, Count = 0, Day = 0;
    std::vector<ObtainType> _rewardTypeArray;
    std::vector<int64_t> _rewardIdArray;
    std::vector<int> _rewardQtyArray, _rewardPeriodArray;
    std::string _languageCode;

    std::string Description() const;
    std::vector<EventRewardInfo> RewardInfoList() const;
};

struct EventChallengeAttendanceMissionCSVData {
    RECORD(EventChallengeAttendanceMissionCSVData)
    int AttendanceIndex = 0, Day = 0;
    ObtainType _rewardType{};
    int64_t _rewardId = 0;
    int _rewardQty = 0, _rewardPeriod = 0;
    std::string _languageCode;

    std::string Description() const;
    // Filled by position in the order type, id, quantity, period; EventRewardInfo cannot be
    // reordered without changing this line.
    EventRewardInfo RewardInfo() const { return {_rewardType, _rewardId, _rewardQty, _rewardPeriod}; }
};

// The price of the paid rewards.
struct EventPremiumAttendanceCSVData {
    RECORD(EventPremiumAttendanceCSVData)
    int EventIndex = 0;
    MonetaryType PriceType{};
    int Price = 0;
};

struct EventPremiumAttendanceMissionCSVData {
    RECORD(EventPremiumAttendanceMissionCSVData)
    int AttendanceIndex = 0, Day = 0;
    // The free and the paid side have a switch and four arrays each, so one day can give either,
    // both or nothing. The arrays alone do not tell whether a side is on.
    bool UseFreeReward = false;
    std::vector<ObtainType> _freeRewardTypeArray;
    std::vector<int64_t> _freeRewardIdArray;
    std::vector<int> _freeRewardQtyArray, _freeRewardPeriodArray;
    bool UsePaidReward = false;
    std::vector<ObtainType> _paidRewardTypeArray;
    std::vector<int64_t> _paidRewardIdArray;
    std::vector<int> _paidRewardQtyArray, _paidRewardPeriodArray;
    std::string _languageCode;

    std::string Description() const;
    std::vector<EventRewardInfo> FreeRewardInfoList() const;
    std::vector<EventRewardInfo> PaidRewardInfoList() const;
};

// Exchange: points of the event for rewards

struct EventExchangeCSVData {
    RECORD(EventExchangeCSVData)
    int EventIndex = 0;
    // Says which points the exchange deals in, without amounts; what an item costs stands in the
    // required arrays of EventExchangeItemCSVData.
    std::vector<ObtainType> ExchangePointTypeArray;
    std::vector<int64_t> ExchangePointIdArray;
    // One moment, not a length of time.
    DateTime ExchangePeriod;
};

struct EventExchangeItemCSVData {
    RECORD(EventExchangeItemCSVData)
    int MissionIndex = 0;
    // The limit has a flag of its own, so a LimitCount of 0 need not be read as "no limit".
    bool IsLimit = false;
    int LimitCount = 0;
    std::vector<ObtainType> _requiredTypeArray;
    std::vector<int64_t> _requiredIdArray;
    std::vector<int> _requiredQtyArray, _requiredPeriodArray;
    std::vector<ObtainType> _rewardTypeArray;
    std::vector<int64_t> _rewardIdArray;
    std::vector<int> _rewardQtyArray, _rewardPeriodArray;

    std::vector<EventPointInfo> RequiredItems() const;
    std::vector<EventRewardInfo> RewardInfoList() const;
};

// Opens the missions of the event.
struct EventPackageCSVData {
    RECORD(EventPackageCSVData)
    int EventIndex = 0;
    // Not the MonetaryType that prices the premium attendance; the two enums are not
    // interchangeable.
    StoreProductPriceType PriceType{};
    int Price = 0, AdCoolTime_Min = 0;
};

// Ranking

struct EventRankingCSVData {
    RECORD(EventRankingCSVData)
    int Index = 0, EventIndex = 0;
    ::MissionType MissionType{};
    int RankCount = 0;
};

// From one rank to another or, when both are 0, for a share of all players.
struct EventRankingRewardCSVData {
    RECORD(EventRankingRewardCSVData)
    int Index = 0, EventIndex = 0, RankStart = 0, RankEnd = 0;
    // With both ranks 0, a start of 0.1 and an end of 0.05 mean the players between 5% and 10%.
    double RankStartPercent = 0, RankEndPercent = 0; // 1 is all; the start is the larger one
    std::vector<ObtainType> _rewardTypeArray;
    std::vector<int64_t> _rewardIdArray;
    std::vector<int> _rewardQtyArray, _rewardPeriodArray;

    std::vector<EventRewardInfo> RewardInfoList() const;
};

// Small games

struct EventDenGachaCSVData {
    RECORD(EventDenGachaCSVData)
    int Index = 0, EventIndex = 0, RubyGachaLimit = 0, RubyGachaCost = 0;
    // There are no columns for type and id, so RewardInfoList has to supply those of the Den
    // itself.
    std::vector<int> RewardDenQtyArray, RewardDenWeightArray;

    std::vector<EventRewardInfo> RewardInfoList() const;
};

struct EventRouletteCSVData {
    RECORD(EventRouletteCSVData)
    int Index = 0, EventIndex = 0;
    bool IsFree = false, IsLimit = false, IsBonusReward = false;
    int BonusChance = 0; // turns until the bonus
    int DayLimitCount = 0;
    int64_t RequireItemId = 0; // the ticket, a functional item
    ObtainType BonusRewardType{};
    int64_t BonusRewardId = 0;
    int BonusRewardQty = 0;
};

struct EventRouletteRewardCSVData {
    RECORD(EventRouletteRewardCSVData)
    int Index = 0, EventIndex = 0;
    ObtainType RewardType{};
    int64_t RewardId = 0;
    int RewardQty = 0;
    // Counts only in relation to the other weights: 1 beside a single 3 is a chance of one in
    // four.
    float ProbWeight = 0;
};

struct EventRockScissorPaperCSVData {
    RECORD(EventRockScissorPaperCSVData)
    int Index = 0, EventIndex = 0, RewardGroupId = 0;
    ObtainType _rewardObtainType{};
    int64_t _rewardObtainId = 0;
    int _rewardObtainQty = 0;
    // Win, lose and draw, in this order; the three methods below rely on it.
    std::vector<int> _probWeight;

    int WinProbWeight() const { return ProbWeight(0); }
    int LoseProbWeight() const { return ProbWeight(1); }
    int DrawProbWeight() const { return ProbWeight(2); }

private:
    // A short array counts as 0 for what it lacks instead of being read past its end: {50, 30}
    // gives 50 for a win, 30 for a loss and 0 for a draw.
    int ProbWeight(size_t index) const { return index < _probWeight.size() ? _probWeight[index] : 0; }
};

struct EventRockScissorPaperRewardCSVData {
    RECORD(EventRockScissorPaperRewardCSVData)
    int Index = 0, RewardGroupId = 0, RewardOrder = 0, BonusRewardQty = 0;
    float ProbWeight = 0;
};
