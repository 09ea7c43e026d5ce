/*
 * Compares each entry with the direction; if several match, the last one's material stays on the
 * renderer.
 */
#include "client/rhythm/stage/ChangeMaterialObject.h"

DESCRIBE(MaterialChange, _playType, _newMaterial)
DESCRIBE(ChangeMaterialObject, _renderer, _materials)

void ChangeMaterialObject::ObjectAction(StageDirectionPlayType type) {
    for (const MaterialChange& change : _materials)
        if (change._playType == type && _renderer) _renderer->SetSharedMaterial(change._newMaterial);
}
