/*
 * Ties the general store tab to the couple costume tab type, adding no behaviour.
 */
#pragma once

#include "client/community/couplestore/CoupleStoreListUtility.h"
#include "client/mall/StoreTabUI.h"

class CoupleStoreCostumeTabUI : public StoreTabUI<CoupleStoreListUtility::CoupleCostumeTabType> {
    COMPONENT(CoupleStoreCostumeTabUI, StoreTabUI<CoupleStoreListUtility::CoupleCostumeTabType>)
};
