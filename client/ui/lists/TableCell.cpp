/*
 * Describes the list's TableCell to the engine, with no members listed.
 */
#include "client/ui/lists/TableCell.h"

DESCRIBE(TableCell)
