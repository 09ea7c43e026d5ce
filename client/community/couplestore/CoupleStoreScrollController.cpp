/*
 * Animates the cells of the couple costume list and chooses the height of each row.
 */
#include "client/community/couplestore/CoupleStoreScrollController.h"

#include "client/community/couplestore/CoupleStoreScrollItemUI.h"

DESCRIBE(CoupleStoreScrollItem)
DESCRIBE(CoupleStoreScrollController, _ownHeight)

void CoupleStoreScrollController::AppearAction() {
    for (const Ref<CoupleStoreScrollItemUI>& item : GetObject().GetComponentsInChildren<CoupleStoreScrollItemUI>())
        item->AppearAction();
}

float CoupleStoreScrollController::CellHeightAtIndex(int index) {
    // The first item decides for its whole row, which therefore must not be empty.
    return _tableData[index][0].OwnInfo ? _ownHeight : Base::CellHeightAtIndex(index);
}
