/*
 * Connects a dance of the star episodes with its server and its widgets. Rows and notes go out
 * through PveIngamePacket, while the results of the bars arrive through the base class as
 * UpdateScore and RecvFever and are handed to the score and fever displays. The missions and the
 * final result are read from the LordOfStarNetData that NetDataManager keeps, so IsClear and
 * ShowResult need the result to be stored there already.
 */
#include "client/stages/story/episode/game/LordOfStarContent.h"

#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "client/stages/story/episode/LordOfStarResult.h"
#include "client/stages/story/episode/LordOfStarUtility.h"
#include "client/stages/story/episode/game/LordOfStarFeverUI.h"
#include "client/stages/story/episode/game/LordOfStarScoreUI.h"
#include "client/stages/story/games/CampaignMadi.h"
#include "client/stages/story/session/PveIngamePacket.h"

DESCRIBE(LordOfStarContent, _lordOfStarScoreUI, _feverUI, _keepsScores)

static PveIngamePacket& Server() { return PacketManager::GetPacketProc<PveIngamePacket>(); }

void LordOfStarContent::Initialize(GameSystemBase& game) {
    CampaignContent::Initialize(game);
    // The fever title gets the tempo in relation to 120 BPM: 1 at 120, 2 at 240.
    _feverUI->Initialized(game.BPM() / 120);
}

void LordOfStarContent::SetController() {
    CampaignContent::SetController();
    // The dancers must be in the avatar controller by now, because the score display hands out
    // their profiles here and not again with later scores.
    _lordOfStarScoreUI->SetController(Game().GameModeAvatarController()->GameModeAvatarData(), Game().OnceBeatTime);
}

void LordOfStarContent::SetStartEnableUI() {
    CampaignContent::SetStartEnableUI();
    _lordOfStarScoreUI->EnableUI(true);
}

void LordOfStarContent::GameMusicEnd() {
    if (!_keepsScores) _lordOfStarScoreUI->EnableUI(false);
}

std::vector<std::string> LordOfStarContent::GetMissions() const {
    std::vector<std::string> missions;
    // The order has to be kept: CampaignMissionUI ties text i to bit i of the mission state.
    for (const auto& mission : LordOfStarUtility::GetInGameMission(NetDataManager::LordOfStarNetData().LordOfStarIndex))
        missions.push_back(LordOfStarUtility::GameMissionLanguageKey(*mission));
    return missions;
}

void LordOfStarContent::ReportSkill(const DancedSkill& danced, bool isNpcOnly, bool isLast) {
    Server().RequestLordOfStarPerMadi(ReportOf<Messages::LordOfStarBasicMadiRequest>(danced, isNpcOnly, isLast));
}

// The flag for the last bar stays unnamed, as this report carries only what FillReport takes from
// the bar and its notes.
void LordOfStarContent::ReportNotes(const TouchMadi& madi, const std::vector<MaxBeatJudgeMentInfo>& notes, bool) {
    Messages::LordOfStarMaxBeatMadiRequest report;
    MaxBeatGameSystem::FillReport(madi, notes, report);
    Server().RequestLordOfStarMaxBeatPerMadi(report);
}

void LordOfStarContent::UpdateScore(TeamColor team, const TeamMadiResult& result) {
    _lordOfStarScoreUI->UpdateScore(team, result);
}

void LordOfStarContent::RecvFever(LordOfStarFeverState playerFever) {
    // This is called for each bar that the player did not sit out, so states other than Start have
    // to pass without showing the title.
    if (playerFever == LordOfStarFeverState::Start) _feverUI->ShowUI();
}

// ---- The end

PendingRequest LordOfStarContent::RequestResult() { return Server().RequestLordOfStarResult(); }
bool LordOfStarContent::IsClear() const { return NetDataManager::LordOfStarNetData().LordOfStarResult.IsClear; }

void LordOfStarContent::ShowResult() {
    const Messages::LordOfStarResultData& result = NetDataManager::LordOfStarNetData().LordOfStarResult;
    LordOfStarResult::CreatePopup()->Show(result.IsClear, result.PlayerPoint, result.NpcPoint, result.MissionState,
                                          Game().GameModeAvatarController()->GameModeAvatarData());
}
