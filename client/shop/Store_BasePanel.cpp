/*
 * Describes the common base of the shop's panels, naming no members.
 */
#include "client/shop/Store_BasePanel.h"

DESCRIBE(Store_BasePanel)
