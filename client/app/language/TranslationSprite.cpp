/*
 * Sets the image on its object to the sprite of the current language once, on waking.
 */
#include "client/app/language/TranslationSprite.h"

#include "client/app/language/TranslationAsset.h"
#include "engine/ui/Image.h"

DESCRIBE(TranslationSprite, _traslationResource)

void TranslationSprite::Wake() {
    CommonBehaviour::Wake();
    if (Ref<Image> image = GetComponent<Image>(); image && _traslationResource)
        image->SetSprite(_traslationResource->GetSprite());
}
