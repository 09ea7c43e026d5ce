/*
 * Draws a sprite from geometry that is kept between frames. A new sprite, a new size or freshly
 * set fields clear _isFilled, and the next Draw builds the quads again; colour and transform are
 * passed with each draw and need no rebuilding.
 */
#include "engine/render/SpriteRenderer.h"

#include "engine/render/GraphicsDevice.h"
#include "engine/scene/SceneObject.h"

DESCRIBE(SpriteRenderer, (_sprite, Key("sprite")), (_color, Key("color")), (_size, Key("size")))

void SpriteRenderer::OnFieldsSet() {
    Base::OnFieldsSet();
    _isFilled = false;
}

void SpriteRenderer::SetSprite(Shared<Sprite> sprite) {
    if (_sprite == sprite) return;
    _sprite = std::move(sprite);
    _isFilled = false;
}

void SpriteRenderer::SetSize(Vector2 size) {
    if (_size == size) return;
    _size = size;
    _isFilled = false;
}

Vector2 SpriteRenderer::Size() const {
    // A sprite 200 pixels wide at 100 pixels per unit is 2 units wide.
    return _size != Vector2() || !_sprite ? _size : _sprite->Size() / _sprite->pixelsPerUnit;
}

Rect SpriteRenderer::Place() const {
    // A size of 2 by 1 with its pivot at the middle puts the corner at (-1, -0.5), so the pivot
    // falls on the origin.
    Vector2 size = Size(), corner = _sprite ? -(size * _sprite->pivot) : Vector2();
    return {corner.x, corner.y, size.x, size.y};
}

Bounds SpriteRenderer::WorldBounds() const {
    Rect place = Place();
    return GetTransform().LocalToWorld().Box({place.Center(), place.Size()});
}

void SpriteRenderer::Draw(GraphicsDevice& device, const Camera&) {
    if (!_sprite) return;
    if (!_isFilled) {
        _geometry.Clear();
        // White, because the tint below brings the colour.
        _sprite->AddTo(_geometry, Place(), {255, 255, 255}, 1 / _sprite->pixelsPerUnit);
        _geometry.MarkChanged();
        _isFilled = true;
    }
    device.Draw(_geometry, 0, static_cast<uint32_t>(_geometry.indices.size()),
                {.transform = GetTransform().LocalToWorld(),
                 .texture = _sprite->texture.get(),
                 .material = SharedMaterial().get(),
                 .tint = _color});
}
