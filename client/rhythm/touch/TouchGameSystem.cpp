/*
 * Gathers the grades of touched notes into a report for every second bar and plays the moves that
 * reports name. AddJudgement fills the counters between two reports; ChangeMadi reads and clears
 * them and takes the next move. Until DrawMotions has run, TakeMotion as defined here gives -1.
 */
#include "client/rhythm/touch/TouchGameSystem.h"

#include "client/app/screen/CameraManager.h"
#include "client/rhythm/notes/InputManager.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"

DESCRIBE(TouchGameSystem, _inputManager)

void TouchGameSystem::Start() {
    GameSystemBase::Start();
    _inputManager->InputCheckCamera = CameraManager::Instance()->GetCamera(UICameraType::UIDefaultCamera);
    _inputManager->IsCheck = true;
}

void TouchGameSystem::DrawMotions(int normalCount, int finishCount, int randomSeed) {
    _motions.Draw(normalCount, finishCount, randomSeed);
}

void TouchGameSystem::DanceMotion(int slotIndex, bool isMiss, int motionIndex) {
    // Checked before isMiss, so a missed report without a move leaves the avatar as it is.
    if (motionIndex == -1) return;
    if (isMiss) return GameModeAvatarController()->PlayAnimationMiss(slotIndex);
    GameModeAvatarController()->PlayAnimation(slotIndex, _motions.GetClip(motionIndex), motionIndex);
}

void TouchGameSystem::SetStartEnableUI() {
    if (IsDancing()) EnableNotes(true);
}

void TouchGameSystem::Update() {
    GameSystemBase::Update();
    bool isHeard = GetMusicState() == BGMState::State_Play && CurrentTime() > 0; // it begins a little after its start
    if (isHeard && IsDancing()) SpawnNotes();
}

int TouchGameSystem::AddJudgement(Judgement judgement, bool isFinishNote) {
    ++_judgeMentCount;
    if (judgement != Judgement::Miss) ++_judgeMentValidCount;
    _insideFinishNote |= isFinishNote;
    // Relies on the order of the grades: whatever lies below Great ends the run, even if it
    // counted as valid above.
    return _comboCount = judgement >= Judgement::Great ? _comboCount + 1 : 0;
}

void TouchGameSystem::ChangeMadi(int currentMadi) {
    GameSystemBase::ChangeMadi(currentMadi);
    if (!IsDancing() || !MusicInfo() || GetMusicState() == BGMState::State_End) return;
    int danced = currentMadi - MusicInfo()->StartMadi;
    // The first dancing bar reports too: with StartMadi 3, bars 3, 5 and 7 do, 4 does not.
    if (danced < 0 || danced % 2 != 0) return;
    bool isFinish = std::exchange(_insideFinishNote, false);
    // Read and cleared at once, so the next report starts from zero. Three misses give judged 3
    // and valid 0, which is a miss; without any notes both are 0, which is not.
    int judged = std::exchange(_judgeMentCount, 0), valid = std::exchange(_judgeMentValidCount, 0);
    ReportMadi({.JudgementMadi = currentMadi,
                .MotionIndex = TakeMotion(currentMadi, isFinish),
                .HasFinishNote = isFinish,
                .IsMissJudge = valid == 0 && judged != 0});
}

int TouchGameSystem::TakeMotion(int, bool isFinish) { return _motions.Next(isFinish); }

void TouchGameSystem::GameMusicEnd() {
    GameSystemBase::GameMusicEnd();
    EnableNotes(false);
}
