#include "client/community/couplestore/CoupleStoreScrollController.h"

#include "client/community/couplestore/CoupleStoreScrollItemUI.h"

DESCRIBE(CoupleStoreScrollItem)
DESCRIBE(CoupleStoreScrollController)

void CoupleStoreScrollController::AppearAction() {
    for (const Ref<CoupleStoreScrollItemUI>& item : GetObject().GetComponentsInChildren<CoupleStoreScrollItemUI>())
        item->AppearAction();
}
