/*
 * Counts what the player holds twice, once in the client's inventory and once in the account on
 * the servers, and lists where the two counts disagree. Both are keyed by type and id. The
 * client's count comes first, because it decides which balances the servers are asked for.
 */
#include "tests/troubles/Possessions.h"

#include "client/items/InventoryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/core/Text.h"
#include "server/Bag.h"
#include "server/GameServers.h"

namespace {

using Things = std::map<std::pair<ObtainType, int64_t>, int64_t>; // how many of each

Things OfClient() {
    Things things;
    // Several entries of one item add up. Empty ones are left out, or ListMissing would report 0
    // of something that the servers don't list.
    for (const auto& item : InventoryUtility::MyInventory().ItemList())
        if (item->qty != 0) things[{item->obtainType, item->itemId}] += item->qty;
    return things;
}

// The servers keep balances apart; those that the client shows are asked for.
Things OfServers(GameServers& servers, const Things& shown) {
    Things things;
    servers.Act(NetDataManager::PlayerData().UserSeq, [&](Caller& caller) {
        const Messages::GetPlayerDataRes& player = caller.Account().Player;
        for (const Messages::ItemInfo& item : player.OwnedItems) things[{item.ItemType, item.ItemId}] += item.ItemQty;
        for (const Messages::CostumeInfo& costume : player.OwnedCostumes)
            things[{costume.CostumeSimple.Type, costume.CostumeId()}] += 1;
        // A balance is set and not added, so it replaces what the loops above may have counted
        // under the same key.
        for (const auto& [item, count] : shown)
            if (item.first == ObtainType::Monetary_Money || item.first == ObtainType::Monetary_Point)
                things[item] = Bag(caller).Count(item.first, item.second);
    });
    return things;
}

std::string ListMissing(const Things& some, const Things& others, const char* who) {
    std::string missing;
    for (const auto& [item, count] : some)
        if (!others.contains(item) || others.at(item) != count)
            missing += Format("\n{0}: {1} of {2} {3}", who, count, EnumName(item.first), item.second);
    return missing;
}

} // namespace

std::string Possessions::FindDifferences(GameServers& servers) {
    const Things shown = OfClient(), owned = OfServers(servers, shown);
    // Each list looks one way only. An item that one side lacks gives one line, while 3 here and 2
    // there give two, one from each side. An empty text means that both agree.
    return ListMissing(owned, shown, "the servers") + ListMissing(shown, owned, "the client");
}
