/*
 * Shows a long row of items with about as many cells as the view needs. Distances are counted
 * along the list from its beginning, whichever way it runs; SpanOf, PlaceBegin, PlaceEnd and
 * Scrolled translate them. UpdateContents measures everything anew and refits the cells, while
 * OnScrollPosChanged moves cells from one end to the other. Both give cells their index and place
 * first and leave the filling to UpdateCells. The cells in _cells stand in the order of their
 * places, and the outermost ones decide what is added or moved.
 */
#include "client/ui/lists/TableView.h"

#include "client/base/CommonUtility.h"
#include "engine/ui/RectMask.h"
#include "engine/ui/ScrollView.h"

DESCRIBE_ENUM(TableView::SortingCellType, None, Start, Middle, End, Middle_ItemCenter)
DESCRIBE(TableView, _isVertical, _infinityScroll, _useLayer, _layerBase, _padding, _spacingWidth, _spacingHeight,
         _cellBase, visibleRectPadding, _isSnap, _snapOption_Circle, _isAutoMove, _sortingType)

void TableView::Wake() {
    Base::Wake();
    CellBase().SetActive(false);
    if (_layerBase) _layerBase->SetActive(false);
    CachedScrollRect().onValueChanged.Add(this, &TableView::OnScrollPosChanged);
    if (_isSnap) CachedScrollRect().SetWheelStep(0); // it would stop between two pages
}

void TableView::Update() {
    Base::Update();
    if (_isSnap) _snap.Update();
}

ScrollView& TableView::CachedScrollRect() const {
    if (!_scrollView) _scrollView = GetComponent<ScrollView>();
    return *_scrollView;
}

// The hook goes first, here and in the other drag methods, so a subclass can act before the snap
// sees the drag.
void TableView::OnBeginDrag(PointerEventData& data) {
    OnScroll_BeginDrag(data);
    if (_isSnap) _snap.OnBeginDrag(data);
}

void TableView::OnDrag(PointerEventData& data) {
    OnScroll_Drag(data);
    if (_isSnap) _snap.OnDrag(data);
}

void TableView::OnEndDrag(PointerEventData& data) {
    OnScroll_EndDrag(data);
    if (_isSnap) _snap.OnEndDrag(data);
}

void TableView::OnScroll(PointerEventData& data) {
    // A horizontal list adds both wheel directions, so an ordinary vertical wheel turns it too.
    if (_isSnap) _snap.TurnWheel(_isVertical ? data.delta.y : data.delta.x + data.delta.y);
}

void TableView::RefreshContentList() {
    for (const Ref<TableCell>& cell : _cells)
        if (cell->GetObject().IsActive()) cell->RefreshContent();
}

void TableView::ResetScrollPosition() {
    SetNormalizedPosition(0);
    // Called directly, so the cells follow at once whether or not the scroll view reports a move.
    OnScrollPosChanged({0, 1});
}

void TableView::ThrowWrongCell(const TableCell& cell) const {
    throw std::logic_error("a " + GetType().name + " can't show its items in a " + cell.GetType().name);
}

// What is along the list and what across it.

float TableView::ViewSize() const {
    Ref<RectTransform> viewport = CachedScrollRect().Viewport();
    Vector2 size = (viewport ? *viewport : GetRect()).Size();
    return _isVertical ? size.y : size.x;
}

float TableView::Scrolled() const {
    Vector2 place = CachedScrollRect().Content()->AnchoredPosition();
    return _isVertical ? place.y : -place.x;
}

TableView::Span TableView::SpanOf(const TableCell& cell) const {
    // Coordinates grow upwards while the list runs down: a top of -100 and a bottom of -180 give
    // the span 100 to 180.
    return _isVertical ? Span{-cell.Top().y, -cell.Bottom().y} : Span{cell.Left().x, cell.Right().x};
}

void TableView::PlaceBegin(TableCell& cell, float place) const {
    _isVertical ? cell.SetTop({0, -place}) : cell.SetLeft({place, 0});
}

void TableView::PlaceEnd(TableCell& cell, float place) const {
    _isVertical ? cell.SetBottom({0, -place}) : cell.SetRight({place, 0});
}

// Adds up what comes before, so the cost grows with the index. With a padding of 10, items of 50
// and gaps of 5, item 2 begins at 10 + 55 + 55 = 120.
float TableView::PlaceAtIndex(int index) {
    float place = PaddingBefore();
    for (int i = 0; i < index; ++i) place += SizeAtIndex(i) + Spacing();
    return place;
}

float TableView::PlaceOf(const TableCell& cell) const { return SpanOf(cell).begin; }

// Goes by the bare view, without the mask's outset and the extra padding in _visible. A cell that
// just touches the edge isn't seen.
bool TableView::IsSeen(const TableCell& cell) const {
    return HasItem(cell.DataIndex()) && SpanOf(cell).end > Scrolled() && SpanOf(cell).begin < Scrolled() + ViewSize();
}

// How far MoveContent has to go to show the item, 0 if it is in view. In a view of 300, an item of
// 100 that begins at 250 needs 50. One of 400 that begins at 50 would need 150 but gets 50, so its
// beginning stays in sight.
float TableView::WayToSee(int index) {
    const float begin = PlaceAtIndex(index) - Scrolled();
    return begin < 0 ? begin : std::clamp(begin + SizeAtIndex(index) - ViewSize(), 0.0f, begin);
}

void TableView::MoveContent(float way) {
    RectTransform& content = *CachedScrollRect().Content();
    content.SetAnchoredPosition(content.AnchoredPosition() + (_isVertical ? Vector2{0, way} : Vector2{-way, 0}));
}

void TableView::SetSize(TableCell& cell, float size) const { _isVertical ? cell.SetHeight(size) : cell.SetWidth(size); }

// 0 is the beginning and 1 the end in both directions; the vertical scroll view counts the other
// way round.
void TableView::SetNormalizedPosition(float position) {
    if (_isVertical)
        CachedScrollRect().SetVerticalNormalizedPosition(1 - position);
    else
        CachedScrollRect().SetHorizontalNormalizedPosition(position);
}

// Refreshing

void TableView::UpdateContents() {
    // The order matters: the size sets _totalSize, which the new position needs, and the visible
    // range depends on that position.
    UpdateContentSize();
    UpdateNormalizedReposition();
    UpdateVisibleRect();
    FillVisibleRectWithCells();
    if (_isSnap) _snap.Initialize(CachedScrollRect(), ItemCount(), FirstSize() + Spacing(), _snapOption_Circle);
    if (_isAutoMove && !std::exchange(_isMoveQueued, true))
        CommonUtility::Invoke({this, &TableView::MoveSelectedItem}, InvokeDelayType::NextFrame);
}

void TableView::UpdateContentSize() {
    int count = ItemCount();
    // One gap fewer than items, and none for an empty list. Three items of 100 with gaps of 10
    // make 320.
    _totalSize = Spacing() * std::max(count - 1, 0);
    for (int i = 0; i < count; ++i) _totalSize += SizeAtIndex(i);
    RectTransform& content = *CachedScrollRect().Content();
    float size = _totalSize + PaddingBefore() + PaddingAfter();
    _isVertical ? content.SetHeight(size) : content.SetWidth(size);
}

// A list without ends may have been scrolled round any number of times.
void TableView::UpdateNormalizedReposition() {
    if (ItemCount() == 0) return SetNormalizedPosition(0);
    if (CachedScrollRect().GetMovement() != ScrollView::Movement::Unrestricted) return;
    float range = _totalSize + PaddingBefore() + PaddingAfter() - ViewSize(), place = Scrolled();
    if (range <= 0) return SetNormalizedPosition(0);
    // A round has one gap more than the list: the one between the last item and the first again.
    float round = _totalSize + Spacing();
    if ((place >= -0.01f && place <= range) || round <= 0) return;
    // Keeps what is left of the last round. With a _totalSize of 990, a gap of 10, a view of 300
    // and no padding, place 2300 becomes 300 and the position 300 / 690. floor also handles places
    // before the beginning: -200 becomes 800.
    SetNormalizedPosition((place - std::floor(place / round) * round) / range);
}

// As far as the mask lets cells be seen.
void TableView::UpdateVisibleRect() {
    Vector2 size = GetRect().Size(), outset;
    if (Ref<RectMask> mask = GetComponent<RectMask>()) outset = mask->Outset();
    float length = _isVertical ? size.y : size.x, beyond = _isVertical ? outset.y : outset.x;
    float before = _isVertical ? visibleRectPadding.top : visibleRectPadding.left;
    float after = _isVertical ? visibleRectPadding.bottom : visibleRectPadding.right;
    // Scrolled to 500, with a length of 300, an outset of 20 and paddings of 10, this is 470 to
    // 830.
    _visible = {Scrolled() - beyond - before, Scrolled() + length + beyond + after};
    CachedScrollRect().NoteMove();
}

// Gives the cells there are to the items that are seen, from the first one on; then as many more as are missing. Where
// a list without ends shows no more than the gap behind its last item, that is the first one again.
void TableView::FillVisibleRectWithCells() {
    size_t used = 0;
    float begin = PaddingBefore();
    for (int i = 0, count = ItemCount() + (GoesRound() ? 1 : 0); i < count; ++i) {
        float end = begin + SizeAtIndex(Wrapped(i));
        if (_visible.Touches({begin, end})) {
            // Stops when the cells are used up; AddMissingCells makes the rest. If there are none,
            // the first is made here, since AddCell needs a neighbour to go by.
            if (used == _cells.size() && used > 0) break;
            TableCell& cell = _cells.empty() ? CreateCell(ScrollDirection::NextCell) : *_cells[used];
            ++used;
            SetIndex(cell, i);
            PlaceBegin(cell, begin);
        }
        begin = end + Spacing();
    }
    RemoveCellsFrom(used);
    AddMissingCells();
    UpdateCells();
}

void TableView::RemoveCellsFrom(size_t first) {
    while (_cells.size() > first) {
        Ref<TableCell> cell = _cells.back();
        _cells.pop_back();
        cell->DisableContent();
        DestroyNow(cell->GetObject());
    }
}

// Scrolling

void TableView::OnScrollPosChanged(Vector2) {
    float before = _visible.begin;
    UpdateVisibleRect();
    bool isNext = _isVertical ? _visible.begin > before : _visible.begin >= before;
    ReuseCells(isNext ? ScrollDirection::NextCell : ScrollDirection::PrevCell);
}

// All cells get their places before any is filled: a jump may pass thousands of items that nobody sees. Those that go
// beyond the items are hidden, and wait there.
void TableView::ReuseCells(ScrollDirection direction) {
    if (_cells.empty()) return FillVisibleRectWithCells();
    if (direction == ScrollDirection::NextCell) {
        // In a list with ends this stops when the first cell waits behind the last item. In one
        // that goes round the index stays below the count, and the growing places end the loop.
        while (SpanOf(*_cells.front()).end < _visible.begin && _cells.front()->DataIndex() < ItemCount()) {
            Ref<TableCell> cell = _cells.front(), last = _cells.back(); // maybe the same one
            // Read before SetIndex, which may resize this very cell.
            float place = SpanOf(*last).end + Spacing();
            SetIndex(*cell, last->DataIndex() + 1);
            PlaceBegin(*cell, place);
            cell->GetObject().SetAsLastSibling();
            _cells.pop_front();
            _cells.push_back(cell);
        }
    } else {
        // The mirror image: with ends, it stops when the last cell waits before item 0.
        while (SpanOf(*_cells.back()).begin > _visible.end && _cells.back()->DataIndex() >= 0) {
            Ref<TableCell> cell = _cells.back(), first = _cells.front();
            float place = SpanOf(*first).begin - Spacing();
            SetIndex(*cell, first->DataIndex() - 1);
            PlaceEnd(*cell, place);
            cell->GetObject().SetAsFirstSibling();
            _cells.pop_back();
            _cells.push_front(cell);
        }
    }
    AddMissingCells();
    UpdateCells();
}

void TableView::AddMissingCells() {
    // Each side grows from its outermost cell until AddCell finds it covered. Without a cell there
    // is nothing to start from.
    for (ScrollDirection direction : {ScrollDirection::NextCell, ScrollDirection::PrevCell})
        while (!_cells.empty() && AddCell(direction)) {
        }
}

// False when the view is covered on that side, or there are no more items.
bool TableView::AddCell(ScrollDirection direction) {
    bool isNext = direction == ScrollDirection::NextCell;
    const TableCell& last = isNext ? *_cells.back() : *_cells.front();
    float place = isNext ? SpanOf(last).end + Spacing() : SpanOf(last).begin - Spacing();
    int index = Wrapped(last.DataIndex() + (isNext ? 1 : -1));
    if (!HasItem(index) || !(isNext ? place <= _visible.end : place >= _visible.begin)) return false;
    TableCell& cell = CreateCell(direction);
    SetIndex(cell, index);
    isNext ? PlaceBegin(cell, place) : PlaceEnd(cell, place);
    return true;
}

// Cells

// Items that take up no room can't.
bool TableView::GoesRound() const { return _infinityScroll && ItemCount() > 0 && _totalSize + Spacing() > 0; }

int TableView::Wrapped(int index) const {
    // The remainder of a negative number is negative in C++, hence the second one: with 5 items,
    // -1 gives -1, then 4.
    int count = ItemCount();
    return GoesRound() ? (index % count + count) % count : index;
}

TableCell& TableView::CreateCell(ScrollDirection direction) {
    SceneObject& object = Instantiate(CellBase(), CellBase().Parent());
    Ref<TableCell> cell = object.GetComponent<TableCell>();
    if (direction == ScrollDirection::NextCell) {
        _cells.push_back(cell);
    } else {
        object.SetAsFirstSibling();
        _cells.push_front(cell);
    }
    return *cell;
}

SceneObject& TableView::CellBase() {
    // Remembered before the first copy is made, so a copy can't be taken for the template. Hidden
    // cells count, as the template may be hidden already.
    if (!_cellBase)
        _cellBase = CachedScrollRect().Content()->GetComponentInChildren<TableCell>(/*withInactive=*/true)->GetObject();
    return *_cellBase;
}

void TableView::SetIndex(TableCell& cell, int index) {
    cell._dataIndex = Wrapped(index);
    // Leaves the filling to UpdateCells. The size is set right away, because neighbours are placed
    // by it before anything is filled; without an item the old size stays.
    cell._isFilled = false;
    if (HasItem(cell._dataIndex)) SetSize(cell, SizeAtIndex(cell._dataIndex));
}

// What a cell does while it is filled may change the list.
void TableView::UpdateCells() {
    // Goes by index and marks a cell before filling it, so a nested refresh neither breaks the
    // loop nor fills the same cell again.
    for (size_t i = 0; i < _cells.size(); ++i)
        if (Ref<TableCell> cell = _cells[i]; !std::exchange(cell->_isFilled, true)) UpdateCell(*cell);
    if (_useLayer && _layerBase) ArrangeLayers();
}

void TableView::UpdateCell(TableCell& cell) {
    bool isShown = HasItem(cell._dataIndex);
    // Raised before the content changes, but the cell's index is the new one already.
    cell.onRecycled();
    if (!isShown) cell.DisableContent();
    cell.GetObject().SetActive(isShown);
    if (!isShown) return;
    Errors::Guard("a cell", [&] { FillCell(cell); });
    SetSize(cell, SizeAtIndex(cell._dataIndex)); // whatever its content made of it
}

void TableView::CreateLayer() {
    SceneObject& layer = Instantiate(*_layerBase, _layerBase->Parent());
    layer.SetActive(true);
    Vector3 place = layer.GetTransform().LocalPosition();
    (_isVertical ? place.y : place.x) = -FirstSize() / 2;
    layer.GetTransform().SetLocalPosition(place);
    _layerList.push_back(layer);
}

void TableView::ArrangeLayers() {
    while (_layerList.size() < _cells.size()) CreateLayer();
    // Goes by the position in _cells, so a reused cell changes its layer.
    for (size_t i = 0; i < _cells.size(); ++i)
        _cells[i]->GetObject().SetParent(_layerList[i].Get(), /*keepWorld=*/false);
}

// Moving an item into its place

void TableView::SortingCellAtIndex(SortingCellType type, int index) {
    if (type == SortingCellType::None) return;
    // A snap that is still under way would go on moving the list.
    if (_isSnap) _snap.SetIsMoving(false);
    int count = ItemCount();
    float place = PaddingBefore(), whole = place + PaddingAfter() + Spacing() * std::max(count - 1, 0);
    for (int i = 0; i < count; ++i) {
        float size = SizeAtIndex(i);
        if (index < 0 || i < index) place += size + Spacing(); // one that isn't there would follow the last
        whole += size;
    }
    float view = ViewSize(), size = HasItem(index) ? SizeAtIndex(index) : 0;
    // With ten items of 100, no gaps or padding, a view of 300 and index 5, place is 500. Start
    // keeps it, Middle makes it 350, End 300 and Middle_ItemCenter 400.
    if (type == SortingCellType::Middle) place -= view / 2;
    if (type == SortingCellType::End) place -= view - size;
    if (type == SortingCellType::Middle_ItemCenter) place -= (view - size) / 2;
    // In that example 700 can be scrolled, so End gives 300 / 700. A list that fits into the view
    // stays at 0, which also avoids a division by zero.
    float position = whole > view ? place / (whole - view) : 0;
    bool hasEnds = CachedScrollRect().GetMovement() != ScrollView::Movement::Unrestricted;
    // A list without ends may stand outside 0 to 1; UpdateNormalizedReposition then takes off
    // whole rounds.
    SetNormalizedPosition(hasEnds ? Clamp01(position) : position);
    UpdateContents();
}

void TableView::MoveSelectedItem() {
    _isMoveQueued = false;
    if (HasItem(_selectItemIndex)) SortingCellAtIndex(_sortingType, _selectItemIndex);
}
