/*
 * Puts a sprite into an image and switches the image's object on or off to match.
 */
#include "client/ui/widgets/ImageUtility.h"

#include "engine/render/Sprite.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"

void ImageUtility::ShowSprite(const Ref<Image>& image, Shared<Sprite> sprite) {
    // Tested before the move below, after which `sprite` may be empty.
    image->GetObject().SetActive(sprite != nullptr);
    image->SetSprite(std::move(sprite));
}
