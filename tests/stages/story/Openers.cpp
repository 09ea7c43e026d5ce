/*
 * Opens the popups of the story from a command, for the star episodes as well as for the academy,
 * without playing up to them. Most create their popup, while the mode menu and the choice of a
 * game mode are looked up in the scene, which must hold them already. Numbers in the command
 * choose a stage, a round or a count of stars. The academy's results need one more step:
 * EndRound() puts the mission bits and the score into the shared net data.
 */
#include "client/data/CSVDataManager.h"
#include "client/data/tables/CampaignTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/NpcUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/story/academy/MainStoryModeUI.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/stages/story/academy/buffs/StarAcademy_BuffPopUp.h"
#include "client/stages/story/academy/buffs/StarAcademy_DressCodePopUp.h"
#include "client/stages/story/academy/map/StarAcademy_ResetPopUp.h"
#include "client/stages/story/academy/result/StarAcademyFailResult.h"
#include "client/stages/story/academy/result/StarAcademySuccessResult.h"
#include "client/stages/story/academy/round/StarAcademy_RoundPopUp.h"
#include "client/stages/story/academy/round/StarAcademy_StageUI_SelectGameModeUI.h"
#include "client/stages/story/episode/LordOfStarResult.h"
#include "client/stages/story/episode/PopLordOfStarEpisodeInfo.h"
#include "client/stages/story/episode/PopLordOfStarFriendSelect.h"
#include "protocol/PveIngame.h"
#include "tests/playing/Opener.h"

// With so many stars; none: a defeat. Both teams have as many dancers as fit.
static const Opener result("Pop_LordOfStarSuccessResultUI", [](Player&, Words& words) {
    const int stars = words.TakeNumber();
    std::vector<GameModeAvatarController::GameModeAvatarInfo> dancers;
    // The reference from emplace_back() is used up before the next dancer is added, as a growing
    // vector may move its elements and leave it dangling.
    auto add = [&](TeamColor team, const UserInfo& user) {
        GameModeAvatarController::GameModeAvatarInfo& dancer = dancers.emplace_back();
        dancer.GamelobbyAvatarData.TeamColor = team;
        dancer.GamelobbyAvatarData.userData = user;
    };
    add(TeamColor::RED, NetDataManager::PlayerData());
    // NPCs 3 and 4 join the player's red team and the other three form the blue one, so it is
    // three against three. The table row is dereferenced unchecked, so each number has to exist in
    // the NPC table.
    for (int npc : {3, 4, 9, 10, 11}) {
        UserInfo user;
        user.EquipAvatar = NpcUtility::GetAvatarInfo(*NpcUtility::GetNpcTableData(npc));
        add(npc < 5 ? TeamColor::RED : TeamColor::BLUE, user);
    }
    // Turns a count into star bits by setting the lowest ones: 2 stars give (1 << 2) - 1 = 3, the
    // first and the second star, 3 give 7, and 0 leaves no bit and also makes it a defeat.
    LordOfStarResult::CreatePopup()->Show(stars > 0, 21, 18, static_cast<LordOfStarStageRewardState>((1 << stars) - 1),
                                          dancers);
});
static const Opener menu("MainStoryMode", [] { FindInScene<MainStoryModeUI>()->Open(); });

// The star episodes, by the number of a stage.
static const Opener episode("PopLordOfStarEpisodeInfo", [](Player&, Words& words) {
    const int stage = static_cast<int>(words.TakeNumber());
    // Any stage of the episode will do: 110201 and 110203 both lead to episode 2 of season 1,
    // Normal.
    PopLordOfStarEpisodeInfo::CreatePopup()->OpenPop(LordOfStarDataExtensions::GetEpisodeKey(stage));
});
static const Opener team("PopLordOfStarFriendSelect", [](Player&, Words& words) {
    PopLordOfStarFriendSelect::CreatePopup()->OpenPop(static_cast<int>(words.TakeNumber()), /*fadesIn=*/false);
});

// The academy, by the number of a round where there are several.
static const Opener buffs("StarAcademyBuffPopUp", [] { StarAcademy_BuffPopUp::CreatePopup()->OpenPopup(); });
static const Opener reset("StarAcademyResetPopUp", [] { StarAcademy_ResetPopUp::CreatePopup()->Show({}); });
static const Opener dressCode("StarAcademyDressCodePopUp", [](Player&, Words& words) { // of a stage
    StarAcademy_DressCodePopUp::CreatePopup()->OpenPopup(
        StarAcademyUtility::GetStageTable(static_cast<int>(words.TakeNumber())));
});
// Uses up one word and looks for the round by its Index, such as 1003, not by its place within the
// stage.
static StarAcademyUtility::RoundRow TakeRound(Words& words) {
    const int id = static_cast<int>(words.TakeNumber());
    return CSVDataManager::STARACADEMY_ROUND.First([=](const auto& line) { return line.Index == id; });
}
static const Opener academyRound("StarAcademyRoundPopUp", [](Player&, Words& words) {
    StarAcademy_RoundPopUp::CreatePopup()->OpenPop(TakeRound(words), /*isClear=*/false);
});
static const Opener choice("SelectGameMode", [](Player&, Words& words) {
    // Takes all the words that are left, one round for each. The loop ends because TakeRound()
    // removes a word every time, and nothing can follow the rounds in the command.
    StarAcademyUtility::RoundRows rounds;
    while (!words.IsEmpty()) rounds.push_back(TakeRound(words));
    FindInScene<StarAcademy_StageUI_SelectGameModeUI>()->OpenPop(rounds);
});
// How a round ended; the missions that were done are bits.
static Messages::Judgements EndRound(PveMissionState missions, int64_t score) {
    // The result is spread over two places: missions and score go into the net data, the judgement
    // counts go back to the caller as an argument for the popup.
    NetDataManager::StarAcademyNetData().StarAcademyResultData = {.MissionState = missions, .PlayerScore = score};
    return {.XPerfectCount = 4, .PerfectCount = 12, .GreatCount = 9, .CoolCount = 3};
}
static const Opener won("Pop_StarAcademySuccessResultUI", [] {
    // EndRound() is an argument of Show(), so the net data is filled before Show() begins to run.
    // Calling it afterwards would leave the popup with the result of an earlier round.
    StarAcademySuccessResult::CreatePopup()->Show(
        GameCategory::DanceBattle, EndRound(PveMissionState::Mission1 | PveMissionState::Mission2, 24'650));
});
static const Opener lost("Pop_StarAcademyFailResultUI", [] {
    StarAcademyFailResult::CreatePopup()->Show(GameCategory::DanceBattle, EndRound(PveMissionState::None, 9'300));
});
