/*
 * Passes finger events on a lane's button to the note that the controller finds for that lane at
 * that moment, so down, move and up may reach different notes. ChangeInputAction goes the other
 * way: it gives the button the picture and action that belong to a judged note. The finish actions
 * are started and stopped apart from these. A long note that changes lanes calls InitMove, then
 * Move with a growing part, then ResetMoveInputButton.
 */
#include "client/rhythm/touch/MaxBeatInputObject.h"

#include "client/app/sound/SoundManagerEntryExtension.h"
#include "client/rhythm/touch/MaxBeatFinishActionInputButton.h"
#include "client/rhythm/touch/MaxBeatLongNote.h"
#include "client/rhythm/touch/MaxBeatNoteController.h"
#include "engine/render/SortingGroup.h"
#include "engine/render/SpriteRenderer.h"

DESCRIBE_ENUM(InputActionType, None, Short, Slide, Long, Finish)
DESCRIBE(InputActionInfo, ActionType, InputButtonSprite, InputAction)
DESCRIBE(MaxBeatInputObject, _maxBeatInputKeyType, _inputCheckObject, _noteController, _slideCheckValue,
         _buttonSpriteRenderer, _inputActionInfo, _inputFinishActionInfo, _inputFailFinishActionInfo, _sortingGroup,
         _lineSpriteRenderer)

void MaxBeatInputObject::Wake() {
    ObjectInputBase::Wake();
    // Kept in the parent's space, before anything moves the button; Move and ResetMoveInputButton
    // both start from it.
    _originPosition = GetTransform().LocalPosition();
    for (const InputActionInfo& info : _inputActionInfo) StopAction(info.InputAction);
}

void MaxBeatInputObject::StopAction(const Ref<MaxBeatInputActionBase>& action) {
    if (action) action->StopAction();
}

// ---- The finger

void MaxBeatInputObject::InputDown(Vector3 pos) {
    _inputDownPos = pos - GetTransform().Position();
    if (Ref<MaxBeatNoteBase> note = _noteController->GetInputValidNote(_maxBeatInputKeyType))
        note->InputDown();
    else
        SoundManagerEntryExtension::Play(FXSound::MaxBeat_Touch);
}

void MaxBeatInputObject::InputUp() {
    if (Ref<MaxBeatNoteBase> note = _noteController->GetInputValidNote(_maxBeatInputKeyType)) note->InputUp();
}

void MaxBeatInputObject::InputNotHitMove(Vector3) {
    if (Ref<MaxBeatNoteBase> note = _noteController->GetInputValidNote(_maxBeatInputKeyType)) note->InputNoHitMove();
}

// The finger may wander on a long note until that can be slid off. What counts is how it moves on the button, which may
// be on its way to another lane.
void MaxBeatInputObject::InputMove(Vector3 pos) {
    pos = pos - GetTransform().Position();
    Ref<MaxBeatNoteBase> note = _noteController->GetInputValidNote(_maxBeatInputKeyType);
    if (!note) return;
    if (Ref<MaxBeatLongNote> held = note.As<MaxBeatLongNote>(); held && !held->EndNoteJudgeMentValid()) {
        // The starting point follows the finger until the end's window opens, so earlier wandering
        // doesn't count towards the slide.
        _inputDownPos = pos;
        return;
    }
    float x = pos.x - _inputDownPos.x, y = pos.y - _inputDownPos.y;
    // With a check value of 0.5, a way of (0.4, -0.3) does nothing and (0.6, 0.2) is a slide to
    // the right. The starting point stays, so further moves can report the slide again.
    if (std::max(std::abs(x), std::abs(y)) <= _slideCheckValue) return;
    if (std::abs(x) > std::abs(y))
        note->InputSlide(x > 0 ? MaxBeatSlideType::Right : MaxBeatSlideType::Left);
    else
        note->InputSlide(y > 0 ? MaxBeatSlideType::Up : MaxBeatSlideType::Down);
}

// ---- What shows on it

void MaxBeatInputObject::EnableUI(bool enable) {
    GetObject().SetActive(enable);
    if (_lineSpriteRenderer) _lineSpriteRenderer->SetActive(enable);
}

// The touch object stays as it is: a button without its picture can still be pressed.
void MaxBeatInputObject::SetActiveSpriteRenderer(bool isActive) { _buttonSpriteRenderer->SetEnabled(isActive); }

void MaxBeatInputObject::SetTouchable(bool isTouchable) { _inputCheckObject->SetActive(isTouchable); }

void MaxBeatInputObject::ChangeInputAction(InputActionType inputActionType, MaxBeatSlideType slideType) {
    // Stopping comes first, as it also cancels a completion that an earlier action still has
    // pending.
    for (const InputActionInfo& info : _inputActionInfo) StopAction(info.InputAction);
    _currentInputActionType = inputActionType;
    auto info = std::ranges::find(_inputActionInfo, inputActionType, &InputActionInfo::ActionType);
    // A type without an entry stops the old action but leaves the last picture on the button.
    if (info == _inputActionInfo.end()) return;
    _buttonSpriteRenderer->SetSprite(info->InputButtonSprite);
    if (!info->InputAction) return;
    info->InputAction->StartAction({this,
                                    [this] {
                                        // A long note keeps its look until another call changes
                                        // it, even if its effect reports that it is complete.
                                        if (_currentInputActionType != InputActionType::Long)
                                            ChangeInputAction(InputActionType::None);
                                    }},
                                   slideType);
}

void MaxBeatInputObject::StartFinishState() {
    if (_inputFinishActionInfo) _inputFinishActionInfo->StartAction({}, MaxBeatSlideType::None);
}

void MaxBeatInputObject::EndFinishState(BGMState musicState) {
    // The state is handed over before the stop, so that it is already set when StopAction runs.
    if (Ref<MaxBeatFinishActionInputButton> button = _inputFinishActionInfo.As<MaxBeatFinishActionInputButton>())
        button->MusicState = musicState;
    StopAction(_inputFinishActionInfo);
}

void MaxBeatInputObject::StartFailFinishState() {
    StopAction(_inputFinishActionInfo);
    if (_inputFailFinishActionInfo) _inputFailFinishActionInfo->StartAction({}, MaxBeatSlideType::None);
}

void MaxBeatInputObject::EndFailFinishState() { StopAction(_inputFailFinishActionInfo); }

// ---- On the way to another lane

void MaxBeatInputObject::SetInFront(bool isInFront) {
    // The sorting order affects only drawing, so the touch object is shifted in depth as well; its
    // x and y stay.
    if (_sortingGroup) _sortingGroup->SetSortingOrder(isInFront ? 2 : 1);
    Vector3 place = _inputCheckObject->GetTransform().LocalPosition();
    _inputCheckObject->GetTransform().SetLocalPosition({place.x, place.y, isInFront ? -1.0f : 0.0f});
}

void MaxBeatInputObject::InitMove() { SetInFront(true); }

void MaxBeatInputObject::Move(Vector3 endPosition, float part) {
    // Reckoned from the saved place and not from where the button is now, so repeated calls don't
    // add up: a part of 0.25 is a quarter of the whole way, however often it is asked for.
    Vector3 origin = GetTransform().GetObject().Parent()->GetTransform().ToWorld(_originPosition);
    GetTransform().SetPosition(Lerp(origin, endPosition, part));
}

void MaxBeatInputObject::ResetMoveInputButton() {
    SetInFront(false);
    // The long action doesn't go back to None by itself, so it has to be ended here.
    ChangeInputAction(InputActionType::None);
    GetTransform().SetLocalPosition(_originPosition);
}
