#pragma once

#include "engine/core/Object.h"

class Image;
class Sprite;

namespace ImageUtility {

// Without a sprite an image would be a white square: its object goes, until there is one.
void ShowSprite(const Ref<Image>& image, Shared<Sprite> sprite);

} // namespace ImageUtility
