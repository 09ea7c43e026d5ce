#pragma once

#include "client/base/NumberExtensions.h"
#include "engine/core/DateTime.h"
#include "protocol/Couple.h"

#include <optional>

// The couple of a user.
class CoupleInfo {
public:
    // Of the two members only those that are known.
    void SetCoupleInfo(const Messages::CoupleInfo& common, const std::optional<Messages::UserCoupleInfo>& male,
                       const std::optional<Messages::UserCoupleInfo>& female);
    void Clear(); // and the proposals; the partner may still be there

    bool IsCouple() const { return _commonCoupleInfo.has_value(); }
    int64_t CoupleUserSeq() const { return IsCouple() ? _commonCoupleInfo->CoupleSeq : -1; }
    int CoupleGrade() const { return IsCouple() ? _commonCoupleInfo->Grade : -1; }
    const std::optional<Messages::CoupleInfo>& CommonCoupleInfo() const { return _commonCoupleInfo; }
    const std::optional<Messages::UserCoupleInfo>& MaleUserInfo() const { return _maleUserInfo; }
    const std::optional<Messages::UserCoupleInfo>& FeMaleUserInfo() const { return _feMaleUserInfo; }
    const std::optional<Messages::UserCoupleInfo>& OtherUserInfo() const; // the player's partner
    bool IsPartner(int64_t userSeq) const;
    void SetCoupleGrade(int grade) { // nothing without a couple, like the next ones
        if (IsCouple()) _commonCoupleInfo->Grade = grade;
    }
    void AddCouplePoint(int addPoint) {
        if (IsCouple()) _commonCoupleInfo->Exp = NumberExtensions::Sum<int64_t>(_commonCoupleInfo->Exp, addPoint);
    }
    void ChangeCoupleNickname(const std::string& nickName) {
        if (IsCouple()) _commonCoupleInfo->NickName = nickName;
    }
    void ChangeCoupleCommenet(const std::string& comment) {
        if (IsCouple()) _commonCoupleInfo->Comments = comment;
    }
    int64_t RingId() const { return _RingId; } // a couple costume
    void TakeOff(int64_t coupleCostume);
    bool IsConnectCoupleUser = false; // the partner is in the game

    // A party closes a grade that is full: the first one is the wedding.
    bool IsWedding() const { return IsCouple() && _commonCoupleInfo->IsWedding; }
    void SetWeddingData(bool isWedding, int64_t weddingRegDt); // nothing for who has no couple
    bool IsWeddingPartyValid() const { return IsCouple() && !IsWedding() && IsGradeFull(); }
    bool IsLovePartyValid() const;
    static int NewPoints(); // what the player has just got: it lies in his bag until he sees the couple's page

    // The proposals that the player has got. Each stands for a while from the moment in which the list came.
    void SetReceiveCoupleRequestInfo(DateTime recvTime, std::vector<Messages::UserCoupleRequestInfo> requests);
    std::vector<int64_t> ReceiveCoupleRequestInfoUserSeqList() const; // who waits for an answer, the last one first
    const Messages::UserCoupleRequestInfo*
    GetReceiveCoupleRequestInfo(int64_t userSeq) const; // none if he hasn't asked
    void RemoveReceiveCoupleRequestInfo(int64_t userSeq);
    TimeSpan AfterReceiveTime() const;

private:
    bool IsGradeFull() const;

    static constexpr int64_t DefaultRing = 1;

    std::optional<Messages::CoupleInfo> _commonCoupleInfo;
    std::optional<Messages::UserCoupleInfo> _maleUserInfo, _feMaleUserInfo;
    int64_t _RingId = DefaultRing;
    DateTime _requestCoupleRecvTime; // on the servers' clock
    std::vector<Messages::UserCoupleRequestInfo> _receiveCoupleInfoList;
};
