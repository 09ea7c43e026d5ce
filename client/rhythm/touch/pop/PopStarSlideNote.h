#pragma once

#include "client/rhythm/touch/pop/PopStarNoteBase.h"

// A note from which the finger slides the way that its arrow shows.
class PopStarSlideNote : public PopStarNoteBase {
    COMPONENT(PopStarSlideNote, PopStarNoteBase)
public:
    void StartNote(const PopStarNoteStart& start) override;
    void ActiveToolNote(const PopStarNoteStart& note) override;

    // A quick finger is off the note before it has been seen on the way.
    bool ValidInputNotHitMove() const override { return IsOwnFinger(); }
    void InputNotHitMove(Vector3 pos) override { SetInputMove(pos.XY()); }

protected:
    void SetInputMove(Vector2 pos) override;
    void JudgeMentOut() override { Hit(/*judgementOut=*/true); }
    void TouchItself() override { Hit(/*judgementOut=*/false); }

private:
    void Turn(PopStarSlideType slideType);
    void Hit(bool judgementOut);

    Ref<Transform> _slideEffectRotateObject; // what points; upwards in the template
    float _slideCheckValue = 0.8f;           // how far the finger must have moved, in units of the world
};
