/*
 * Describes the one-handed battle, whose single override stands in the header.
 */
#include "client/rooms/modes/battle/RidUvevO_DanceBattle.h"

DESCRIBE(RidUvevO_DanceBattle)
