/*
 * Describes the kinds and fields of a product by name.
 */
#include "tests/examples/shop/ExampleProduct.h"

DESCRIBE_ENUM(ExampleProductKind, All, Money, Clothes, Music)
DESCRIBE(ExampleProduct, name, tag, kind, thumb, price)
