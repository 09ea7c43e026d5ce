/*
 * Lifts a group of parts above what the scene shows. SetLayer asks the scene for the highest order
 * on the named layer, adds the laid-out order of each part to it and reports the result to the
 * scene. The cache of laid-out values is also the list by which the scene is told to forget the
 * parts again.
 */
#include "client/app/screen/SortingLayerController.h"

#include "client/app/scenes/SceneBase.h"
#include "client/app/screen/CameraManager.h"
#include "client/app/screen/CanvasCamera.h"
#include "client/base/CommonUtility.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Layers.h"
#include "engine/ui/Canvas.h"

DESCRIBE(SortingLayerController, _playOnStart, _uiCameraLayer, _sortingLayerName, _fixLayerAndOrder, _canvas,
         _spriteRenderer, _particleSystemRenderer, _meshRenderer, _canvasCameras)

void SortingLayerController::Start() {
    CommonBehaviour::Start();
    if (_playOnStart && !_isDone) SetLayer();
}

void SortingLayerController::SetLayer() {
    // Keeps Start from placing everything a second time when the popup was opened before it.
    _isDone = true;
    int layer = Layers::SortingLayerId(_sortingLayerName);
    Ref<SceneBase> scene = SceneBase::Current();
    // Read once, before the loops: Place reports each part to the scene, and a base read in
    // between could already count parts of this popup.
    int baseOrder = _fixLayerAndOrder || !scene ? 0 : scene->GetMaxSortingOrder(layer);
    for (const Ref<Canvas>& canvas : _canvas) Place(*canvas, layer, baseOrder);
    for (const auto& renderers : {_spriteRenderer, _particleSystemRenderer})
        for (const Ref<Renderer>& renderer : renderers) {
            Place(*renderer, layer, baseOrder);
            MoveToCamera(renderer);
        }
    for (const Ref<Renderer>& renderer : _meshRenderer) MoveToCamera(renderer);
    for (const Ref<CanvasCamera>& canvas : _canvasCameras) canvas->RefreshCanvas();
}

template <class T> void SortingLayerController::Place(T& part, int layer, int baseOrder) {
    // Only the first placing stores the values, later ones find them. With a laid-out order of 2,
    // bases of 10 and then 30 give 12 and 32; read from the part itself, the second would be 42.
    const CachingData& own =
        _cachingData.try_emplace(&part, CachingData{part.SortingLayerId(), part.SortingOrder()}).first->second;
    part.SetSortingLayerId(_fixLayerAndOrder ? own.layer : layer);
    part.SetSortingOrder(baseOrder + own.Order);
    if (Ref<SceneBase> scene = SceneBase::Current())
        scene->AddSortingLayerAndOrder(&part.GetObject(), part.SortingLayerId(), part.SortingOrder());
}

void SortingLayerController::MoveToCamera(const Ref<Renderer>& figure) {
    if (_uiCameraLayer != UICameraLayer::None)
        CommonUtility::SetLayer(figure->GetObject(), CameraManager::GetCameraLayerIndex(_uiCameraLayer),
                                /*child=*/true);
}

void SortingLayerController::RemoveAllSortingLayerInfo() {
    Ref<SceneBase> scene = SceneBase::Current();
    if (!scene) return;
    for (const auto& [part, own] : _cachingData)
        if (part) scene->RemoveSortingLayerAndOrder(&part->GetObject());
}

void SortingLayerController::OnDestroyed() {
    RemoveAllSortingLayerInfo();
    CommonBehaviour::OnDestroyed();
}
