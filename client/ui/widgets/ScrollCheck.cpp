/*
 * Compares a view with its content whenever the view reports a new value, and switches scrolling
 * along one axis to match.
 */
#include "client/ui/widgets/ScrollCheck.h"

#include "engine/ui/ScrollView.h"

DESCRIBE(ScrollCheck, _scrollRect, _isVertical, _offset)

void ScrollCheck::OnEnabled() {
    CommonBehaviour::OnEnabled();
    _scrollRect->onValueChanged.Add(this, &ScrollCheck::CheckScroll);
}

void ScrollCheck::OnDisabled() {
    _scrollRect->onValueChanged.Remove(this, &ScrollCheck::CheckScroll);
    CommonBehaviour::OnDisabled();
}

void ScrollCheck::CheckScroll() {
    const Vector2 view = _scrollRect->GetRect().Size(), content = _scrollRect->Content()->Size();
    // An offset of 20 lets content of 590 scroll in a view of 600, as 600 < 610. Without an offset
    // equal sizes don't scroll.
    if (_isVertical)
        _scrollRect->SetVertical(view.y < content.y + _offset);
    else
        _scrollRect->SetHorizontal(view.x < content.x + _offset);
}
