#pragma once

#include "engine/camera/VirtualCamera.h"

class Camera;

// Takes the camera of its object to the best virtual camera, after everything has moved. While there is none, the
// camera stays where it is.
class CameraBrain : public Component {
    COMPONENT(CameraBrain, Component)
public:
    const Ref<VirtualCamera>& LiveCamera() const { return _live; }
    bool IsBlending() const { return _blended < _blendTime; }

protected:
    void Wake() override;
    void OnDisabled() override;
    void LateUpdate() override;

private:
    void ChangeTo(const Ref<VirtualCamera>& next);
    void Show(const CameraView& view);

    Ref<Camera> _camera;
    Ref<VirtualCamera> _live;
    std::optional<CameraView> _shown;
    // A blend begins at the camera before, which goes on moving, or at a view that stands still.
    Ref<VirtualCamera> _leaving;
    CameraView _from;
    float _blendTime = 0, _blended = 0;
};
