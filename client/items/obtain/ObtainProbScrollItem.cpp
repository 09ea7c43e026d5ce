/*
 * Draws one line of the odds, as a heading or as a thing. Both groups are filled each time and one
 * is shown, so no text of a former line stays behind.
 */
#include "client/items/obtain/ObtainProbScrollItem.h"

#include "client/items/slots/BaseItemSlotUI.h"
#include "engine/core/Format.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ObtainProbScrollItem, _categoryGroupObject, _itemGroupObject, _categoryText, _categoryPerText, _itemSlotUI,
         _itemNameText, _itemPeriodText, _itemPerText)

void ObtainProbScrollItem::UpdateContent(const ObtainProbScrollItemInfo& line) {
    _categoryGroupObject->SetActive(line.IsCategory);
    _itemGroupObject->SetActive(!line.IsCategory);
    // At most three decimals, without trailing zeros: 12.5 stays 12.5%.
    const std::string percent = Format("{0:0.###}%", line.Percent);
    _categoryText->SetText(line.CategoryName);
    _categoryPerText->SetText(percent);
    _itemPerText->SetText(percent);

    const ObtainItemInfo& item = line.ObtainItem;
    ObtainTableUtility::ItemRow row = item.TableData();
    _itemSlotUI->SetItemData(row, /*useOptionIconBtn=*/true);
    // A heading carries an empty item, so a missing row has to be expected here.
    _itemNameText->SetText(row ? row->ItemName() : "");
    _itemPeriodText->SetText(
        row ? ObtainTableUtility::GetLanguage_ObtainQtyText(row->QtyViewType, item.Qty, item.PeriodMin, false) : "");
}
