/*
 * Ties the rows of the events to their columns: tabs, missions, attendance, exchanges, packages,
 * rankings and games of chance. Rewards stand in the tables as separate arrays of types, ids,
 * quantities and periods, and the getters join them into lists of lines. Texts are kept as
 * language keys and looked up at each call, with the day filled in for attendance. The lists are
 * built anew each time too, so a caller may change its copy without touching the row.
 */
#include "client/data/tables/EventTables.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/ItemDefine.h"

// These names repeat the enum EventTabUIGroup. EventTabCSVData takes its EventTabGroup from the
// column of that name, so a new group has to be known here too.
DESCRIBE_ENUM(EventTabUIGroup, None, Surprise, Challenge, Limit, EventPackage, Attendance, FamMission,
              FamMission_Special)

DESCRIBE(EventCSVData, EventIndex, EventGroupType, EventUserType)
DESCRIBE(EventTabCSVData, EventIndex, (EventTabGroup, Key("EventTabUIGroup")), IconFileName,
         (_tabLanguageCode, Key("TabLanguageCode")), TabTextColor, TitleBGFileName,
         (_titleLanguageCode, Key("TitleLanguageCode")), TitleTextColor,
         (_titleNextLineLanguageCode, Key("TitleNextLineLanguageCode")),
         (TitleNextTextColor, Key("TitleNextLineTextColor")), EnableGuideButton, GuideType)

DESCRIBE(BaseEventMissionCSVData, (MissionIndex, Key("Index")), EventIndex, EventMissionType, LanguageValueArray, Count,
         (_languageCode, Key("DescriptionCode")))
DESCRIBE(EventMissionCSVData, RewardTypeArray, RewardIdArray, RewardQtyArray, RewardPeriodArray)
DESCRIBE(EventDailyMissionCSVData, Day)
DESCRIBE(EventExchangeMissionCSVData, RewardEventPoint, RewardLimitCount)

DESCRIBE(EventAttendanceCSVData, (AttendanceIndex, Key("Index")), Count, Day,
         (_rewardTypeArray, Key("RewardTypeArray")), (_rewardIdArray, Key("RewardIdArray")),
         (_rewardQtyArray, Key("RewardQtyArray")), (_rewardPeriodArray, Key("RewardPeriodArray")),
         (_languageCode, Key("DescriptionCode")))
DESCRIBE(EventChallengeAttendanceMissionCSVData, (AttendanceIndex, Key("Index")), Day, (_rewardType, Key("RewardType")),
         (_rewardId, Key("RewardId")), (_rewardQty, Key("RewardQty")), (_rewardPeriod, Key("RewardPeriod")),
         (_languageCode, Key("DescriptionCode")))
DESCRIBE(EventPremiumAttendanceCSVData, EventIndex, PriceType, Price)
DESCRIBE(EventPremiumAttendanceMissionCSVData, (AttendanceIndex, Key("Index")), Day, UseFreeReward,
         (_freeRewardTypeArray, Key("FreeRewardTypeArray")), (_freeRewardIdArray, Key("FreeRewardIdArray")),
         (_freeRewardQtyArray, Key("FreeRewardQtyArray")), (_freeRewardPeriodArray, Key("FreeRewardPeriodArray")),
         UsePaidReward, (_paidRewardTypeArray, Key("PaidRewardTypeArray")),
         (_paidRewardIdArray, Key("PaidRewardIdArray")), (_paidRewardQtyArray, Key("PaidRewardQtyArray")),
         (_paidRewardPeriodArray, Key("PaidRewardPeriodArray")), (_languageCode, Key("DescriptionCode")))

DESCRIBE(EventExchangeCSVData, EventIndex, ExchangePointTypeArray, ExchangePointIdArray, ExchangePeriod)
DESCRIBE(EventExchangeItemCSVData, (MissionIndex, Key("Index")), IsLimit, LimitCount,
         (_requiredTypeArray, Key("RequiredTypeArray")), (_requiredIdArray, Key("RequiredIdArray")),
         (_requiredQtyArray, Key("RequiredQtyArray")), (_requiredPeriodArray, Key("RequiredPeriodArray")),
         (_rewardTypeArray, Key("RewardTypeArray")), (_rewardIdArray, Key("RewardIdArray")),
         (_rewardQtyArray, Key("RewardQtyArray")), (_rewardPeriodArray, Key("RewardPeriodArray")))
DESCRIBE(EventPackageCSVData, EventIndex, PriceType, Price, AdCoolTime_Min)

DESCRIBE(EventRankingCSVData, Index, EventIndex, MissionType, RankCount)
DESCRIBE(EventRankingRewardCSVData, Index, EventIndex, RankStart, RankEnd, RankStartPercent, RankEndPercent,
         (_rewardTypeArray, Key("RewardTypeArray")), (_rewardIdArray, Key("RewardIdArray")),
         (_rewardQtyArray, Key("RewardQtyArray")), (_rewardPeriodArray, Key("RewardPeriodArray")))

DESCRIBE(EventDenGachaCSVData, Index, EventIndex, RubyGachaLimit, RubyGachaCost, RewardDenQtyArray,
         RewardDenWeightArray)
DESCRIBE(EventRouletteCSVData, Index, EventIndex, IsFree, IsLimit, IsBonusReward, BonusChance, DayLimitCount,
         RequireItemId, BonusRewardType, BonusRewardId, BonusRewardQty)
DESCRIBE(EventRouletteRewardCSVData, Index, EventIndex, RewardType, RewardId, RewardQty,
         (ProbWeight, Key("RewardWeight")))
DESCRIBE(EventRockScissorPaperCSVData, Index, EventIndex, RewardGroupId, (_rewardObtainType, Key("RewardType")),
         (_rewardObtainId, Key("RewardId")), (_rewardObtainQty, Key("RewardQty")), (_probWeight, Key("Prob_Weight")))
DESCRIBE(EventRockScissorPaperRewardCSVData, Index, RewardGroupId, RewardOrder, BonusRewardQty, ProbWeight)

std::string EventTabCSVData::TabDescription() const { return LanguageUtility::GetDescription(_tabLanguageCode); }
// The first line of the title, which has a colour of its own in TitleTextColor.
std::string EventTabCSVData::TitleDescription() const { return LanguageUtility::GetDescription(_titleLanguageCode); }
// The second line has its own key and its own colour, TitleNextTextColor. It is therefore kept
// apart from the first, and putting the two together is left to the caller.
std::string EventTabCSVData::TitleDescription_NextLine() const {
    return LanguageUtility::GetDescription(_titleNextLineLanguageCode);
}

// Passes Day as the one value for the text, so many days can share a language key: the rows for
// days 3 and 4 differ just in the number filled in.
std::string EventAttendanceCSVData::Description() const {
    return LanguageUtility::GetDescriptionFormat(_languageCode, Day);
}
std::string EventChallengeAttendanceMissionCSVData::Description() const {
    return LanguageUtility::GetDescriptionFormat(_languageCode, Day);
}
// One text serves the whole day, whether its rewards are free, paid or both.
std::string EventPremiumAttendanceMissionCSVData::Description() const {
    return LanguageUtility::GetDescriptionFormat(_languageCode, Day);
}

// Entries at the same position in the four arrays belong to one reward, so an entry added to one
// array needs its partners in the others. The order of the arguments matters: type, id, quantity,
// period.
std::vector<EventRewardInfo> EventMissionCSVData::RewardInfoList() const {
    return MakeLines<EventRewardInfo>(RewardTypeArray, RewardIdArray, RewardQtyArray, RewardPeriodArray);
}
std::vector<EventRewardInfo> EventAttendanceCSVData::RewardInfoList() const {
    return MakeLines<EventRewardInfo>(_rewardTypeArray, _rewardIdArray, _rewardQtyArray, _rewardPeriodArray);
}
// Gives the rewards that cost nothing. It depends on its own flag alone, so a day can have free
// rewards, paid ones, both or neither.
std::vector<EventRewardInfo> EventPremiumAttendanceMissionCSVData::FreeRewardInfoList() const {
    // The flag wins over the arrays: when it is off, the list is empty even if they hold values.
    if (!UseFreeReward) return {};
    return MakeLines<EventRewardInfo>(_freeRewardTypeArray, _freeRewardIdArray, _freeRewardQtyArray,
                                      _freeRewardPeriodArray);
}
// Tells what the paid rewards of the day are, not whether the player has bought them; that has to
// be checked elsewhere.
std::vector<EventRewardInfo> EventPremiumAttendanceMissionCSVData::PaidRewardInfoList() const {
    if (!UsePaidReward) return {};
    return MakeLines<EventRewardInfo>(_paidRewardTypeArray, _paidRewardIdArray, _paidRewardQtyArray,
                                      _paidRewardPeriodArray);
}
// What the player gives in the exchange. It has another line type than RewardInfoList, which keeps
// price and reward from being mixed up.
std::vector<EventPointInfo> EventExchangeItemCSVData::RequiredItems() const {
    return MakeLines<EventPointInfo>(_requiredTypeArray, _requiredIdArray, _requiredQtyArray, _requiredPeriodArray);
}
// What the player gets for the items of RequiredItems.
std::vector<EventRewardInfo> EventExchangeItemCSVData::RewardInfoList() const {
    return MakeLines<EventRewardInfo>(_rewardTypeArray, _rewardIdArray, _rewardQtyArray, _rewardPeriodArray);
}
// The list holds for the whole range of ranks in the row. Nothing is divided among the ranks, and
// the range itself isn't part of the lines.
std::vector<EventRewardInfo> EventRankingRewardCSVData::RewardInfoList() const {
    return MakeLines<EventRewardInfo>(_rewardTypeArray, _rewardIdArray, _rewardQtyArray, _rewardPeriodArray);
}
// The row has quantities but no types or ids, as each prize is paid in the same currency. So the
// lines are built by hand, with type and index from PRICE_DEN: quantities {100, 500} give two
// lines that differ only in 100 and 500.
std::vector<EventRewardInfo> EventDenGachaCSVData::RewardInfoList() const {
    std::vector<EventRewardInfo> lines;
    // Keeps the order of the quantities, so line i belongs to entry i of RewardDenQtyArray. The
    // weights aren't put into the lines.
    for (int qty : RewardDenQtyArray)
        lines.push_back({ItemDefine::PRICE_DEN.ObtainType, ItemDefine::PRICE_DEN.Index, qty});
    // Empty when the row has no quantities.
    return lines;
}
