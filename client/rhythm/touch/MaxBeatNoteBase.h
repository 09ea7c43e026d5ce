#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rhythm/touch/MaxBeatFlight.h"
#include "client/rhythm/touch/MaxBeatJudgeMent.h"
#include "client/rhythm/touch/MaxBeatSameLine.h"

class SortingGroup;
class Sprite;
class SpriteRenderer;

struct MaxBeatNoteSpriteInfo {
    RECORD(MaxBeatNoteSpriteInfo)
    MaxBeatNoteType _noteType{};
    Shared<Sprite> _noteSprite;
};

// A note that flies down its lane. The game moves all of them by the time of the song (Go); the button at the end of
// the lane hands on what the finger does; the note reports what it was worth, and says when it is done.
class MaxBeatNoteBase : public CommonBehaviour {
    COMPONENT(MaxBeatNoteBase, CommonBehaviour)
public:
    void SetCallbacks(MaxBeatJudgeMentCallback judged, MaxBeatLongMiddleJudgeMentCallback held);
    // With the note that is to be hit at the same time, if there is one.
    void StartBaseNote(const MaxBeatNoteCSVData& row, const MaxBeatFlight& flight, const Ref<MaxBeatNoteBase>& prevNote,
                       MaxBeatSameLinePool& sameLinePool);
    virtual void Go(float songTime);
    virtual void Release(); // it goes back into its pool

    virtual void InputDown() {}
    virtual void InputUp() {}
    virtual void InputSlide(MaxBeatSlideType slideType) {}
    virtual void InputNoHitMove() {} // the finger has left every button

    MaxBeatInputKeyType InputKeyType() const { return _inputKeyType; }
    MaxBeatNoteType NoteType() const { return _noteType; }
    MaxBeatSlideType SlideType() const { return _slideType; }
    int NoteIndex() const { return _noteIndex; }
    float HitTime() const { return _flight.hitTime; }           // of the song
    bool ValidJudgementNote() const { return _judgementValid; } // takes what the finger does
    bool IsUseDone() const { return _isUseDone; }

protected:
    const MaxBeatFlight& Flight() const { return _flight; }
    float JudgementRate() const { return Clamp01(_flight.JudgementRate(_songTime)); }
    float SongTime() const { return _songTime; }
    Vector3 NotePosition() const;
    MaxBeatJudgementType JudgementTypeOfKind() const;
    Judgement HeadJudgement() const { return _baseNoteJudgement; }
    bool IsJudged() const { return _baseNoteJudgement != Judgement::Invalid; }

    // Asks for the grade, and keeps it as that of the note, or of the head of a long one.
    Judgement InvokeJudgeMent(MaxBeatNoteJudgeMent judgeMent);
    Judgement Ask(MaxBeatNoteJudgeMent judgeMent) const;
    void TellHeld(int count) const { _heldCallback(_noteIndex, _baseNoteJudgement, count); }
    void SetValid(bool isValid) { _judgementValid = isValid; }
    void Finish(); // nothing of it is seen any more

    void Show(SpriteRenderer& sprite, MaxBeatNoteType noteType, MaxBeatSlideType slideType) const;
    static void Place(Transform& move, Transform& scale, Vector3 position, Vector2 size);
    float SameLineWidth(const Transform& scale) const { return scale.LossyScale().x * _sameLineRendererWidthRate; }

private:
    Ref<SceneObject> _noteGroup;
    Ref<Transform> _baseNoteMoveTransform, _baseNoteScaleTransform;
    Ref<SortingGroup> _sortingGroup;
    std::vector<MaxBeatNoteSpriteInfo> _noteSpriteInfo;
    float _sameLineRendererWidthRate = 0.5f;
    Vector3 _slideRorate; // of an arrow that points up

    MaxBeatJudgeMentCallback _judgedCallback;
    MaxBeatLongMiddleJudgeMentCallback _heldCallback;

    int _noteIndex = 0;
    MaxBeatInputKeyType _inputKeyType{};
    MaxBeatNoteType _noteType{};
    MaxBeatSlideType _slideType{};
    MaxBeatFlight _flight;
    float _songTime = 0;
    bool _judgementValid = false, _isUseDone = false;
    Judgement _baseNoteJudgement = Judgement::Invalid;
    Ref<MaxBeatNoteBase> _prevNote;
    MaxBeatSameLine _sameLine;
};
