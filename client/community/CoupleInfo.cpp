/*
 * Holds what the servers told about a couple: a common part, a part for each partner and the ring,
 * which is picked out of the common equipment. SetCoupleInfo replaces all of it together and Clear
 * empties it, so the parts don't mix two couples.
 */
#include "client/community/CoupleInfo.h"

#include "client/community/CoupleGradeUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/CoupleTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

void CoupleInfo::SetCoupleInfo(const Messages::CoupleInfo& common, const std::optional<Messages::UserCoupleInfo>& male,
                               const std::optional<Messages::UserCoupleInfo>& female) {
    _commonCoupleInfo = common;
    _maleUserInfo = male;
    _feMaleUserInfo = female;
    // Back to the default first, or the ring of an earlier message would linger when this one
    // lists none. If several rings are listed, the last wins.
    _RingId = DefaultRing;
    for (int64_t id : common.Equips) {
        TableRow<Couple_CostumeCSVData> costume = CSVDataManager::COUPLE_COSTUME.Find(id);
        if (costume && costume->CoupleCostumeSlotType == CoupleCostumeSlotType::Ring) _RingId = id;
    }
}

void CoupleInfo::Clear() {
    _commonCoupleInfo.reset();
    _maleUserInfo.reset();
    _feMaleUserInfo.reset();
    _RingId = DefaultRing;
}

const std::optional<Messages::UserCoupleInfo>& CoupleInfo::OtherUserInfo() const {
    return NetDataManager::PlayerData().Gender == GenderType::M ? _feMaleUserInfo : _maleUserInfo;
}

void CoupleInfo::SetWeddingData(bool isWedding, int64_t weddingRegDt) {
    if (!IsCouple()) return;
    _commonCoupleInfo->IsWedding = isWedding;
    _commonCoupleInfo->WeddingRegDt = weddingRegDt;
}

bool CoupleInfo::IsLovePartyValid() const {
    // Full experience alone isn't enough: at the highest grade there is nothing left to reach.
    return IsWedding() && !CoupleGradeUtility::IsMaxCoupleGrade(CoupleGrade()) && IsGradeFull();
}

bool CoupleInfo::IsGradeFull() const {
    TableRow<CoupleGradeCSVData> grade = CoupleGradeUtility::GetCoupleGradeInfo(CoupleGrade());
    // An unknown grade is never full. Reaching the limit exactly is enough: of 500, 499 isn't full
    // and 500 is.
    return grade && _commonCoupleInfo->Exp >= grade->CoupleMaxEXP;
}
