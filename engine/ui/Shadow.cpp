#include "engine/ui/Shadow.h"

#include "engine/scene/SceneObject.h"

DESCRIBE(Shadow, (_color, Key("color")), (_distance, Key("distance")))
DESCRIBE(Outline)

void Shadow::SetColor(Color color) {
    if (_color == color) return;
    _color = color;
    GetObject().MarkChanged();
}

void Shadow::OnFieldsSet() { GetObject().MarkChanged(); }

// Diagonal copies stand a little nearer, so that the line is equally thick everywhere.
Vector2 Outline::CopyOffset(int copy) const {
    constexpr float d = 0.7071f;
    static constexpr Vector2 directions[] = {{1, 0}, {d, d}, {0, 1}, {-d, d}, {-1, 0}, {-d, -d}, {0, -1}, {d, -d}};
    return Distance() * directions[copy];
}
