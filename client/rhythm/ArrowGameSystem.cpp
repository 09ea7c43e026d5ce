/*
 * Runs a dance bar by bar. Initialize draws the rows in advance; each change of bar looks up the
 * row for that bar and either opens it on the note controller or skips it. The controller calls
 * back with the keys entered, which are judged, danced and reported. Both halves share
 * _checkSkillIndex: a judged miss moves it forward, and the next changes of bar skip the rows
 * before it.
 */
#include "client/rhythm/ArrowGameSystem.h"

#include "client/rhythm/notes/A_DanceBattleNoteController.h"
#include "client/rhythm/stage/JudgeMentRateContoller.h"
#include "client/rhythm/stage/JudgementManager.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/StageDirectionPlayType.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rhythm/stage/titles/RidUvevFinish.h"

DESCRIBE(ArrowGameSystem, _danceBattleNoteController, _judgeMentRateController, _judgeMentUI, _ridUvevFinish)

void ArrowGameSystem::Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                                 KeyNoteDifficulty difficulty, int randomSeed) {
    GameSystemBase::Initialize(musicIndex, category, gameMode, noteType, difficulty, randomSeed);
    // The wait is one bar plus a fraction of a bar. With bars of 2 seconds and a rate of 0.25 it
    // is 2 * 1.25 = 2.5 seconds, so a row can still be open when the next bar begins.
    _judgeMentEndTime = OnceBeatTime * (1 + _judgeMentRateController->OverJudgeMentRate());
    if (MusicInfo()) {
        KeyNoteDraw notes =
            _skills.Create(*MusicInfo(), GetSkillPlan(), GetKeyNoteTables(), noteType, difficulty, randomSeed);
        // Called only after the song's own rows exist, so that an override can add to them.
        SkillsDrawn(notes);
    }
    // Speeds are relative to 120 BPM: a song of 240 BPM gives 2.
    if (_ridUvevFinish) _ridUvevFinish->Initialized(BPM() / 120);
    _danceBattleNoteController->Initialize(noteType);
    _danceBattleNoteController->JudgeMentCallback.Add(this, &ArrowGameSystem::CheckJudgeMentCallback);
}

float ArrowGameSystem::GetReadyStartUITime() const { return MusicInfo() ? OnceBeatTime * MusicInfo()->StartMadi : 0; }

// The board has to be enabled earlier than the first row by the time it takes to appear. If the
// rows start at 4 seconds and AppearTime is 1, the delay is 3.
float ArrowGameSystem::GetStartEnableUIDelayTime() const {
    return GetReadyStartUITime() - _danceBattleNoteController->AppearTime();
}

void ArrowGameSystem::SetStartEnableUI() {
    if (IsDancing()) EnableNotes(true);
}

void ArrowGameSystem::EnableNotes(bool enable) { _danceBattleNoteController->SetEnableUI(enable); }

void ArrowGameSystem::GameMusicEnd() {
    GameSystemBase::GameMusicEnd();
    EnableNotes(false);
}

void ArrowGameSystem::Update() {
    GameSystemBase::Update();
    if (GetMusicState() == BGMState::State_Play)
        _danceBattleNoteController->UpdateBeat(CurrentBeat(), CurrentQuarterBeat());
}

void ArrowGameSystem::ChangeMadi(int currentMadi) {
    GameSystemBase::ChangeMadi(currentMadi);
    if (IsDancing()) CheckAndSetNoteInfo(currentMadi);
}

void ArrowGameSystem::CheckAndSetNoteInfo(int currentMadi) {
    // Not every bar has a row; in a bar without one nothing changes.
    ArrowSkill skill = _skills.Find(currentMadi);
    if (!skill) return;
    // After a miss on row 3 the default next index is 5, so row 4 is skipped here and row 5 is
    // shown again.
    if (skill->SkillIndex < _checkSkillIndex) return SkipSkill(currentMadi, skill);
    _checkSkillIndex = skill->SkillIndex;
    ShowSkill(currentMadi, skill);
}

void ArrowGameSystem::OpenRow(int madiIndex, const ArrowSkill& skill) {
    _danceBattleNoteController->SetNoteInfo(madiIndex, skill, _isCompareNoteAll, OnceBeatTime, _judgeMentEndTime);
}

void ArrowGameSystem::CheckJudgeMentCallback(const EnteredRow& row) {
    ArrowSkill skill = _skills.Find(row.Madi);
    if (!skill || HasResults()) return; // the dancers pose by now
    // One right key is enough by default, while the classic rule wants as many as were shown. With
    // 5 right keys out of 6 the row keeps its judgement by default, but becomes a Miss under the
    // classic rule.
    bool isDanced = row.ValidNoteCount > 0 && (!_isCompareNoteAll || row.ValidNoteCount == GetShownNoteCount(skill));
    DancedSkill danced{.NoteViewMadi = row.Madi,
                       .Skill = skill,
                       .Judgement = isDanced ? row.Judgement : Judgement::Miss,
                       .ValidNoteCount = row.ValidNoteCount,
                       .ValidReverseNoteCount = row.ValidReverseNoteCount};
    // JudgeSkill may still change the judgement, so it has to run before the miss is read for the
    // next row, the stage and the streak.
    JudgeSkill(danced);
    if (danced.IsMiss()) _checkSkillIndex = GetNextSkillIndex(danced);
    SkillDanced(danced);
    // Once the music has ended, the last row still gets its stage action above, but no streak,
    // report or judgement display.
    if (GetMusicState() == BGMState::State_End) return;

    // The first Perfect leaves the count at 0, the second makes it 1, the third 2; any other
    // judgement sets it back to 0. The comparison needs the previous judgement, so _preJudgement
    // is replaced only afterwards.
    bool isRun = danced.Judgement == Judgement::Perfect && _preJudgement == Judgement::Perfect;
    danced.XPerfectCount = _xPerfectCount = isRun ? _xPerfectCount + 1 : 0;
    _preJudgement = danced.Judgement;
    ReportSkill(danced);
    const bool isPraised = danced.Skill->IsFinish && !danced.IsMiss(); // by a great word, in the same place
    if (!isPraised) _judgeMentUI->ShowJudgement(danced.Judgement, danced.XPerfectCount);
}

// After the last row there is no next one, and the answer is false.
bool ArrowGameSystem::IsFinishNext(const ArrowSkill& skill) const {
    ArrowSkill next = NextSkill(skill);
    return next && next->IsFinish;
}

void ArrowGameSystem::SkillDanced(const DancedSkill& danced) {
    if (!danced.Skill->IsFinish) return;
    PlayFinishAction();
    if (!danced.IsMiss()) _ridUvevFinish->PlayFinish();
}

void ArrowGameSystem::PlayFinishAction() {
    constexpr int FinishMadiCount = 4;
    FinishAction(CameraSetType::Finish, StageDirectionPlayType::Finish, OnceBeatTime * FinishMadiCount);
}

bool ArrowGameSystem::IsFinish(const JudgedMadi& madi) const {
    ArrowSkill skill = _skills.FindByIndex(madi.SkillIndex);
    return skill && (skill->IsFinish || skill->IsExtremeFinish);
}

void ArrowGameSystem::DanceSkill(int slotIndex, const ArrowSkill& skill, bool isMiss, int motionIndex) {
    // The miss is tested first, so a dancer can stumble even when there is no skill to take a
    // motion from.
    if (isMiss) return GameModeAvatarController()->PlayAnimationMiss(slotIndex);
    if (skill) GameModeAvatarController()->PlayAnimation(slotIndex, _skills.GetMotionClip(*skill), motionIndex);
}
