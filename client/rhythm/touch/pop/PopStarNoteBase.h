#pragma once

#include "client/app/sound/FXSound.h"
#include "client/data/tables/NoteTables.h"
#include "client/rhythm/notes/ObjectInput.h"
#include "engine/core/Action.h"

class Animator;
class SortingGroup;

enum class PopStarNoteJudgeMentType : int { None, Normal, Slide, Hold, Tracking, TrackingLong };

// A point on the way of a note that is traced.
struct PopStarTrackingInfo {
    int TrackingIndex = 0;
    Vector2 Position;
    float Time = 0; // seconds from the note's start or the point before it
    bool IsSendMiddleJudeMent = false, isSnedLongJudgeMent = false; // it has been reported
};

// What a note has to know when it appears. Times are in seconds from then on.
struct PopStarNoteStart {
    int NoteIndex = 0; // in the chart; earlier notes lie above later ones
    Vector2 Position;
    float JudgementDelayTime = 0;                        // until it can be hit
    float FrontJudgementTime = 0, BackJudgementTime = 0; // from then until its exact time, and after that
    float BpmSpeed = 1;                                  // of its animations
    PopStarSlideType SlideType{};
    float HoldTime = 0;
    std::vector<PopStarTrackingInfo> TrackingData;
    float LongJudgeMentCheckTime = 0; // the unit in which tracing is counted

    float ExactTime() const { return JudgementDelayTime + FrontJudgementTime; }
};

// The game judges; a note only says when it was touched. A rate is how far the time is over in which it can be hit, or
// the part of a time for which it was held; judgementOut: it is missed, whatever the rate. Without them all is a miss.
struct PopStarNoteCallbacks {
    Action<Judgement(int noteIndex, PopStarNoteJudgeMentType judgeMentType, float rate)> GetJudgeMent; // not counted
    Action<Judgement(int noteIndex, PopStarNoteJudgeMentType judgeMentType, float rate, bool judgementOut,
                     Vector2 position)>
        JudgeMent;
    Action<Judgement(int noteIndex, float rate, bool judgementOut, Vector2 position)> HoldJudgeMent;
    Action<Judgement(int noteIndex, int trackingIndex, float rate, bool judgementOut, Vector2 position)>
        TrackingMiddleJudgeMent;
    Action<void(int noteIndex, int trackingIndex, int count)> TrackingLongJudgeMent;
};

// A note on the field. It comes out of a pool, appears, is touched in its time or missed, and says when it has
// vanished:
//
//     StartNote -> SetInputDown … -> (the game judges) -> Finish -> IsUseDone -> Initialize
//
// All of its times are counted from its start, so that a touch counts at the very time of its frame.
class PopStarNoteBase : public ObjectInputBase {
    COMPONENT(PopStarNoteBase, ObjectInputBase)
public:
    void SetCallbacks(PopStarNoteCallbacks callbacks) { _callbacks = std::move(callbacks); }
    virtual void CreateParts() {} // that it keeps for later, once
    virtual void Initialize();    // as it lies in the pool
    virtual void StartNote(const PopStarNoteStart& start);
    // Shows the note as the chart editor does. ActiveToolNote: at rest; ToolNoteAnimation: played by itself, in time.
    virtual void ActiveToolNote(const PopStarNoteStart& note);
    void ToolNoteAnimation(const PopStarNoteStart& note);
    virtual void IsPauseNote(bool pause) {}

    bool IsUseDone() const { return _isUseDone; }
    int NoteIndex() const { return _start.NoteIndex; }
    const PopStarNoteStart& StartInfo() const { return _start; }
    float Elapsed() const; // seconds since its start

    Ref<SceneObject> InputObject() const override { return _inputCheckObject; }
    bool ValidInputDown() const override { return _judgeMentValid; }
    void InputDown(Vector3 pos) override;
    bool ValidInputUp() const override { return IsOwnFinger(); }
    void InputUp() override { SetInputUp(); }
    bool ValidInputMove() const override { return IsOwnFinger(); }
    void InputMove(Vector3 pos) override { SetInputMove(pos.XY()); }
    bool ValidInputPressOutFocus() const override { return IsOwnFinger(); }
    void InputPressOutFocus() override { SetInputPressOutFocus(); }

protected:
    void Update() override;

    virtual void SetInputDown() {}
    virtual void SetInputUp() {}
    virtual void SetInputMove(Vector2 pos) {}
    virtual void SetInputPressOutFocus() {}

    virtual void UpdateNote() {}                   // in every frame until it is finished
    virtual float JudgeMentTime() const;           // for which it can be hit
    virtual void JudgeMentOut() {}                 // nobody has hit it in that time
    virtual void TouchItself() { SetInputDown(); } // in the editor, at its exact time

    bool IsOwnFinger() const; // only the one that went down on the note moves and leaves it
    float JudgeMentRate() const;
    const PopStarNoteCallbacks& Callbacks() const { return _callbacks; }
    void Judge(PopStarNoteJudgeMentType judgeMentType, bool judgementOut);

    // The note takes no touches any more. Its grade shows and sounds at once, or it fades away.
    void Finish(Judgement judgement, FXSound sound);
    void ShowNote(bool isShown);
    const Ref<Animator>& DirectionAnimator() const { return _directionAnimator; }
    const Ref<Transform>& NotePosition() const { return _notePostiionObject; }

    Judgement _judgeMent = Judgement::Invalid;
    Vector2 _inputDownPos; // where the finger is, for notes that follow it; otherwise where it went down

private:
    void Place(const PopStarNoteStart& start);

    Ref<Animator> _directionAnimator; // the note
    Ref<Animator> _judgementAnimator; // the effect of a grade
    Ref<SceneObject> _noteGroupObject, _inputCheckObject;
    Ref<SortingGroup> _sortingGroup;
    Ref<Transform> _notePostiionObject;
    float _judgeMentMaxAnimationTime = 0.6f; // seconds of the effect

    PopStarNoteCallbacks _callbacks;
    PopStarNoteStart _start;
    double _startTime = 0;
    bool _isStarted = false, _isOver = false, _playsItself = false;
    bool _judgeMentValid = false; // it takes touches
    int _finger = -1;             // that went down on it
    bool _isUseDone = false;
    float _doneTime = 0; // when it will have vanished; 0: nobody knows
};
