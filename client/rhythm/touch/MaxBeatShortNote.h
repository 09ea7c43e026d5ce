#pragma once

#include "client/rhythm/touch/MaxBeatNoteBase.h"

// A note to be tapped or slid over, or the great one at the end. Missed, it flies on.
class MaxBeatShortNote : public MaxBeatNoteBase {
    COMPONENT(MaxBeatShortNote, MaxBeatNoteBase)
public:
    void StartNote(const MaxBeatNoteCSVData& row, const MaxBeatFlight& flight, const Ref<MaxBeatNoteBase>& prevNote,
                   MaxBeatSameLinePool& sameLinePool);
    void Go(float songTime) override;
    void InputDown() override;
    void InputSlide(MaxBeatSlideType slideType) override;

private:
    void Hit(MaxBeatJudgementType type);

    Ref<SpriteRenderer> _noteSpriteRenderer;
    float _finishNoteScale = 1;
    Vector2 _baseNoteScale{1, 1};
};
