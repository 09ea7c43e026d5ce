/*
 * Holds the player's own state: level, grade, condition points and the users he has blocked.
 * Money, costumes and items are kept in the inventory of InventoryUtility, to which the getters,
 * setters and update methods here pass on. Changes of level and grade keep the former value beside
 * the new one, so that a rise can be recognized and shown.
 */
#include "client/player/PlayerInfo.h"

#include "client/data/tables/CostumeTables.h"
#include "client/items/InventoryPacket.h"
#include "client/items/InventoryUtility.h"
#include "client/items/UserInventory.h"
#include "client/items/buff/BuffNetData.h"
#include "client/items/condition/PlayerConditionUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/LocalUserData.h"
#include "client/player/grade/LevelUtility.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/storage/local/OffLineDataManager.h"

using namespace Messages;

// Empties the inventory as well, although it is no member of this class. Whoever calls this has to
// fill both again, as PlayerDataReader::Read() does.
void PlayerInfo::Clear() {
    UserInfo::Clear();
    AccountDeleteTime = BlackListDeleteTime = {};
    Ap = ApUpdateFrequencySec = 0;
    ApUpdateRemainSec = 0;
    HasPopOpenDancerGradeUp = false; // nobody knows from which grade, and it may have been another player's
    ClearBlockUser();
    InventoryUtility::Clear();
}

int PlayerInfo::Ruby() const { return ItemInventoryInfo().GetValue(MonetaryType::Ruby); }
int PlayerInfo::Den() const { return ItemInventoryInfo().GetValue(MonetaryType::Den); }
void PlayerInfo::SetRuby(int amount) { ItemInventoryInfo().SetValue(MonetaryType::Ruby, amount); }
void PlayerInfo::SetDen(int amount) { ItemInventoryInfo().SetValue(MonetaryType::Den, amount); }

// The inventory lives outside this object, so even a const PlayerInfo gives access to one that can
// be changed.
UserInventory& PlayerInfo::ItemInventoryInfo() const { return InventoryUtility::MyInventory(); }
CostumeInventoryInfo& PlayerInfo::CostumeInventoryInfo() const { return ItemInventoryInfo().CostumeInfo; }
CoupleCostumeInventoryInfo& PlayerInfo::CoupleCostumeInventoryInfo() const {
    return ItemInventoryInfo().CoupleCostumeInfo;
}

void PlayerInfo::UpdateInventoryInfo(const RefreshInventoryInfo& changes) { InventoryUtility::Update(changes); }
void PlayerInfo::UpdateMonetaryInfo(const std::vector<MonetaryInfo>& list) { InventoryUtility::UpdateMonetary(list); }
void PlayerInfo::UpdateMonetaryInfo(const MonetaryInfo& money) { InventoryUtility::UpdateMonetary(money); }
void PlayerInfo::UpdatePointInfo(const std::vector<PointInfo>& list) { InventoryUtility::UpdatePoint(list); }
void PlayerInfo::UpdatePointInfo(const PointInfo& point) { InventoryUtility::UpdatePoint(point); }
void PlayerInfo::UpdateCostumeInventory(const std::vector<CostumeInfo>& list) { InventoryUtility::UpdateCostume(list); }
void PlayerInfo::UpdateCostumeInventory(const CostumeInfo& costume) { InventoryUtility::UpdateCostume(costume); }
void PlayerInfo::UpdateItemInventoryInfo(const std::vector<ItemInfo>& list) { InventoryUtility::UpdateItem(list); }
void PlayerInfo::UpdateItemInventoryInfo(const ItemInfo& item) { InventoryUtility::UpdateItem(item); }

// True as soon as one kind of piece suffices for its decoration. If NeedNum is 10, then 9 pieces
// don't count and 10 do. Pieces without a table row are passed over.
bool PlayerInfo::IsActiveNoticeMyBag_CostumeDeco() const {
    return std::ranges::any_of(
        ItemInventoryInfo().GetItemList_ObtainType(ObtainType::Item_Costume_DecoPiece), [](const auto& piece) {
            TableRow<ItemCostumeDecoPieceCSVData> row = piece->template GetTableData<ItemCostumeDecoPieceCSVData>();
            return row && piece->qty >= row->NeedNum;
        });
}

PlayerConditionType PlayerInfo::ConditionType() const { return PlayerConditionUtility::GetConditionType(Ap); }

// Sends a request at most; Ap isn't changed here. Nothing is sent when the player has switched
// this off, while his condition is free, or when GetItemToUse() finds no item for his points and
// his limit.
void PlayerInfo::CheckUseApItem() {
    const LocalUserData& options = OffLineDataManager::LocalUserData;
    if (!options.UseApItem || NetDataManager::BuffNetData().IsConditionFree()) return;
    if (std::optional<ItemInfo> item = PlayerConditionUtility::GetItemToUse(Ap, options.AutoApValue))
        PacketManager::GetPacketProc<InventoryPacket>().RequestUseApRecoveryItem(*item, {.keepsScreens = true});
}

bool PlayerInfo::SetLevel(int level, int levelExp, bool checkLevelUp) {
    PrevLevel = std::exchange(Level, level);
    PrevLevelExp = std::exchange(LevelExp, levelExp);
    if (!checkLevelUp) return false;
    // Assigns the result of the comparison and returns it: from level 4 to 5 gives true, from 5 to
    // 5 false. Without checkLevelUp the line isn't reached and IsLevelUp keeps its former value.
    return IsLevelUp = PrevLevel < Level;
}

// One gain may pass several levels. levelUpCount receives their number, while the result only says
// whether the level rose.
bool PlayerInfo::AddLevelExp(int addLevelExp, int& levelUpCount) {
    LevelUtility::LevelExp now = LevelUtility::CalcLevelAddExp(Level, LevelExp, addLevelExp);
    levelUpCount = now.LevelUpCount;
    return SetLevel(now.Level, now.Exp, /*checkLevelUp=*/true);
}

bool PlayerInfo::UpdateMyDancerGrade(int updateDancerGrade, bool checkPreDancerGrade) {
    // The former grade is kept even when no rise is to be announced. From 3 to 4 with the check
    // gives true and sets the flag for the pop-up; from 4 to 4, from 4 to 3, or without the check
    // gives false and leaves the flag alone.
    PreDancerGrade = std::exchange(DancerGrade, updateDancerGrade);
    if (PreDancerGrade >= DancerGrade || !checkPreDancerGrade) return false;
    HasPopOpenDancerGradeUp = true;
    // Called once the new grade is in place, so whatever looks at DancerGrade from here on sees
    // the risen one.
    NetDataManager::DancerGradePromotionNetData().CheckDancerGradePromotionNotification(/*isDancerGradeUp=*/true);
    return true;
}

// Keyed by the user's number, so blocking somebody again replaces the entry along with its
// BlockTime.
void PlayerInfo::AddBlockUser(const UserBlock& block) { _blockUSerInfo[block.UserSimple.UserSeq] = block; }

// The entries are keyed by number, so a name has to be compared with each until one matches. An
// empty name matches nobody.
bool PlayerInfo::IsBlockUser(std::string_view nickName) const {
    return !nickName.empty() && std::ranges::any_of(_blockUSerInfo, [nickName](const auto& entry) {
        return entry.second.UserSimple.UserNick == nickName;
    });
}

std::vector<int64_t> PlayerInfo::GetBlockUserSeqList() const {
    std::vector<int64_t> users;
    for (const auto& [userSeq, block] : _blockUSerInfo) users.push_back(userSeq);
    return users;
}

// Concerns only messages sent after the block. If the user was blocked at 12:00:00, a message of
// 12:00:01 gives true, and one of 12:00:00 or earlier gives false, as does any message of a user
// who isn't blocked.
bool PlayerInfo::CheckBlockUserMessage(int64_t userSeq, int64_t messageTime) const {
    const UserBlock* block = GetBlockUserInfo(userSeq);
    return block && NetworkUtility::ToDateTime(messageTime) > NetworkUtility::ToDateTime(block->BlockTime);
}
