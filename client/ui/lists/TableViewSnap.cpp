/*
 * Turns the free scrolling of a ScrollView into moves from item to item. Places are _itemInterval
 * apart, and Initialize has to set the view before a position is read or set. Drags, wheel and
 * commands only choose a target through GlideTo; Update then brings the content there frame by
 * frame and reports the item reached. Endless lists may leave the range 0 to 1, and ItemAt folds
 * such positions back to an index.
 */
#include "client/ui/lists/TableViewSnap.h"

#include "engine/core/Clock.h"
#include "engine/ui/ScrollView.h"

void TableViewSnap::Initialize(ScrollView& scrollRect, int tableCount, float pageSize, bool isCircular) {
    _scrollRect = scrollRect;
    _tableCount = tableCount;
    IsCircularScrollItem = isCircular;
    const RectTransform& view = scrollRect.Viewport() ? *scrollRect.Viewport() : scrollRect.GetRect();
    const Vector2 hidden = scrollRect.Content()->Size() - view.Size();
    const float way = scrollRect.IsVertical() ? hidden.y : hidden.x;
    // Content of 1000 in a view of 200 leaves a way of 800, so pages of 100 lie 0.125 apart. The
    // fallback also keeps the interval above 0, as other methods divide by it.
    const float interval = pageSize > 0 && way > 0 ? pageSize / way : 1; // a single page stays where it is
    // The old interval gives the item number, the new one its new place: 0.25 at 0.125 is item 2,
    // which at 0.0625 lies at 0.125. FindClosestFrom needs the view and the count set above.
    _lerpTarget = FindClosestFrom(_lerpTarget / std::exchange(_itemInterval, interval) * interval);
}

void TableViewSnap::SetEventCallback(Action<void()> moveStartCallback, Action<void(int)> moveEndCallback,
                                     Action<void(int)> moveCurrentIndexChangeCallback) {
    _moveStartCallback = std::move(moveStartCallback);
    _moveEndCallback = std::move(moveEndCallback);
    _moveCurrentIndexChangeCallback = std::move(moveCurrentIndexChangeCallback);
}

bool TableViewSnap::IsEndless() const { return _scrollRect->GetMovement() == ScrollView::Movement::Unrestricted; }

float TableViewSnap::Position() const {
    return _scrollRect->IsVertical() ? 1 - _scrollRect->VerticalNormalizedPosition()
                                     : _scrollRect->HorizontalNormalizedPosition();
}

void TableViewSnap::SetPosition(float position) {
    if (_scrollRect->IsVertical())
        _scrollRect->SetVerticalNormalizedPosition(1 - position);
    else
        _scrollRect->SetHorizontalNormalizedPosition(position);
}

float TableViewSnap::FindClosestFrom(float position) const {
    float item = std::nearbyint(position / _itemInterval);
    if (IsEndless()) return _itemInterval * item;
    // Several last items can share position 1: ten pages of 100 in a view of 300 lie 1/7 apart,
    // and item 9 would be at 9/7. The inner maximum keeps the bounds in order for an empty list.
    return Clamp01(_itemInterval * std::clamp<float>(item, 0, std::max(_tableCount - 1, 0)));
}

int TableViewSnap::ItemAt(float position) const {
    if (_tableCount < 1) return -1;
    // Before the beginning the remainder is negative: with 5 items, -1 becomes item 4 in an
    // endless list and item 0 otherwise.
    int item = static_cast<int>(std::nearbyint(position / _itemInterval)) % _tableCount;
    if (!IsEndless()) return std::max(item, 0);
    return item < 0 ? item + _tableCount : item;
}

int TableViewSnap::CurrentTableDataIndex() const { return _tableCount < 1 ? -1 : ItemAt(Position()); }

void TableViewSnap::GlideTo(float position) {
    _curSnapLerpPosition = 0;
    _isLerp = true;
    _lerpTarget = position;
}

void TableViewSnap::Update() {
    if (!IsInitialize()) return;
    if (_isFastSwipeTimer) _fastSwipeCounter += Clock::UnscaledDeltaTime();
    if (!_isLerp) return;
    _curSnapLerpPosition += Clock::DeltaTime() / _snapLerpDuration;
    if (_curSnapLerpPosition < 1) {
        float position = Lerp(Position(), _lerpTarget, _curSnapLerpPosition);
        SetPosition(position);
        if (std::abs(_lerpTarget - position) < _itemInterval / 2)
            _moveCurrentIndexChangeCallback(CurrentTableDataIndex());
        return;
    }
    // The same item where the list would show it after a refresh.
    if (IsEndless() && _tableCount > 0) _lerpTarget = _itemInterval * ItemAt(_lerpTarget);
    SetPosition(_lerpTarget);
    // Cleared before the callback, so that a move started there is kept.
    _isLerp = false;
    _moveEndCallback(CurrentTableDataIndex());
}

void TableViewSnap::SelectTableData(int tableIndex) {
    if (tableIndex < 0 || tableIndex >= _tableCount) return;
    // An endless list stays in its present round: at place 7 of 5 items, which is item 2, item 4
    // is reached at place 9.
    GlideTo(IsEndless() ? FindClosestFrom(Position()) + _itemInterval * (tableIndex - CurrentTableDataIndex())
                        : FindClosestFrom(_itemInterval * tableIndex));
    _moveStartCallback();
}

void TableViewSnap::NextTableData() {
    if (CurrentTableDataIndex() < _tableCount - 1 || IsEndless())
        GlideTo(FindClosestFrom(Position() + _itemInterval));
    else if (IsCircularScrollItem)
        SelectTableData(0);
    _moveStartCallback();
}

void TableViewSnap::PreviousTableData() {
    if (CurrentTableDataIndex() > 0 || IsEndless())
        GlideTo(FindClosestFrom(Position() - _itemInterval));
    else if (IsCircularScrollItem)
        SelectTableData(_tableCount - 1);
    _moveStartCallback();
}

void TableViewSnap::TurnWheel(float lines) {
    _wheel += lines;
    if (std::abs(_wheel) < 1) return;
    std::exchange(_wheel, 0) > 0 ? PreviousTableData() : NextTableData();
}

void TableViewSnap::BeginMove() {
    _startNormalized = Position();
    _fastSwipeCounter = 0;
    _isFastSwipeTimer = true;
    _moveStartCallback();
}

void TableViewSnap::OnBeginDrag(PointerEventData&) { BeginMove(); }

void TableViewSnap::OnDrag(PointerEventData&) {
    _isLerp = false;
    if (std::exchange(_isStartDrag, false)) BeginMove();
}

void TableViewSnap::OnEndDrag(PointerEventData&) {
    _isStartDrag = true;
    float way = Position() - _startNormalized;
    // With items 0.25 apart and a threshold of 0.1, a flick must exceed 0.025. From 0.5 to 0.53 it
    // goes on to 0.75, while a slow drag falls back to 0.5.
    bool isFlick =
        UseFastSwipe && _fastSwipeCounter <= _fastSwipeTarget && std::abs(way) > FastSwipeThreshold * _itemInterval;
    if (UseFastSwipe) _isFastSwipeTimer = false;
    GlideTo(FindClosestFrom(isFlick ? _startNormalized + std::copysign(_itemInterval, way) : Position()));
}
