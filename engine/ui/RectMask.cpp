#include "engine/ui/RectMask.h"

#include "engine/scene/SceneObject.h"

DESCRIBE(RectMask, (_fade, Key("fade")))

void RectMask::SetFade(Vector2 fade) {
    if (_fade == fade) return;
    _fade = fade;
    GetObject().MarkChanged();
}

void RectMask::OnFieldsSet() { GetObject().MarkChanged(); }
