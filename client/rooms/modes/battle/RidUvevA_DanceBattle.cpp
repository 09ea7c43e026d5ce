/*
 * Runs a room's battle on top of the arrow game. A dancer's own bars go out through ReportSkill;
 * what the server says of any slot comes in through RecvJudgementPacketData and drives the scores,
 * the motions and, for observers, the finishes. When the music ends, EndGame reports and waits
 * until RecvRidUvevResult closes the board and opens the results. Modes that derive from it
 * replace the virtual steps for the board, the finish and the result.
 */
#include "client/rooms/modes/battle/RidUvevA_DanceBattle.h"

#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/StageDirectionPlayType.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rhythm/stage/titles/RidUvevFinish.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/IngamePacket.h"
#include "client/rooms/modes/RidUvevPlayUtility.h"
#include "client/rooms/modes/result/RidUvevResultUI.h"
#include "client/rooms/modes/score/RidUvevScoreUI.h"

DESCRIBE(RidUvevA_DanceBattle, _ridUvevScoreUI)

static constexpr int EmoticonMadiCount = 3;

void RidUvevA_DanceBattle::Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                                      KeyNoteDifficulty difficulty, int randomSeed) {
    ArrowGameSystem::Initialize(musicIndex, category, gameMode, noteType, difficulty, randomSeed);
    const Messages::RoomUserDancer* me = NetDataManager::GameRoomNetData().GetMyPlayUserInfo();
    // An observer may have no play slot; his level is then 0.
    _reverseLevel = me ? me->UserSlotData.ReverseNoteLevel : 0;
    InitializeScores();
}

// This, EnableScoreUI, ShowLateScores and ScoreAndSlotUpdate all dereference _ridUvevScoreUI, so a
// mode without this board has to override all four.
void RidUvevA_DanceBattle::InitializeScores() { RidUvevPlayUtility::InitializeScores(*_ridUvevScoreUI); }

void RidUvevA_DanceBattle::EnableScoreUI(bool enable) { _ridUvevScoreUI->EnableUI(enable); }

void RidUvevA_DanceBattle::GameStartProcess(float introDelayTime, float playTime) {
    if (NetDataManager::GameRoomNetData().IsObserverEntranceInGame) ShowLateScores();
    ArrowGameSystem::GameStartProcess(introDelayTime, playTime);
}

void RidUvevA_DanceBattle::ShowLateScores() {
    RidUvevPlayUtility::ShowLateScores(*_ridUvevScoreUI, *GameModeAvatarController());
}

void RidUvevA_DanceBattle::SetStartEnableUI() {
    ArrowGameSystem::SetStartEnableUI();
    EnableScoreUI(true);
}

bool RidUvevA_DanceBattle::IsDancing() const { return NetDataManager::GameRoomNetData().IsPlayer(); }

void RidUvevA_DanceBattle::ShowSkill(int madiIndex, const ArrowSkill& skill) {
    // The level has to be in the row before the base class shows it.
    AddReverseNotes(*skill);
    ArrowGameSystem::ShowSkill(madiIndex, skill);
}

void RidUvevA_DanceBattle::SkillDanced(const DancedSkill& danced) {
    ArrowGameSystem::SkillDanced(danced);
    if (danced.Skill->IsFinish)
        OpenEmoticons(0);
    else if (danced.IsMiss() && IsFinishNext(danced.Skill))
        OpenEmoticons(2); // while the others dance the finish
}

void RidUvevA_DanceBattle::OpenEmoticons(int delayMadiCount) {
    if (GetMusicState() == BGMState::State_End) return; // the results come
    // With a delay of 2 and an OnceBeatTime of 2 seconds, the emoticons come after 4 seconds and
    // stay for 6. The first callback takes the rows away, the second brings them back.
    SetEmoticonChatUI(/*enable=*/true, OnceBeatTime * delayMadiCount, OnceBeatTime * EmoticonMadiCount,
                      {this, [this] { EnableNotes(false); }}, {this, [this] { EnableNotes(true); }});
}

void RidUvevA_DanceBattle::ReportSkill(const DancedSkill& danced) {
    Messages::RidUvevBasicMadiRequest madi;
    danced.FillReport(madi);
    // Level and count travel as one byte each, so both must stay within 0 to 255.
    madi.ReverseNoteLevel = static_cast<uint8_t>(_reverseLevel);
    madi.ReverseNoteSuccessCount = static_cast<uint8_t>(danced.ValidReverseNoteCount);
    PacketManager::GetPacketProc<IngamePacket>().RequestRidUvevIngamePerMadi(madi);
}

void RidUvevA_DanceBattle::RecvJudgementPacketData(const JudgedMadi& madi) {
    ArrowGameSystem::RecvJudgementPacketData(madi);
    ArrowSkill skill = Skills().FindByIndex(madi.SkillIndex);
    // Dancers get their finishes through SkillDanced; only who doesn't dance is shown them from
    // the messages.
    if (skill && !IsDancing()) ObserveSkill(skill, madi.Madi, madi.Judgement);
}

// Once for each finish, whoever danced it first.
void RidUvevA_DanceBattle::ObserveSkill(const ArrowSkill& skill, int noteViewMadi, Judgement) {
    // Every dancer's report of a finish carries the same bar. If it is bar 16, the first report
    // sets the mark to 16 and the others stop here, while a finish on bar 32 passes again. As the
    // mark starts at 0, bars have to be above 0 to count.
    if (!skill->IsFinish || noteViewMadi <= _observerFinishCheckMadi) return;
    _observerFinishCheckMadi = noteViewMadi;
    PlayFinishAction();
}

void RidUvevA_DanceBattle::ScoreAndSlotUpdate(const JudgedMadi& madi, const Messages::RoomUserDancer& dancer) {
    RidUvevPlayUtility::UpdateScore(*_ridUvevScoreUI, *GameModeAvatarController(), dancer, madi.TotalScore);
}

void RidUvevA_DanceBattle::MotionProcess(const JudgedMadi& madi) {
    DanceSkill(madi.SlotIndex, Skills().Find(madi.Madi), madi.IsMiss(), madi.MotionIndex);
}

void RidUvevA_DanceBattle::GameMusicEnd() {
    ArrowGameSystem::GameMusicEnd();
    StartTask(RidUvevPlayUtility::EndGame());
}

void RidUvevA_DanceBattle::RecvRidUvevResult(const RidUvevResultData& resultData, bool isPlayer) {
    ArrowGameSystem::RecvRidUvevResult(resultData, isPlayer);
    EnableNotes(false);
    EnableScoreUI(false);
    // Observers lose the notes and the board as well, but only a player gets the popup.
    if (isPlayer) OpenResult(resultData);
}

void RidUvevA_DanceBattle::OpenResult(const RidUvevResultData& resultData) {
    RidUvevResultUI::CreatePopup()->SetResultUI(resultData);
}
