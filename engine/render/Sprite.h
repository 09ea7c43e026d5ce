#pragma once

#include "engine/core/Describe.h"
#include "engine/core/Vector.h"
#include "engine/render/Texture.h"

// A part of a texture, with what is needed to place it. Its path leads to a picture ("UI/Background") or into an atlas
// ("UI/Icons/close").
class Sprite : public Asset {
public:
    RECORD(Sprite)
    Sprite() = default;
    explicit Sprite(Shared<Texture> texture) : texture(std::move(texture)) { UseWholeTexture(); }
    void UseWholeTexture() {
        rect = {0, 0, static_cast<float>(texture->Width()), static_cast<float>(texture->Height())};
    }

    Shared<Texture> texture;
    Rect rect;                 // in pixels, from the lower left corner of the texture
    Vector2 pivot{0.5f, 0.5f}; // a fraction of the rectangle
    Vector4 border;            // left, top, right, bottom: what keeps its size when the sprite is stretched
    Vector4 outset;            // how far a glow or shadow reaches beyond the place that an image gives it
    float pixelsPerUnit = 100; // of the world, which is as long as 100 units of the interface

    Vector2 Size() const { return rect.Size(); }
    float InterfaceUnitsPerPixel() const { return 100 / pixelsPerUnit; }
    Vector2 InterfaceSize() const { // without the outset
        return (rect.Size() - Vector2{outset.x + outset.z, outset.y + outset.w}) * InterfaceUnitsPerPixel();
    }
    // Fills the place. The border keeps its size, of so many units for a pixel, as long as there is room for it.
    void AddTo(class Geometry& geometry, const Rect& place, Color32 color, float unitsPerPixel = 1) const;
};
