#pragma once

#include "client/base/CommonBehaviour.h"

class FreeLook;

// The camera of a room in three dimensions: it goes around a dancer, and two fingers change how near he is.
class GameRoomVirtualCameraController : public CommonBehaviour {
    COMPONENT(GameRoomVirtualCameraController, CommonBehaviour)
public:
    bool IsFixedCamera() const { return _isFixedCamera; }
    void SetFixedCamera(bool isFixedCamera) { _isFixedCamera = isFixedCamera; }
    int CurrentFollwAndLookatSlotIndex() const { return _slotIndex; }
    void SetFollwAndLookat(int slotIndex, const Ref<Transform>& lookAt, const Ref<Transform>& follow);
    bool IsAxis() const; // the player turns it now

protected:
    void Wake() override;
    void LateUpdate() override;

private:
    void ZoomInOut(float touchDistance);

    Ref<FreeLook> _freeLook;
    float _minFov = 20, _maxFov = 60;
    float _zoomInOutThreshold = 10; // pixels that count as a movement
    float _fovZoomInOutRate = 2;
    int _slotIndex = 0;
    bool _isFixedCamera = false;
    std::optional<float> _preTouchDistance; // none while no two fingers lie there
};
