/*
 * Stores the condition that a server tells, and picks the item and quantity that raise it towards
 * a target.
 */
#include "client/items/condition/PlayerConditionUtility.h"

#include "client/items/InventoryUtility.h"
#include "client/items/UserInventory.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/statusbar/StatusBarUI.h"

void PlayerConditionUtility::SetCondition(int condition, int remainSec) {
    PlayerInfo& player = NetDataManager::PlayerData();
    player.Ap = condition;
    player.ApUpdateRemainSec = static_cast<float>(remainSec);
    // Without a status bar the values are just stored.
    if (StatusBarUI::Instance()) StatusBarUI::Instance()->SetApCalculateProcess();
}

std::optional<Messages::ItemInfo> PlayerConditionUtility::GetItemToUse(int condition, int target) {
    if (condition >= std::min(target, MAX_CONDITION_VALUE)) return std::nullopt;
    auto items = InventoryUtility::MyInventory().GetItemList_GlobalFunc(ItemGlobalFuncType::Condition_Add);
    auto restores = [](const auto& item) { return item->template GetTableData<ItemGlobalFunctionalCSVData>()->Value; };
    // Ties in strength are settled by isInfinity, where false sorts first, and then by the earlier
    // expiry.
    auto first = std::ranges::min_element(items, {}, [&](const auto& item) {
        return std::tuple(restores(item), item->isInfinity, item->expireTime.ticks);
    });
    // The quantity is divided by this value below, so it has to be at least 1.
    if (first == items.end() || restores(*first) < 1) return std::nullopt;
    Messages::ItemInfo used = (*first)->ServerItemInfo();
    const int64_t lacking = int64_t{target} - condition, each = restores(*first);
    // Rounds up: lacking 25 at 10 each takes (25 + 9) / 10 = 3, or fewer if the stack is smaller.
    used.ItemQty = static_cast<int>(std::min<int64_t>(used.ItemQty, (lacking + each - 1) / each));
    return used;
}
