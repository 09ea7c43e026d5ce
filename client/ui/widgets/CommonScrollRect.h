#pragma once

#include "client/ui/EventDelegateList.h"
#include "engine/ui/ScrollView.h"

// Spare: no screen uses it yet.
// A scroll view that tells of its drags: first the calls of the template, then the screen's own.
class CommonScrollRect : public ScrollView {
    COMPONENT(CommonScrollRect, ScrollView)
public:
    EventDelegateList _onBeginDragCallback, _onDragCallback, _onEndDragCallback;
    Action<void(PointerEventData&)> _onBeginDragAction, _onDragAction, _onEndDragAction;

    void OnBeginDrag(PointerEventData& data) override;
    void OnDrag(PointerEventData& data) override;
    void OnEndDrag(PointerEventData& data) override;
};
