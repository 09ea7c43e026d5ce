#pragma once

#include "client/ui/lists/ViewController.h"

// One of the cells that a list fills again and again with the item that comes into sight. This is what it is whatever
// the items are; cells derive from TableViewCell<T>.
class TableCell : public ViewController {
    COMPONENT(TableCell, ViewController)
public:
    int DataIndex() const { return _dataIndex; }

    // Its own size and edges, in the coordinates of the list's content. Moving an edge moves the whole cell.
    float Height() const { return GetRect().SizeDelta().y; }
    float Width() const { return GetRect().SizeDelta().x; }
    void SetHeight(float height) { GetRect().SetSizeDelta({Width(), height}); }
    void SetWidth(float width) { GetRect().SetSizeDelta({width, Height()}); }
    Vector2 Top() const { return Place() + Vector2{0, GetRect().GetRectangle().YMax()}; }
    Vector2 Bottom() const { return Place() + Vector2{0, GetRect().GetRectangle().y}; }
    Vector2 Left() const { return Place() + Vector2{GetRect().GetRectangle().x, 0}; }
    Vector2 Right() const { return Place() + Vector2{GetRect().GetRectangle().XMax(), 0}; }
    void SetTop(Vector2 place) { GetRect().SetAnchoredPosition(Place() + place - Top()); }
    void SetBottom(Vector2 place) { GetRect().SetAnchoredPosition(Place() + place - Bottom()); }
    void SetLeft(Vector2 place) { GetRect().SetAnchoredPosition(Place() + place - Left()); }
    void SetRight(Vector2 place) { GetRect().SetAnchoredPosition(Place() + place - Right()); }

    virtual void Initialize() {}
    virtual void RefreshContent() {} // draws the same item again
    virtual void DisableContent() {} // before it is hidden or destroyed

    Event<> onRecycled; // before it gets another item, or none

private:
    friend class TableView;
    Vector2 Place() const { return GetRect().AnchoredPosition(); }

    int _dataIndex = 0;     // outside the list while there is nothing to show
    bool _isFilled = false; // shows the item of its index
};
