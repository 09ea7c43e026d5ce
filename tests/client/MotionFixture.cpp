/*
 * Holds the DESCRIBE of the MotionEar component with its Hear.
 */
#include "tests/client/MotionFixture.h"

DESCRIBE(MotionEar, Hear)
