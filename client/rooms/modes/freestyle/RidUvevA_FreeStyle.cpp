/*
 * Runs the freestyle mode, in which each player dances at his own pace. A new bar opens a board
 * once _nextNoteMadi is reached; the judge key closes it, and CheckJudgeMentCallback reports the
 * result, sets the bar of the next board and moves the level. Scores and motions take another
 * path: they are driven by judged bars, for whichever slot these name. Patterns are known by
 * SkillIndex on the board, but by NoteIndex in reports and dance clips.
 */
#include "client/rooms/modes/freestyle/RidUvevA_FreeStyle.h"

#include "client/avatar/DanceMotionUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/rhythm/stage/JudgeMentRateContoller.h"
#include "client/rhythm/stage/JudgementManager.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/StageDirectionPlayType.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/IngamePacket.h"
#include "client/rooms/modes/RidUvevPlayUtility.h"
#include "client/rooms/modes/freestyle/A_FreeStyleNoteController.h"
#include "client/rooms/modes/freestyle/FreeStyleGaugeUI.h"
#include "client/rooms/modes/freestyle/FreeStyleKeyNoteUtility.h"
#include "client/rooms/modes/freestyle/FreeStyleTitleUI.h"
#include "client/rooms/modes/result/RidUvevResultUI.h"
#include "client/rooms/modes/score/RidUvevScoreUI.h"
#include "engine/tween/Tween.h"

DESCRIBE(RidUvevA_FreeStyle, _freeStyleNoteController, _judgeMentRateController, _judgeMentUI, _ridUvevScoreUI,
         _freeStyleGaugeUI, _freeStyleNextLevelUI, _freeStyleFinishUI, _freeStyleDoubleFinishReadyUI,
         _freeStyleDoubleFinishUI, _freeStyleTripleFinishReadyUI, _freeStyleTripleFinishUI, _freeStyleFinishReadyUI,
         _gauge)

static constexpr int NoBoard = std::numeric_limits<int>::max();

static bool IsPlayer() { return NetDataManager::GameRoomNetData().IsPlayer(); }

// ---- The song

void RidUvevA_FreeStyle::Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                                    KeyNoteDifficulty difficulty, int randomSeed) {
    GameSystemBase::Initialize(musicIndex, category, gameMode, noteType, difficulty, randomSeed);
    // One bar plus the tolerated overrun: with bars of 2 seconds and a rate of 0.25, the judge key
    // counts as late after 2.5 seconds.
    _judgeMentEndTime = OnceBeatTime * (1 + _judgeMentRateController->OverJudgeMentRate());
    // The order matters: Begin sets the levels that CreateSkillList reads, and LoadDanceMotions
    // walks through the patterns this creates.
    _gauge.Begin(difficulty);
    _patterns.CreateSkillList(_gauge.Levels(), noteType, difficulty);
    LoadDanceMotions();
    _freeStyleNoteController->Initialize(noteType);
    _freeStyleNoteController->JudgeMentCallback.Add(this, &RidUvevA_FreeStyle::CheckJudgeMentCallback);
    RidUvevPlayUtility::InitializeScores(*_ridUvevScoreUI);
    for (const Ref<FreeStyleTitleUI>& title :
         {_freeStyleNextLevelUI, _freeStyleFinishReadyUI, _freeStyleFinishUI, _freeStyleDoubleFinishReadyUI,
          _freeStyleDoubleFinishUI, _freeStyleTripleFinishReadyUI, _freeStyleTripleFinishUI})
        title->Initialized(BPM() / 120);
}

void RidUvevA_FreeStyle::LoadDanceMotions() {
    for (const auto& [level, skills] : _patterns.SkillInfoList())
        for (const auto& skill : skills)
            _danceClips[skill->NoteIndex] = DanceMotionUtility::LoadDanceMotionClip(
                skill->DanceIndex, skill->IsFinish ? DanceMotionType::Finish : DanceMotionType::Normal);
}

void RidUvevA_FreeStyle::GameStartProcess(float introDelayTime, float playTime) {
    if (NetDataManager::GameRoomNetData().IsObserverEntranceInGame)
        RidUvevPlayUtility::ShowLateScores(*_ridUvevScoreUI, *GameModeAvatarController());
    // Without music data no bar ever reaches NoBoard, so CheckAndSetNoteInfo returns before it
    // reads EndMadi.
    _nextNoteMadi = MusicInfo() ? MusicInfo()->StartMadi : NoBoard;
    GameSystemBase::GameStartProcess(introDelayTime, playTime);
}

float RidUvevA_FreeStyle::GetReadyStartUITime() const {
    return MusicInfo() ? OnceBeatTime * static_cast<float>(MusicInfo()->StartMadi) : 0;
}

// Earlier by the time the board takes to appear, so that it is in place when the first bar of play
// starts.
float RidUvevA_FreeStyle::GetStartEnableUIDelayTime() const {
    return GetReadyStartUITime() - _freeStyleNoteController->AppearTime();
}

void RidUvevA_FreeStyle::SetStartEnableUI() {
    _ridUvevScoreUI->EnableUI(true);
    // Those who only watch get the scores, but neither board nor gauge.
    if (!IsPlayer()) return;
    _freeStyleNoteController->SetEnableUI(true);
    _freeStyleGaugeUI->SetEnableUI(true);
    ShowGauge();
}

void RidUvevA_FreeStyle::Update() {
    GameSystemBase::Update();
    if (GetMusicState() == BGMState::State_Play)
        _freeStyleNoteController->UpdateBeat(CurrentBeat(), CurrentQuarterBeat());
}

void RidUvevA_FreeStyle::GameMusicEnd() {
    GameSystemBase::GameMusicEnd();
    _freeStyleNoteController->SetEnableUI(false);
    StartTask(RidUvevPlayUtility::EndGame());
}

void RidUvevA_FreeStyle::RecvRidUvevResult(const RidUvevResultData& resultData, bool isPlayer) {
    GameSystemBase::RecvRidUvevResult(resultData, isPlayer);
    _freeStyleNoteController->SetEnableUI(false);
    _ridUvevScoreUI->EnableUI(false);
    _freeStyleGaugeUI->SetEnableUI(false);
    if (isPlayer) RidUvevResultUI::CreatePopup()->SetResultUI(resultData);
}

// ---- The player's boards

void RidUvevA_FreeStyle::ChangeMadi(int currentMadi) {
    GameSystemBase::ChangeMadi(currentMadi);
    if (IsPlayer()) CheckAndSetNoteInfo(currentMadi);
}

void RidUvevA_FreeStyle::CheckAndSetNoteInfo(int currentMadi) {
    if (currentMadi < _nextNoteMadi || currentMadi >= MusicInfo()->EndMadi) return;
    // No further board may open until this one is judged; CheckJudgeMentCallback then sets the
    // real bar.
    _nextNoteMadi = NoBoard;
    // PlayFinishEffects may have hidden the gauge.
    _freeStyleGaugeUI->SetEnableUI(true);
    NoteLevel level = _gauge.Level();
    bool isFinish = FreeStyleLevels::IsFinish(level);
    // Drawn at the first finish only, so the double and triple finish choose from what is left of
    // the same three.
    if (level == NoteLevel::Level_Finish) _patterns.DrawFinishPatterns();
    FreeStylePatterns::List offered =
        isFinish ? _patterns.GetFinishPatterns(level) : _patterns.GetUnUsedSkillInfoList(level);
    _freeStyleNoteController->SetNoteInfo(currentMadi, level, {offered.begin(), offered.end()}, OnceBeatTime,
                                          _judgeMentEndTime, /*isFreeStyleNote=*/!isFinish);
}

// A key just before a bar line and one just after it give the same bar. With a rate of 0.25, bar
// 11 at 0.9 and bar 12 at 0.1 both give 12.
int RidUvevA_FreeStyle::GetJudgeMentMadi() const {
    return CurrentMadi() + (CurrentBeat() > _judgeMentRateController->OverJudgeMentRate());
}

void RidUvevA_FreeStyle::CheckJudgeMentCallback(const EnteredPattern& entered) {
    const NoteLevel level = entered.NoteLevel;
    std::shared_ptr<A_FreeStyleSkillInfo> skill = _patterns.GetSkillInfoSkillIndex(level, entered.SkillIndex);
    // Used up even if the dance fails.
    if (skill) skill->IsUsed = true;
    // A pattern counts only when complete: 5 right keys of 6 are a Miss, however good the timing
    // was.
    const bool isDanced = skill && entered.ValidNoteCount == skill->NoteCount();
    const Judgement judgement = isDanced ? entered.Judgement : Judgement::Miss;
    if (GetMusicState() != BGMState::State_End)
        Report(entered.Madi, skill.get(), level, judgement, entered.ValidNoteCount);

    bool isMiss = judgement == Judgement::Miss, isFinish = FreeStyleLevels::IsFinish(level);
    // Must be set before ChangeLevel, which compares it with the song's end. From bar 12, a danced
    // normal board leads to 13 and a missed one to 15; for a finish it is 16 and 18.
    _nextNoteMadi = GetJudgeMentMadi() + FreeStyleLevels::GetRestMadiCount(isFinish, isMiss);
    // A late key costs the level like a Miss, but the grade already reported stands, and the pause
    // isn't made longer.
    ChangeLevel(level, judgement, isMiss || entered.IsLate);
    ShowGauge();
    if (isFinish) PlayFinishEffects(level, !isMiss);
}

void RidUvevA_FreeStyle::Report(int noteViewMadi, const A_FreeStyleSkillInfo* skill, NoteLevel noteLevel,
                                Judgement judgement, int validInputNoteCount) {
    Messages::RidUvevFreeStyleMadiRequest madi;
    // Both fields carry the table's index; -1 says that no pattern was entered.
    madi.TableIndex = madi.SkillIndex = skill ? skill->NoteIndex : -1;
    madi.IsFinish = FreeStyleLevels::IsFinish(noteLevel);
    madi.MotionIndex = skill ? skill->DanceIndex : 0;
    madi.NoteViewMadi = noteViewMadi;
    madi.NoteLevel = static_cast<uint8_t>(noteLevel);
    madi.SuccessNoteCount = static_cast<uint8_t>(validInputNoteCount);
    madi.Judgement = static_cast<uint8_t>(judgement);
    PacketManager::GetPacketProc<IngamePacket>().RequestRidUvevFreeStyleIngamePerMadi(madi);

    bool isRun = judgement == Judgement::Perfect && _preJudgement == Judgement::Perfect;
    // Counts repeats, not Perfects: the first after another grade gives 0, the next one 1, and any
    // other grade sets it back to 0.
    _xPerfectCount = isRun ? _xPerfectCount + 1 : 0;
    _preJudgement = judgement;
    const bool isPraised = madi.IsFinish && judgement != Judgement::Miss; // by a great word, in the same place
    if (!isPraised) _judgeMentUI->ShowJudgement(judgement, _xPerfectCount);
}

void RidUvevA_FreeStyle::ChangeLevel(NoteLevel danced, Judgement judgement, bool isFailed) {
    if (isFailed) {
        // The level that was left gets its patterns back, so that a return to it has the full
        // choice.
        _patterns.ClearUsedSkillInfo(danced);
        _gauge.Fail();
    } else if (!FreeStyleLevels::IsFinish(danced)) {
        // While the gauge isn't full, the level stays and its danced patterns remain used.
        if (!_gauge.Fill(judgement)) return;
        _patterns.ClearUsedSkillInfo(danced);
        // The step into the first finish isn't announced as a next level.
        if (!FreeStyleLevels::IsFinish(_gauge.Level())) _freeStyleNextLevelUI->ShowUI();
    } else {
        _gauge.PassFinish();
        if (_nextNoteMadi >= MusicInfo()->EndMadi) return; // no board comes any more
        const Ref<FreeStyleTitleUI>* ready =
            _gauge.Level() == NoteLevel::Level_DoubleFinish   ? &_freeStyleDoubleFinishReadyUI
            : _gauge.Level() == NoteLevel::Level_TripleFinish ? &_freeStyleTripleFinishReadyUI
                                                              : nullptr;
        // Two bars after the judge key, halfway through the four bars of rest. After the triple
        // finish the level is a normal one again and no title is due.
        if (ready) Tween::DelayedCall(ready->Get(), OnceBeatTime * 2, &FreeStyleTitleUI::ShowUI);
    }
}

void RidUvevA_FreeStyle::ShowGauge() {
    _freeStyleGaugeUI->SetGaugeUIType(_gauge.Level());
    _freeStyleGaugeUI->SetGauge(_gauge.Rate());
}

// Takes the finish just danced, since the gauge has already moved on to the next level. Camera and
// stage effects run after a failure too; the title is for success alone.
void RidUvevA_FreeStyle::PlayFinishEffects(NoteLevel finish, bool isSuccess) {
    FinishAction(CameraSetType::Finish, StageDirectionPlayType::Finish, OnceBeatTime * 4);
    _freeStyleGaugeUI->SetEnableUI(false); // until the next board opens
    // The callbacks take the note board away for the emoticon chat and bring it back. The three
    // bars given here are shorter than the rest after a finish, which is at least four.
    SetEmoticonChatUI(/*enable=*/true, 0, OnceBeatTime * 3,
                      {this, [this] { _freeStyleNoteController->SetEnableUI(false); }},
                      {this, [this] { _freeStyleNoteController->SetEnableUI(true); }});
    if (!isSuccess) return;
    (finish == NoteLevel::Level_TripleFinish   ? _freeStyleTripleFinishUI
     : finish == NoteLevel::Level_DoubleFinish ? _freeStyleDoubleFinishUI
                                               : _freeStyleFinishUI)
        ->ShowUI();
}

// ---- Everybody's dancers

void RidUvevA_FreeStyle::ScoreAndSlotUpdate(const JudgedMadi& madi, const Messages::RoomUserDancer& dancer) {
    RidUvevPlayUtility::UpdateScore(*_ridUvevScoreUI, *GameModeAvatarController(), dancer, madi.TotalScore);
}

void RidUvevA_FreeStyle::MotionProcess(const JudgedMadi& madi) {
    if (madi.IsMiss()) return GameModeAvatarController()->PlayAnimationMiss(madi.SlotIndex);
    // A pattern without a loaded clip starts no new motion.
    if (auto clip = _danceClips.find(madi.SkillIndex); clip != _danceClips.end() && clip->second)
        GameModeAvatarController()->PlayAnimation(madi.SlotIndex, clip->second, madi.MotionIndex);
}
