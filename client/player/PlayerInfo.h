#pragma once

#include "client/player/UserInfo.h"
#include "engine/core/DateTime.h"
#include "engine/core/OrderedMap.h"

class CostumeInventoryInfo;
class CoupleCostumeInventoryInfo;
class UserInventory;
enum class PlayerConditionType : uint8_t;

// The player who is signed in. Screens that show what is his follow by themselves: see FollowsPlayer.
//
//     player.UpdateInventoryInfo(data.RefreshInfo); // what a reward, a purchase or a use has changed
class PlayerInfo : public UserInfo {
public:
    DateTime AccountDeleteTime;   // a withdrawal that was asked for takes effect
    DateTime BlackListDeleteTime; // the account may be used again
    void Clear() override;        // and the inventories

    // What he owns lies in his bag; the servers always tell the new totals.
    int Ruby() const;
    int Den() const;
    void SetRuby(int amount);
    void SetDen(int amount);
    UserInventory& ItemInventoryInfo() const;
    ::CostumeInventoryInfo& CostumeInventoryInfo() const;
    ::CoupleCostumeInventoryInfo& CoupleCostumeInventoryInfo() const;
    void UpdateInventoryInfo(const Messages::RefreshInventoryInfo& changes);
    void UpdateMonetaryInfo(const std::vector<Messages::MonetaryInfo>& list);
    void UpdateMonetaryInfo(const Messages::MonetaryInfo& money);
    void UpdatePointInfo(const std::vector<Messages::PointInfo>& list);
    void UpdatePointInfo(const Messages::PointInfo& point);
    void UpdateCostumeInventory(const std::vector<Messages::CostumeInfo>& list); // also of couples
    void UpdateCostumeInventory(const Messages::CostumeInfo& costume);
    void UpdateItemInventoryInfo(const std::vector<Messages::ItemInfo>& list);
    void UpdateItemInventoryInfo(const Messages::ItemInfo& item);
    bool IsActiveNoticeMyBag_All() const { return IsActiveNoticeMyBag_CostumeDeco(); }
    bool IsActiveNoticeMyBag_CostumeDeco() const; // there are enough pieces for a decoration

    // Condition points, full at 100
    int Ap = 0;
    int ApUpdateFrequencySec = 0; // for each point that comes back
    float ApUpdateRemainSec = 0;  // until the next one
    PlayerConditionType ConditionType() const;
    void CheckUseApItem(); // uses condition items by themselves, as the options say

    // Level and dancer grade
    bool IsLevelUp = false; // the last change that was checked was a rise
    int PrevLevel = 0, PrevLevelExp = 0, PreDancerGrade = 0;
    bool HasPopOpenDancerGradeUp = false;                      // PopGradeUp shows it
    bool SetLevel(int level, int levelExp, bool checkLevelUp); // whether it was checked and is a rise
    bool AddLevelExp(int addLevelExp, int& levelUpCount);
    bool UpdateMyDancerGrade(int updateDancerGrade, bool checkPreDancerGrade); // likewise

    // Whom he has blocked
    void AddBlockUser(const Messages::UserBlock& block);
    void RemoveBlockUser(int64_t userSeq) { _blockUSerInfo.Remove(userSeq); }
    void ClearBlockUser() { _blockUSerInfo.Clear(); }
    bool IsBlockUser(int64_t userSeq) const { return _blockUSerInfo.Contains(userSeq); }
    bool IsBlockUser(std::string_view nickName) const;
    const Messages::UserBlock* GetBlockUserInfo(int64_t userSeq) const { return _blockUSerInfo.Find(userSeq); }
    std::vector<int64_t> GetBlockUserSeqList() const;
    bool CheckBlockUserMessage(int64_t userSeq, int64_t messageTime) const; // written since then: it stays hidden

private:
    OrderedMap<int64_t, Messages::UserBlock> _blockUSerInfo;
};
