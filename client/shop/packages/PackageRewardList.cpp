#include "client/shop/packages/PackageRewardList.h"

#include "client/items/slots/BaseItemSlotUI.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PackageRewardList)
DESCRIBE(PackageRewardItem, _baseItemSlot, _itemNameText, _itemCountText)

void PackageRewardList::LoadItems(std::vector<ObtainItemInfo> items) {
    const bool areOthers = items != TableData();
    LoadData(std::move(items));
    if (areOthers) ResetScrollPosition();
}

void PackageRewardItem::UpdateContent(const ObtainItemInfo& reward) {
    const ObtainTableUtility::ItemRow row = reward.TableData();
    _baseItemSlot->SetItemData(row, /*useOptionIconBtn=*/true);
    _itemNameText->SetText(row ? row->ItemName() : "");
    _itemCountText->SetText(
        row ? ObtainTableUtility::GetLanguage_ObtainQtyText(row->QtyViewType, reward.Qty, reward.PeriodMin, false)
            : "");
}
