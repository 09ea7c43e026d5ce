/*
 * Takes the fading of RandomAlpha over to renderers: the alpha goes into the `_Color` of each
 * material, whose other channels stay as they are.
 */
#include "client/ui/motion/RandomAlphaObject.h"

#include "engine/render/Renderer.h"

DESCRIBE(RandomAlphaObject, _alphaObjectList)

void RandomAlphaObject::SetAlpha(float alpha) {
    for (const Ref<Renderer>& renderer : _alphaObjectList) {
        if (!renderer) continue;
        Material& material = renderer->GetMaterial();
        material.SetColor("_Color", material.GetColor().WithAlpha(alpha));
    }
}
