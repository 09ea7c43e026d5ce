/*
 * Describes the costume tab with no members of its own.
 */
#include "client/community/couplestore/CoupleStoreCostumeTabUI.h"

DESCRIBE(CoupleStoreCostumeTabUI)
