/*
 * Drives the shared screen of the arrow modes. SetIng is the switch between an open and a closed
 * bar: it lights or dims the groups and makes the arrow keys and the judge key valid or not.
 * UpdateBeat moves the cursor and the pulsing parts, and stores the beat from which a press is
 * judged. Deriving classes decide when a bar opens and add to the virtual steps.
 */
#include "client/rhythm/notes/ArrowNoteController.h"

#include "client/rhythm/GameModeUtility.h"
#include "client/rhythm/notes/KeyInputController.h"
#include "client/rhythm/stage/JudgeMentRateContoller.h"
#include "client/ui/motion/AppearDisappearMoveObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"

DESCRIBE(NoteTypeUI, Type, UIGroup)
DESCRIBE(NormalLevelSprite, Level, LevelSprite)
DESCRIBE(ScaleAniObject, ScaleObject, MinScale, MaxScale)
DESCRIBE(ArrowNoteController, _uiGroup, _noteUIGroup, _touchUIObject, _noteTypeUIList, _judgeMentRateContollert,
         _judgeMentMoveObjectTransform, _judgeMentObjectStartTransform, _judgeMentObjectEndTransform,
         _judgeMentObjectPerfectTransform, _finishLevelGroup, _normalLevelGroup, _normalLevelImage, _normalLevelSprite,
         _arrowKeyInputController, _judgementInputController, _quarterBeatSinAlphaAniImageList,
         _quarterBeatSinScaleObjectList, _noteIngAlphaCanvasGroup, _noteEnableAlphaValue, _noteDisableAlphaValue,
         _appearDisappearObjectList, _appearTime)

void ArrowNoteController::Wake() {
    BaseNoteController::Wake();
    // The track keeps the x positions read now, so marks that move later do not change the way of
    // the cursor.
    _track =
        BeatTrack(*_judgeMentObjectStartTransform, *_judgeMentObjectEndTransform, *_judgeMentObjectPerfectTransform);
    // Puts the groups and keys into the closed state, so that nothing takes input before the first
    // bar.
    SetIng(false);
    SetActiveUI(false);
    for (const Ref<AppearDisappearMoveObject>& part : _appearDisappearObjectList) part->SetDurationTime(_appearTime);
}

void ArrowNoteController::Initialize(KeyNoteType noteType) {
    for (const NoteTypeUI& pad : _noteTypeUIList) pad.UIGroup->SetActive(pad.Type == noteType);
}

void ArrowNoteController::SetEnableUI(bool enable) {
    SetActiveUI(enable);
    // Hiding happens at once; the parts move in only when the UI is shown.
    if (!enable) return;
    for (const Ref<AppearDisappearMoveObject>& part : _appearDisappearObjectList) part->AppearAction();
}

void ArrowNoteController::SetEnableNoteUI(bool enable) { _noteUIGroup->SetActive(enable); }

void ArrowNoteController::SetIng(bool isIng) {
    _isIng = isIng;
    // This call is virtual, so what a deriving class adds to EnableNoteUI runs at each opening and
    // closing too.
    EnableNoteUI(isIng);
    SetArrowKeysValid(isIng);
    _judgementInputController->SetValidState(isIng);
}

void ArrowNoteController::EnableNoteUI(bool enable) {
    for (const Ref<CanvasGroup>& group : _noteIngAlphaCanvasGroup) {
        group->SetAlpha(enable ? _noteEnableAlphaValue : _noteDisableAlphaValue);
        group->SetInteractable(enable);
    }
    SetEnableNoteUI(enable);
    if (_touchUIObject) _touchUIObject->SetActive(enable);
    // Opening a bar shows no level by itself; ShowLevel has to be called for that.
    if (!enable) HideLevel();
}

void ArrowNoteController::HideLevel() {
    _finishLevelGroup->SetActive(false);
    _normalLevelGroup->SetActive(false);
}

void ArrowNoteController::SetArrowKeysValid(bool valid) {
    for (const Ref<ArrowKeyInputController>& key : _arrowKeyInputController) key->SetValidState(valid);
}

void ArrowNoteController::ShowLevel(NoteLevel level) {
    // Relies on the order of the enum: Level_Finish and whatever has a higher value count as a
    // finish.
    bool isFinish = level >= NoteLevel::Level_Finish;
    _finishLevelGroup->SetActive(isFinish);
    _normalLevelGroup->SetActive(!isFinish);
    if (isFinish) return;
    auto found = std::ranges::find(_normalLevelSprite, level, &NormalLevelSprite::Level);
    // For a level without a picture the image is turned off, or it would still show the level of
    // an earlier bar.
    _normalLevelImage->SetEnabled(found != _normalLevelSprite.end());
    if (found != _normalLevelSprite.end()) _normalLevelImage->SetSprite(found->LevelSprite);
}

FXSound ArrowNoteController::KeySoundOf(FXSound first, int noteCount) {
    // Key 1 gives the first sound, key 11 the one ten places on, and key 14 the same as key 11.
    // The count must start at 1, since 0 would give the sound before the first.
    return static_cast<FXSound>(static_cast<int>(first) + std::min(noteCount, 11) - 1);
}

Judgement ArrowNoteController::GetCurrentJudgement() const {
    // Judges by the beat of the last UpdateBeat, not by the exact moment of the press.
    return _judgeMentRateContollert->GetJudgement(_currentBeat);
}

void ArrowNoteController::UpdateBeat(float beat, float quarterBeat) {
    _currentBeat = beat;
    _track.Move(*_judgeMentMoveObjectTransform, beat);
    for (const AlphaAniImage& image : _quarterBeatSinAlphaAniImageList) image.Pulse(quarterBeat);
    float pulse = GameModeUtility::GetSinBeat(quarterBeat);
    for (const ScaleAniObject& object : _quarterBeatSinScaleObjectList) {
        // With the default sizes 1 and 1.2, a pulse of 0.5 gives a scale of 1.1 on each axis.
        float scale = Lerp(object.MinScale, object.MaxScale, pulse);
        object.ScaleObject->SetLocalScale({scale, scale, scale});
    }
}
