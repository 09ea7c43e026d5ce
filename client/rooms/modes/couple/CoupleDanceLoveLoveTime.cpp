/*
 * Describes a stage title that adds only a named way to play it.
 */
#include "client/rooms/modes/couple/CoupleDanceLoveLoveTime.h"

DESCRIBE(CoupleDanceLoveLoveTime)
