/*
 * Adds no behaviour; the inherited InitializeScores picks the wedding's task by category.
 */
#include "client/rooms/modes/couple/party/RidUvevA_WeddingParty.h"

DESCRIBE(RidUvevA_WeddingParty)
