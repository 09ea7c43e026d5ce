/*
 * Multiplies the scale kept in Wake, not the current one, so that repeated changes don't pile up;
 * a ratio of 1.25 enlarges it, 0.9 leaves it as laid out.
 */
#include "client/app/screen/ScreenResolutionScaler.h"

#include "client/app/screen/CameraManager.h"

DESCRIBE(ScreenResolutionScaler, _baseRate)

void ScreenResolutionScaler::Wake() {
    CommonBehaviour::Wake();
    _origineScale = GetTransform().LocalScale();
}

void ScreenResolutionScaler::Update() {
    CommonBehaviour::Update();
    float value = CameraManager::CurrentResolutionRatio() / CameraManager::OrginalResolutionsRatio();
    if (value == _prevValue) return;
    _prevValue = value;
    GetTransform().SetLocalScale(value > 1 ? _origineScale * value * _baseRate : _origineScale);
}
