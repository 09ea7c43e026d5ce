/*
 * Ties seasons, their missions, rewards and ticket products to their columns, and looks up a
 * season's title by its language code. Rows of the other tables refer to a season through
 * SeasonPassIndex.
 */
#include "client/data/tables/SeasonPassTables.h"

#include "client/app/language/LanguageUtility.h"

// TableType is read from the EventType column and decides whether a row is a master row.
// LanguageCode is marked as allowed to be empty.
DESCRIBE(SeasonPassCSVData, SeasonPassIndex, SeasonId, (TableType, Key("EventType")), MissionCycleType, Repeat,
         StartDate, EndDate, (LanguageCode, Key("TitleLanguageCode"), MayBeEmpty), SeasonType, MaxLevel,
         (MaxExp, Key("MaxEXP")), MaxRewardCount)
DESCRIBE(SeasonPassMissionCSVData, Index, SeasonPassIndex, MissionType, LanguageValueArray, Count,
         (_languageCode, Key("DescriptionCode")), SeasonPassPoint)
DESCRIBE(SeasonPassRewardCSVData, Index, SeasonPassIndex, ConditionLevel, SlotType, RewardType, RewardId, RewardQty)
DESCRIBE(SeasonPassTicketProductCSVData, Index, SeasonPassIndex, (SeasonPassCategory, Key("SeasonpassCategory")),
         RewardType, RewardId, RewardQty, RewardPeriod, PriceType, Price)

std::string SeasonPassCSVData::TitleDescription() const { return LanguageUtility::GetDescription(LanguageCode); }
