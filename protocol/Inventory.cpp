/*
 * Gives the inventory messages their field lists and registers their requests, plus one
 * notification, by number, type and service. The requests fall into two groups: listing, plain
 * use, event boxes and the two kinds of combining go to Api under a path, while buff, AP recovery,
 * level reset, promotion ticket and VIP point items go to FrontEnd without one.
 */
#include "protocol/Inventory.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// Names have to match the members declared in the header, so a renamed member must be changed here
// too.
DESCRIBE(InventoryItemInfo, ItemType, ItemId, UniqueKey, ItemQty, IsInfinity, ToDt)
DESCRIBE(InventoryItemListReq)
DESCRIBE(InventoryItemListRes, Items)
DESCRIBE(UseInventoryItemReq, ObtainType, ItemId, UniqueKey)
DESCRIBE(UseInventoryItemRes, ItemInfo)
DESCRIBE(UseBuffItemReq, ItemInfo)
DESCRIBE(UseBuffItemRes, ItemInfo, UserBuffInfo, Ap, ApRemainSec)
DESCRIBE(UseEventBoxReq, UseItem, UseItemCount, SelectRewardIndexList)
DESCRIBE(UseEventBoxRes, GiftInfos, RefreshInfo)
DESCRIBE(UseApRecoveryItemReq, ItemInfo)
DESCRIBE(UseApRecoveryItemRes, ItemInfo, Ap, ApRemainSec)
DESCRIBE(ChangedItemInfoNtf, ChangedItems)
DESCRIBE(UseLevelResetItemReq, ItemInfo)
DESCRIBE(UseLevelResetItemRes, ItemInfo)
DESCRIBE(CostumeDecoPieceCombineReq, UseItem, Count)
DESCRIBE(CostumeDecoPieceCombineRes, GiftInfos, RefreshInventoryInfo)
DESCRIBE(MaterialCombineReq, UseItem, CombineQty)
DESCRIBE(MaterialCombineRes, ObtainList, RefreshItems, RefreshMoneys)
DESCRIBE(UsePromotionTicketReq, StageIndex, TicketItemInfo)
DESCRIBE(UsePromotionTicketRes, OpenStageInfo, RefreshInfo)
DESCRIBE(UseVipPointItemReq, UseItemInfo)
DESCRIBE(UseVipPointItemRes, RefreshInfo)

using enum NetServiceType;
// The service and the path belong together: moving a request to Api means giving it a path, as the
// Api rows here have. Responses are not listed, and ChangedItemInfoNtf is the one row that is not
// a request. The list is built at static initialisation, so other static objects should not count
// on it being ready.
static const MessageList messages{
    {INVENTORY_MINOR::ItemList, InventoryItemListReq::StaticType, Api, "/api/inventory/items"},
    {INVENTORY_MINOR::UseItem, UseInventoryItemReq::StaticType, Api, "/api/inventory/use-item"},
    {INVENTORY_MINOR::UseBuffItem, UseBuffItemReq::StaticType, FrontEnd},
    {INVENTORY_MINOR::UseEventBox, UseEventBoxReq::StaticType, Api, "/api/inventory/use-eventbox"},
    {INVENTORY_MINOR::UseApRecoveryItem, UseApRecoveryItemReq::StaticType, FrontEnd},
    {INVENTORY_MINOR::NTFChangedItemInfo, ChangedItemInfoNtf::StaticType, FrontEnd},
    {INVENTORY_MINOR::UseLevelResetItem, UseLevelResetItemReq::StaticType, FrontEnd},
    {INVENTORY_MINOR::CostumeDecoPieceCombine, CostumeDecoPieceCombineReq::StaticType, Api,
     "/api/inventory/combine-piece"},
    {INVENTORY_MINOR::MaterialCombine, MaterialCombineReq::StaticType, Api, "/api/inventory/material-combine"},
    {INVENTORY_MINOR::UsePromotionTicketItem, UsePromotionTicketReq::StaticType, FrontEnd},
    {INVENTORY_MINOR::UseVipPointItem, UseVipPointItemReq::StaticType, FrontEnd},
};

} // namespace Messages
