/*
 * Describes Hear in a single source file, so that templates can name it as a handler.
 */
#include "tests/ui/MotionFixture.h"

DESCRIBE(MotionEar, Hear)
