/*
 * Registers the list of normal rewards; its behaviour is its base's.
 */
#include "client/minigames/sponsor/room/SponsorNormalProductScrollController.h"

DESCRIBE(SponsorNormalProductScrollController)
