#pragma once

#include "client/base/ObjectPool.h"
#include "client/rhythm/touch/pop/PopStarNoteBase.h"

class AudioSource;
class Canvas;

// A note that is pressed at its time, and kept pressed while its gauge fills. A finger that comes earlier only waits on
// it.
class PopStarHoldNote : public PopStarNoteBase {
    COMPONENT(PopStarHoldNote, PopStarNoteBase)
public:
    void Initialize() override;
    void IsPauseNote(bool pause) override;

protected:
    void UpdateNote() override;
    void SetInputDown() override;
    void SetInputUp() override;
    void SetInputPressOutFocus() override { SetInputUp(); }
    void JudgeMentOut() override;

private:
    void CheckPress();
    void HoldAnimation();
    float PressRate() const;
    void InvokeHoldJudgeMent(float rate, bool judgementOut);

    bool _isInputDown = false;
    bool _judgementValid = false;                  // its exact time has come
    Judgement _downJudgement = Judgement::Invalid; // of the press
    float _pressStart = 0;                         // when it began to count
    ObjectPoolWrapper<AudioSource> _pressSound;    // while it is held
};
