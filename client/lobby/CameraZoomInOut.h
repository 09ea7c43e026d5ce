#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"

class Camera;
struct Touch;

// Spare: no screen uses it yet.
// Lets the player move over a scene with one finger, and closer or away with two. Fingers that begin on the interface
// don't count.
class CameraZoomInOut : public CommonBehaviour {
    COMPONENT(CameraZoomInOut, CommonBehaviour)
public:
    bool IsActiveCameraZoomInOut() const { return IsEnabled(); }
    void CancelZoomInOut(); // what the fingers do now no longer counts
    void ResetPosition();
    void ResetZoomInOut();
    Vector2 ConvertTouchPosition(Vector2 position) const; // from pixels to BaseScreenResolution

protected:
    void Wake() override;
    void LateUpdate() override;

private:
    void OneTouch(const Touch& touch);
    void TwoTouches(const Touch& first, const Touch& second);
    void CameraMove(Vector2 touchPos);
    void ZoomInOut(Vector2 touchPos1, Vector2 touchPos2);
    void UpdateMovePosition(Vector3 position);

    Ref<Transform> _cameraParent; // what moves; the camera itself when there is none
    Ref<Camera> _targetCamera;    // the main one when there is none
    Vector2 BaseScreenResolution{1280, 720};

    float _moveThreshold = 10, _moveRate = 0.1f;
    Vector3 _movePositionDefault, _movePositionMin, _movePositionMax; // on a screen of the base's proportions

    float _zoomInOutThreshold = 10;
    float _fovZoomInOutRate = 2, _fovDefault = 70, _fovMin = 50, _fovMax = 90;
    float _orthographicSizeZoomInOutRate = 0.5f, _orthographicSizeDefault = 6;
    float _orthographicSizeMin = 3, _orthographicSizeMax = 6;

    Vector2 _preMovePosition;
    float _preTouchDistance = 0;
    bool _isValidMove = false, _isValidZoomInOut = false;
};
