/*
 * Describes the one-handed crew battle, which inherits its course unchanged.
 */
#include "client/rooms/modes/legendcrew/RidUvevO_LegendCrewDanceBattle.h"

DESCRIBE(RidUvevO_LegendCrewDanceBattle)
