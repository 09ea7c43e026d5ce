#pragma once

#include "engine/render/Sprite.h"
#include "engine/ui/Graphic.h"

// A sprite, or a plain rectangle of its colour when it has none.
class Image : public Graphic {
    COMPONENT(Image, Graphic)
public:
    enum class Type {
        Simple,
        Sliced, // the border of the sprite keeps its size, the rest is stretched
        Tiled,  // repeated from the lower left corner
        Filled, // only a part of it: a gauge
    };
    enum class FillMethod {
        Horizontal, // from the left
        Vertical,   // from the bottom
        Radial,     // clockwise, from the top
    };

    const Shared<Sprite>& GetSprite() const { return _sprite; }
    void SetSprite(Shared<Sprite> sprite);
    // Is shown in its place while the widget that it belongs to is pressed or can't be used. It doesn't go into copies.
    void SetStateSprite(Shared<Sprite> sprite);
    Type GetImageType() const { return _type; }
    void SetImageType(Type type);
    float FillAmount() const { return _fillAmount; }
    void SetFillAmount(float amount); // 0 to 1
    void SetNativeSize();             // that of the sprite in the interface

    Shared<Texture> GetTexture() const override { return Shown() ? Shown()->texture : nullptr; }
    void Fill(Geometry& geometry) const override;

private:
    const Shared<Sprite>& Shown() const { return _stateSprite ? _stateSprite : _sprite; }
    Rect DrawnRectangle() const;

    Shared<Sprite> _sprite, _stateSprite;
    Type _type = Type::Simple;
    FillMethod _fillMethod = FillMethod::Horizontal;
    bool _isFillReversed = false;
    // It keeps the aspect of the sprite: centred in the rectangle, or covering all of it, so that some lies outside.
    bool _preservesAspect = false, _covers = false;
    float _fillAmount = 1;
};
DESCRIBED_ENUM(Image::Type)
DESCRIBED_ENUM(Image::FillMethod)
