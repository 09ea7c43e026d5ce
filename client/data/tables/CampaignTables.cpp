/*
 * Ties the rows of the academy and of the star episodes to their columns and works out what can't
 * be read straight from a column: texts in the current language, reward lists and the size of the
 * player's team. Texts are looked up from their keys at each call and aren't kept in the row.
 * Nothing here changes a row, so the getters can be called in any order once it is filled.
 */
#include "client/data/tables/CampaignTables.h"

#include "client/app/language/LanguageUtility.h"

// These names repeat the enum in the header; a new scenery has to be added in both places.
DESCRIBE_ENUM(StarAcademyStageType, None, Star_A, Star_B, Star_C)

DESCRIBE(StarAcademyStageCSVData, Index, StageThumbName, (_stageName, Key("StageName")),
         (_stageDesc, Key("StageDescription")), DressCodeId, DressCodeBuffIds, StageType,
         (ConditionType, Key("StarAcademyStageConditionType")), ConditionValueArray, StageResetPriceIndexArray,
         BuffResetPriceIndexArray, FirstClearRewardType, FirstClearRewardId, FirstClearRewardQty)
DESCRIBE(StarAcademyRoundCSVData, Index, StarAcademyIndex, (RoundIndex, Key("RoundId")),
         (RoundType, Key("StarAcademyRoundType")), GameCategory, GameMode, MusicIndex, TeamFormationType,
         SupporterIndexArray, NpcIndexArray, FirstClearRewardType, FirstClearRewardId, FirstClearRewardQty, StageIndex)
DESCRIBE(StarAcademyRoundMissionCSVData, Index, (RoundIndex, Key("StarAcademyRoundIndex")),
         (RoundMissionType, Key("StarAcademyRoundMissionType")), ValueArray)
DESCRIBE(StarAcademyStarMissionCSVData, Index, (StageIndex, Key("StarAcademyIndex")), (StarCount, Key("Star")),
         RewardTypeArray, RewardIdArray, RewardQtyArray)
DESCRIBE(StarAcademyBuffCSVData, Index, (BuffIndex, Key("PveBuffId")), (BuffType, Key("StarAcademyBuffType")),
         ValueArray, BuffBgName, BuffIconName, (_buffName, Key("BuffName")), (_buffDescription, Key("BuffDescription")),
         BuffBigBgName)
DESCRIBE(StarAcademyDressCodeCSVData, Index, (DressCodeIndex, Key("DressCodeId")), (CostumeIndex, Key("CostumeId")),
         (GenderType, Key("Gender")))
DESCRIBE(StarAcademyResetPriceCSVData, Index, MonetaryType, Value)
DESCRIBE(LordOfStarCSVData, Index, Season, Difficulty, Episode, Stage, (GameCategory, Key("Category")),
         (GameModeType, Key("GameMode")), MusicIndex, StageIndex, Condition, (TeamType, Key("TeamFormationType")),
         (SupprotNpcIndex, Key("SupportNpcIndexArray"), MayBeEmpty), (NpcIndex, Key("NpcIndexArray"), MayBeEmpty),
         NpcDescriptionCode, Scenario, FirstClearRewardType, (RewardId, Key("FirstClearRewardId")),
         (Qty, Key("FirstClearRewardQty")), (RewardPeriod, Key("FirstClearRewardPeriod")))
DESCRIBE(LordOfStar_GameMissionCSVData, Index, LordOfStarIndex,
         (LordOfStarGameMissionType, Key("LordOfStarMissionType")), ValueArray)
DESCRIBE(LordOfStar_StarMissionCSVData, Index, Season, Difficulty, Episode, Star, (ObtainType, Key("RewardTypeArray")),
         (RewardId, Key("RewardIdArray")), (RewardQty, Key("RewardQtyArray")), (RewardPeriod, Key("RewardPeriodArray")))

std::string StarAcademyStageCSVData::StageName() const { return LanguageUtility::GetDescription(_stageName); }
std::string StarAcademyStageCSVData::StageDesc() const { return LanguageUtility::GetDescription(_stageDesc); }

// Entries at the same position in the three arrays belong to one reward. These rows have no
// periods, so none are passed.
std::vector<EventRewardInfo> StarAcademyStarMissionCSVData::RewardInfoList() const {
    return MakeLines<EventRewardInfo>(RewardTypeArray, RewardIdArray, RewardQtyArray);
}

std::string StarAcademyBuffCSVData::BuffName() const { return LanguageUtility::GetDescription(_buffName); }
// Fills the description with up to four values of the buff. With ValueArray {"10", "5"} the text
// gets "10", "5", "" and "".
std::string StarAcademyBuffCSVData::BuffDescription() const {
    // A buff without values has a plain text, which skips the formatting.
    if (ValueArray.empty()) return LanguageUtility::GetDescription(_buffDescription);
    // Gives an empty string past the end of the array, so that a short array is never read out of
    // bounds. The result is a std::string of its own, a copy of the entry.
    auto value = [this](size_t i) { return i < ValueArray.size() ? ValueArray[i] : ""; };
    // Four values are passed each time; a fifth one in the array is ignored.
    return LanguageUtility::GetDescriptionFormat(_buffDescription, value(0), value(1), value(2), value(3));
}

// Takes the size of the player's side from the formation, the player included. ONE_THREE gives 1
// and TWO_THREE gives 2: the first number counts, and the second one doesn't change the result.
int LordOfStarCSVData::PlayerTeamCount() const {
    switch (TeamType) {
    // TWO has no second number and gives 1, not 2.
    case TeamFormationType::TWO:
    case TeamFormationType::ONE_TWO:
    case TeamFormationType::ONE_THREE: return 1;
    case TeamFormationType::TWO_TWO:
    case TeamFormationType::TWO_ONE:
    case TeamFormationType::TWO_THREE: return 2;
    // Takes in all formations not named above, so a new one counts as 3 until it gets a case.
    default: return 3;
    }
}
