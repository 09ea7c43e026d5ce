#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/ui/EventSystem.h"

// Turns an avatar with a finger: a degree for each pixel.
class RotateCanvasAvatar : public CommonBehaviour,
                           public IBeginDragHandler,
                           public IDragHandler,
                           public IEndDragHandler {
    COMPONENT(RotateCanvasAvatar, CommonBehaviour)
public:
    bool IsDrag() const { return _isDrag; } // then the end of the touch is no tap
    void OnBeginDrag(PointerEventData& data) override { _isDrag = true; }
    void OnDrag(PointerEventData& data) override;
    void OnEndDrag(PointerEventData& data) override { _isDrag = false; }

protected:
    void OnDisabled() override;

private:
    Ref<Transform> _rootTransform;
    bool _isDrag = false;
};
