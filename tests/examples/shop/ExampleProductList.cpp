/*
 * Describes the product grid and its rows, neither with own members.
 */
#include "tests/examples/shop/ExampleProductList.h"

DESCRIBE(ExampleProductRow)
DESCRIBE(ExampleProductList)
