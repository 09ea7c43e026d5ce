#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Asset.h"

class TranslationSpriteAsset;

// Spare: no screen uses it yet.
// Shows a picture with writing in it, in the language that the options have when the object is made.
class TranslationSprite : public CommonBehaviour {
    COMPONENT(TranslationSprite, CommonBehaviour)
protected:
    void Wake() override;

private:
    Shared<TranslationSpriteAsset> _traslationResource;
};
