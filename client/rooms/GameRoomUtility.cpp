#include "client/rooms/GameRoomUtility.h"

#include "client/community/couple/CoupleGradeUtility.h"
#include "client/rhythm/GameModeUtility.h"
#include "client/rhythm/MusicUtility.h"
#include "client/rooms/GameRoomNetData.h"
#include "protocol/GameCategories.h"

using Messages::RoomUserDancer;
using Team = std::vector<const RoomUserDancer*>;

static std::map<TeamColor, Team> TeamsOf(const GameRoomNetData& room) {
    std::map<TeamColor, Team> teams;
    for (const auto& [index, slot] : room.PlaySlotData)
        if (slot.HasUser()) teams[slot.UserSlotData.TeamColor].push_back(&slot);
    return teams;
}

static bool IsOfPairs(const Team& team) {
    const auto men = std::ranges::count_if(
        team, [](const RoomUserDancer* dancer) { return dancer->UserInfo.AvatarGender == GenderType::M; });
    return 2 * men == std::ssize(team);
}

static bool IsFormed(const std::map<TeamColor, Team>& teams, bool isForCouples) {
    size_t largest = 0;
    for (const auto& [color, team] : teams) largest = std::max(largest, team.size());
    if (largest >= 2 && std::ranges::all_of(teams, [=](const auto& team) { return team.second.size() == largest; }))
        return true;
    return isForCouples &&
           (largest == 2 || std::ranges::any_of(teams, [](const auto& team) { return IsOfPairs(team.second); }));
}

bool GameRoomUtility::IsWaitingForMaster(const GameRoomNetData& room) {
    const Messages::RoomSimpleOptions& options = room.RoomSimpleOptions;
    if (TraitsOf(options.Category).IsCoupleParty || !room.IsAllReadyPlayUser() || room.GetPlayUserCount() < 2)
        return false;
    return options.TeamSetting == TeamSetting::Private ||
           IsFormed(TeamsOf(room), options.Category == GameCategory::CoupleBattle);
}

std::string GameRoomUtility::GetTempo(BpmType bpmType, int musicIndex) {
    if (bpmType != BpmType::None) return GameModeUtility::GetBPMTypeDescription(bpmType);
    TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(musicIndex);
    return music ? music->BPMString() : "";
}

int64_t GameRoomUtility::GetPartyBox(const GameRoomNetData& room, const PartyMission& mission) {
    TableRow<CoupleGradeCSVData> grade = CoupleGradeUtility::GetCoupleGradeInfo(mission.CoupleGrade);
    if (!grade) return 0;
    return room.IsPlayer() ? grade->RewardEventBoxCouple : grade->RewardEventBoxObserver;
}
