/*
 * Counts changes to what belongs to the player, so that screens can compare two snapshots instead
 * of listening to each store. Stores call Count() themselves. For ends that come with time, and
 * for fields that are set directly, TakeOffEnded() and CompareFields() find the changes and count
 * them.
 */
#include "client/player/PlayerChanges.h"

#include "client/avatar/growth/CollectionNetData.h"
#include "client/avatar/growth/CollectionPacket.h"
#include "client/items/InventoryUtility.h"
#include "client/items/UserInventory.h"
#include "client/items/buff/BuffNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/shop/StoreProductNetData.h"

// The counts only go up, and being unsigned they still give the right difference after they wrap
// around.
static PlayerChanges changes;

PlayerChanges PlayerChanges::Now() { return changes; }

void PlayerChanges::Count(uint32_t PlayerChanges::* kind) { ++(changes.*kind); }
void PlayerChanges::Count(ObtainType obtainType) {
    const bool isCostume = obtainType == ObtainType::Costume || obtainType == ObtainType::Couple_Costume;
    Count(isCostume ? &PlayerChanges::Costumes : &PlayerChanges::Items);
}

// As the servers do by themselves.
static void TakeOff(const OwnObtainItemInfo& ended) {
    PlayerInfo& player = NetDataManager::PlayerData();
    if (ended.obtainType == ObtainType::Costume && player.EquipAvatar.ContainsCostume(ended.itemId))
        player.EquipAvatar.RemoveCostume(ended.itemId);
    // A new ProfileInfo supplies the frame that a player without one has.
    if (ended.obtainType == ObtainType::Item_UserProfileFrame && player.ProfileInfo.FrameIndex == ended.itemId)
        player.ProfileInfo.FrameIndex = Messages::ProfileInfo().FrameIndex;
    if (ended.obtainType == ObtainType::Couple_Costume) {
        player.EquipCoupleAvatar.RemoveCostume(ended.itemId);
        player.Couple.TakeOff(ended.itemId);
    }
}

// Looked for once a second.
void PlayerChanges::TakeOffEnded() {
    static DateTime last;
    const DateTime now = NetDataManager::ServerTime();
    // When the clock has gone back, now is less than last and the function goes on: no time fits
    // the window, and last is set to the earlier time, from which the search continues.
    if (now >= last && now < last.AddSeconds(1)) return;
    // The start belongs to the window and the end doesn't. An end at 10:00:01 is passed over by
    // the window from 10:00:00 to 10:00:01 and found by the one that starts at 10:00:01, so it
    // isn't counted twice.
    auto hasPassed = [&](DateTime time) { return time >= last && time < now; };
    const CollectionNetData& book = NetDataManager::CollectionNetData();
    bool isBookOld = book.HasEndIn(last, now);
    for (const Shared<OwnObtainItemInfo>& item : InventoryUtility::MyInventory().ItemList())
        if (!item->isInfinity && hasPassed(item->expireTime)) {
            TakeOff(*item);
            Count(item->obtainType);
            isBookOld |= book.CountsOn(item->obtainType, item->itemId);
        }
    // Asked for after the loop, so that several ends in one run make one request.
    if (isBookOld) PacketManager::GetPacketProc<CollectionPacket>().RefreshCollections();
    for (const Messages::StoreDailyPackageInfo& package : NetDataManager::StoreProductNetData().DailyPackageInfoList)
        if (hasPassed(DateTime(package.NextRewardTime))) Count(&PlayerChanges::Notices);
    // Moved only here, because hasPassed reads last while both loops run.
    last = now;
}

// Known holds values, while Now may be a tuple of references, as std::tie makes it. The strings
// and lists are therefore copied only when something differs.
template <class Known, class Now> static void CountIfNew(uint32_t& count, Known& known, const Now& now) {
    if (known == now) return;
    known = now;
    ++count;
}

// Anybody may set them.
void PlayerChanges::CompareFields() {
    const PlayerInfo& player = NetDataManager::PlayerData();
    static std::tuple<int, bool> condition;
    CountIfNew(changes.Condition, condition, std::tuple(player.Ap, NetDataManager::BuffNetData().IsConditionFree()));

    static std::tuple<std::string, int, int, int, int, std::vector<int>> person;
    CountIfNew(changes.Profile, person,
               std::tie(player.NickName, player.Level, player.LevelExp, player.DancerGrade, player.Vip,
                        player.RewardPossibleVips));
    // Shares the Profile count with the tuple above. When name and picture change in one frame it
    // rises by 2, which followers read just as they read 1: not 0.
    static std::tuple<int, std::string, std::string, int64_t> picture;
    const Messages::ProfileInfo& profile = player.ProfileInfo;
    CountIfNew(changes.Profile, picture,
               std::tie(profile.ImageIndex, profile.ProfileUrl, profile.HashKey, profile.FrameIndex));
}
