// Couples: who is together with whom, and proposals after a dance.
#include "server/Couples.h"

#include "client/data/ItemDefine.h"
#include "engine/core/Text.h"
#include "protocol/Couple.h"
#include "protocol/CoupleResults.h"
#include "protocol/Limits.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/ChatRooms.h"
#include "server/DanceHall.h"
#include "server/Fams.h"
#include "server/Listeners.h"
#include "server/People.h"
#include "server/Person.h"
#include "server/Profile.h"

using namespace Messages;

// A copy of how the user looks at this moment, which does not follow later changes. ShowPartner
// makes a new one when player data is asked for.
UserCoupleInfo Couples::MemberOf(const World& world, int64_t user) {
    const UserAccount& account = world.Account(user);
    UserCoupleInfo member;
    member.UserInfo = account.Simple();
    member.CurrentAvatarInfo = account.Avatar();
    if (FamSimple fam = Fams::SimpleOf(world, user); fam.FamSeq != 0) member.SetFamInfo(fam);
    return member;
}

// Fill relies on this: it looks at the gender of one member and takes the other to be the
// opposite.
bool Couples::CanBe(const World& world, int64_t one, int64_t other) {
    return world.Account(one).Gender() != world.Account(other).Gender();
}

// Stores the couple twice, once in each account, so later changes have to reach both copies
// through Change. It does not test whether either already has a partner; Accept does that before.
void Couples::Join(Caller& caller, int64_t partner, const CoupleInfo& couple) {
    CoupleInfo record = couple;
    // The number is unique as long as nobody is in two couples at once. It is the UserSeq of
    // whoever called Join, which for a proposal is the one who accepted.
    record.CoupleSeq = caller.UserSeq; // he is in no other one
    record.RegDt = caller.Now().ticks;
    record.Members = {caller.UserSeq, partner};
    for (auto [user, other] : {std::pair(caller.UserSeq, partner), std::pair(partner, caller.UserSeq)}) {
        GetPlayerDataRes& player = caller.World.Account(user).Player;
        player.HasCoupleData = true;
        player.CoupleInfo = record;
        player.OtherUserInfo = MemberOf(caller.World, other);
    }
}

void Couples::Change(Caller& caller, const std::function<void(CoupleInfo&)>& change) {
    // A copy, because the change is applied to the very record that the list comes from.
    const std::vector<int64_t> members = caller.Account().Player.CoupleInfo.Members;
    for (int64_t member : members) change(caller.World.Account(member).Player.CoupleInfo);
}

static constexpr auto Point = static_cast<int64_t>(MonetaryPointType::CouplePoint);

// A player's wait for his partner. The other people dance all day, and keep none.
void Couples::AddPoints(Caller& caller, int points) {
    // With a partner the points go to both copies of the couple. A single player gets them as an
    // item in his bag, which BringPoints turns into Exp later. For anybody else they are dropped.
    if (caller.Account().Player.HasCoupleData)
        Change(caller, [points](CoupleInfo& couple) { couple.Exp += points; });
    else if (caller.Account().IsPlayer())
        Bag(caller).Grant(ObtainType::Monetary_Point, Point, points);
}

// What the two have bought or won lies in their bags until it can count: they may not have had a partner yet.
static void BringPoints(Caller& caller) {
    // Both bags are emptied into the one couple. With 30 points in one and 20 in the other, Exp
    // rises by 50 in both copies. It has to run after Join, since without members it does nothing.
    const std::vector<int64_t> members = caller.Account().Player.CoupleInfo.Members;
    for (int64_t member : members) {
        Bag bag(caller.For(member));
        const int points = bag.Count(ObtainType::Monetary_Point, Point);
        if (points == 0) continue;
        bag.Take(ObtainType::Monetary_Point, Point, points);
        // The caller stands for the couple here, whichever member the points came from, as
        // AddPoints already writes to both.
        Couples::AddPoints(caller, points);
    }
}

// ---- Whether the partner is there

static void TellOfConnection(Caller& caller, bool isConnected) {
    const GetPlayerDataRes& player = std::as_const(caller.World).Account(caller.UserSeq).Player;
    if (!player.HasCoupleData) return;
    const int64_t partner = player.OtherUserInfo.UserInfo.UserSeq;
    caller.Notify(partner,
                  ChangedCoupleConnectionNtf{.CoupleSeq = player.CoupleInfo.CoupleSeq, .IsConnected = isConnected});
    // Who arrives also needs to know whether the partner is already there. On leaving there is
    // nobody on this side left to tell.
    if (isConnected)
        caller.Notify(caller.UserSeq, ChangedCoupleConnectionNtf{.CoupleSeq = player.CoupleInfo.CoupleSeq,
                                                                 .IsConnected = caller.IsOnline(partner)});
}
static void Arrive(Caller& caller, const SessionBegun&) { TellOfConnection(caller, true); }
static void Leave(Caller& caller, const ConnectionEnded& end) {
    // A player has several connections. Losing another one, such as that of a dance, does not mean
    // that he is gone.
    if (end.Service == NetServiceType::FrontEnd) TellOfConnection(caller, false);
}

// What he wears and how he is called may have changed since they became a couple.
static void ShowPartner(Caller& caller, const PlayerDataAsked& player) {
    if (player.Data.HasCoupleData)
        player.Data.OtherUserInfo = Couples::MemberOf(caller.World, player.Data.OtherUserInfo.UserInfo.UserSeq);
}

// ---- What a profile says of a couple

static void ShowCouple(Caller& caller, const ProfileAsked& profile) {
    const World& world = caller.World;
    const GetPlayerDataRes& player = world.Account(profile.UserSeq).Player;
    // Without a couple the fields of the profile stay as they were.
    if (!player.HasCoupleData) return;
    profile.Data.HasCoupleUser = true;
    profile.Data.CoupleInfo.CoupleSeq = player.CoupleInfo.CoupleSeq;
    profile.Data.CoupleInfo.CoupleNick = player.CoupleInfo.NickName;
    profile.Data.OtherCoupleUserNick = world.Account(player.OtherUserInfo.UserInfo.UserSeq).Nick();
}
static const Listeners listeners(&Arrive, &Leave, &ShowPartner, &ShowCouple);

// ---- A couple as the caller sees it

template <class Record> static void Fill(Record& record, Caller& caller, const CoupleInfo& couple) {
    record.CoupleInfo = couple;
    const World& world = caller.World;
    // at throws if the couple does not have two members. The order in the list says nothing about
    // gender: with members 7 and 12, where 7 is a woman, the swap makes 12 the male and 7 the
    // female.
    int64_t male = couple.Members.at(0), female = couple.Members.at(1);
    if (world.Account(male).Gender() != GenderType::M) std::swap(male, female);
    record.MaleInfo = Couples::MemberOf(world, male);
    record.FemaleInfo = Couples::MemberOf(world, female);
}
template <class Record> static Record RecordOf(Caller& caller, const CoupleInfo& couple) {
    Record record;
    Fill(record, caller, couple);
    return record;
}

// Refuses a request that names a couple other than the caller's own. The reference is to the live
// record in his account, so it shows later changes and is blank after BreakUp.
static const CoupleInfo& OwnCouple(Caller& caller, int64_t coupleSeq) {
    const GetPlayerDataRes& player = std::as_const(caller.World).Account(caller.UserSeq).Player;
    Require(player.HasCoupleData && player.CoupleInfo.CoupleSeq == coupleSeq, ResultCode::InvalidParameter);
    return player.CoupleInfo;
}

// Finds the partner through the caller's own record, so it must be called while that is still
// filled.
template <class Ntf> static void TellPartner(Caller& caller, const Ntf& notice) {
    for (int64_t member : caller.Account().Player.CoupleInfo.Members)
        if (member != caller.UserSeq) caller.Notify(member, notice);
}

// ---- Proposals. One stands for three days.

namespace {

// Kept with the one who was asked, not with the one who asks, so a player's sent proposals lie
// scattered over other accounts.
struct Proposal {
    RECORD(Proposal)
    int64_t From = 0;
    int64_t EndDt = 0; // in ticks
};
DESCRIBE(Proposal, From, EndDt)
struct Proposals {
    RECORD(Proposals)
    std::vector<Proposal> Received;
};
DESCRIBE(Proposals, Received)

constexpr int ValidDays = 3;

UserCoupleRequestInfo InfoOf(const World& world, int64_t user, int64_t remainTicks) {
    UserCoupleRequestInfo info;
    // Fills the part that the record shares with UserSimple and leaves its other fields alone.
    static_cast<UserSimple&>(info) = world.Account(user).Simple();
    info.RemainTicks = remainTicks;
    return info;
}

std::vector<UserCoupleRequestInfo> ProposalsTo(Caller& caller) {
    std::vector<UserCoupleRequestInfo> infos;
    // Proposals that have run out are passed over but not erased. They stay stored until Forget or
    // a new couple removes them.
    for (const Proposal& proposal : caller.Own<Proposals>().Received)
        if (const int64_t left = proposal.EndDt - caller.Now().ticks; left > 0)
            infos.push_back(InfoOf(caller.World, proposal.From, left));
    return infos;
}

// Returns whether there was one to remove. One that has run out but is still stored counts as
// well, so Reject can succeed on it.
bool Forget(Caller& caller, int64_t from) {
    return std::erase_if(caller.Own<Proposals>().Received,
                         [=](const Proposal& proposal) { return proposal.From == from; }) > 0;
}

void AddProposal(Caller& receiver, int64_t from) {
    // Asking again replaces the old proposal: there is one from each person, and its three days
    // start anew.
    Forget(receiver, from);
    receiver.Own<Proposals>().Received.push_back({from, receiver.Now().AddDays(ValidDays).ticks});
}

void Accept(Caller& caller, int64_t proposer) {
    using enum AcceptCoupleRequestResult;
    Require(!caller.Account().Player.HasCoupleData, HasCouple);
    // ProposalsTo leaves out what has run out, so a yes after three days is refused although the
    // proposal may still be stored.
    Require(std::ranges::count(ProposalsTo(caller), proposer, &UserCoupleRequestInfo::UserSeq) > 0,
            ResultCode::NotFound);
    // The proposer may have found somebody else since he asked, and his proposal here is not
    // removed when that happens.
    Require(!std::as_const(caller.World).Account(proposer).Player.HasCoupleData, IsTaken);
    Require(Couples::CanBe(caller.World, caller.UserSeq, proposer), ResultCode::InvalidParameter);
    Couples::Join(caller, proposer, {.Grade = 1});
    // Whatever others had asked of these two is void now. What the two have asked of others
    // remains there, and is refused by the test above when somebody accepts it.
    caller.Own<Proposals>() = {};
    caller.For(proposer).Own<Proposals>() = {};
    // Only after Join do the two have a couple that the saved points can go to.
    BringPoints(caller);
    ChatRooms::Open(caller, ChatRoomType::CoupleChat, {caller.UserSeq, proposer});
}

} // namespace

static void Propose(Caller& caller, const AddCoupleRequestReq& request, AddCoupleRequestRes& answer) {
    const UserAccount& other = std::as_const(caller.World).Account(request.UserSeq);
    Require(!caller.Account().Player.HasCoupleData, AddCoupleRequestResult::HasCouple);
    Require(!other.Player.HasCoupleData, AddCoupleRequestResult::IsTaken);
    Require(Couples::CanBe(caller.World, caller.UserSeq, request.UserSeq), ResultCode::InvalidParameter);
    // The proposal has to be written into the other player's account, so the rest is done in his
    // name.
    Caller receiver = caller.For(request.UserSeq);
    AddProposal(receiver, caller.UserSeq);
    // Both sides are told the full three days, which is what AddProposal has just stored.
    const int64_t left = TimeSpan::FromDays(ValidDays).ticks;
    caller.Notify(request.UserSeq, AddCoupleRequestNtf{.UserSeq = caller.UserSeq,
                                                       .OtherUser = InfoOf(caller.World, caller.UserSeq, left)});
    answer = {.UserSeq = request.UserSeq, .OtherUser = InfoOf(caller.World, request.UserSeq, left)};
}

static void RequestList(Caller& caller, const CoupleRequestListReq&, CoupleRequestListRes& answer) {
    answer.Requests = ProposalsTo(caller);
}

static bool AreInOneRoom(const World& world, int64_t one, int64_t other) {
    const int room = DanceHall::PlaceOf(world, one).Room;
    // Room 0 stands for no room. Without this test two players who are both outside would seem to
    // be together.
    return room != 0 && room == DanceHall::PlaceOf(world, other).Room;
}

static bool IsCoupleOf(const World& world, int64_t one, int64_t other) {
    const GetPlayerDataRes& player = world.Account(one).Player;
    return player.HasCoupleData && player.OtherUserInfo.UserInfo.UserSeq == other;
}

// Each also learns whether the other one is there. Both may have asked, and say yes at once.
template <class Ntf> static void AcceptAndTell(Caller& caller, int64_t proposer, auto& answer) {
    // When each has asked the other, the first yes makes the couple and clears both lists. The
    // second yes finds the couple here and gets it as its answer, instead of being refused with
    // HasCouple.
    if (IsCoupleOf(caller.World, caller.UserSeq, proposer))
        return Fill(answer, caller, caller.Account().Player.CoupleInfo);
    Accept(caller, proposer);
    const CoupleInfo couple = caller.Account().Player.CoupleInfo;
    Fill(answer, caller, couple);
    // The proposer gets the same couple as the caller, in the kind of notice that fits where he
    // is.
    caller.Notify(proposer, RecordOf<Ntf>(caller, couple));
    TellOfConnection(caller, true);
}
// Who has left the room may not be connected with the dance hall any more.
static void AcceptInRoom(Caller& caller, const AcceptCoupleRequestInRoomReq& request,
                         AcceptCoupleRequestInRoomRes& answer) {
    // Only the notice to the proposer depends on the room; the caller's own answer is the same
    // kind either way.
    if (AreInOneRoom(caller.World, caller.UserSeq, request.UserSeq))
        AcceptAndTell<AcceptCoupleRequestInRoomNtf>(caller, request.UserSeq, answer);
    else
        AcceptAndTell<AcceptCoupleRequestNtf>(caller, request.UserSeq, answer);
}
static void AcceptLater(Caller& caller, const AcceptCoupleRequestReq& request, AcceptCoupleRequestRes& answer) {
    AcceptAndTell<AcceptCoupleRequestNtf>(caller, request.UserSeq, answer);
}

static void Reject(Caller& caller, const RejectCoupleRequestReq& request, RejectCoupleRequestRes& answer) {
    // Unlike RemoveRequest, this refuses when there was nothing to reject, so the other player
    // does not hear of a rejection without a proposal.
    Require(Forget(caller, request.UserSeq), ResultCode::NotFound);
    caller.Notify(request.UserSeq, RejectCoupleRequestNtf{.RejectedUserNick = caller.Account().Nick()});
    answer.RejectedUserNick = std::as_const(caller.World).Account(request.UserSeq).Nick();
}

static void RemoveRequest(Caller& caller, const RemoveCoupleRequestReq& request, RemoveCoupleRequestRes& answer) {
    Forget(caller, request.UserSeq);
    answer.OtherUserSeq = request.UserSeq;
}

// ---- What is known of couples

static void InitInfo(Caller& caller, const GetCoupleInitInfoReq&, GetCoupleInitInfoRes& answer) {
    const GetPlayerDataRes& player = std::as_const(caller.World).Account(caller.UserSeq).Player;
    answer.HasCoupleData = player.HasCoupleData;
    if (player.HasCoupleData) {
        // Comes before Fill so that points from both bags are already in the Exp that is shown.
        // The reference player sees the change, as it is to the stored account.
        BringPoints(caller);
        Fill(answer, caller, player.CoupleInfo);
    }
    answer.Requests = ProposalsTo(caller);
}

static void DetailInfo(Caller& caller, const CoupleDetailInfoReq& request, CoupleDetailInfoRes& answer) {
    // Any couple can be asked for, not just the caller's own. Both members hold the same record,
    // so the first account that matches will do.
    for (const auto& [user, account] : std::as_const(caller.World).Accounts())
        if (account.Player.HasCoupleData && account.Player.CoupleInfo.CoupleSeq == request.CoupleSeq)
            return Fill(answer, caller, account.Player.CoupleInfo);
    throw Refusal(ResultCode::NotFound);
}

// ---- What couples say of themselves

static VerifyCoupleNickNameResult Check(Caller& caller, int64_t coupleSeq, const std::string& nick) {
    using enum VerifyCoupleNickNameResult;
    if (nick.empty() || Text::Length(nick) > Limits::CoupleName) return Invalid;
    // Has to come before the search below, which would find the caller's own account and call his
    // present name Used. It also refuses a couple that is not his.
    if (OwnCouple(caller, coupleSeq).NickName == nick) return Equal;
    for (const auto& [user, account] : std::as_const(caller.World).Accounts())
        if (account.Player.HasCoupleData && account.Player.CoupleInfo.NickName == nick) return Used;
    return Success;
}

static void VerifyNick(Caller& caller, const VerifyCoupleNickNameReq& request, VerifyCoupleNickNameRes&) {
    // The result goes out as the refusal itself, so the player learns whether the name is invalid,
    // unchanged or taken.
    const VerifyCoupleNickNameResult result = Check(caller, request.CoupleSeq, request.CoupleNick);
    Require(result == VerifyCoupleNickNameResult::Success, result);
}

static void UpdateNick(Caller& caller, const UpdateCoupleNickNameReq& request, UpdateCoupleNickNameRes& answer) {
    using enum UpdateCoupleNickNameResult;
    // Tested again because the name may have been taken since VerifyNick. Whatever is wrong with
    // it, the answer here is Used. As this comes before the item is taken, a refused name costs
    // nothing.
    Require(Check(caller, request.CoupleSeq, request.CoupleNick) == VerifyCoupleNickNameResult::Success, Used);
    const ItemDefine::Item& item = ItemDefine::COUPLE_NICKNAME_CHANGE_ID;
    answer.ItemInfo = Bag(caller).TakeOne(item.ObtainType, item.Index, NoItem);
    answer.CoupleNick = request.CoupleNick;
    Couples::Change(caller, [&](CoupleInfo& couple) { couple.NickName = request.CoupleNick; });
    TellPartner(caller, ChangedCoupleNickNtf{.CoupleSeq = request.CoupleSeq, .CoupleNick = request.CoupleNick});
}

static void UpdateComments(Caller& caller, const UpdateCoupleCommentsReq& request, UpdateCoupleCommentsRes& answer) {
    // Called for its check alone.
    OwnCouple(caller, request.CoupleSeq);
    // An empty text passes, unlike an empty name: this is how comments are cleared.
    Require(Text::Length(request.CoupleComments) <= Limits::CoupleComment, ResultCode::InvalidParameter);
    answer.CoupleComments = request.CoupleComments;
    Couples::Change(caller, [&](CoupleInfo& couple) { couple.Comments = request.CoupleComments; });
    TellPartner(caller,
                ChangedCoupleCommentsNtf{.CoupleSeq = request.CoupleSeq, .CoupleComments = request.CoupleComments});
}

// ---- The end: what they wore together goes with it

static void TakeCoupleCostumes(Caller& owner) {
    std::vector<CostumeInfo>& costumes = owner.Account().Player.OwnedCostumes;
    auto isOfCouple = [](const CostumeInfo& costume) {
        return costume.CostumeSimple.Type == ObtainType::Couple_Costume;
    };
    Bag bag(owner);
    // Goes through a copy, because taking a costume can change the list in the account while the
    // loop is running.
    for (const CostumeInfo& costume : std::vector(costumes))
        if (isOfCouple(costume) && bag.Count(ObtainType::Couple_Costume, costume.CostumeId()) > 0)
            bag.TakeOne(ObtainType::Couple_Costume, costume.CostumeId());
    std::erase_if(costumes, isOfCouple); // what had expired
}

static void BreakUp(Caller& caller) {
    // A copy, because the loop below empties the record in both accounts, and the members are
    // still needed for the loop and the chat room.
    const CoupleInfo couple = caller.Account().Player.CoupleInfo;
    // Has to come before the loop, as TellPartner reads the members from the record that is about
    // to be emptied.
    TellPartner(caller, DeleteCoupleNtf{.CoupleSeq = couple.CoupleSeq});
    for (int64_t member : couple.Members) {
        Caller one = caller.For(member);
        GetPlayerDataRes& player = one.Account().Player;
        player.HasCoupleData = false;
        player.CoupleInfo = {};
        player.OtherUserInfo = {};
        // Done for both members, whoever ended it.
        TakeCoupleCostumes(one);
    }
    ChatRooms::Close(caller, ChatRoomType::CoupleChat, couple.Members);
}
// Both may leave at once.
static void Delete(Caller& caller, const DeleteCoupleReq& request, DeleteCoupleRes& answer) {
    answer.CoupleSeq = request.CoupleSeq;
    // The second of two requests finds the couple gone and is answered as if it had succeeded.
    // Only a caller who still has a partner has his number tested.
    if (!caller.Account().Player.HasCoupleData) return;
    OwnCouple(caller, request.CoupleSeq);
    BreakUp(caller);
}
// An account that goes away must not leave the partner bound to it, so this ends the couple in the
// same way as a request would.
static void LeavePartner(Caller& caller, const AccountForgotten&) {
    if (caller.Account().Player.HasCoupleData) BreakUp(caller);
}
static const Listeners ends(&LeavePartner);

static const Answers answers(&Propose, &RequestList, &AcceptInRoom, &AcceptLater, &Reject, &RemoveRequest, &InitInfo,
                             &DetailInfo, &VerifyNick, &UpdateNick, &UpdateComments, &Delete);

// ---- The other people. Whoever is free and asked says yes; and who danced well with somebody may ask himself.

static bool IsFree(const World& world, int64_t user) { return !world.Account(user).Player.HasCoupleData; }

// Where it is too late, nobody has asked him any more: he would still say yes after a parting.
static void SayYes(Person& me, int64_t from) {
    // The place is looked up when he answers, not when he was asked, as either may have left the
    // room since.
    const int result = AreInOneRoom(me.World, me.UserSeq, from) ? me.Send(AcceptCoupleRequestInRoomReq{.UserSeq = from})
                                                                : me.Send(AcceptCoupleRequestReq{.UserSeq = from});
    if (!Succeeded(result)) me.Send(RemoveCoupleRequestReq{.UserSeq = from});
}
static void HearProposal(Person& me, const AddCoupleRequestNtf& notice) {
    // Keeps a copy of the number, since the notice may be gone by the time he answers.
    me.After(4 + me.Random(3), [from = notice.UserSeq](Person& me) { SayYes(me, from); });
}
static const Behaviour behaviour(&HearProposal);

// The servers may have ended before their yes.
static void RemindOfProposals(Caller& caller, const SessionBegun&) {
    constexpr double TimeToArrive = 20;
    // Looks the other way round from ProposalsTo: goes through the people for those who still hold
    // a proposal from the player who has just signed in. Ones that have run out are not brought up
    // again.
    for (int64_t person : People::All(caller.World)) {
        Caller asked = caller.For(person);
        if (std::ranges::count(ProposalsTo(asked), caller.UserSeq, &UserCoupleRequestInfo::UserSeq))
            caller.Prompt(person, TimeToArrive, [from = caller.UserSeq](Person& me) { SayYes(me, from); });
    }
}

static void ThinkOfAsking(Caller& dancer, const CoupleDanced& dance) {
    constexpr int EnoughPerfects = 5;
    const World& world = dancer.World;
    // Four perfects together are too few, five are enough. The dancer must be a player and his
    // partner one of the people, and even then it goes on only when Random gives 0.
    if (dance.SyncPerfectCount < EnoughPerfects || !Couples::CanBe(world, dancer.UserSeq, dance.Partner) ||
        world.Account(dancer.UserSeq).IsPerson() || !world.Account(dance.Partner).IsPerson() || dancer.Random(3) != 0)
        return;
    dancer.Prompt(dance.Partner, 20, [user = dancer.UserSeq](Person& me) {
        // Tested again when his moment comes, because either of the two may have found a partner
        // in the meantime.
        if (IsFree(me.World, me.UserSeq) && IsFree(me.World, user)) me.Send(AddCoupleRequestReq{.UserSeq = user});
    });
}
static const Listeners hopes(&RemindOfProposals, &ThinkOfAsking);

// Two wait for an answer of the veteran's.
static void AddProposals(Caller& caller) {
    constexpr int Theo = 3, Malik = 13;
    // The numbers are places in the list of people, and at throws if it is shorter. AddProposal
    // writes the proposal directly, so none of the checks of Propose are made.
    for (int place : {Theo, Malik}) AddProposal(caller, People::All(caller.World).at(place));
}
static const Given veteran("Veteran", &AddProposals);

// ---- Two accounts whose couples have filled their grades: one can wed, one can give a love party

static void MakeCouple(Caller& caller, int partnerPlace, const CoupleInfo& couple, const ItemDefine::Item& ticket) {
    // The order matters: the Veteran account brings proposals with it, and they are cleared after
    // Join just as Accept would have done.
    Given::Apply(caller, "Veteran");
    Couples::Join(caller, People::All(caller.World).at(partnerPlace), couple);
    caller.Own<Proposals>() = {};
    Bag(caller).Grant(ticket.ObtainType, ticket.Index, 1);
}
static void MakeEngaged(Caller& caller) {
    constexpr int Jun = 1;
    // The number, the date and the members are left out because Join sets them itself.
    MakeCouple(caller, Jun, {.Grade = 1, .Exp = 1'000, .NickName = "Left Feet"}, ItemDefine::WEDDING_TICKET);
}
static void MakeMarried(Caller& caller) {
    constexpr int Theo = 3;
    // Differs from the engaged account in being wed already, with the wedding dated to the moment
    // the account is made.
    MakeCouple(
        caller, Theo,
        {.Grade = 2, .Exp = 5'000, .NickName = "Last Dance", .IsWedding = true, .WeddingRegDt = caller.Now().ticks},
        ItemDefine::LOVEPARTY_TICKET);
}
static const Given engaged("Engaged", &MakeEngaged), married("Married", &MakeMarried);
