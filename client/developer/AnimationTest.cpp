/*
 * Describes the fields of AnimationTest by name and adds no behaviour.
 */
#include "client/developer/AnimationTest.h"

#include "engine/animation/AnimationClip.h"

DESCRIBE(AnimationTest, root, gender, skinColor, clip, index)
