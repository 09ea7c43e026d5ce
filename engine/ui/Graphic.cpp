#include "engine/ui/Graphic.h"

#include "engine/scene/SceneObject.h"

DESCRIBE(Graphic, (_color, Key("color")), (_isTouchable, Key("touchable")), (_material, Key("material")))

void Graphic::MarkChanged() {
    _shape.isValid = false;
    _shape.textures.clear(); // or a hidden graphic would keep the picture that it had last
    GetObject().MarkChanged();
}

void Graphic::OnEnabled() {
    GetRect(); // an error on an object without one, where it could never be seen
    MarkChanged();
}

void Graphic::SetColor(Color color) {
    if (_color == color) return;
    _color = color;
    MarkChanged();
}

void Graphic::SetTint(Color tint) {
    if (_tint == tint) return;
    _tint = tint;
    GetObject().MarkChanged();
}

bool Graphic::IsHit(Vector2 local) const { return GetRect().GetRectangle().Contains(local); }
