#pragma once

#include "engine/render/Geometry.h"
#include "engine/render/Renderer.h"
#include "engine/render/Sprite.h"

// A picture in the world. Its pivot lies on the object's place.
class SpriteRenderer : public Renderer {
    COMPONENT(SpriteRenderer, Renderer)
public:
    const Shared<Sprite>& GetSprite() const { return _sprite; }
    void SetSprite(Shared<Sprite> sprite);
    Color GetColor() const { return _color; }
    void SetColor(Color color) { _color = color; }
    Vector2 Size() const;       // in units of the world, before the object's scale
    void SetSize(Vector2 size); // stretches the picture; 0: its own size

    Bounds WorldBounds() const override;
    DrawKind Kind() const override { return DrawKind::Flat; }
    void Draw(GraphicsDevice& device, const Camera& camera) override;

protected:
    void OnFieldsSet() override;

private:
    Rect Place() const;

    Shared<Sprite> _sprite;
    Color _color;
    Vector2 _size;
    Geometry _geometry;
    bool _isFilled = false;
};
