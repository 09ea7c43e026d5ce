/*
 * Sets the world rotation, not the local one, back in every Update.
 */
#include "client/ui/motion/RotateLock.h"

DESCRIBE(RotateLock)

void RotateLock::Update() {
    CommonBehaviour::Update();
    GetTransform().SetRotation({});
}
