#pragma once

#include "client/items/InventoryManager.h"

// What every feature knows of the inventories. Its service passes on what the servers have changed:
//
//     InventoryUtility::Update(data.RefreshInfo);
//     if (auto popup = PopObtainItem::CreatePopup()) popup->Open(data.GiftInfos, PopObtainInfoType::Store);
namespace InventoryUtility {

UserInventory& MyInventory();
::FamInventory& FamInventory();
ItemInventoryInfo* GetInventory(ObtainType obtainType, int64_t index); // that holds such an item; may be none
ItemInventoryType GetItemInventoryType(ObtainType obtainType, int64_t index);
void Clear();

// All counts and balances are the new totals. What the tables don't know is left out.
void Update(const Messages::RefreshInventoryInfo& inventoryInfo);
void UpdateMonetary(const Messages::MonetaryInfo& line);
void UpdateMonetary(const std::vector<Messages::MonetaryInfo>& list);
void UpdatePoint(const Messages::PointInfo& line);
void UpdatePoint(const std::vector<Messages::PointInfo>& list);
void UpdateCostume(const Messages::CostumeInfo& line);
void UpdateCostume(const std::vector<Messages::CostumeInfo>& list);
void UpdateItem(const Messages::ItemInfo& line);
void UpdateItem(const std::vector<Messages::ItemInfo>& list);

// The tabs of the two, in their order.
constexpr ItemTabType TABLIST_MYBAG[] = {ItemTabType::All,     ItemTabType::Normal,   ItemTabType::Condition,
                                         ItemTabType::Buff,    ItemTabType::Ticket,   ItemTabType::Coupon,
                                         ItemTabType::Twinkle, ItemTabType::Training, ItemTabType::FamMyItem};
constexpr ItemTabType TABLIST_FAM_STORAGE[] = {ItemTabType::All, ItemTabType::FamStorage_EventBox};

} // namespace InventoryUtility
