/*
 * Turns mission rows into sentences for the player, and finds the row of a mission in the table of
 * its event's group. GetLanguage_Description asks WordingOf how many values the kind of mission
 * takes and which filler puts them into the text. It checks the number before it calls the filler,
 * because the fillers index the values unchecked. A wrong count, an empty text or a standard
 * exception ends up as a notice after the mission type's name, so a bad row shows itself in the
 * description.
 */
#include "client/events/missions/EventMissionUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/base/ParseUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/events/EventUtility.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "engine/core/Text.h"

using LanguageUtility::GetDescription, LanguageUtility::GetDescriptionFormat;

namespace {

// For whoever writes the tables.
constexpr std::string_view UnknownType = " : 해당 타입의 컨버팅 코드가 작업되지 않았습니다.";
// Follows the name of the mission type when the count of values is wrong, the text is empty or a
// filler throws.
constexpr std::string_view WrongValues = " : 미션 컨버팅 실패함 테이블의 LanguageValueArray 확인해주세요";

using Values = std::vector<std::string>;

int Number(const std::string& value) { return ParseUtility::GetValue<int>(value); }

// The text behind the name of an enumeration's value; an error when that has no such value.
template <class Enum> std::string NameOf(const std::string& prefix, const std::string& value) {
    return GetDescription(prefix + EnumName(ParseUtility::GetValue<Enum>(value)));
}

// Unlike NameOf, puts the value's name in lower case: a slot called Hat would be looked up as
// costume_hat.
std::string SlotName(const std::string& prefix, const std::string& slot) {
    return GetDescription(prefix + Text::ToLower(EnumName(ParseUtility::GetValue<CostumeSlotType>(slot))));
}

std::string TeamName(const std::string& team) {
    switch (ParseUtility::GetValue<TeamSetting>(team)) {
    case TeamSetting::None: return GetDescription("battletype_None");
    case TeamSetting::Private: return GetDescription("battletype_single");
    case TeamSetting::Team: return GetDescription("battletype_team");
    }
    // Reached just by a value outside the three cases above.
    return GetDescription("");
}

using Code = const std::string&;

std::string FillGoal(Code code, const Values& values) { return GetDescriptionFormat(code, Number(values[0])); }
// The table gives the cycle first and the number second, but the text takes the number as its
// first argument.
std::string FillCycle(Code code, const Values& values) {
    return GetDescriptionFormat(code, Number(values[1]), NameOf<EventCycleType>("cycle_type_", values[0]));
}
std::string FillSlot(Code code, const Values& values) {
    return GetDescriptionFormat(code, Number(values[1]), SlotName("costume_", values[0]));
}
std::string FillPoint(Code code, const Values& values) {
    return GetDescriptionFormat(code, Number(values[1]), NameOf<MonetaryPointType>("point_type_", values[0]));
}
// Values 2 and 5 are passed on as 5 and 2.
std::string FillMissions(Code code, const Values& values) {
    return GetDescriptionFormat(code, Number(values[1]), Number(values[0]));
}
// The values are category, team and number, in this order; the text gets number, category, team.
std::string FillDances(Code code, const Values& values) {
    const auto category = ParseUtility::GetValue<GameCategory>(values[0]);
    return GetDescriptionFormat(code, Number(values[2]), GameModeResourceUtility::GetGameCategoryName(category),
                                TeamName(values[1]));
}

// What a mission asks for, in its description.
struct Wording {
    size_t ValueCount = 0;
    std::string (*Fill)(Code code, const Values& values) = nullptr; // none for a kind that no mission can have
};

// ValueCount must be one more than the highest index its filler reads, such as 3 for FillDances,
// which reads values[2].
Wording WordingOf(MissionType mission) {
    using enum MissionType;
    switch (mission) {
    case None:
    // Both get the empty Wording, which GetLanguage_Description reports as an unknown type.
    case ChargeGold: break;
    case ClearShowDancer:
    case UseDen:
    case UseRuby:
    case UseCondition:
    case ChargeRuby:
    case ChargeCondition:
    case AddDen:
    case AddRuby:
    case MakeFriends:
    case ClearAllDailyMission:
    case ClearShowPuzzle:
    case FollowGet:
    case FollowGive:
    case ClearLordOfStar:
    case ClearStarAcademy: return {1, &FillGoal};
    case ClearMission: return {2, &FillCycle};
    case RentCostume:
    case BuyCostume: return {2, &FillSlot};
    case AddPoint: return {2, &FillPoint};
    case ClearDailyMission: return {2, &FillMissions};
    case PlayRidUvev: return {3, &FillDances};
    }
    return {};
}

} // namespace

std::string EventMissionUtility::GetLanguage_Description(MissionType mission, const std::string& languageCode,
                                                         const Values& languageValueArray) {
    std::string name = EnumName(mission);
    const Wording wording = WordingOf(mission);
    if (!wording.Fill) return name.append(UnknownType);
    // ClearMission with a single value stops here; FillCycle would read values[1] past the end.
    if (languageValueArray.size() != wording.ValueCount) return name.append(WrongValues);
    try {
        std::string text = wording.Fill(languageCode, languageValueArray);
        return text.empty() ? name.append(WrongValues) : text;
    } catch (const std::exception& error) {
        return name.append(WrongValues) + " " + error.what();
    }
}

std::string EventMissionUtility::Description(const BaseEventMissionCSVData& mission) {
    return GetLanguage_Description(mission.EventMissionType, mission._languageCode, mission.LanguageValueArray);
}

// The group of the event decides the table, so eventIndex must be that of the mission's own event.
// Groups without a mission table here give an empty row, which callers have to test for.
TableRow<EventMissionCSVData> EventMissionUtility::GetMissionInfo(int eventIndex, int missionIndex) {
    switch (EventUtility::GetEventGroupType(eventIndex)) {
    case EventGroupType::Mission: return CSVDataManager::EVENT_MISSION.Find(missionIndex);
    case EventGroupType::DailyMission: return CSVDataManager::EVENT_DAILY_MISSION.Find(missionIndex);
    case EventGroupType::PayMission: return CSVDataManager::EVENT_PACKAGE_MISSION.Find(missionIndex);
    case EventGroupType::FamMission: return CSVDataManager::EVENT_FAMMISSION.Find(missionIndex);
    case EventGroupType::AchievementMission: return CSVDataManager::EVENTACHIEVEMENT_MISSION.Find(missionIndex);
    case EventGroupType::None:
    case EventGroupType::Attendance:
    case EventGroupType::Exchange:
    case EventGroupType::DenGacha:
    case EventGroupType::Ranking:
    case EventGroupType::SponsorChance:
    case EventGroupType::Rock:
    case EventGroupType::Roulette:
    case EventGroupType::SeasonPass:
    case EventGroupType::ChallengeAttendance:
    case EventGroupType::PremiumAttendance: break;
    }
    return {};
}
