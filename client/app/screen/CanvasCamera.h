#pragma once

#include "client/app/screen/UICamera.h"
#include "client/base/CommonBehaviour.h"

class Canvas;

// Binds the canvas on its object to one of the client's cameras.
class CanvasCamera : public CommonBehaviour {
    COMPONENT(CanvasCamera, CommonBehaviour)
public:
    void SetCanvasCamera();
    void RefreshCanvas(); // after its sorting has changed

protected:
    void Wake() override;

private:
    UICameraType _cameraType = UICameraType::UIDefaultCamera;
    Ref<Canvas> _canvas;
};
