#pragma once

#include "client/community/couplestore/CoupleStoreListUtility.h"
#include "client/mall/StoreTabUI.h"

class CoupleStoreCostumeTabUI : public StoreTabUI<CoupleStoreListUtility::CostumeTabType> {
    COMPONENT(CoupleStoreCostumeTabUI, StoreTabUI<CoupleStoreListUtility::CostumeTabType>)
};
