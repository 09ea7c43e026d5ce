#pragma once

#include "client/ui/lists/TableCell.h"
#include "client/ui/lists/TableViewSnap.h"
#include "engine/ui/EventSystem.h"

#include <deque>

class ScrollView;

// A list that keeps no more cells than it takes to cover what is seen. While the player scrolls, cells that leave the
// view move to its other end and show the next item there. This is what it does whatever the items are; the lists of
// the screens derive from TableViewController<T>.
//
// It lies on the object of the scroll view. The cell that it copies is the first one in the scroll view's content, or
// the one that it is given.
class TableView : public ViewController,
                  public IBeginDragHandler,
                  public IDragHandler,
                  public IEndDragHandler,
                  public IScrollHandler {
    COMPONENT(TableView, ViewController)
public:
    enum class ScrollDirection { NextCell, PrevCell };
    // Where an item is brought to: its beginning to the start or the middle of the view, its end to the end, or its
    // centre to the middle.
    enum class SortingCellType { None, Start, Middle, End, Middle_ItemCenter };

    ScrollView& CachedScrollRect() const;
    TableViewSnap& Snap() { return _snap; }
    // The item that automatic movement holds in its place, frame by frame; -1 for none.
    void SetSelectItemIndex(int index) { _selectItemIndex = index; }

    void ResetScrollPosition();        // to the first item
    virtual void RefreshContentList(); // draws all cells that are seen again
    // Brings the cells to where the content is now. The scroll view calls it; call it for results within the frame.
    virtual void OnScrollPosChanged(Vector2 scrollPos);

    void OnBeginDrag(PointerEventData& data) final;
    void OnDrag(PointerEventData& data) final;
    void OnEndDrag(PointerEventData& data) final;
    void OnScroll(PointerEventData& data) final;

protected:
    virtual void OnScroll_BeginDrag(PointerEventData& data) {}
    virtual void OnScroll_Drag(PointerEventData& data) {}
    virtual void OnScroll_EndDrag(PointerEventData& data) {}

    // Vertical lists ask for heights, the others for widths: those of the cell that is copied, unless a list knows
    // more.
    virtual float CellHeightAtIndex(int index) { return CellBase().GetRect().Size().y; }
    virtual float CellWidthAtIndex(int index) { return CellBase().GetRect().Size().x; }

    // Shows the items as they are now. To be called after every change of them or of their sizes.
    void UpdateContents();
    void SortingCellAtIndex(SortingCellType type, int index);
    float PlaceAtIndex(int index);              // where it begins, from the beginning of the content on
    float PlaceOf(const TableCell& cell) const; // the same for a cell, also before the next refresh
    bool IsSeen(const TableCell& cell) const;   // not only kept beyond the view
    void MoveContent(float way);                // to be called before UpdateContents; above 0 towards the end
    float WayToSee(int index);                  // how far the content would have to move for the whole item to be seen
    void DestroyCell() { RemoveCellsFrom(0); }  // all of them: the next refresh makes new ones
    SceneObject& CellBase();                    // the one that is copied

    const std::deque<Ref<TableCell>>& Cells() const { return _cells; } // in the order in which they are seen
    bool HasItem(int index) const { return index >= 0 && index < ItemCount(); }

    [[noreturn]] void ThrowWrongCell(const TableCell& cell) const;

    void Wake() override;
    void Update() override;

private:
    // What the list of a certain kind of item adds.
    virtual int ItemCount() const = 0;
    virtual void FillCell(TableCell& cell) = 0; // with the item of its index

    // Places along the list, from the beginning of the content on.
    struct Span {
        float begin = 0, end = 0;
        bool Touches(const Span& other) const { return begin <= other.end && end >= other.begin; }
    };
    float Spacing() const { return _isVertical ? _spacingHeight : _spacingWidth; }
    float PaddingBefore() const { return static_cast<float>(_isVertical ? _padding.top : _padding.left); }
    float PaddingAfter() const { return static_cast<float>(_isVertical ? _padding.bottom : _padding.right); }
    float SizeAtIndex(int index) { return _isVertical ? CellHeightAtIndex(index) : CellWidthAtIndex(index); }
    float FirstSize() { return HasItem(0) ? SizeAtIndex(0) : 0; }
    float ViewSize() const;
    float Scrolled() const;
    Span SpanOf(const TableCell& cell) const;
    void PlaceBegin(TableCell& cell, float place) const;
    void PlaceEnd(TableCell& cell, float place) const;
    void SetSize(TableCell& cell, float size) const;
    void SetNormalizedPosition(float position); // 0 is the first item

    void UpdateContentSize();
    void UpdateNormalizedReposition();
    void UpdateVisibleRect();
    void FillVisibleRectWithCells();
    void ReuseCells(ScrollDirection direction);
    void AddMissingCells();
    bool AddCell(ScrollDirection direction);
    bool GoesRound() const;
    int Wrapped(int index) const;
    TableCell& CreateCell(ScrollDirection direction);
    void SetIndex(TableCell& cell, int index);
    void UpdateCells();
    void UpdateCell(TableCell& cell);
    void RemoveCellsFrom(size_t first);
    void CreateLayer();
    void ArrangeLayers();
    void MoveSelectedItem();

    bool _isVertical = true;
    bool _infinityScroll = false; // the items come again and again
    bool _useLayer = false;       // each cell lies in a copy of the layer, which stands in the order of the cells
    Ref<SceneObject> _layerBase;
    RectOffset _padding;
    float _spacingWidth = 4, _spacingHeight = 4;
    Ref<SceneObject> _cellBase;
    RectOffset visibleRectPadding; // cells are kept that far beyond the view
    bool _isSnap = false;          // it turns item by item
    bool _snapOption_Circle = false;
    bool _isAutoMove = false;
    SortingCellType _sortingType = SortingCellType::None;

    mutable Ref<ScrollView> _scrollView;
    TableViewSnap _snap;
    int _selectItemIndex = 0;
    bool _isMoveQueued = false;
    std::deque<Ref<TableCell>> _cells;
    std::vector<Ref<SceneObject>> _layerList;
    float _totalSize = 0; // of all items with the spacing between them
    Span _visible;
};
DESCRIBED_ENUM(TableView::SortingCellType)
