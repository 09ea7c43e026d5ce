/*
 * Shows the details of the selected item and passes a click on its button to PopMyBag, which runs
 * the use. SetData is called again on each refresh of the popup, so it has to tell a new choice
 * from a repeat.
 */
#include "client/items/bag/MyBag_SelectItemPanel.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/bag/ItemUseUtility.h"
#include "client/items/bag/PopMyBag.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/ui/widgets/CountChooser.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

DESCRIBE(MyBag_SelectItemPanel, _baseItemSlotUI, _itemNameText, _itemDesText, _itemOwnCountText, _buttonText,
         _customUseCountGroup, _useBtn, OnClickUse)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

void MyBag_SelectItemPanel::SetData(const Shared<OwnObtainItemInfo>& item) {
    // Has to come before the two members are overwritten. The quantity is remembered apart from
    // the item: using 2 of 5 leaves 3 and sets the count back to 1, while a refresh that still
    // finds 5 keeps the chosen 2.
    const bool isSame = _curItem == item && _shownQty == item->qty; // what else has changed leaves his choice alone
    _curItem = item;
    _shownQty = item->qty;
    const IObtainItemTableData& row = *item->BaseTableData;
    _baseItemSlotUI->SetItemData_Own(item,
                                     {.useOptionIconBtn = true, .useQtyText = false, .useExpireTimeCheck = false});
    _itemNameText->SetText(row.ItemName());
    _itemDesText->SetText(row.Descript());
    _itemOwnCountText->SetText(GetDescriptionFormat("pop_item_count", Format("{0:n0}", item->qty)));
    _customUseCountGroup->GetObject().SetActive(row.UseType == ItemUseType::Immediately);
    _customUseCountGroup->SetRange(1, std::min(item->qty, Limits::ItemsAtOnce),
                                   isSame ? _customUseCountGroup->Value() : 1);
    _useBtn->GetObject().SetActive(row.UseType != ItemUseType::Etc);
    _useBtn->SetInteractable(ItemUseUtility::IsUsable(*item));
    bool isCombined =
        item->obtainType == ObtainType::Item_Costume_DecoPiece || item->obtainType == ObtainType::Item_Global_Material;
    _buttonText->SetText(isCombined ? GetDescription("pop_item_btn_use_compose") : GetDescription("my_item_use"));
}

void MyBag_SelectItemPanel::OnClickUse() {
    // Asked again at the click, as the answer from SetData may be out of date by then.
    if (!ItemUseUtility::IsUsable(*_curItem)) return _useBtn->SetInteractable(false);
    bool isCounted = _curItem->BaseTableData->UseType == ItemUseType::Immediately;
    // The chooser is hidden for the other use types, so its value is ignored and they go out as 1.
    GetComponentInParent<PopMyBag>()->Use(_curItem, isCounted ? _customUseCountGroup->Value() : 1);
}
