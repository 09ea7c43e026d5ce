/*
 * Switches the light off and on again at its new place, so it restarts.
 */
#include "client/rhythm/touch/pop/PopStarTrackingNoteEffect.h"

DESCRIBE(PopStarTrackingNoteEffect)

void PopStarTrackingNoteEffect::SetJudgeMentEffect(Vector2 effectPosition) {
    Clear();
    GetTransform().SetPosition(Vector3(effectPosition));
    GetObject().SetActive(true);
}
