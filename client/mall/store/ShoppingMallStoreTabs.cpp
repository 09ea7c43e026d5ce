/*
 * Describes the two tab classes; StoreTabUI does their work.
 */
#include "client/mall/store/ShoppingMallStoreTabs.h"

DESCRIBE(ShoppingMallStoreCategoryTabUI)
DESCRIBE(ShoppingMallStoreCostumeTabUI)
