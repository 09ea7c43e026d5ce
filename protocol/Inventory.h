/*
 * Declares the JSON records that list a player's items and use them: buffs, event boxes, recovery
 * and level reset items, combining, promotion tickets and VIP points. A Req derives from
 * RequestBase and is answered by the Res of the same name, while ChangedItemInfoNtf comes unasked.
 * Some answers bring back the one item used, others a RefreshInventoryInfo or lists that also hold
 * what was gained. An enumeration ending in Result stands just before the Res it belongs to and
 * isn't a field of it.
 */
#pragma once

#include "protocol/Message.h"
#include "protocol/Models.h"

namespace Messages {

// A type apart from ItemInfo, though it holds the same six values. The flag is IsInfinity here and
// isInfinity there, so one is turned into the other field by field.
struct InventoryItemInfo {
    RECORD(InventoryItemInfo)
    ObtainType ItemType{};
    int64_t ItemId = 0;
    std::string UniqueKey;
    int ItemQty = 0;
    bool IsInfinity = false;
    int64_t ToDt = 0;
};

struct InventoryItemListReq : RequestBase {
    RECORD(InventoryItemListReq, RequestBase)
};
struct InventoryItemListRes : ResponseBase {
    RECORD(InventoryItemListRes, ResponseBase)
    std::vector<InventoryItemInfo> Items;
};

// The field has the name of its type, so the type is written with a leading :: to mean the global
// enumeration.
struct UseInventoryItemReq : RequestBase {
    RECORD(UseInventoryItemReq, RequestBase)
    ::ObtainType ObtainType{};
    int64_t ItemId = 0;
    std::string UniqueKey;
};
struct UseInventoryItemRes : ResponseBase {
    RECORD(UseInventoryItemRes, ResponseBase)
    Messages::ItemInfo ItemInfo;
};

struct UseBuffItemReq : RequestBase {
    RECORD(UseBuffItemReq, RequestBase)
    Messages::ItemInfo ItemInfo;
};
struct UseBuffItemRes : ResponseBase {
    RECORD(UseBuffItemRes, ResponseBase)
    Messages::ItemInfo ItemInfo;
    UserBuff UserBuffInfo;
    int Ap = 0;
    int ApRemainSec = 0;
};

struct UseEventBoxReq : RequestBase {
    RECORD(UseEventBoxReq, RequestBase)
    ItemInfo UseItem;
    // Limits::ItemsAtOnce puts the most at 999. The default of 0 uses nothing, so the sender has
    // to set it.
    int UseItemCount = 0;
    std::vector<int64_t> SelectRewardIndexList; // where the box lets the player choose
};
// Values count from 0 and travel as numbers, so the order is fixed: a new one before Expired would
// turn its 5 into 6.
enum class UseEventBoxResult : int { Success, CantBeOpened, NotInFam, NoFamRight, NoSuchItem, Expired };
struct UseEventBoxRes : ResponseBase {
    RECORD(UseEventBoxRes, ResponseBase)
    std::vector<GiftItemInfo> GiftInfos;
    RefreshInventoryInfo RefreshInfo;
};

struct UseApRecoveryItemReq : RequestBase {
    RECORD(UseApRecoveryItemReq, RequestBase)
    Messages::ItemInfo ItemInfo;
};
enum class UseApRecoveryItemResult : int { Success, IsFull };
struct UseApRecoveryItemRes : ResponseBase {
    RECORD(UseApRecoveryItemRes, ResponseBase)
    Messages::ItemInfo ItemInfo;
    int Ap = 0;
    int ApRemainSec = 0;
};

struct ChangedItemInfoNtf : NtfBase {
    RECORD(ChangedItemInfoNtf, NtfBase)
    std::vector<ItemInfo> ChangedItems;
};

struct UseLevelResetItemReq : RequestBase {
    RECORD(UseLevelResetItemReq, RequestBase)
    Messages::ItemInfo ItemInfo;
};
struct UseLevelResetItemRes : ResponseBase {
    RECORD(UseLevelResetItemRes, ResponseBase)
    Messages::ItemInfo ItemInfo;
};

struct CostumeDecoPieceCombineReq : RequestBase {
    RECORD(CostumeDecoPieceCombineReq, RequestBase)
    ItemInfo UseItem;
    int Count = 0;
};
struct CostumeDecoPieceCombineRes : ResponseBase {
    RECORD(CostumeDecoPieceCombineRes, ResponseBase)
    std::vector<GiftItemInfo> GiftInfos;
    Messages::RefreshInventoryInfo RefreshInventoryInfo;
};

struct MaterialCombineReq : RequestBase {
    RECORD(MaterialCombineReq, RequestBase)
    ItemInfo UseItem;
    int CombineQty = 0;
};
enum class MaterialCombineResult : int { Success, TooFewMaterials, TooLittleMoney };
// Items and money come in lists of their own, not in a RefreshInventoryInfo, so there is no place
// here for changed costumes or points.
struct MaterialCombineRes : ResponseBase {
    RECORD(MaterialCombineRes, ResponseBase)
    std::vector<GiftItemInfo> ObtainList;
    std::vector<ItemInfo> RefreshItems;
    std::vector<MonetaryInfo> RefreshMoneys;
};

struct UsePromotionTicketReq : RequestBase {
    RECORD(UsePromotionTicketReq, RequestBase)
    int StageIndex = 0;
    ItemInfo TicketItemInfo;
};
// IsOpen is 3 and not a kind of Success, so a caller that tests for Success alone takes it as a
// refusal.
enum class UsePromotionTicketResult : int { Success, NoTicket, NoSuchStage, IsOpen };
struct UsePromotionTicketRes : ResponseBase {
    RECORD(UsePromotionTicketRes, ResponseBase)
    DancePromotionStageInfo OpenStageInfo;
    RefreshInventoryInfo RefreshInfo;
};

struct UseVipPointItemReq : RequestBase {
    RECORD(UseVipPointItemReq, RequestBase)
    ItemInfo UseItemInfo;
};
enum class UseVipPointItemResult : int { Success, NoSuchItem };
struct UseVipPointItemRes : ResponseBase {
    RECORD(UseVipPointItemRes, ResponseBase)
    RefreshInventoryInfo RefreshInfo;
};

} // namespace Messages
