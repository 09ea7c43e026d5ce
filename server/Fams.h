#pragma once

#include "protocol/Fam.h"
#include "server/Caller.h"

// What somebody brings to his fam by dancing.
struct FamPoints {
    RECORD(FamPoints)
    int Daily = 0, Weekly = 0;
    int64_t Time = 0; // of the last ones, in ticks: they count for that day and week

    int OfDay(DateTime now) const;
    int OfWeek(DateTime now) const;
    void Add(int points, DateTime now);
};

struct FamMember {
    RECORD(FamMember)
    int64_t UserSeq = 0;
    SharedDefine_Fam::FamPosition Position = SharedDefine_Fam::FamPosition::Normal;
    FamPoints Points;
};

// A fam, as the servers keep it.
struct Fam {
    RECORD(Fam)
    int64_t FamSeq = 0;
    std::string Name, Comment;
    SharedDefine_Fam::FamJoinType JoinType = SharedDefine_Fam::FamJoinType::Free;
    int Level = 1, Exp = 0;
    int Coins = 0;
    int64_t RegDt = 0;
    std::vector<FamMember> Members; // in the order in which they came
    std::vector<int64_t> WaitUsers; // who have asked to join
    std::vector<Messages::ItemInfo> Storage;
    std::vector<Messages::FamCoinTimeLineData> CoinTimeLine; // the oldest first
    int64_t ChatRoom = 0;

    const FamMember* Find(int64_t userSeq) const;
    const FamMember& Master() const;
};

// The fams, for all families that serve their members:
//
//     const Fam& fam = Fams::Of(caller, BuyResult::NotInFam);
//     Require(Fams::HasPosition(caller, FamPosition::SubMaster), BuyResult::NoRight);
//     Fams::Notify(caller, fam, FamNoticeNtf{…});
namespace Fams {

using SharedDefine_Fam::FamPosition, SharedDefine_Fam::FamContentsType, SharedDefine_Fam::FamNoticeType;

const std::map<int64_t, Fam>& All(const World& world);                // by their numbers
const Fam* Find(const World& world, int64_t userSeq);                 // to which somebody belongs; none
const Fam* FindLed(const World& world, int64_t userSeq);              // whose master he is; none
Fam& Of(Caller& caller, Refusal otherwise = ResultCode::FamNotFound); // the caller's, to change it
bool HasPosition(const Caller& caller, FamPosition atLeast);

Messages::FamSimple SimpleOf(const World& world, int64_t userSeq); // without a number when he is in none
Messages::FamInfo InfoOf(Caller& caller, const Fam& fam);
int MaxUserOf(Caller& caller, const Fam& fam);
Messages::FamUserInfo InfoOf(Caller& caller, const FamMember& member);

// What the caller earns for his fam: its members hear of it. Bag brings coins, boxes and experience here, too.
void AddPoints(Caller& caller, int points); // and as much experience
void AddCoins(Caller& caller, int coins, FamContentsType from);
Messages::ItemInfo TakeFromStorage(Caller& caller, const Messages::ItemInfo& item, int64_t count, Refusal tooFew);
// To all in it, or to all but that one.
void TellChange(Caller& caller, const Fam& fam, const Messages::RefreshInventoryInfo& changes = {}, int64_t except = 0);

// To everybody else in it, or to all but that one.
template <class Ntf> void Notify(Caller& caller, const Fam& fam, const Ntf& notice, int64_t except = 0) {
    for (const FamMember& member : fam.Members)
        if (member.UserSeq != except) caller.Notify(member.UserSeq, notice);
}
// All others hear of it, now or when they come, until they have seen what it tells of.
void SetNotice(Caller& caller, const Fam& fam, FamNoticeType notice, FamPosition atLeast);
void SetNotice(Caller& caller, int64_t userSeq, FamNoticeType notice); // that member alone
void RemoveNotice(Caller& caller, FamNoticeType notice);

} // namespace Fams

// News: somebody belongs to it now.
struct FamEntered {
    int64_t FamSeq, UserSeq;
};

// News: the last one has left it.
struct FamEnded {
    int64_t FamSeq;
};

// News: somebody isn't in it any more.
struct FamLeft {
    int64_t FamSeq, UserSeq;
};

// News: the caller opens his fam's screen, and wants to know whether its season store is open.
struct FamStoreAsked {
    bool& IsOpenSeasonStore;
};
