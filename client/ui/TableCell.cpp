/*
 * Describes TableCell to the engine, with no members listed.
 */
#include "client/ui/TableCell.h"

DESCRIBE(TableCell)
