#pragma once

#include "client/rhythm/touch/pop/PopStarNoteBase.h"

// A note that is touched.
class PopStarNormalNote : public PopStarNoteBase {
    COMPONENT(PopStarNormalNote, PopStarNoteBase)
protected:
    void SetInputDown() override { Hit(/*judgementOut=*/false); }
    void JudgeMentOut() override { Hit(/*judgementOut=*/true); }

private:
    void Hit(bool judgementOut);
};
