/*
 * Plays an academy round on top of the common campaign flow. During the dance it sends the servers
 * a report for each skill or set of notes, counts the player's judgements and passes scores on to
 * the score display. At the end RequestResult asks for the outcome, which IsClear reads from the
 * net data and ShowResult turns into the success or the fail popup.
 */
#include "client/stages/story/academy/game/StarAcademyContent.h"

#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/stages/story/academy/game/StarAcademyScoreUI.h"
#include "client/stages/story/academy/result/StarAcademyFailResult.h"
#include "client/stages/story/academy/result/StarAcademySuccessResult.h"
#include "client/stages/story/games/CampaignMadi.h"
#include "client/stages/story/session/PveIngamePacket.h"

DESCRIBE(StarAcademyContent, _scoreUI)

static PveIngamePacket& Server() { return PacketManager::GetPacketProc<PveIngamePacket>(); }

void StarAcademyContent::SetController() {
    CampaignContent::SetController();
    // Comes after the base class has set the controller, because the profiles are built from the
    // avatar data that the controller holds.
    _scoreUI->Initialize(Game().GameModeAvatarController()->GameModeAvatarData());
}

void StarAcademyContent::SetStartEnableUI() {
    CampaignContent::SetStartEnableUI();
    _scoreUI->SetEnableUI(true);
}

void StarAcademyContent::GameMusicEnd() { _scoreUI->SetEnableUI(false); }

std::vector<std::string> StarAcademyContent::GetMissions() const {
    std::vector<std::string> missions;
    // Without a current round the list stays empty. The missions are found by the id of the row,
    // not by its place on the path, so the choices of an event can differ.
    if (auto round = StarAcademyUtility::GetCurrentRoundTable())
        for (const auto& mission : StarAcademyUtility::GetRoundMissionList(round->Index))
            missions.push_back(StarAcademyUtility::GetRoundMissionDesc(mission->RoundMissionType, mission->ValueArray));
    return missions;
}

void StarAcademyContent::ReportSkill(const DancedSkill& danced, bool isNpcOnly, bool isLast) {
    Server().RequestStarAcademyPerMadi(ReportOf<Messages::StarAcademyBasicMadiRequest>(danced, isNpcOnly, isLast));
}

void StarAcademyContent::ReportNotes(const TouchMadi& madi, const std::vector<MaxBeatJudgeMentInfo>& notes,
                                     bool isLast) {
    // The shared game system fills in the notes; whether this is the last report is known only to
    // the caller, so it is added here.
    Messages::StarAcademyMaxBeatMadiRequest report;
    MaxBeatGameSystem::FillReport(madi, notes, report);
    report.IsLastMadi = isLast;
    Server().RequestStarAcademyMaxBeatPerMadi(report);
}

void StarAcademyContent::CountJudgement(Judgement judgement, bool isRun) {
    _judgements += judgement;
    // Comes on top of the judgement itself, so a note in a run is counted twice: once for its
    // judgement and once here.
    if (isRun) ++_judgements.XPerfectCount;
}

void StarAcademyContent::UpdateScore(TeamColor team, const TeamMadiResult& result) {
    // Passes on the score of this result alone; the display does the adding up.
    _scoreUI->UpdateScore(team, result.Score);
}

// ---- The end

PendingRequest StarAcademyContent::RequestResult() { return Server().RequestStarAcademyResult(); }
// Reads the stored result without a check, so it may be asked only once the result has arrived.
bool StarAcademyContent::IsClear() const { return NetDataManager::StarAcademyNetData().StarAcademyResultData->IsClear; }

void StarAcademyContent::ShowResult() {
    if (IsClear())
        StarAcademySuccessResult::CreatePopup()->Show(Game().Category(), _judgements);
    else
        StarAcademyFailResult::CreatePopup()->Show(Game().Category(), _judgements);
}
