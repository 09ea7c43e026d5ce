/*
 * Swaps in the skeleton data of the current language on waking. Where there is none, the graphic
 * keeps the data it has.
 */
#include "client/app/language/TranslationSkelAnim.h"

#include "client/app/language/TranslationAsset.h"
#include "engine/animation/SkeletonGraphic.h"

DESCRIBE(TranslationSkelAnim, _traslationResource)

void TranslationSkelAnim::Wake() {
    CommonBehaviour::Wake();
    Ref<SkeletonGraphic> graphic = GetComponent<SkeletonGraphic>();
    Shared<SkeletonData> data = _traslationResource ? _traslationResource->GetSkeletonData() : nullptr;
    if (graphic && data) graphic->SetData(std::move(data));
}
