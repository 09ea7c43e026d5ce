/*
 * Describes the cart popup's list and rows, without further members.
 */
#include "client/mall/buy/CostumeBuyScrollController.h"

DESCRIBE(CostumeBuyScrollItem)
DESCRIBE(CostumeBuyScrollController)
