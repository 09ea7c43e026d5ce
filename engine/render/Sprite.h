#pragma once

#include "engine/core/Vector.h"
#include "engine/render/Texture.h"

// A part of a texture, with what is needed to place it.
class Sprite : public Asset {
public:
    Sprite() = default;
    explicit Sprite(Shared<Texture> texture) : texture(std::move(texture)) {
        rect = {0, 0, static_cast<float>(this->texture->Width()), static_cast<float>(this->texture->Height())};
    }

    Shared<Texture> texture;
    Rect rect;                  // in pixels, from the lower left corner of the texture
    Vector2 pivot{0.5f, 0.5f};  // a fraction of the rectangle
    Vector4 border;             // left, top, right, bottom: what keeps its size when the sprite is stretched
    float pixelsPerUnit = 100;  // of the world; the interface shows a pixel as a unit

    Vector2 Size() const { return rect.Size(); }
};
