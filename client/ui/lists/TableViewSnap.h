#pragma once

#include "engine/core/Action.h"
#include "engine/ui/EventSystem.h"

class ScrollView;

// Turns a list into pages: after a drag it glides to the nearest item, a flick moves on by one, and commands go to the
// next, the previous or any item. All pages are as large as the first one. Positions are those of the scroll view, but
// 0 is always the first item.
class TableViewSnap {
public:
    // With every refresh; a page's size is the way from one to the next. A move that is under way goes on to its item,
    // as far as there is one.
    void Initialize(ScrollView& scrollRect, int tableCount, float pageSize, bool isCircular);
    // When a move starts, when it has ended, and in every frame in which it is within half an item of its end. The
    // numbers are the current item's.
    void SetEventCallback(Action<void()> moveStartCallback, Action<void(int)> moveEndCallback = {},
                          Action<void(int)> moveCurrentIndexChangeCallback = {});

    bool IsInitialize() const { return bool(_scrollRect); }
    int TableCount() const { return _tableCount; }
    int CurrentTableDataIndex() const; // -1 in an empty list
    void SelectTableData(int tableIndex);
    void NextTableData();
    void PreviousTableData();

    void SetIsMoving(bool isMoving) { _isLerp = isMoving; }

    bool UseFastSwipe = true;
    float FastSwipeThreshold = 0.1f;   // the shortest flick, in items
    bool IsCircularScrollItem = false; // where a list ends, the next item is the first one

    void Update();
    void OnBeginDrag(PointerEventData& data);
    void OnDrag(PointerEventData& data);
    void OnEndDrag(PointerEventData& data);
    void TurnWheel(float lines); // a line turns a page: upwards to the one before

private:
    bool IsEndless() const;
    float Position() const;
    void SetPosition(float position);
    float FindClosestFrom(float position) const;
    int ItemAt(float position) const;
    void BeginMove();
    void GlideTo(float position);

    Ref<ScrollView> _scrollRect;
    int _tableCount = 0;
    float _itemInterval = 1; // between two items

    bool _isFastSwipeTimer = false;
    float _fastSwipeCounter = 0;   // real seconds since the drag began
    float _fastSwipeTarget = 0.5f; // a longer drag is no flick
    bool _isStartDrag = true;      // the next drag event is the first one of a drag
    float _startNormalized = 0;
    float _wheel = 0; // parts of a line

    bool _isLerp = false;
    float _curSnapLerpPosition = 0; // 0 to 1
    float _snapLerpDuration = 2;    // seconds
    float _lerpTarget = 0;

    Action<void()> _moveStartCallback;
    Action<void(int)> _moveEndCallback, _moveCurrentIndexChangeCallback;
};
