#pragma once

#include "client/base/ObjectPool.h"
#include "client/rhythm/touch/pop/PopStarNoteBase.h"

class AudioSource;
class PopStarTrackingLine;
class PopStarTrackingNoteEffect;
class SpriteRenderer;

// A note that the finger takes along a line, from point to point in time with the song. The line is drawn ahead of it
// and vanishes behind it. Its start is judged, and then each point: was the finger there, and how long was it down on
// the way?
class PopStarTrackingNote : public PopStarNoteBase {
    COMPONENT(PopStarTrackingNote, PopStarNoteBase)
public:
    void CreateParts() override;
    void Initialize() override;
    void StartNote(const PopStarNoteStart& start) override;
    void ActiveToolNote(const PopStarNoteStart& note) override;
    void IsPauseNote(bool pause) override;

    // A finger may run ahead of the note, to be on the point in time.
    bool ValidInputNotHitMove() const override { return IsOwnFinger(); }
    void InputNotHitMove(Vector3 pos) override { SetInputMove(pos.XY()); }

    Vector2 CurrentPosition() const; // where the finger should be now

protected:
    void Update() override;
    void UpdateNote() override;
    float JudgeMentTime() const override { return StartInfo().FrontJudgementTime; } // it can't be started late
    void JudgeMentOut() override { Judge(PopStarNoteJudgeMentType::Tracking, /*judgementOut=*/true); }
    void SetInputDown() override;
    void SetInputUp() override;
    void SetInputMove(Vector2 pos) override { _inputDownPos = pos; }
    void SetInputPressOutFocus() override {}
    void TouchItself() override;

private:
    float TimeOfPoint(size_t count) const; // until so many points have been reached
    Vector2 PointBefore(size_t point) const;
    void PassPoint(PopStarTrackingInfo& point, float time);
    bool IsOnPoint(Vector2 point) const;
    float PressTime(float time) const;
    Judgement InvokeTrackingMiddleJudgeMent(PopStarTrackingInfo& point, float pressTime, bool isMiss);
    void InvokeTrackingLongJudgeMent(PopStarTrackingInfo& point, float pressTime);
    void TurnArrow();
    void ShowEffect(Vector2 position);
    void ReleaseParts();
    template <class T> void CreatePool(std::unique_ptr<ObjectPool<T>>& pool, const Ref<T>& prefab);

    Ref<SpriteRenderer> _noteSprite;      // its size is how exactly the finger must be on a point
    Ref<Transform> _arrowRotateTransform; // points up in the template, and on to the next point in the game
    Ref<PopStarTrackingLine> _trackingLinePrefab;
    Ref<PopStarTrackingNoteEffect> _trackingNoteEffectPrefab;
    Ref<Transform> _defaultParent, _useParent; // of these parts
    int _defaultCreateCount = 3, _expandCreateCount = 2;

    std::unique_ptr<ObjectPool<PopStarTrackingLine>> _trackingLinePool;
    std::unique_ptr<ObjectPool<PopStarTrackingNoteEffect>> _trackingEffectPool;
    std::vector<ObjectPoolWrapper<PopStarTrackingLine>> _usetrackingLineList;
    std::vector<ObjectPoolWrapper<PopStarTrackingNoteEffect>> _usetrackingEffectList;

    std::vector<PopStarTrackingInfo> _trackingInfo;
    size_t _currentPoint = 0;    // to which it is on its way
    bool _isPress = false;       // the finger is down
    float _pressStart = 0;       // since when
    bool _followsItself = false; // in the editor
    ObjectPoolWrapper<AudioSource> _pressSound;
};
