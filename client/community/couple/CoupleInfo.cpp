/*
 * Holds the state of a user's couple: the common data, up to two members, the ring worn and the
 * proposals received. SetCoupleInfo replaces the first three together, while the proposals are
 * kept apart from them with the time at which they came. Whether a party is due is worked out on
 * demand from the grade table, the couple's points and those in the player's inventory.
 */
#include "client/community/couple/CoupleInfo.h"

#include "client/community/couple/CoupleGradeUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/CoupleTables.h"
#include "client/items/InventoryUtility.h"
#include "client/items/UserInventory.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

void CoupleInfo::SetCoupleInfo(const Messages::CoupleInfo& common, const std::optional<Messages::UserCoupleInfo>& male,
                               const std::optional<Messages::UserCoupleInfo>& female) {
    _commonCoupleInfo = common;
    _maleUserInfo = male;
    _feMaleUserInfo = female;
    // Back to the default first, so that a ring from the earlier equipment doesn't outlive it; ids
    // without a table row are skipped.
    _RingId = DefaultRing;
    for (int64_t id : common.Equips) {
        TableRow<Couple_CostumeCSVData> costume = CSVDataManager::COUPLE_COSTUME.Find(id);
        if (costume && costume->CoupleCostumeSlotType == CoupleCostumeSlotType::Ring) _RingId = id;
    }
}

void CoupleInfo::TakeOff(int64_t coupleCostume) {
    if (_RingId == coupleCostume) _RingId = DefaultRing;
    if (IsCouple()) std::erase(_commonCoupleInfo->Equips, coupleCostume);
}

void CoupleInfo::Clear() {
    _commonCoupleInfo.reset();
    _maleUserInfo.reset();
    _feMaleUserInfo.reset();
    _RingId = DefaultRing;
    _receiveCoupleInfoList.clear();
}

void CoupleInfo::SetReceiveCoupleRequestInfo(DateTime recvTime, std::vector<Messages::UserCoupleRequestInfo> requests) {
    _requestCoupleRecvTime = recvTime;
    _receiveCoupleInfoList = std::move(requests);
}

TimeSpan CoupleInfo::AfterReceiveTime() const { return NetDataManager::ServerTime() - _requestCoupleRecvTime; }

std::vector<int64_t> CoupleInfo::ReceiveCoupleRequestInfoUserSeqList() const {
    std::vector<Messages::UserCoupleRequestInfo> standing = _receiveCoupleInfoList;
    // RemainTicks counts from the moment the list came, so a request with 500 ticks left is gone
    // once 500 have passed. Only this copy is thinned out; the stored list keeps the expired ones.
    std::erase_if(standing,
                  [now = AfterReceiveTime().ticks](const auto& request) { return request.RemainTicks <= now; });
    std::ranges::stable_sort(standing, std::greater(), &Messages::UserCoupleRequestInfo::RemainTicks);
    std::vector<int64_t> users;
    for (const Messages::UserCoupleRequestInfo& request : standing) users.push_back(request.UserSeq);
    return users;
}

// Points into the stored list, so the result must not be kept once that list is replaced or
// shortened; expiry isn't checked here.
const Messages::UserCoupleRequestInfo* CoupleInfo::GetReceiveCoupleRequestInfo(int64_t userSeq) const {
    auto request = std::ranges::find(_receiveCoupleInfoList, userSeq, &Messages::UserCoupleRequestInfo::UserSeq);
    return request == _receiveCoupleInfoList.end() ? nullptr : &*request;
}

void CoupleInfo::RemoveReceiveCoupleRequestInfo(int64_t userSeq) {
    std::erase_if(_receiveCoupleInfoList, [userSeq](const auto& request) { return request.UserSeq == userSeq; });
}

// Found by his number alone, whatever place the servers have given him.
const std::optional<Messages::UserCoupleInfo>& CoupleInfo::OtherUserInfo() const {
    static const std::optional<Messages::UserCoupleInfo> nobody;
    const int64_t me = NetDataManager::PlayerData().UserSeq;
    for (const auto* member : {&_maleUserInfo, &_feMaleUserInfo})
        if (*member && (*member)->UserInfo.UserSeq != me) return *member;
    return nobody;
}

bool CoupleInfo::IsPartner(int64_t userSeq) const {
    return IsCouple() && OtherUserInfo() && OtherUserInfo()->UserInfo.UserSeq == userSeq;
}

void CoupleInfo::SetWeddingData(bool isWedding, int64_t weddingRegDt) {
    if (!IsCouple()) return;
    _commonCoupleInfo->IsWedding = isWedding;
    _commonCoupleInfo->WeddingRegDt = weddingRegDt;
}

bool CoupleInfo::IsLovePartyValid() const {
    // The highest grade has nothing above it to reach, so full points give no party there.
    return IsWedding() && !CoupleGradeUtility::IsMaxCoupleGrade(CoupleGrade()) && IsGradeFull();
}

int CoupleInfo::NewPoints() { return InventoryUtility::MyInventory().GetValue(MonetaryPointType::CouplePoint); }

bool CoupleInfo::IsGradeFull() const {
    TableRow<CoupleGradeCSVData> grade = CoupleGradeUtility::GetCoupleGradeInfo(CoupleGrade());
    // Points still in the inventory count as if already added: Exp 950 with 60 new ones fills a
    // grade of 1000. A grade without a row is never full.
    return grade && NumberExtensions::Sum<int64_t>(_commonCoupleInfo->Exp, NewPoints()) >= grade->CoupleMaxEXP;
}
