/*
 * Gives the canvas its camera as it wakes, and derives its distance from its sorting; without a
 * CameraManager it stays unbound.
 */
#include "client/app/screen/CanvasCamera.h"

#include "client/app/screen/CameraManager.h"
#include "client/base/CommonUtility.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"

DESCRIBE(CanvasCamera, _cameraType)

void CanvasCamera::Wake() {
    CommonBehaviour::Wake();
    SetCanvasCamera();
}

void CanvasCamera::SetCanvasCamera() {
    _canvas = GetComponent<Canvas>();
    if (!_canvas || !CameraManager::Instance()) return;
    _canvas->SetCamera(CameraManager::Instance()->GetCamera(_cameraType));
    RefreshCanvas();
}

void CanvasCamera::RefreshCanvas() {
    if (!_canvas) return;
    int depth = _canvas->SortingOrder() + CommonUtility::GetSortingLayerIndex(_canvas->SortingLayerName());
    // What sorts higher lies nearer: a sum of -20 gives distance 20, one of -19 gives 19.
    _canvas->SetPlaneDistance(static_cast<float>(-depth));
}
