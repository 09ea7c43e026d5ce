#include "client/community/couplestore/CoupleStoreCostumeTabUI.h"

#include "engine/ui/Toggle.h"

DESCRIBE(CoupleStoreCostumeTabUI, _tabType, _toggle, _saleIconObject)

void CoupleStoreCostumeTabUI::Select() { _toggle->SetOnWithoutNotify(true); }

void CoupleStoreCostumeTabUI::UpdateUI(bool isStore) {
    const bool isOfKind = CoupleStoreListUtility::ConvertToCostumeSlotType(_tabType) != CoupleCostumeSlotType::None;
    GetObject().SetActive(isStore || isOfKind);
    _saleIconObject->SetActive(isStore && CoupleStoreListUtility::CheckSaleEvent(_tabType));
}
