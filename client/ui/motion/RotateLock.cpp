#include "client/ui/motion/RotateLock.h"

#include "engine/core/Vector.h"

DESCRIBE(RotateLock)

void RotateLock::Update() {
    CommonBehaviour::Update();
    GetTransform().SetRotation({});
}
