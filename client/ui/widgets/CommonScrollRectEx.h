#pragma once

#include "engine/ui/ScrollView.h"

// A scroll view inside others: a drag along an axis on which it doesn't scroll moves those around it, to its end.
class CommonScrollRectEx : public ScrollView {
    COMPONENT(CommonScrollRectEx, ScrollView)
public:
    Action<void(PointerEventData&)> _onBeginDragAction, _onDragAction, _onEndDragAction;

    void OnInitializePotentialDrag(PointerEventData& data) override;
    void OnBeginDrag(PointerEventData& data) override;
    void OnDrag(PointerEventData& data) override;
    void OnEndDrag(PointerEventData& data) override;

protected:
    void OnDisabled() override;

private:
    bool routeToParent = false;
    PointerEventData* _routed = nullptr; // the finger whose drag that is
};
