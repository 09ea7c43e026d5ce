// Couples: who is together with whom, and proposals after a dance.
#include "server/Couples.h"

#include "client/data/ItemDefine.h"
#include "protocol/Couple.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Listeners.h"
#include "server/People.h"

using namespace Messages;

UserCoupleInfo Couples::MemberOf(const UserAccount& account) {
    UserCoupleInfo member;
    member.UserInfo = account.Simple();
    member.CurrentAvatarInfo = account.Avatar();
    return member;
}

void Couples::Join(Caller& caller, int64_t partner, const CoupleInfo& couple) {
    CoupleInfo record = couple;
    record.CoupleSeq = caller.UserSeq; // he is in no other one
    record.RegDt = caller.Now().ticks;
    record.Members = {caller.UserSeq, partner};
    for (auto [user, other] : {std::pair(caller.UserSeq, partner), std::pair(partner, caller.UserSeq)}) {
        GetPlayerDataRes& player = caller.World.Account(user).Player;
        player.HasCoupleData = true;
        player.CoupleInfo = record;
        player.OtherUserInfo = MemberOf(caller.World.Account(other));
    }
}

void Couples::Change(Caller& caller, const std::function<void(CoupleInfo&)>& change) {
    const std::vector<int64_t> members = caller.Account().Player.CoupleInfo.Members;
    for (int64_t member : members) change(caller.World.Account(member).Player.CoupleInfo);
}

void Couples::AddPoints(Caller& caller, int points) {
    Change(caller, [points](CoupleInfo& couple) { couple.Exp += points; });
}

// ---- Whether the partner is there

static void TellPartner(Caller& caller, bool isConnected) {
    const GetPlayerDataRes& player = std::as_const(caller.World).Account(caller.UserSeq).Player;
    if (!player.HasCoupleData) return;
    const int64_t partner = player.OtherUserInfo.UserInfo.UserSeq;
    caller.Notify(partner, ChangedCoupleConnectionNtf{.CoupleSeq = player.CoupleInfo.CoupleSeq,
                                                      .IsConnected = isConnected});
    if (isConnected)
        caller.Notify(caller.UserSeq, ChangedCoupleConnectionNtf{.CoupleSeq = player.CoupleInfo.CoupleSeq,
                                                                 .IsConnected = caller.IsOnline(partner)});
}
static void Arrive(Caller& caller, const SessionBegun&) { TellPartner(caller, true); }
static void Leave(Caller& caller, const ConnectionEnded& end) {
    if (end.Service == NetServiceType::FrontEnd) TellPartner(caller, false);
}
static const Listeners listeners(&Arrive, &Leave);

// ---- Proposals

static void Propose(Caller& caller, const AddCoupleRequestReq& request, AddCoupleRequestRes& answer) {
    constexpr int64_t ValidTicks = 3 * 24 * 3600 * 10'000'000LL;
    Require(request.UserSeq != caller.UserSeq, ResultCode::InvalidParameter);
    const UserAccount& other = std::as_const(caller.World).Account(request.UserSeq);
    Require(!caller.Account().Player.HasCoupleData, AddCoupleRequestResult::HasCouple);
    Require(!other.Player.HasCoupleData, AddCoupleRequestResult::IsTaken);
    AddCoupleRequestNtf notice{.UserSeq = caller.UserSeq};
    static_cast<UserSimple&>(notice.OtherUser) = caller.Account().Simple();
    notice.OtherUser.RemainTicks = ValidTicks;
    caller.Notify(request.UserSeq, notice);
    answer.UserSeq = request.UserSeq;
    static_cast<UserSimple&>(answer.OtherUser) = other.Simple();
    answer.OtherUser.RemainTicks = ValidTicks;
}
static const Answers answers(&Propose);

// ---- Two accounts whose couples have filled their grades: one can wed, one can give a love party

static void MakeCouple(Caller& caller, int partnerPlace, const CoupleInfo& couple, const ItemDefine::Item& ticket) {
    Given::Apply(caller, "Veteran");
    Couples::Join(caller, People::All(caller.World).at(partnerPlace), couple);
    Bag(caller).Grant(ticket.ObtainType, ticket.Index, 1);
}
static void MakeEngaged(Caller& caller) {
    constexpr int Jun = 1;
    MakeCouple(caller, Jun, {.Grade = 1, .Exp = 1'000, .NickName = "Two Left Feet"}, ItemDefine::WEDDING_TICKET);
}
static void MakeMarried(Caller& caller) {
    constexpr int Theo = 3;
    MakeCouple(caller, Theo, {.Grade = 2, .Exp = 5'000, .NickName = "Last Dance", .IsWedding = true},
               ItemDefine::LOVEPARTY_TICKET);
}
static const Given engaged("Engaged", &MakeEngaged), married("Married", &MakeMarried);
