/*
 * Keeps the player's fam, its members and those who wait to join in step with each other.
 * FamPacket calls the setters with answers and notices; each looks after what depends on its
 * change, such as the head count, the master on the card or the copy of the fam in PlayerData.
 * Changes that can alter who may let in whom, or who waits, also count up PlayerChanges::Notices.
 */
#include "client/fam/FamJoinNetData.h"

#include "client/items/InventoryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerChanges.h"
#include "client/player/PlayerInfo.h"

static void CountNotice() { PlayerChanges::Count(&PlayerChanges::Notices); }

template <class User> static User* Find(std::vector<User>& users, int64_t userSeq) {
    // The pointer leads into the vector and holds only until that vector is changed.
    auto found = std::ranges::find(users, userSeq, &User::UserSeq);
    return found == users.end() ? nullptr : &*found;
}
const FamUserInfo* FamJoinNetData::GetMemberInfo(int64_t userSeq) const {
    // The cast lets one Find serve both uses; the list isn't changed, and the caller gets the
    // member as const.
    return Find(const_cast<std::vector<FamUserInfo>&>(MemberList), userSeq);
}
const UserInfo* FamJoinNetData::GetWaitUserInfo(int64_t userSeq) const {
    return Find(const_cast<std::vector<UserInfo>&>(WaitUserList), userSeq);
}
const FamUserInfo* FamJoinNetData::MyFamUserInfo() const { return GetMemberInfo(NetDataManager::PlayerData().UserSeq); }

void FamJoinNetData::SetFamInfo(const Messages::FamInfo& famInfo) {
    NetDataManager::PlayerData().Fam.SetFamSimpleInfo(famInfo);
    Fam.SetFamInfo(famInfo);
    // IsJoinedFam reads the card, so this has to come after the card is set. Without a fam the
    // coins are left alone.
    if (IsJoinedFam()) InventoryUtility::FamInventory().SetValue(MonetaryPointType::FamCoin, famInfo.FamCoin);
}

void FamJoinNetData::SetFamMemberList(const std::vector<Messages::FamUserInfo>& users) {
    MemberList = std::vector<FamUserInfo>(users.begin(), users.end());
    // A deputy may have let them in.
    std::erase_if(WaitUserList, [this](const UserInfo& user) { return GetMemberInfo(user.UserSeq); });
    // The list outranks the number that came with the card.
    Fam.CurrUser = static_cast<int>(MemberList.size());
    const auto master = std::ranges::find(MemberList, SharedDefine_Fam::FamPosition::Master, &FamUserInfo::FamPosition);
    // A list without a master leaves the one on the card.
    if (master != MemberList.end()) Fam.MasterInfo = *master;
    CountNotice(); // his own position says whom he may let in
}
void FamJoinNetData::SetWaitUserList(const std::vector<Messages::UserSimple>& users) {
    WaitUserList = std::vector<UserInfo>(users.begin(), users.end());
    CountNotice();
}
void FamJoinNetData::RemoveWaitUserInfo(int64_t userSeq) {
    std::erase_if(WaitUserList, [=](const UserInfo& user) { return user.UserSeq == userSeq; });
    CountNotice();
}

void FamJoinNetData::AddFamMemberList(const Messages::FamUserInfo& user) {
    // A known member is updated in place, so he isn't counted twice.
    if (FamUserInfo* known = Find(MemberList, user.UserInfo.UserSeq))
        known->SetData(user);
    else
        MemberList.emplace_back(user);
    Fam.CurrUser = static_cast<int>(MemberList.size());
}
void FamJoinNetData::RemoveFamMemberList(int64_t userSeq) {
    std::erase_if(MemberList, [=](const FamUserInfo& user) { return user.UserSeq == userSeq; });
    Fam.CurrUser = static_cast<int>(MemberList.size());
}

void FamJoinNetData::SetFamName(const std::string& famName) {
    // The name is held twice, on the card and in the player's identity, and both must change
    // together.
    Fam.FamName = NetDataManager::PlayerData().Fam.FamName = famName;
}
void FamJoinNetData::SetFamJoinType(SharedDefine_Fam::FamJoinType joinType) {
    Fam.FamJoinType = joinType;
    CountNotice();
}
void FamJoinNetData::SetFamPosition(int64_t userSeq, SharedDefine_Fam::FamPosition position) {
    FamUserInfo* member = Find(MemberList, userSeq);
    if (!member) return;
    member->FamPosition = position;
    CountNotice();
    // Copied after the position is set, so that the card shows the new one. IsMaster reads this
    // copy, not the list.
    if (position == SharedDefine_Fam::FamPosition::Master) Fam.MasterInfo = *member;
}

void FamJoinNetData::Clear() {
    // The identity lies outside this struct, so resetting the struct alone would leave the player
    // in his fam.
    NetDataManager::PlayerData().Fam.Clear();
    *this = {};
}
