#pragma once

#include "engine/ui/Graphic.h"

// A texture as it is: a photo, or what a camera draws.
class RawImage : public Graphic {
    COMPONENT(RawImage, Graphic)
public:
    void SetTexture(Shared<Texture> texture);
    void SetTextureRect(const Rect& part); // that is shown, as fractions
    void SetNativeSize();

    Shared<Texture> GetTexture() const override { return _texture; }
    void Fill(Geometry& geometry) const override;

private:
    Shared<Texture> _texture;
    Rect _textureRect{0, 0, 1, 1};
};
