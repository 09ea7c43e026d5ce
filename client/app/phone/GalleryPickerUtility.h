#pragma once

#include "engine/core/Action.h"
#include "engine/core/Asset.h"

#include <string>

class Texture;

namespace GalleryPickerUtility {

// The width and height are those of the picture before it was resized.
using LoadTextureCallback = Action<void(Shared<Texture> texture, int orgWidth, int orgHeight)>;

// Lets the player choose one of his pictures. A second call takes the place of the first: only its callbacks hear the
// answer.
void OpenGallery(LoadTextureCallback loadTextureCallback, Action<void(std::string error)> errorCallback,
                 Action<void()> cancelCallback, bool isCrop = false, bool isResize = false, float resizeWidth = 512,
                 float resizeHeight = 512);

} // namespace GalleryPickerUtility
