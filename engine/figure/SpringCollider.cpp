/*
 * Ties the colliders' fields to keys; the sphere adds none.
 */
#include "engine/figure/SpringCollider.h"

DESCRIBE(SpringCollider, (_radius, Key("radius")))
DESCRIBE(SpringSphereCollider)
DESCRIBE(SpringCapsuleCollider, (_end, Key("end")))
