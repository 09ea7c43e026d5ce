#pragma once

#include "client/app/screen/UICamera.h"
#include "client/base/DontDestroyOnLoadObject.h"

class Camera;
class CameraBrain;

// The cameras that stay through all scenes: three for the interface, which is laid out for 16:9, and one for the 3D
// scene. On screens that are higher than that the interface keeps its width and gains height.
class CameraManager : public DontDestroyOnLoadObject<CameraManager> {
    COMPONENT(CameraManager, DontDestroyOnLoadObject<CameraManager>)
public:
    const Ref<Camera>& UIDefaultUICamera() const { return _uiDefaultCamera; }
    const Ref<Camera>& UIForwardUICamera() const { return _uiForwardCamera; }
    const Ref<Camera>& UITopCamera() const { return _uiTopCamera; }
    const Ref<Camera>& ObjectCamera() const { return _objectCamera; }
    Ref<Camera> GetCamera(UICameraType type) const;

    static std::string GetCameraLayerName(UICameraLayer layer);
    static int GetCameraLayerIndex(UICameraLayer layer); // the object layer of that name

    // Whether virtual cameras move the object camera.
    void SetActiveCameraBrain(bool isActive);
    void ResetInGameCamera();
    void RefreshScreenSize(); // tells everybody
    void RefreshCameraSize();

    static float CurrentResolutionRatio(); // height by width
    static constexpr float OrginalResolutionsRatio() { return 9.0f / 16; }

protected:
    void Start() override;
    void Update() override;

private:
    static constexpr float BaseScreenOrtho = 6.4f; // half the height that the interface sees on 16:9

    Ref<Camera> _uiDefaultCamera, _uiForwardCamera, _uiTopCamera, _objectCamera;
    Ref<CameraBrain> _cameraBrain;
    float _prevResolutionRatio = 0;
};
