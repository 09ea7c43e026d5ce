/*
 * Adds nothing of its own; MainDancingHall_Page opens and closes it.
 */
#include "client/lobby/MainDancingHall_Concert.h"

DESCRIBE(MainDancingHall_Concert)
