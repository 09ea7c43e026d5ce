/*
 * Fills one cell of the decoration grid and passes a click on it up to the list's onSelectDeco.
 * The number owned is read from the bag at each filling, so refreshing with the kept entry is
 * enough to bring it up to date.
 */
#include "client/avatar/wardrobe/decorations/CostumeDecoItemUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/UserInventory.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CostumeDecoItemUI, _baseItemSlotUI, _nameText, _descText, _defaultTextColor, _lessTextColor, OnSelect)

using LanguageUtility::GetDescription;

void CostumeDecoItemUI::UpdateContent(const CostumeDecoEntry& entry) {
    _entry = entry;
    const TableRow<ItemCostumeDecoCSVData>& deco = _entry.itemTableData;
    int owned = static_cast<int>(NetDataManager::PlayerData().ItemInventoryInfo().GetItemTotalQty(deco));
    _baseItemSlotUI->SetItemData(deco, /*useOptionIconBtn=*/false);
    _baseItemSlotUI->SetObtainQtyText(deco->QtyViewType, owned, /*periodMin=*/0, /*isInfinity=*/true,
                                      /*useColor=*/true);
    _baseItemSlotUI->SetActiveSelectIcon(entry.isSelect);
    _baseItemSlotUI->SetEventCallback_SlotSelect({this, &CostumeDecoItemUI::OnSelect});
    // A cell without a name has no room for the description either, so the two texts must be set
    // up together.
    if (!_nameText) return;
    _nameText->SetText(deco->ItemName());
    _descText->SetText(owned > 0 ? GetDescription("costume_deco_popup_preview_deco_able")
                                 : GetDescription("costume_deco_popup_preview_deco_lack"));
    _descText->SetColor(owned > 0 ? _defaultTextColor : _lessTextColor);
}

// The cell has to sit beneath a CostumeDecoList whose owner has set the action.
void CostumeDecoItemUI::OnSelect() { GetComponentInParent<CostumeDecoList>()->onSelectDeco(_entry.itemTableData); }
