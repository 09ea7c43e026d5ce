/*
 * Holds the out-of-line description that belongs to the sponsors' record.
 */
#include "server/ShowSponsors.h"

DESCRIBE(ShowSponsors)
