/*
 * Hands each stage of a drag to the base first, then to the template's calls and the screen's
 * action, so both run after the view has handled the event.
 */
#include "client/ui/widgets/CommonScrollRect.h"

DESCRIBE(CommonScrollRect, _onBeginDragCallback, _onDragCallback, _onEndDragCallback)

void CommonScrollRect::OnBeginDrag(PointerEventData& data) {
    Base::OnBeginDrag(data);
    _onBeginDragCallback.Execute();
    _onBeginDragAction(data);
}

void CommonScrollRect::OnDrag(PointerEventData& data) {
    Base::OnDrag(data);
    _onDragCallback.Execute();
    _onDragAction(data);
}

void CommonScrollRect::OnEndDrag(PointerEventData& data) {
    Base::OnEndDrag(data);
    _onEndDragCallback.Execute();
    _onEndDragAction(data);
}
