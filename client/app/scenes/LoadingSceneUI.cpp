/*
 * Gives the image a random sprite on waking; with an empty list the image stays unchanged.
 */
#include "client/app/scenes/LoadingSceneUI.h"

#include "engine/core/Random.h"
#include "engine/ui/Image.h"

DESCRIBE(LoadingSceneUI, _randomChangeImage, _randomSpriteList)

void LoadingSceneUI::Wake() {
    CommonBehaviour::Wake();
    if (!_randomSpriteList.empty()) _randomChangeImage->SetSprite(Random::Pick(_randomSpriteList));
}
