#pragma once

#include "client/rhythm/touch/MaxBeatNoteBase.h"

class AudioSource;
class MaxBeatInputObject;

// A note to be held until its end arrives, which is then let go or slid off. It may lead the finger to another lane:
// then the button under the finger goes there, and another one stays in its place. Let go too early, it can be taken up
// again.
class MaxBeatLongNote : public MaxBeatNoteBase {
    COMPONENT(MaxBeatLongNote, MaxBeatNoteBase)
public:
    // The button and what stays in its place are none on one lane. The check time is what a tick of the hold takes.
    struct Way {
        MaxBeatFlight end;
        MaxBeatInputKeyType endKeyType{};
        float longMiddleCheckTime = 0;
        Ref<MaxBeatInputObject> originInputObj;
        ObjectPoolWrapper<SceneObject> newfixedInputObj;
    };
    void StartNote(const MaxBeatNoteCSVData& row, const MaxBeatFlight& flight, Way way,
                   const Ref<MaxBeatNoteBase>& prevNote, MaxBeatSameLinePool& sameLinePool);
    void Go(float songTime) override;
    void Release() override;

    void InputDown() override;
    void InputUp() override;
    void InputSlide(MaxBeatSlideType slideType) override;
    void InputNoHitMove() override { InputUp(); }

    float EndTime() const { return _way.end.hitTime; } // of the song
    bool EndNoteJudgeMentValid() const { return _way.end.path && _way.end.JudgementRate(SongTime()) >= 0; }

private:
    bool IsMove() const { return bool(_way.originInputObj); }
    bool IsEndJudged() const { return _endNoteJudgement != Judgement::Invalid; }
    float EndDelay() const { return _way.end.hitTime - Flight().hitTime; }
    void GoHead();
    void GoEnd();
    void MoveButton();
    void DrawBody();
    void JudgeHead(bool isIgnored);
    void JudgeEnd(MaxBeatNoteJudgeMent judgeMent);
    void StartHold();
    void StopHold();
    void CountHold();
    void End();

    Ref<SpriteRenderer> _startNoteSpriteRenderer, _endNoteSpriteRenderer;
    Ref<Transform> _endNoteMoveTransform, _endNoteScaleTransform;
    Ref<LineRenderer> _lineRenderer;
    float _lineRendererSliceDistance = 0.5f; // between the points of the body, at most
    float _startWidth = 0.2f, _endWidth = 1; // of the body at the far end and where it can be hit
    Color _heldColor, _freeColor;

    Way _way;
    Judgement _endNoteJudgement = Judgement::Invalid;
    bool _isLongNoteJudgeMent = false; // a finger holds it
    float _nextCheckTime = 0;          // of the song
    int _longMiddleJudgementCount = 0;
    ObjectPoolWrapper<AudioSource> _longNoteSound;
    Ref<MaxBeatLongNote> _prevLongNote; // whose end arrives together with this one's
    MaxBeatSameLine _endNoteSameLine;
};
