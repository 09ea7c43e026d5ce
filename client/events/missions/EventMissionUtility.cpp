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
constexpr std::string_view WrongValues = " : 미션 컨버팅 실패함 테이블의 LanguageValueArray 확인해주세요";

using Values = std::vector<std::string>;

// 0 for a kind that no mission can have.
size_t CountOfValues(MissionType mission) {
    switch (mission) {
    case MissionType::None:
    case MissionType::ChargeGold: return 0;
    case MissionType::PlayRidUvev: return 3;
    case MissionType::ClearMission:
    case MissionType::RentCostume:
    case MissionType::BuyCostume:
    case MissionType::AddPoint:
    case MissionType::ClearDailyMission: return 2;
    default: return mission < MissionType::ChargeGold && static_cast<int>(mission) != 14 ? 1 : 0;
    }
}

int Number(const std::string& value) { return ParseUtility::GetValue<int>(value); }

// The text behind the name of an enumeration's value; an error when that has no such value.
template <class Enum> std::string NameOf(const std::string& prefix, const std::string& value) {
    return GetDescription(prefix + EnumName(ParseUtility::GetValue<Enum>(value)));
}

std::string SlotName(const std::string& prefix, const std::string& slot) {
    return GetDescription(prefix + Text::ToLower(EnumName(ParseUtility::GetValue<CostumeSlotType>(slot))));
}

std::string TeamName(const std::string& team) {
    switch (ParseUtility::GetValue<TeamSetting>(team)) {
    case TeamSetting::None: return GetDescription("battletype_None");
    case TeamSetting::Private: return GetDescription("battletype_single");
    case TeamSetting::Team: return GetDescription("battletype_team");
    }
    return GetDescription("");
}

std::string Fill(MissionType mission, const std::string& code, const Values& values) {
    switch (mission) {
    case MissionType::ClearMission:
        return GetDescriptionFormat(code, Number(values[1]), NameOf<EventCycleType>("cycle_type_", values[0]));
    case MissionType::RentCostume:
    case MissionType::BuyCostume: return GetDescriptionFormat(code, Number(values[1]), SlotName("costume_", values[0]));
    case MissionType::PlayRidUvev: {
        const auto category = ParseUtility::GetValue<GameCategory>(values[0]);
        return GetDescriptionFormat(code, Number(values[2]), GameModeResourceUtility::GetGameCategoryName(category),
                                    TeamName(values[1]));
    }
    case MissionType::AddPoint:
        return GetDescriptionFormat(code, Number(values[1]), NameOf<MonetaryPointType>("point_type_", values[0]));
    case MissionType::ClearDailyMission: return GetDescriptionFormat(code, Number(values[1]), Number(values[0]));
    default: return GetDescriptionFormat(code, Number(values[0]));
    }
}

} // namespace

std::string EventMissionUtility::GetLanguage_Description(MissionType mission, const std::string& languageCode,
                                                         const Values& languageValueArray) {
    std::string name = EnumName(mission);
    const size_t count = CountOfValues(mission);
    if (count == 0) return name.append(UnknownType);
    if (languageValueArray.size() != count) return name.append(WrongValues);
    try {
        std::string text = Fill(mission, languageCode, languageValueArray);
        return text.empty() ? name.append(WrongValues) : text;
    } catch (const std::exception& error) {
        return name.append(WrongValues) + " " + error.what();
    }
}

std::string EventMissionUtility::Description(const BaseEventMissionCSVData& mission) {
    return GetLanguage_Description(mission.EventMissionType, mission._languageCode, mission.LanguageValueArray);
}

TableRow<EventMissionCSVData> EventMissionUtility::GetMissionInfo(int eventIndex, int missionIndex) {
    switch (EventUtility::GetEventGroupType(eventIndex)) {
    case EventGroupType::Mission: return CSVDataManager::EVENT_MISSION.Find(missionIndex);
    case EventGroupType::DailyMission: return CSVDataManager::EVENT_DAILY_MISSION.Find(missionIndex);
    case EventGroupType::PayMission: return CSVDataManager::EVENT_PACKAGE_MISSION.Find(missionIndex);
    case EventGroupType::FamMission: return CSVDataManager::EVENT_FAMMISSION.Find(missionIndex);
    case EventGroupType::AchievementMission: return CSVDataManager::EVENTACHIEVEMENT_MISSION.Find(missionIndex);
    default: return {};
    }
}
