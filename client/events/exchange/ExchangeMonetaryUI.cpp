/*
 * Shows the icon of one kind of points and the quantity the inventory holds at the time of the
 * call; a later change appears only when SetExchangeMonetaryInfo is called again.
 */
#include "client/events/exchange/ExchangeMonetaryUI.h"

#include "client/items/InventoryUtility.h"
#include "client/items/ObtainTableUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ExchangeMonetaryUI, _iconImg, _haveTxt)

void ExchangeMonetaryUI::SetExchangeMonetaryInfo(ObtainType type, int64_t id) {
    _iconImg->SetSprite(ObtainTableUtility::GetSprite_ObtainItemThumb(type, id));
    _haveTxt->SetText(Format("{0:n0}", InventoryUtility::MyInventory().GetItemTotalQty(type, id)));
}
