#pragma once

#include "client/app/screen/UICamera.h"
#include "client/base/CommonBehaviour.h"

class Canvas;
class CanvasCamera;
class Renderer;

// Puts a popup with all its canvases and figures above everything that the scene shows. Their order among each other
// stays as it was laid out.
class SortingLayerController : public CommonBehaviour {
    COMPONENT(SortingLayerController, CommonBehaviour)
public:
    void SetLayer();                  // each time the popup opens
    void RemoveAllSortingLayerInfo(); // the scene forgets how high it stands
    const std::string& SortingLayerName() const { return _sortingLayerName; }

protected:
    void Start() override;
    void OnDestroyed() override;

private:
    struct CachingData {
        int layer = 0, Order = 0;
    };
    template <class T> void Place(T& part, int layer, int baseOrder);
    void MoveToCamera(const Ref<Renderer>& figure);

    bool _playOnStart = true;
    UICameraLayer _uiCameraLayer = UICameraLayer::None; // where figures must be for the camera that shows them
    std::string _sortingLayerName = "Forward";
    bool _fixLayerAndOrder = false; // everything stays on the layer and the order that it was given
    std::vector<Ref<Canvas>> _canvas;
    std::vector<Ref<Renderer>> _spriteRenderer, _particleSystemRenderer;
    std::vector<Ref<Renderer>> _meshRenderer; // these only change their camera
    std::vector<Ref<CanvasCamera>> _canvasCameras;
    bool _isDone = false;
    std::unordered_map<Ref<Component>, CachingData> _cachingData; // as they were laid out
};
