#include "engine/ui/Mask.h"

#include "engine/scene/SceneObject.h"

DESCRIBE(Mask, (_showsGraphic, Key("showsGraphic")))

void Mask::SetShowsGraphic(bool shows) {
    if (_showsGraphic == shows) return;
    _showsGraphic = shows;
    GetObject().MarkChanged();
}

void Mask::OnFieldsSet() { GetObject().MarkChanged(); }
