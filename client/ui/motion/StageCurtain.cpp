/*
 * Takes all layers from the object camera while curtains are enabled: the first one saves them,
 * the last one to go puts them back.
 */
#include "client/ui/motion/StageCurtain.h"

#include "client/app/screen/CameraManager.h"
#include "engine/render/Camera.h"

DESCRIBE(StageCurtain)

static int curtains = 0;
static uint32_t layersBehind = 0;

void StageCurtain::OnEnabled() {
    CommonBehaviour::OnEnabled();
    const auto& cameras = CameraManager::Instance();
    // The count comes first so that it rises without cameras too, as OnDisabled lowers it every
    // time. A second curtain mustn't save, or it would store the 0.
    if (curtains++ > 0 || !cameras) return;
    layersBehind = cameras->ObjectCamera()->Layers();
    cameras->ObjectCamera()->SetLayers(0);
}

void StageCurtain::OnDisabled() {
    CommonBehaviour::OnDisabled();
    const auto& cameras = CameraManager::Instance();
    if (--curtains == 0 && cameras) cameras->ObjectCamera()->SetLayers(layersBehind);
}
