#pragma once

#include "client/rhythm/notes/ObjectInput.h"
#include "client/rhythm/touch/MaxBeatInputActionBase.h"

class MaxBeatNoteController;
class SortingGroup;
class Sprite;
class SpriteRenderer;
enum class BGMState : int;

enum class InputActionType : int { None, Short, Slide, Long, Finish };
DESCRIBED_ENUM(InputActionType)

struct InputActionInfo {
    RECORD(InputActionInfo)
    InputActionType ActionType{};
    Shared<Sprite> InputButtonSprite;
    Ref<MaxBeatInputActionBase> InputAction; // may be none
};

// The button at the end of a lane. What a finger does on it goes to the note that can be hit there, and what that was
// worth shows on the button.
class MaxBeatInputObject : public ObjectInputBase {
    COMPONENT(MaxBeatInputObject, ObjectInputBase)
public:
    MaxBeatInputKeyType InputKeyType() const { return _maxBeatInputKeyType; }

    Ref<SceneObject> InputObject() const override { return _inputCheckObject; }
    bool ValidInputDown() const override { return true; }
    bool ValidInputUp() const override { return true; }
    bool ValidInputMove() const override { return true; }
    bool ValidInputNotHitMove() const override { return true; }
    void InputDown(Vector3 pos) override;
    void InputUp() override;
    void InputMove(Vector3 pos) override;
    void InputNotHitMove(Vector3 pos) override;

    void EnableUI(bool enable);
    void SetActiveSpriteRenderer(bool isActive); // the picture alone
    void SetTouchable(bool isTouchable);
    // A short one ends by itself.
    void ChangeInputAction(InputActionType inputActionType, MaxBeatSlideType slideType = MaxBeatSlideType::None);

    void StartFinishState();
    void EndFinishState(BGMState musicState);
    void StartFailFinishState();
    void EndFailFinishState();

    // A long note takes it to another lane, and back at its end.
    void InitMove();
    void Move(Vector3 endPosition, float part);
    void ResetMoveInputButton();

protected:
    void Wake() override;

private:
    void SetInFront(bool isInFront);
    static void StopAction(const Ref<MaxBeatInputActionBase>& action);

    MaxBeatInputKeyType _maxBeatInputKeyType{};
    Ref<SceneObject> _inputCheckObject; // what fingers hit
    Ref<MaxBeatNoteController> _noteController;
    float _slideCheckValue = 0.5f; // a finger that has gone farther, in units of the world, slides
    Ref<SpriteRenderer> _buttonSpriteRenderer;
    std::vector<InputActionInfo> _inputActionInfo;
    Ref<MaxBeatInputActionBase> _inputFinishActionInfo, _inputFailFinishActionInfo; // before the finish, and after it
    Ref<SortingGroup> _sortingGroup;                                                // may be none
    Ref<SceneObject> _lineSpriteRenderer;                                           // the lane; may be none

    Vector3 _inputDownPos; // on the button
    Vector3 _originPosition;
    InputActionType _currentInputActionType{};
};
