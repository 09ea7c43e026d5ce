/*
 * Runs rooms that open by the clock, one for each sponsor row, where players pay to draw from a
 * limited stock of rewards and observers watch. No timer opens a room: Sponsorships::Find works
 * out the present opening and refills the room when it is first asked for. A user enters a room,
 * may move from observer to player, and then supports; what he wins waits in SponsorWins until he
 * collects it from the list. Changes go to the users of the room and, where the list shows them,
 * to its Readers. The rooms and Readers live in AllSponsorships, shared by the whole World.
 */
#include "protocol/Sponsorship.h"

#include "protocol/Event.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Draw.h"
#include "server/Events.h"
#include "server/GameServers.h"
#include "server/Listeners.h"
#include "server/Mail.h"
#include "server/Sponsorships.h"

using namespace Messages;
using namespace SharedDefine_SponsorChance;

DESCRIBE(SponsorRoom, Start, End, Left, Supports, SpecialWinners, IsOver)
DESCRIBE(SponsorRoom::Seat)

namespace {

// A room is thus open for at most 35 minutes and shut for at least 25.
constexpr double Period = 60 * 60, OpenFor = 35 * 60; // seconds from one opening to the next, and until it ends
constexpr double SeatPatience = 20;                   // after which who doesn't support gives way to who wants to
constexpr int MostObservers = 50;
constexpr int SupportsToSpecial = 100; // at the latest

using Reward = TableRow<SponsorChance_RewardCSVData>;

struct AllSponsorships {
    RECORD(AllSponsorships)
    int64_t Since = 0;                    // in ticks: when the first one opened
    // References and pointers to rooms are handed around; std::map keeps them valid when other
    // rooms are added.
    std::map<int64_t, SponsorRoom> Rooms; // by the rows' indexes
    std::set<int64_t> Readers;            // of the list
};
DESCRIBE(AllSponsorships, Since, Rooms)

struct SponsorWins {
    RECORD(SponsorWins)
    std::vector<GiftItemInfo> Gifts; // that he still has to get
};
DESCRIBE(SponsorWins, Gifts)

AllSponsorships& All(Caller& caller) { return caller.World.Common<AllSponsorships>(); }

TableRow<SponsorChanceCSVData> RowOf(Caller& caller, int64_t id) {
    return caller.Tables.Find<SponsorChanceCSVData>(id);
}

std::vector<Reward> RewardsOf(Caller& caller, const SponsorChanceCSVData& sponsor) {
    return caller.Tables.Rows<SponsorChance_RewardCSVData>().Where(
        [&](const auto& reward) { return reward.RewardGroupId == sponsor.RewardGroupId; });
}

// ---- When they open

DateTime FirstOpening(Caller& caller, const SponsorChanceCSVData& sponsor) {
    // The first call fixes Since for good. Each row's cycle starts a share of the Period earlier
    // than that of the row before: with 4 rows, 0, 15, 30 and 45 minutes before Since. Changing
    // the number of rows can therefore shift openings, and Find then treats a shifted one as new.
    // Period is a double, so the division loses no fraction.
    if (All(caller).Since == 0) All(caller).Since = caller.Now().ticks;
    const auto rows = caller.Tables.Rows<SponsorChanceCSVData>();
    int place = 0;
    while (rows[place] && rows[place]->Index != sponsor.Index) ++place;
    return DateTime(All(caller).Since).AddSeconds(-Period * place / rows.Count());
}

// Gives the running opening, or the next one once the running one has ended. With a first opening
// at minute 0 it is now minute 100: the last opening was at 60 and ended at 95, so the result is
// 120. In the pause the result lies in the future, which StateOf shows as Wait.
DateTime PresentOpening(Caller& caller, const SponsorChanceCSVData& sponsor) {
    const DateTime first = FirstOpening(caller, sponsor);
    DateTime opening = first.AddSeconds(std::floor((caller.Now() - first).TotalSeconds() / Period) * Period);
    if (caller.Now() > opening.AddSeconds(OpenFor)) opening = opening.AddSeconds(Period);
    return opening;
}

// Whatever isn't open although its Start has passed counts as Ended.
SponsorChanceState StateOf(const SponsorRoom& room, DateTime now) {
    if (room.IsOpen(now)) return SponsorChanceState::Open;
    return now.ticks < room.Start ? SponsorChanceState::Wait : SponsorChanceState::Ended;
}

// Sufficient means that more than a fifth of the table's total is left: of 50 rewards, 11 are
// sufficient (55 > 50) and 10 are not.
SponsorChanceRewardState RewardStateOf(Caller& caller, const SponsorChanceCSVData& sponsor, const SponsorRoom& room) {
    int total = 0;
    for (const Reward& reward : RewardsOf(caller, sponsor)) total += reward->RewardTotalCount;
    return room.CountLeft() * 5 > total ? SponsorChanceRewardState::Sufficient : SponsorChanceRewardState::Insufficient;
}

// Counts just the first Special reward of the group, the same one that DrawReward guarantees; 0 if
// the group has none.
int SpecialsLeft(Caller& caller, const SponsorChanceCSVData& sponsor, const SponsorRoom& room) {
    for (const Reward& reward : RewardsOf(caller, sponsor))
        if (reward->RewardGrade == SponsorChanceRewardGrade::Special) return room.CountLeft(reward->Index);
    return 0;
}

// ---- Who hears what

template <class Ntf> void NotifyRoom(Caller& caller, const SponsorRoom& room, const Ntf& notice) {
    for (int64_t user : room.Users()) caller.Notify(user, notice);
}
template <class Ntf> void NotifyReaders(Caller& caller, const Ntf& notice) {
    for (int64_t user : All(caller).Readers) caller.Notify(user, notice);
}
// The numbers are taken at the moment of the call, so change Players and Observers first.
template <class Ntf> Ntf Counted(const SponsorRoom& room, Ntf notice = {}) {
    notice.UserCount = static_cast<int>(room.Players.size());
    notice.ObserverCount = static_cast<int>(room.Observers.size());
    return notice;
}

void TellPosition(Caller& caller, const SponsorRoom& room, int64_t user, SponsorChanceUserState state) {
    NotifyRoom(caller, room, Counted(room, SponsorshipPositionChangedNtf{.UserSeq = user, .State = state}));
}

// ---- The end of a room

void Close(Caller& caller, int64_t id, SponsorChanceCloseReason reason) {
    // The notices go out before the lists are cleared, because NotifyRoom takes its receivers from
    // them. Start stays as it is, so Find keeps giving this closed room until the time of its
    // opening has run out, and doesn't refill it early.
    SponsorRoom& room = All(caller).Rooms.at(id);
    NotifyRoom(
        caller, room,
        SponsorshipEndedNtf{.Reason = reason, .SpecialRewardUserCount = static_cast<int>(room.SpecialWinners.size())});
    NotifyReaders(caller, SponsorshipListStateUpdatedNtf{.SponsorChanceId = id, .State = SponsorChanceState::Ended});
    room.IsOver = true;
    room.Players.clear();
    room.Observers.clear();
}

// Waits for the end of one opening, which start identifies: if the room has been refilled for
// another one meanwhile, the call does nothing. Each entry into the room sets off such a wait, so
// several may run; after the first has closed the room, the others stop at IsOver.
void CloseWhenDue(Caller& caller, int64_t id, int64_t start) {
    const auto found = std::as_const(All(caller).Rooms).find(id);
    if (found == All(caller).Rooms.end() || found->second.Start != start || found->second.IsOver) return;
    const DateTime end(found->second.End);
    if (caller.Now() > end) return Close(caller, id, SponsorChanceCloseReason::TimeEnd);
    // The extra 0.01 seconds carry the call past the end, since the test above is a strict one.
    // The room is looked up again by id then, as its contents may have been replaced.
    caller.After((end - caller.Now()).TotalSeconds() + 0.01, [=](Caller& later) { CloseWhenDue(later, id, start); });
}

// Looks through all rooms, so it does no harm if the caller is in none. Users are counted before
// and after, and only a room that he really left is told.
void Leave(Caller& caller) {
    for (auto& [id, room] : All(caller).Rooms) {
        const size_t count = room.Users().size();
        std::erase_if(room.Players, [&](const auto& seat) { return seat.UserSeq == caller.UserSeq; });
        std::erase(room.Observers, caller.UserSeq);
        if (room.Users().size() < count) NotifyRoom(caller, room, Counted<SponsorshipRoomUserUpdatedNtf>(room));
    }
}

// The room in which the caller is.
std::pair<int64_t, SponsorRoom*> RoomOfCaller(Caller& caller) {
    // Gives a null room if he is in none, so test the pointer before using the id. The first match
    // is enough because EnterRoom takes him out of all rooms before it adds him to one.
    for (auto& [id, room] : All(caller).Rooms)
        if (room.IsPlayer(caller.UserSeq) || room.IsObserver(caller.UserSeq)) return {id, &room};
    return {};
}

} // namespace

// Makes a new list, so the room's own lists may change while someone walks through it.
std::vector<int64_t> SponsorRoom::Users() const {
    std::vector<int64_t> users = Observers;
    for (const Seat& seat : Players) users.push_back(seat.UserSeq);
    return users;
}

int SponsorRoom::CountLeft() const {
    int count = 0;
    for (const auto& [reward, left] : Left) count += left;
    return count;
}

int SponsorRoom::CountLeft(int64_t reward) const {
    auto found = Left.find(reward);
    return found == Left.end() ? 0 : found->second;
}

// Gives the room for the present opening. As long as Start fits, it comes back untouched, even
// when it is over; otherwise it is overwritten in place with full stock and no users.
SponsorRoom& Sponsorships::Find(Caller& caller, const SponsorChanceCSVData& sponsor) {
    const DateTime opening = PresentOpening(caller, sponsor);
    SponsorRoom& room = All(caller).Rooms[sponsor.Index];
    if (room.Start == opening.ticks) return room;
    // Moved out first, because the assignment below replaces the whole room.
    std::map<int64_t, int> supports = std::move(room.Supports); // the way to the special prize goes on
    // Accounts for which IsPerson holds start again from 0 at each opening.
    std::erase_if(supports, [&](const auto& entry) { return caller.World.Account(entry.first).IsPerson(); });
    room = {.Start = opening.ticks, .End = opening.AddSeconds(OpenFor).ticks, .Supports = std::move(supports)};
    for (const Reward& reward : RewardsOf(caller, sponsor)) room.Left[reward->Index] = reward->RewardTotalCount;
    return room;
}

const SponsorRoom* Sponsorships::RoomOf(const World& world, int64_t user) {
    for (const auto& [id, room] : world.Common<AllSponsorships>().Rooms)
        if (room.IsPlayer(user) || room.IsObserver(user)) return &room;
    return nullptr;
}

// Falls back to observing when the seats are full. Unlike EnterRoom it neither calls Leave nor
// tests whether the room is open, so the caller must not be in a room yet.
void Sponsorships::Seat(Caller& caller, const SponsorChanceCSVData& sponsor) {
    SponsorRoom& room = Find(caller, sponsor);
    if (std::ssize(room.Players) < sponsor.MaxUserCount)
        room.Players.push_back({caller.UserSeq, caller.Now().ticks});
    else
        room.Observers.push_back(caller.UserSeq);
}

// ---- The list

static std::vector<SponsorChance> ListFor(Caller& caller) {
    All(caller).Readers.insert(caller.UserSeq);
    caller.Announce(SponsorshipsShown());
    std::vector<SponsorChance> list;
    for (TableRow<SponsorChanceCSVData> sponsor : caller.Tables.Rows<SponsorChanceCSVData>()) {
        const SponsorRoom& room = Sponsorships::Find(caller, *sponsor);
        list.push_back({.Id = sponsor->Index,
                        .State = StateOf(room, caller.Now()),
                        .StartDateTime = room.Start,
                        .EndDateTime = room.End,
                        .RewardState = RewardStateOf(caller, *sponsor, room),
                        .SpecialRewardCount = SpecialsLeft(caller, *sponsor, room),
                        .Host = "127.0.0.1",
                        .Port = caller.Servers.Port(NetServiceType::Sponsorship)});
    }
    return list;
}

static void Enter(Caller& caller, const SponsorshipListEnterReq&, SponsorshipListEnterRes& answer) {
    answer.SponsorChances = ListFor(caller);
}

static void LeaveList(Caller& caller, const SponsorshipListLeaveReq&, SponsorshipListLeaveRes&) {
    All(caller).Readers.erase(caller.UserSeq);
}

// Money comes at once, and all else by mail.
template <class Answer> static void Collect(Caller& caller, Answer& answer) {
    Bag bag(caller);
    std::vector<GiftItemInfo> byMail;
    // The exchange empties the stored gifts while reading them, so a second request finds nothing
    // to pay out again. Money and mail are then told apart by what Useful returned, not by what
    // was won.
    for (const GiftItemInfo& won : std::exchange(caller.Own<SponsorWins>().Gifts, {}))
        answer.ObtainList.push_back(bag.Useful(won));
    for (const GiftItemInfo& gift : answer.ObtainList)
        if (gift.ObtainType == ObtainType::Monetary_Money)
            bag.Grant(gift);
        else
            byMail.push_back(gift);
    if (!byMail.empty()) SendBought(caller, "mail_sponsor_gift", std::move(byMail));
    // Taken after the grants, so that the wallet in the answer includes them.
    answer.WalletInfo = bag.TakeChanges().MoneyList;
}

static void EnterWithProcessResult(Caller& caller, const SponsorshipListEnterWithProcessResultReq&,
                                   SponsorshipListEnterWithProcessResultRes& answer) {
    answer.SponsorChances = ListFor(caller);
    Collect(caller, answer);
}

static void ProcessResult(Caller& caller, const SponsorshipListProcessResultReq&,
                          SponsorshipListProcessResultRes& answer) {
    Collect(caller, answer);
}

static void GetEventDetail(Caller& caller, const GetEventSponsorshipDetailReq& request,
                           GetEventSponsorshipDetailRes& answer) {
    Events::Check(caller, request.EventIndex, EventGroupType::SponsorChance);
    answer.EventSponsorship.EventIndex = request.EventIndex;
    for (TableRow<SponsorChanceCSVData> sponsor : caller.Tables.Rows<SponsorChanceCSVData>())
        answer.EventSponsorship.ActiveSponsorCount += Sponsorships::Find(caller, *sponsor).IsOpen(caller.Now());
}

// ---- The rooms

static void Connect(Caller& caller, const SponsorshipIngameConnectReq& request, SponsorshipIngameConnectRes& answer) {
    // Entry needs a FrontEnd connection of the same user; without it no key is made.
    Require(caller.Servers.IsConnected(request.UserSeq, NetServiceType::FrontEnd), ResultCode::NotAuthorized);
    answer.EncryptKey = caller.Connect(request.UserSeq);
}

static void EnterRoom(Caller& caller, const SponsorshipIngameEnterReq& request, SponsorshipIngameEnterRes& answer) {
    using enum SponsorshipEnterResult;
    const TableRow<SponsorChanceCSVData> sponsor = RowOf(caller, request.SponsorshipId);
    Require(sponsor, NotFound);
    // Comes before seats are counted: a player who enters his own full room again frees his seat
    // first, and nobody is listed twice.
    Leave(caller);
    SponsorRoom& room = Sponsorships::Find(caller, *sponsor);
    // In the pause Find gives the next opening, whose Start is still ahead, hence NotOpened rather
    // than Ended.
    Require(caller.Now().ticks >= room.Start, NotOpened);
    Require(room.IsOpen(caller.Now()), Ended);
    Require(!request.IsPlayer || std::ssize(room.Players) < sponsor->MaxUserCount, SeatsTaken);
    Require(request.IsPlayer || std::ssize(room.Observers) < MostObservers, RoomFull);

    if (request.IsPlayer)
        room.Players.push_back({caller.UserSeq, caller.Now().ticks});
    else
        room.Observers.push_back(caller.UserSeq);
    // The newcomer is left out, as his answer carries the same counts.
    for (int64_t user : room.Users())
        if (user != caller.UserSeq) caller.Notify(user, Counted<SponsorshipUserEnteredNtf>(room));
    CloseWhenDue(caller, sponsor->Index, room.Start);

    answer.IsPlayer = request.IsPlayer;
    // The index operator adds a 0 for someone who has never supported here.
    answer.SupportCount = room.Supports[caller.UserSeq];
    answer.Detail = Counted(room, SponsorChanceDetail{.Id = sponsor->Index, .State = SponsorChanceState::Open});
    for (const auto& [reward, left] : room.Left) answer.Detail.Items.push_back({reward, left});
    caller.Announce(PlayerAtSponsorship{room});
}

// Who hasn't supported for a while gives way to who wants to.
static bool MakeSeat(Caller& caller, SponsorRoom& room) {
    // Picks the player whose last support is oldest. Taking a seat counts as a support, so a new
    // player has 20 seconds too: seated at second 0, he keeps his seat at 19 and may lose it at
    // 20. Without players the result is end, tested before it is used.
    auto idle = std::ranges::min_element(room.Players, {}, &SponsorRoom::Seat::LastSupport);
    if (idle == room.Players.end() || caller.Now() < DateTime(idle->LastSupport).AddSeconds(SeatPatience)) return false;
    // Copied because erase makes idle invalid.
    const int64_t user = idle->UserSeq;
    room.Players.erase(idle);
    // This may exceed MostObservers for a moment; TakeSeat then removes the one who moves up,
    // which evens it out.
    room.Observers.push_back(user);
    TellPosition(caller, room, user, SponsorChanceUserState::Observer);
    return true;
}

static void TakeSeat(Caller& caller, const SponsorshipMovePositionPlayerReq&, SponsorshipMovePositionPlayerRes&) {
    using enum SponsorshipSeatResult;
    const auto [id, room] = RoomOfCaller(caller);
    Require(room, NotFound);
    Require(room->IsOpen(caller.Now()), Ended);
    Require(!room->IsPlayer(caller.UserSeq), ResultCode::SponsorChanceAlreadyPlayer);
    const bool hasFreeSeat = std::ssize(room->Players) < RowOf(caller, id)->MaxUserCount;
    // MakeSeat runs only if no seat is free, so nobody is moved needlessly. That the caller isn't
    // a player has been tested above; otherwise he could displace himself.
    Require(hasFreeSeat || MakeSeat(caller, *room), SeatsTaken);
    std::erase(room->Observers, caller.UserSeq);
    room->Players.push_back({caller.UserSeq, caller.Now().ticks});
    TellPosition(caller, *room, caller.UserSeq, SponsorChanceUserState::Player);
}

// ---- What is won

// What is guaranteed comes even when the others have won all of it.
static Reward DrawReward(Caller& caller, const SponsorChanceCSVData& sponsor, const SponsorRoom& room,
                         bool isGuaranteed) {
    // The guaranteed reward is returned without a look at the stock. If the group has no Special
    // one, the ordinary draw below decides.
    std::vector<Reward> rewards = RewardsOf(caller, sponsor);
    for (const Reward& reward : rewards)
        if (isGuaranteed && reward->RewardGrade == SponsorChanceRewardGrade::Special) return reward;
    std::erase_if(rewards, [&](const Reward& reward) { return room.CountLeft(reward->Index) < 1; });
    return Draw(caller, rewards, &SponsorChance_RewardCSVData::RewardRateWeight);
}

static void Support(Caller& caller, const SponsorshipSupportReq&, SponsorshipSupportRes& answer) {
    using enum SponsorshipSupportResult;
    // The order matters: all tests of room and seat come before the payment, and the payment
    // before the draw.
    const auto [id, room] = RoomOfCaller(caller);
    Require(room, NotFound);
    Require(room->IsOpen(caller.Now()), Ended);
    Require(room->IsPlayer(caller.UserSeq), ResultCode::SponsorChanceIsNotPlayer);
    const TableRow<SponsorChanceCSVData> sponsor = RowOf(caller, id);
    Bag bag(caller);
    answer.RefreshMonetaryInfo = bag.Pay(sponsor->SponsorshipType, sponsor->SponsorshipQty, NotEnoughMoney);
    bag.TakeChanges(); // the answer carries them

    int& supports = room->Supports[caller.UserSeq];
    // The counter includes this support: at 99 before, it becomes 100 and the Special reward is
    // certain; at 98 it becomes 99 and the draw decides.
    const bool isGuaranteed = ++supports >= SupportsToSpecial;
    const Reward reward = DrawReward(caller, *sponsor, *room, isGuaranteed);
    Require(reward, ResultCode::SponsorChanceSupportFailed);
    // Kept from before the stock shrinks, so that the Readers hear below only of a real change.
    const SponsorChanceRewardState before = RewardStateOf(caller, *sponsor, *room);
    // A guaranteed reward may have none left. Without the limit its count would drop to -1 and
    // falsify the sum that decides whether the room is sold out.
    const int left = room->Left[reward->Index] = std::max(0, room->CountLeft(reward->Index) - 1);
    const bool isSpecial = reward->RewardGrade == SponsorChanceRewardGrade::Special;
    if (isSpecial) {
        // supports refers to the entry in the room, so this starts the way to the next guarantee
        // anew, also when the Special reward came by an ordinary draw.
        supports = 0;
        // Each winner is listed once, so the closing notice counts users and not rewards.
        if (!std::ranges::count(room->SpecialWinners, caller.UserSeq)) room->SpecialWinners.push_back(caller.UserSeq);
        NotifyReaders(caller, SponsorshipListDataUpdatedNtf{.UpdateInfos = {{id, left}}});
    }
    // Only noted here; Collect hands it out later.
    if (!caller.Account().IsPerson())
        caller.Own<SponsorWins>().Gifts.push_back(
            {reward->RewardType, reward->RewardId, reward->RewardQty, reward->RewardPeriod});
    // The search can't fail, since IsPlayer was required above and nothing since has changed the
    // seats. The new time protects him from MakeSeat for another 20 seconds.
    std::ranges::find(room->Players, caller.UserSeq, &SponsorRoom::Seat::UserSeq)->LastSupport = caller.Now().ticks;

    answer.SponsorChanceRewardId = reward->Index;
    answer.SponsorChanceRewardCount = left;
    // False for a Special reward drawn before the guarantee was reached.
    answer.IsGuarantee = isSpecial && isGuaranteed;
    answer.SupportCount = supports;
    NotifyRoom(caller, *room,
               SponsorshipRoomSupportUpdatedNtf{.Infos = {{reward->Index, left, caller.Account().Nick()}}});
    if (const SponsorChanceRewardState state = RewardStateOf(caller, *sponsor, *room); state != before)
        NotifyReaders(caller, SponsorshipListRewardStateUpdatedNtf{.SponsorChanceId = id, .RewardState = state});
    // Must stay last: Close empties Players, and the notices above would then reach nobody in the
    // room.
    if (room->CountLeft() == 0) Close(caller, id, SponsorChanceCloseReason::SoldOut);
}

// ---- Who goes away

static void EndConnection(Caller& caller, const ConnectionEnded& end) {
    // Each connection ends only its own part: someone who loses FrontEnd hears no more of the list
    // but keeps his place in the room while the Sponsorship connection lasts.
    if (end.Service == NetServiceType::Sponsorship) Leave(caller);
    if (end.Service == NetServiceType::FrontEnd) All(caller).Readers.erase(caller.UserSeq);
}

static const Answers answers(&Enter, &LeaveList, &EnterWithProcessResult, &ProcessResult, &GetEventDetail, &Connect,
                             &EnterRoom, &TakeSeat, &Support);
static const Listeners listeners(&EndConnection);
