/*
 * Shows one costume in the list of PopMyCoordi and passes on what is clicked. UpdateContent keeps
 * the item in _curCostumeInfo, from which the click handlers take the costume, so a cell that gets
 * another item also acts for that one. Selecting and decorating are left to the popup, while
 * buying opens a popup of its own.
 */
#include "client/avatar/wardrobe/outfits/MyCoordiCostumeItemUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/CostumeInventoryInfo.h"
#include "client/avatar/wardrobe/outfits/PopMyCoordi.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/mall/buy/CostumeOfferUI.h"
#include "client/mall/buy/PopCostumeBuy.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(MyCoordiCostumeItemUI, _baseItemSlotUI, _offer, _buyBtnObject, OnClickBuy)

PopMyCoordi& MyCoordiCostumeItemUI::Popup() const { return *GetComponentInParent<PopMyCoordi>(); }

void MyCoordiCostumeItemUI::UpdateContent(const MyCoordiCostumeItemInfo& item) {
    _curCostumeInfo = item;
    const TableRow<CostumeCSVData>& costume = item.costumeTableData;
    const CostumeInventoryInfo& owned = NetDataManager::PlayerData().CostumeInventoryInfo();
    const bool isOffered = item.IsOffered();
    // Set in both directions, as the cell may have shown an offer for its previous item.
    _offer->GetObject().SetActive(isOffered);
    _buyBtnObject->SetActive(isOffered);
    if (isOffered) {
        _offer->Show(*CostumeOffer::Of(costume));
        _offer->ShowBadge(CostumeOffer::BadgeType::None); // it is his outfit, not the mall's
    }
    // An owned costume is shown from the inventory, with its quantity unless that is infinite, and
    // only here can its decoration be changed.
    if (owned.Contains(costume->Index)) {
        Shared<OwnCostumeInfo> own = owned.GetCostumeInfo(costume->Index);
        _baseItemSlotUI->SetItemData_Own(
            own, {.useOptionIconBtn = true, .useQtyText = !own->isInfinity, .useExpireTimeCheck = false});
        _baseItemSlotUI->Option().SetEventCallback_CustomItemDecoSlot({this, &MyCoordiCostumeItemUI::OnMyBagDecoSlot});
    } else {
        _baseItemSlotUI->SetItemData(costume, /*useOptionIconBtn=*/true);
        // Neither owned nor sold: the outfit can still hold such a part, and a text takes the
        // place of the offer.
        if (!costume->IsStoreView())
            _baseItemSlotUI->SetObtainQtyText_Custom(LanguageUtility::GetDescription("slot_big_notsell"));
    }
    // Needed after either branch: what isn't owned can be tried on, too.
    _baseItemSlotUI->SetEventCallback_SlotSelect({this, &MyCoordiCostumeItemUI::OnSelect});
    _baseItemSlotUI->SetActiveSelectIcon(item.isSelect);
}

void MyCoordiCostumeItemUI::OnSelect() { Popup().OnSelectCostumeItem(_curCostumeInfo.costumeTableData->Index); }
void MyCoordiCostumeItemUI::OnMyBagDecoSlot() { Popup().OnCostumeDecoChange(_curCostumeInfo.costumeTableData); }
void MyCoordiCostumeItemUI::OnClickBuy() { PopCostumeBuy::CreatePopup()->Open(_curCostumeInfo.costumeTableData); }
