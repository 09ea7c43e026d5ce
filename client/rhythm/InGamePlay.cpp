/*
 * Gathers what a dance needs before its scene begins: category, mode, song, stage, seed, teams and
 * dancers. Prepare chooses one function by game type, and that one reads either the room or the
 * table row of a stage for one player. Stages begin with SetStage, which puts the player in slot
 * 1, and then add helpers and opponents behind. Each step returns false when a row or a member is
 * missing, and Prepare then gives nothing instead of a half-filled play.
 */
#include "client/rhythm/InGamePlay.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/BroadcastTables.h"
#include "client/data/tables/CampaignTables.h"
#include "client/data/tables/PlayerTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/NpcUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomUtility.h"
#include "client/rooms/modes/legendcrew/LegendCrewUtility.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionUtility.h"
#include "client/stages/broadcast/show/ShowDancerNetData.h"
#include "client/stages/broadcast/show/ShowDancerUtility.h"
#include "client/stages/broadcast/show/SupporterUtility.h"
#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "engine/core/Random.h"
#include "protocol/GameCategories.h"

namespace {

using Dancers = std::vector<GameLobbyAvatarDataInfo>;

// The player of a stage takes slot 1 in red. The functions that count on from the size of the list
// rely on there being one dancer already.
GameLobbyAvatarDataInfo Player() {
    return {
        .slotIndex = 1, .TeamColor = TeamColor::RED, .isRoomMaster = true, .userData = NetDataManager::PlayerData()};
}

UserInfo Dressed(const Messages::UserSimple& user, const Messages::AvatarInfo& avatar) {
    UserInfo info(user);
    // Begins with an avatar for the gender and then puts on it what is worn, so the gender must
    // already be in the info.
    info.EquipAvatar = EquipAvatarInfo(info.Gender);
    info.EquipAvatar.SetEquipAvatarInfo(avatar);
    return info;
}

// False for a dancer whom the table doesn't have.
bool AddNpc(Dancers& dancers, int slotIndex, TeamColor team, int npcIndex) {
    // The row is looked up before anything is added, so a failure leaves the list as it was.
    TableRow<NpcCSVData> row = NpcUtility::GetNpcTableData(npcIndex);
    if (!row) return false;
    GameLobbyAvatarDataInfo npc{.slotIndex = slotIndex, .TeamColor = team, .isNpc = true};
    // The row's index serves as the user number. AddLegendCrew copies it into the room's slot, so
    // both sides name the same dancer.
    npc.userData.UserSeq = row->Index;
    npc.userData.NickName = row->NpcName();
    npc.userData.Gender = row->Gender;
    npc.userData.DancerGrade = row->DancerGrade;
    npc.userData.Level = row->Level;
    npc.userData.ProfileInfo = NpcUtility::GetProfileInfo(*row);
    npc.userData.EquipAvatar = NpcUtility::GetAvatarInfo(*row);
    dancers.push_back(std::move(npc));
    return true;
}

// Behind those who are there already.
bool AddNpcs(Dancers& dancers, TeamColor team, const std::vector<int>& npcIndexes) {
    // The slot is worked out anew for each dancer, from a list that has grown by the one before:
    // behind a lone player, two of them get slots 2 and 3. It stops at the first one that is
    // unknown; those added before stay in the list, which Prepare then drops.
    return std::ranges::all_of(npcIndexes, [&](int npcIndex) {
        return AddNpc(dancers, static_cast<int>(dancers.size()) + 1, team, npcIndex);
    });
}

// ---- Rooms

GameLobbyAvatarDataInfo DancerOf(const Messages::RoomUserDancer& slot) {
    return {.slotIndex = slot.SlotIndex,
            .TeamColor = slot.UserSlotData.TeamColor,
            .isRoomMaster = GameRoomUtility::IsMaster(slot),
            .userData = Dressed(slot.UserInfo, slot.CurrentAvatarInfo)};
}

// The crew takes slots of the room, so that its results find them.
bool AddLegendCrew(Dancers& dancers, GameRoomNetData& room) {
    TableRow<LegendCrewCSVData> crew = LegendCrewUtility::GetLegendCrewData(room.LegendCrewIndex);
    if (!crew) return false;
    for (int i = 0; i < std::ssize(crew->NpcIndexs); ++i) {
        // The crew has fixed slots from FIRST_CREW_SLOT on, however many players there are, unlike
        // AddNpcs, which counts on from the list.
        if (!AddNpc(dancers, LegendCrewUtility::FIRST_CREW_SLOT + i, TeamColor::BLUE, crew->NpcIndexs[i])) return false;
        // Refers to the dancer just added. It holds for the rest of this turn, but adding another
        // to the list could make it invalid.
        const GameLobbyAvatarDataInfo& npc = dancers.back();
        Messages::RoomUserDancer slot;
        slot.SlotIndex = static_cast<uint8_t>(npc.slotIndex);
        slot.UserInfo.UserSeq = npc.userData.UserSeq;
        slot.UserInfo.UserNick = npc.userData.NickName;
        slot.UserSlotData.TeamColor = TeamColor::BLUE;
        slot.HasUserValue = true;
        room.AddPlaySlotData(slot);
    }
    return true;
}

bool PrepareRoom(InGamePlay& play) {
    GameRoomNetData& room = NetDataManager::GameRoomNetData();
    play.Category = room.RoomSimpleOptions.Category;
    play.Mode = room.RoomSimpleOptions.GameMode;
    play.MusicIndex = room.IngameMusicIndex;
    play.StageIndex = room.IngameStageIndex;
    // Replaces the random seed that Prepare drew by the one the room was given.
    play.RandomSeed = room.IngameRandomSeed;
    play.TeamSetting = room.RoomSimpleOptions.TeamSetting;
    play.TeamFormationType = room.IngameTeamFormationType;
    // Slots without a user are passed over, and the dancers keep the slot numbers of the room
    // rather than being numbered anew.
    for (const auto& [slotIndex, slot] : room.PlaySlotData)
        if (slot.HasUser()) play.Dancers.push_back(DancerOf(slot));
    // The crew must come after the loop: AddLegendCrew fills both the list and the room's slots,
    // so if it ran earlier the loop could add the same dancers again. Categories without a crew
    // succeed here without further checks.
    return !TraitsOf(play.Category).IsLegendCrew || AddLegendCrew(play.Dancers, room);
}

// ---- Stages for one player

void SetStage(InGamePlay& play, GameCategory category, Gamemode mode, int musicIndex, int stageIndex) {
    play.Category = category;
    play.Mode = mode;
    play.MusicIndex = musicIndex;
    play.StageIndex = stageIndex;
    // Replaces the whole list, so this has to run before any helper is added. Seed and team fields
    // are left alone.
    play.Dancers = {Player()};
}

bool AddFamMember(Dancers& dancers, int slotIndex, int64_t userSeq) {
    const auto* member = NetDataManager::ShowDancerNetData().GetShowDancerFamInfo(userSeq);
    // A member who isn't among the loaded ones fails the whole stage, rather than leaving a gap
    // among the dancers.
    if (!member) return false;
    dancers.push_back(
        {.slotIndex = slotIndex, .userData = Dressed(member->FamUserInfo.UserInfo, member->CurrentAvatarInfo)});
    return true;
}

bool AddSupporter(Dancers& dancers, int slotIndex, int64_t supporterIndex) {
    TableRow<SupporterCSVData> row = SupporterUtility::GetSupportInfo(supporterIndex);
    if (!row) return false;
    const PlayerInfo& player = NetDataManager::PlayerData();
    GameLobbyAvatarDataInfo supporter{.slotIndex = slotIndex};
    // As with the computer's dancers, the index becomes the user number. Level and grade follow
    // the player, though: the level is taken over as it is, and the row works out the grade from
    // the player's.
    supporter.userData.UserSeq = supporterIndex;
    supporter.userData.NickName = row->NpcName();
    supporter.userData.Gender = row->Gender;
    supporter.userData.DancerGrade = row->GetSupporterDancerGrade(player.DancerGrade);
    supporter.userData.Level = player.Level;
    supporter.userData.EquipAvatar = NpcUtility::GetAvatarInfo(*row);
    dancers.push_back(std::move(supporter));
    return true;
}

bool PrepareShowDancer(InGamePlay& play) {
    auto row = ShowDancerUtility::GetShowDancerInfo(NetDataManager::PlayerData().ShowDancerStageId);
    if (!row) return false;
    SetStage(play, row->Category, row->Mode, row->MusicIndex, row->StageIndex);
    for (const Messages::ShowDancerInfo& helper : NetDataManager::ShowDancerNetData().ShowDancerSupporterPlayerInfo) {
        // Counted from the list, not from the helpers: one of another type is passed over and uses
        // up no slot. A member, such a helper and a supporter thus give slots 2 and 3.
        int slotIndex = static_cast<int>(play.Dancers.size()) + 1;
        if (helper.TargetType == ShowDancerTargetType::FamMember &&
            !AddFamMember(play.Dancers, slotIndex, helper.Value))
            return false;
        if (helper.TargetType == ShowDancerTargetType::Supporter &&
            !AddSupporter(play.Dancers, slotIndex, helper.Value))
            return false;
    }
    return true;
}

bool PrepareStarAcademy(InGamePlay& play) {
    TableRow<StarAcademyRoundCSVData> row = StarAcademyUtility::GetCurrentRoundTable();
    if (!row) return false;
    SetStage(play, row->GameCategory, row->GameMode, row->MusicIndex, row->StageIndex);
    play.TeamSetting = TeamSetting::Team;
    play.TeamFormationType = row->TeamFormationType;
    // The order decides the slots. With two supporters and three opponents, red has 1 to 3 and
    // blue 4 to 6. If a supporter is unknown, the opponents aren't tried.
    return AddNpcs(play.Dancers, TeamColor::RED, row->SupporterIndexArray) &&
           AddNpcs(play.Dancers, TeamColor::BLUE, row->NpcIndexArray);
}

// A friend, or somebody of the computer's.
bool AddHelper(Dancers& dancers, const LordOfStarNetData::SlotDta& slot) {
    // The slot comes from the data here and isn't counted. For the computer's dancers the index
    // names a row of the table; a friend brings user data and avatar along.
    if (slot.UserData.supportType == LordOfStarSupportType::NPC)
        return AddNpc(dancers, slot.Slot, TeamColor::RED, static_cast<int>(slot.Index));
    const Messages::LordOfStarFriendUserData& user = slot.UserData.UserData;
    dancers.push_back(
        {.slotIndex = slot.Slot, .TeamColor = TeamColor::RED, .userData = Dressed(user, user.AvatarInfo)});
    return true;
}

bool PrepareLordOfStar(InGamePlay& play) {
    int index = NetDataManager::LordOfStarNetData().LordOfStarIndex;
    // Takes the first line with the chosen index; without one the stage can't be prepared.
    auto row = CSVDataManager::LORDOFSTAR.First([=](const auto& line) { return line.Index == index; });
    if (!row) return false;
    SetStage(play, row->GameCategory, row->GameModeType, row->MusicIndex, row->StageIndex);
    play.TeamSetting = TeamSetting::Team;
    play.TeamFormationType = row->TeamType;
    for (const LordOfStarNetData::SlotDta& slot : NetDataManager::LordOfStarNetData().SupporterList)
        if (!AddHelper(play.Dancers, slot)) return false;
    // Numbers the opponents by how many dancers there are, not by their slots. The player and two
    // helpers make the first opponent's slot 4, so the helpers must lie in 2 and 3 for no slot to
    // be taken twice.
    return AddNpcs(play.Dancers, TeamColor::BLUE, row->NpcIndex);
}

bool PrepareDancerPromotion(InGamePlay& play) {
    int index = NetDataManager::DancerGradePromotionNetData().CurrentPlayPromotionStageIndex;
    auto row = DancerGradePromotionUtility::GetPromotionStageTableData(index);
    if (!row) return false;
    // No one is added after this, so the player dances alone.
    SetStage(play, row->GameCategory, row->GameMode, row->MusicIndex, row->StageObjectIndex);
    return true;
}

} // namespace

std::optional<InGamePlay> InGamePlay::Prepare(::GameType gameType) {
    // The seed is drawn from the whole range of int. Stages keep it; PrepareRoom overwrites it.
    InGamePlay play{.GameType = gameType, .RandomSeed = Random::Range(INT_MIN, INT_MAX)};
    // All types not named here, None and ShowPuzzle as well as RidUvev, are read from the room. A
    // new type for one player needs a branch of its own, or it would take whatever the room data
    // holds.
    auto prepare = gameType == GameType::ShowDancer        ? PrepareShowDancer
                   : gameType == GameType::StarAcademy     ? PrepareStarAcademy
                   : gameType == GameType::LordOfStar      ? PrepareLordOfStar
                   : gameType == GameType::DancerPromotion ? PrepareDancerPromotion
                                                           : PrepareRoom;
    return prepare(play) ? std::optional(std::move(play)) : std::nullopt;
}
