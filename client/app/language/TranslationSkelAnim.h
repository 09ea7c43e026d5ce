#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Asset.h"

class TranslationSkeletonAsset;

// Spare: no screen uses it yet.
// Gives the skeletal animation on its object the data of the language, once.
class TranslationSkelAnim : public CommonBehaviour {
    COMPONENT(TranslationSkelAnim, CommonBehaviour)
protected:
    void Wake() override;

private:
    Shared<TranslationSkeletonAsset> _traslationResource;
};
