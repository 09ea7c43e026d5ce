/*
 * Turns the object to its target in the one update phase that `type` names, and leaves it alone
 * without a target.
 */
#include "client/ui/motion/ObjectLookAtTracker.h"

#include "engine/core/Vector.h"

DESCRIBE_ENUM(ObjectLookAtTracker::UpdateType, None, Update, FixedUpdate, LateUpdate)
DESCRIBE(ObjectLookAtTracker, target, type)

void ObjectLookAtTracker::LookAt(UpdateType now) {
    if (type == now && target) GetTransform().LookAt(target->Position());
}
