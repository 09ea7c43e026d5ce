/*
 * Shows the rewards of a package line by line. LoadItems goes back to the top only when the
 * rewards differ, and a change of the player's items or costumes fills the lines again, since
 * CountOf depends on what he owns.
 */
#include "client/shop/packages/PackageRewardList.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/shop/StoreProductUtility.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PackageRewardList)
DESCRIBE(PackageRewardItem, _baseItemSlot, _itemNameText, _itemCountText)

void PackageRewardList::LoadItems(std::vector<ObtainItemInfo> items) {
    // Compared before LoadData, which replaces the old items and takes the new ones.
    const bool areOthers = items != TableData();
    LoadData(std::move(items));
    if (areOthers) ResetScrollPosition();
}

void PackageRewardList::OnPlayerChanged(const PlayerChanges& news) {
    if (news.Items || news.Costumes) UpdateContents();
}

static std::string CountOf(const ObtainTableUtility::ItemRow& row, const ObtainItemInfo& reward) {
    // Without a row there is no QtyViewType to read, so the line stays empty.
    if (!row) return "";
    // Comes before the amount, so an owned reward shows this text instead of its quantity or
    // period.
    if (StoreProductUtility::IsOwnedForGood(reward.ObtainType, reward.ItemId))
        return LanguageUtility::GetDescription("costume_period_own");
    return ObtainTableUtility::GetLanguage_ObtainQtyText(row->QtyViewType, reward.Qty, reward.PeriodMin, false);
}

void PackageRewardItem::UpdateContent(const ObtainItemInfo& reward) {
    const ObtainTableUtility::ItemRow row = reward.TableData();
    _baseItemSlot->SetItemData(row, /*useOptionIconBtn=*/true);
    _itemNameText->SetText(row ? row->ItemName() : "");
    _itemCountText->SetText(CountOf(row, reward));
}
