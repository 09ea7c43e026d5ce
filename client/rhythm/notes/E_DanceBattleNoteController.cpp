/*
 * Adds the extreme look to the usual board. SetNoteInfo stores whether the bar is extreme before
 * it opens the bar, and the overrides for the notes, the background and the key sounds read that
 * flag while the bar runs. Dress fits the board to the number of keys and switches the ornaments.
 */
#include "client/rhythm/notes/E_DanceBattleNoteController.h"

#include "client/rhythm/GameModeUtility.h"
#include "client/rhythm/notes/E_DanceBattleNote.h"
#include "engine/render/Sprite.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Image.h"

DESCRIBE(RotateAniObject, RotateObject, RotateSpeed)
DESCRIBE(E_DanceBattleNoteController, _extremeFinishLevelGroup, _quarterBeatSinRotateObjectList, _noteUIBgImage,
         _noteFrameImageRectTransform, _noteBGSprites, _keynoteFrames, _minSize, _middleSize, _maxSize, _frameMinSize,
         _frameMiddleSize, _frameMiaxSize)

void E_DanceBattleNoteController::SetNoteInfo(int madiIndex, std::shared_ptr<const ArrowSkillInfo> skillInfo,
                                              bool isCompareNoteAll, float onceBeatTime, float judgeMentEndTime) {
    SetNoteInfo(madiIndex, std::move(skillInfo), isCompareNoteAll, onceBeatTime, judgeMentEndTime,
                /*isExtreme=*/false);
}

void E_DanceBattleNoteController::SetNoteInfo(int madiIndex, std::shared_ptr<const ArrowSkillInfo> skillInfo,
                                              bool isCompareNoteAll, float, float judgeMentEndTime, bool isExtreme) {
    // Must come before the flag is stored: a refused call would otherwise change the key sounds of
    // the bar that is still open.
    if (IsIng()) return;
    _isExtreme = isExtreme;
    OpenBar(madiIndex, std::move(skillInfo), isCompareNoteAll, judgeMentEndTime);
}

void E_DanceBattleNoteController::EnableNoteUI(bool enable) {
    A_DanceBattleNoteController::EnableNoteUI(enable);
    // Dress switches the same frame by _isExtreme, so whichever of the two runs last decides
    // whether it shows.
    _noteFrameImageRectTransform->GetObject().SetActive(enable);
    // HideLevel of the base does not know this group, so it has to be hidden here.
    if (!enable) _extremeFinishLevelGroup->SetActive(false);
}

void E_DanceBattleNoteController::ShowNotes() {
    // A row too long for the board leaves its size and ornaments as they were. Dress reads the
    // current skill info, which must be set by then.
    if (HasPlaces()) Dress();
    A_DanceBattleNoteController::ShowNotes();
}

void E_DanceBattleNoteController::Dress() {
    int keys = CurrentSkillInfo().NoteCount();
    auto fitting = [keys](Vector2 least, Vector2 middle, Vector2 most) {
        // With the default sizes 9 keys give a background 624 wide, 10 keys 684, and 11 or more
        // 744.
        return keys <= 9 ? least : keys == 10 ? middle : most;
    };
    _noteUIBgImage->GetObject().GetRect().SetSizeDelta(fitting(_minSize, _middleSize, _maxSize));
    _noteFrameImageRectTransform->SetSizeDelta(fitting(_frameMinSize, _frameMiddleSize, _frameMiaxSize));
    // The flag is the index: 0 is the usual sprite, 1 the extreme one. The list needs both, since
    // at() throws on a missing entry.
    _noteUIBgImage->SetSprite(_noteBGSprites.at(_isExtreme));

    _noteFrameImageRectTransform->GetObject().SetActive(_isExtreme);
    for (const Ref<SceneObject>& frame : _keynoteFrames) frame->SetActive(_isExtreme);
    for (const RotateAniObject& ornament : _quarterBeatSinRotateObjectList)
        ornament.RotateObject->GetObject().SetActive(_isExtreme);
}

void E_DanceBattleNoteController::ShowNote(A_DanceBattleNote& note, const A_DanceBattleNoteInfo& info) {
    // The base hands over its own note type, so the object must also carry an E_DanceBattleNote,
    // whose overload takes the flag.
    note.GetComponent<E_DanceBattleNote>()->SetNoteInfo(info, _isExtreme);
}

void E_DanceBattleNoteController::ShowLevel(NoteLevel level) {
    // A row that is itself marked IsFinish is left to the base display, even at this level.
    bool isExtremeFinish = level == NoteLevel::Level_ExtremeFinish && !CurrentSkillInfo().IsFinish;
    _extremeFinishLevelGroup->SetActive(isExtremeFinish);
    if (isExtremeFinish)
        HideLevel();
    else
        A_DanceBattleNoteController::ShowLevel(level);
}

FXSound E_DanceBattleNoteController::KeySound(int noteCount) const {
    // Both rows of sounds go through a count from 1 on; the extreme ones stop rising at the
    // eleventh.
    return _isExtreme ? KeySoundOf(FXSound::Extreme_KeyNote_Level_1, noteCount)
                      : A_DanceBattleNoteController::KeySound(noteCount);
}

void E_DanceBattleNoteController::UpdateBeat(float beat, float quarterBeat) {
    A_DanceBattleNoteController::UpdateBeat(beat, quarterBeat);
    // The pulse is added to the speed on each call: speed 2 and pulse 0.5 turn the ornament by 2.5
    // around z. The turn therefore depends on the frame rate.
    for (const RotateAniObject& ornament : _quarterBeatSinRotateObjectList)
        ornament.RotateObject->Rotate(GameModeUtility::GetSinBeat(quarterBeat) + ornament.RotateSpeed, {0, 0, 1});
}
