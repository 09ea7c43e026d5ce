#pragma once

#include "client/data/tables/StoreTables.h"
#include "client/items/ObtainItemInfo.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/lists/TableViewController.h"

class BaseItemSlotUI;
class TextLabel;

// What a package holds, line by line, and what of it the player has for good. The style `package-rewards` makes one of
// a rectangle:
//
//     _rewardList->LoadRewards(StoreProductUtility::GetStorePackageEventRewardGroup(row->StoreProduct_PackageRewardGroupId));
class PackageRewardList : public FollowsPlayer<TableViewController<ObtainItemInfo>> {
    COMPONENT(PackageRewardList, FollowsPlayer<TableViewController<ObtainItemInfo>>)
public:
    template <class Row> void LoadRewards(const std::vector<TableRow<Row>>& rewards) {
        std::vector<ObtainItemInfo> items;
        for (const TableRow<Row>& row : rewards)
            items.emplace_back(row->ObtainType, row->ObtainId, row->Qty, row->Period_Min);
        LoadItems(std::move(items));
    }
    void LoadItems(std::vector<ObtainItemInfo> items); // other ones begin at the top

protected:
    void OnPlayerChanged(const PlayerChanges& news) override;
};

class PackageRewardItem : public TableViewCell<ObtainItemInfo> {
    COMPONENT(PackageRewardItem, TableViewCell<ObtainItemInfo>)
public:
    void UpdateContent(const ObtainItemInfo& reward) override; // empty when no table has the item

private:
    Ref<BaseItemSlotUI> _baseItemSlot;
    Ref<TextLabel> _itemNameText, _itemCountText;
};
