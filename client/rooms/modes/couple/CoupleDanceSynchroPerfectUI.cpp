/*
 * Registers a stage title that partners' synchro-perfects start through Play.
 */
#include "client/rooms/modes/couple/CoupleDanceSynchroPerfectUI.h"

DESCRIBE(CoupleDanceSynchroPerfectUI)
