/*
 * Holds the lasting cameras and fits the interface to the shape of the screen. Update compares the
 * ratio with the last one in each frame; a change goes through RefreshScreenSize, which informs
 * ScreenSizeChecker and then resizes the three interface cameras. The object camera is left out of
 * this and is only put back by ResetInGameCamera.
 */
#include "client/app/screen/CameraManager.h"

#include "client/app/screen/ScreenSizeChecker.h"
#include "client/base/CommonUtility.h"
#include "engine/app/Screen.h"
#include "engine/camera/CameraBrain.h"
#include "engine/render/Camera.h"
#include "engine/scene/Layers.h"

DESCRIBE(CameraManager, _uiDefaultCamera, _uiForwardCamera, _uiTopCamera, _objectCamera, _cameraBrain)

std::string CameraManager::GetCameraLayerName(UICameraLayer layer) {
    switch (layer) {
    case UICameraLayer::Default: return "DefaultCameraLayer";
    case UICameraLayer::Forward: return "ForardCameraLayer";
    case UICameraLayer::Top: return "TopCameraLayer";
    default: return "";
    }
}

int CameraManager::GetCameraLayerIndex(UICameraLayer layer) { return Layers::Index(GetCameraLayerName(layer)); }

Ref<Camera> CameraManager::GetCamera(UICameraType type) const {
    switch (type) {
    case UICameraType::UIDefaultCamera: return _uiDefaultCamera;
    case UICameraType::UIForwardCamera: return _uiForwardCamera;
    case UICameraType::UITopCamera: return _uiTopCamera;
    case UICameraType::ObjectCamera: return _objectCamera;
    default: return nullptr;
    }
}

float CameraManager::CurrentResolutionRatio() { return Screen::Size().y / Screen::Size().x; }

void CameraManager::Start() {
    DontDestroyOnLoadObject::Start();
    SetActiveCameraBrain(false);
    for (const Ref<Camera>& camera : {_uiDefaultCamera, _uiForwardCamera, _uiTopCamera})
        camera->SetClipPlanes(CommonUtility::CameraNear, CommonUtility::CameraFar);
}

void CameraManager::Update() {
    DontDestroyOnLoadObject::Update();
    // The stored ratio starts at 0, so the first frame refreshes too. A new size of the same shape
    // does nothing.
    if (CurrentResolutionRatio() != _prevResolutionRatio) RefreshScreenSize();
}

void CameraManager::RefreshScreenSize() {
    _prevResolutionRatio = CurrentResolutionRatio();
    ScreenSizeChecker::ScreenSizeChangeAction(_prevResolutionRatio);
    RefreshCameraSize();
}

void CameraManager::RefreshCameraSize() {
    // On 4:3 the ratio is 0.75 against 0.5625, so the size grows by a third to about 8.53 and the
    // visible width stays the same. On 2:1 the factor would be 0.89; the lower bound of 1 keeps
    // 6.4, and more is seen at the sides.
    float size = BaseScreenOrtho * std::max(1.0f, CurrentResolutionRatio() / OrginalResolutionsRatio());
    for (const Ref<Camera>& camera : {_uiDefaultCamera, _uiForwardCamera, _uiTopCamera})
        camera->SetOrthographicSize(size);
}

void CameraManager::SetActiveCameraBrain(bool isActive) {
    if (_cameraBrain) _cameraBrain->SetEnabled(isActive);
}

void CameraManager::ResetInGameCamera() {
    // Goes first, so that no virtual camera moves the object camera away from the values set
    // below.
    SetActiveCameraBrain(false);
    _objectCamera->GetTransform().SetPosition({});
    _objectCamera->GetTransform().SetRotation({});
    _objectCamera->SetFieldOfView(60);
}
