/*
 * Draws a chosen part of a texture over the whole rectangle of its object. The setters mark the
 * graphic as changed only when the value differs, so setting the same one again costs no redraw.
 */
#include "engine/ui/RawImage.h"

#include "engine/scene/SceneObject.h"

DESCRIBE(RawImage, (_texture, Key("texture")), (_textureRect, Key("textureRect")))

void RawImage::SetTexture(Shared<Texture> texture) {
    if (_texture == texture) return;
    _texture = std::move(texture);
    MarkChanged();
}

void RawImage::SetTextureRect(const Rect& part) {
    if (_textureRect == part) return;
    _textureRect = part;
    MarkChanged();
}

void RawImage::SetNativeSize() {
    if (!_texture) return;
    // The texture rectangle holds fractions: half the width of a texture of 512 pixels makes the
    // object 256 wide.
    GetRect().SetWidth(_texture->Width() * _textureRect.width);
    GetRect().SetHeight(_texture->Height() * _textureRect.height);
}

void RawImage::Fill(Geometry& geometry) const {
    geometry.AddQuad(GetRect().GetRectangle(), _textureRect, Color32(GetColor()));
}
