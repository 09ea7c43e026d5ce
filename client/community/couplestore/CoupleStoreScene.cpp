#include "client/community/couplestore/CoupleStoreScene.h"

DESCRIBE(CoupleStoreScene)
