/*
 * Moves a camera with one finger and zooms it with two. LateUpdate picks the gesture by the number
 * of touches in the frame. Positions are first scaled to BaseScreenResolution, so the thresholds
 * don't depend on the screen's pixels. Both gestures remember the last position or distance that
 * counted, and UpdateMovePosition keeps the camera within limits that follow screen and zoom.
 */
#include "client/lobby/CameraZoomInOut.h"

#include "client/base/CommonUtility.h"
#include "engine/app/Screen.h"
#include "engine/core/Clock.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/ui/EventSystem.h"

DESCRIBE(CameraZoomInOut, _cameraParent, _targetCamera, BaseScreenResolution, _moveThreshold, _moveRate,
         _movePositionDefault, _movePositionMin, _movePositionMax, _zoomInOutThreshold, _fovZoomInOutRate, _fovDefault,
         _fovMin, _fovMax, _orthographicSizeZoomInOutRate, _orthographicSizeDefault, _orthographicSizeMin,
         _orthographicSizeMax)

void CameraZoomInOut::Wake() {
    CommonBehaviour::Wake();
    // The camera comes first: the parent may fall back on its transform, and ResetPosition reads
    // its orthographic size for the limits.
    if (!_targetCamera) _targetCamera = Camera::Main();
    if (!_cameraParent) _cameraParent = _targetCamera->GetTransform();
    ResetPosition();
}

void CameraZoomInOut::ResetPosition() { UpdateMovePosition(_movePositionDefault); }

void CameraZoomInOut::ResetZoomInOut() {
    _targetCamera->SetOrthographicSize(_orthographicSizeDefault);
    _targetCamera->SetFieldOfView(_fovDefault);
}

void CameraZoomInOut::CancelZoomInOut() { _isValidMove = _isValidZoomInOut = false; }

Vector2 CameraZoomInOut::ConvertTouchPosition(Vector2 position) const {
    const Vector2 screen = Screen::Size();
    return {position.x * BaseScreenResolution.x / screen.x, position.y * BaseScreenResolution.y / screen.y};
}

// ---- Fingers

void CameraZoomInOut::LateUpdate() {
    CommonBehaviour::LateUpdate();
    const std::vector<Touch>& touches = Input::Touches();
    if (touches.empty()) CancelZoomInOut();
    if (touches.size() == 1) OneTouch(touches[0]);
    if (touches.size() == 2) TwoTouches(touches[0], touches[1]);
}

void CameraZoomInOut::OneTouch(const Touch& touch) {
    // When one of two fingers lifts, the other doesn't begin again and _isValidMove is false, so
    // the camera stays put until a new touch.
    _isValidZoomInOut = false;
    if (touch.phase == TouchPhase::Began) {
        _isValidMove = !EventSystem::IsPointerOverUI(touch.finger);
        _preMovePosition = ConvertTouchPosition(touch.position);
    } else if (touch.IsOver()) {
        _isValidMove = false;
    } else if (_isValidMove) {
        CameraMove(ConvertTouchPosition(touch.position));
    }
}

void CameraZoomInOut::TwoTouches(const Touch& first, const Touch& second) {
    _isValidMove = false;
    const Vector2 place1 = ConvertTouchPosition(first.position), place2 = ConvertTouchPosition(second.position);
    if (first.phase != TouchPhase::Began && second.phase != TouchPhase::Began) {
        if (_isValidZoomInOut) ZoomInOut(place1, place2);
        return;
    }
    auto isOnInterface = [](const Touch& touch) {
        return touch.phase == TouchPhase::Began && EventSystem::IsPointerOverUI(touch.finger);
    };
    // A new pair only sets the starting distance; zooming waits for a later frame. A finger that
    // was already down isn't tested against the interface.
    _isValidZoomInOut = !isOnInterface(first) && !isOnInterface(second);
    _preTouchDistance = (place1 - place2).Length();
}

// ---- What they do

void CameraZoomInOut::CameraMove(Vector2 touchPos) {
    // A finger going 20 to the right gives x = -20; at a rate of 0.1 and 0.02 s a frame, the
    // camera's x falls by 0.04.
    Vector2 delta = _preMovePosition - touchPos;
    // Below the threshold _preMovePosition stays as it is, so slow drags add up until they count.
    if (delta.Length() < _moveThreshold) return;
    _preMovePosition = touchPos;
    delta = delta * (_moveRate * Clock::DeltaTime());
    UpdateMovePosition(_cameraParent->LocalPosition() + Vector3{delta.x, 0, 2 * delta.y});
}

void CameraZoomInOut::ZoomInOut(Vector2 touchPos1, Vector2 touchPos2) {
    const float distance = (touchPos1 - touchPos2).Length(), closer = _preTouchDistance - distance;
    if (std::abs(closer) < _zoomInOutThreshold) return;
    _preTouchDistance = distance;
    // Fingers drawn together from 300 to 250 give 50, which is 1 in a frame of 0.02 s: the size
    // grows by 0.5, or the field of view by 2.
    const float change = closer * Clock::DeltaTime();
    if (!_targetCamera->IsOrthographic()) {
        const float fov = _targetCamera->FieldOfView() + change * _fovZoomInOutRate;
        return _targetCamera->SetFieldOfView(std::clamp(fov, _fovMin, _fovMax));
    }
    const float size = _targetCamera->OrthographicSize() + change * _orthographicSizeZoomInOutRate;
    _targetCamera->SetOrthographicSize(std::clamp(size, _orthographicSizeMin, _orthographicSizeMax));
    // The limits depend on the orthographic size, so the old position may now lie outside them.
    UpdateMovePosition(_cameraParent->LocalPosition());
}

// A narrower screen sees less, and so does a camera that has come closer: both may go further.
void CameraZoomInOut::UpdateMovePosition(Vector3 position) {
    const float ratio = Screen::Size().x / Screen::Size().y;
    const float baseRatio = BaseScreenResolution.x / BaseScreenResolution.y;
    const float closer = _orthographicSizeDefault - _targetCamera->OrthographicSize();
    // moreX equals the default size times baseRatio, less the present size times ratio. At size 3
    // on a 16:9 screen that is 6 * 1.78 - 3 * 1.78 = 5.33, and moreZ is 6. On a wider screen at
    // size 6 moreX is negative, and the limits draw in.
    const float moreX = _orthographicSizeDefault * (baseRatio - ratio) + closer * ratio, moreZ = 2 * closer;
    position.x = CommonUtility::MinMax(position.x, _movePositionMin.x - moreX, _movePositionMax.x + moreX);
    position.z = CommonUtility::MinMax(position.z, _movePositionMin.z - moreZ, _movePositionMax.z + moreZ);
    _cameraParent->SetLocalPosition(position);
}
