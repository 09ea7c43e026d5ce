/*
 * Describes the two events by name, which the pointer handlers raise directly.
 */
#include "engine/ui/PointerEvents.h"

DESCRIBE(PointerEvents, onDown, onUp)
