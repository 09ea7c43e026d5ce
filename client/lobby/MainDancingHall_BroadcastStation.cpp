/*
 * Adds nothing of its own; opening and closing come from MainDancingHall_Page.
 */
#include "client/lobby/MainDancingHall_BroadcastStation.h"

DESCRIBE(MainDancingHall_BroadcastStation)
