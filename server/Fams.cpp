/*
 * Answers who is in which fam, and books what the members earn for it. FamList holds the fams by
 * number and, in FamOf, the number by user; Find reads through both, and Of gives the same fam for
 * changing. Points, coins, experience and storage are changed first and then told by TellChange,
 * which sends members the new state. Notices are kept for each user until RemoveNotice or his
 * leaving clears them, and go out with his player data. The handlers at the end take in gifts and
 * add the fam to other answers.
 */
#include "server/Fams.h"

#include "client/data/LevelTable.h"
#include "client/data/tables/FamTables.h"
#include "server/Bag.h"
#include "server/Calendar.h"
#include "server/FamList.h"
#include "server/Listeners.h"
#include "server/Missions.h"
#include "server/People.h"
#include "server/Presence.h"
#include "server/Profile.h"

using namespace Messages;

DESCRIBE(FamPoints, Daily, Weekly, Time)
DESCRIBE(FamMember, UserSeq, Position, Points)
DESCRIBE(Fam, FamSeq, Name, Comment, JoinType, Level, Exp, Coins, RegDt, Members, WaitUsers, Storage, CoinTimeLine,
         ChatRoom)
DESCRIBE(FamList, Fams, LastFamSeq, FamOf)
DESCRIBE(FamPast, LeaveTime)

namespace {

// What a member hasn't seen yet.
struct FamNotices {
    RECORD(FamNotices)
    std::vector<SharedDefine_Fam::FamNoticeType> List;
};
DESCRIBE(FamNotices, List)

// The other people dance all day long, each at his own pace, whether or not a player is there to see it.
FamPoints PointsOfPerson(int64_t userSeq, DateTime now) {
    // Gives 10 to 99 points, the same whenever it is asked for that person and day. Person 5 on
    // the 12th: 155 + 204 = 359, the rest by 90 is 89, and 10 more make 99. At noon, half the day,
    // `today` is 49.
    auto ofWholeDay = [userSeq](DateTime day) { return static_cast<int>((userSeq * 31 + day.Day() * 17) % 90) + 10; };
    const int today = static_cast<int>(ofWholeDay(now) * now.TimeOfDay().TotalDays());
    FamPoints points{.Daily = today, .Weekly = today, .Time = now.ticks};
    // Weekly has today's share already, so only the whole days from Monday to yesterday are added;
    // on a Monday there are none.
    for (DateTime day = Calendar::MondayOf(now); day < now.Date(); day = day.AddDays(1))
        points.Weekly += ofWholeDay(day);
    return points;
}

FamPoints PointsOf(const Caller& caller, const FamMember& member) {
    if (caller.World.Account(member.UserSeq).IsPlayer()) return member.Points;
    // In a quiet world the clock stands at noon, so the points stay the same all day long.
    const bool isStill = caller.World.Operation.IsQuiet;
    return PointsOfPerson(member.UserSeq, isStill ? caller.Now().Date().AddHours(12) : caller.Now());
}

} // namespace

// Old counts aren't cleared at midnight; they read as 0 once Time lies in another day or week.
int FamPoints::OfDay(DateTime now) const { return DateTime(Time).Date() == now.Date() ? Daily : 0; }
int FamPoints::OfWeek(DateTime now) const {
    return Calendar::MondayOf(DateTime(Time)) == Calendar::MondayOf(now) ? Weekly : 0;
}
// The old values are read before the assignment replaces them. Daily 40 and Weekly 40 from a
// Tuesday become 10 and 50 when 10 are added on Wednesday; on the next Monday both would begin
// again at 10.
void FamPoints::Add(int points, DateTime now) {
    *this = {.Daily = OfDay(now) + points, .Weekly = OfWeek(now) + points, .Time = now.ticks};
}

// Points into Members, so it holds only until somebody is added or removed.
const FamMember* Fam::Find(int64_t userSeq) const {
    auto member = std::ranges::find(Members, userSeq, &FamMember::UserSeq);
    return member == Members.end() ? nullptr : &*member;
}
const FamMember& Fam::Master() const {
    // The highest Position leads; if several share it, the one who came first.
    auto master = std::ranges::max_element(Members, {}, &FamMember::Position);
    Require(master != Members.end(), ResultCode::FamNotFound);
    return *master;
}

const std::map<int64_t, Fam>& Fams::All(const World& world) { return world.Common<FamList>().Fams; }

const Fam* Fams::Find(const World& world, int64_t userSeq) {
    const FamList& list = world.Common<FamList>();
    auto fam = list.FamOf.find(userSeq);
    // FamOf may name only fams that exist, or `at` throws.
    return fam == list.FamOf.end() ? nullptr : &list.Fams.at(fam->second);
}

const Fam* Fams::FindLed(const World& world, int64_t userSeq) {
    const Fam* fam = Find(world, userSeq);
    return fam && fam->Master().UserSeq == userSeq ? fam : nullptr;
}

Fam& Fams::Of(Caller& caller, Refusal otherwise) {
    // Looks through the const world first, so that a refusal comes before the list is asked for in
    // order to change it.
    const Fam* fam = Find(caller.World, caller.UserSeq);
    Require(fam, otherwise);
    return caller.World.Common<FamList>().Fams.at(fam->FamSeq);
}

bool Fams::HasPosition(const Caller& caller, FamPosition atLeast) {
    const Fam* fam = Find(caller.World, caller.UserSeq);
    // Relies on FamOf and Members agreeing: whoever is mapped to a fam has to be among its
    // members, for the result of Find is used unchecked.
    return fam && fam->Find(caller.UserSeq)->Position >= atLeast;
}

FamSimple Fams::SimpleOf(const World& world, int64_t userSeq) {
    FamSimple simple;
    if (const Fam* fam = Find(world, userSeq)) {
        simple.FamSeq = fam->FamSeq;
        simple.FamName = fam->Name;
    }
    return simple;
}

int Fams::MaxUserOf(Caller& caller, const Fam& fam) {
    TableRow<FamLevelCSVData> level = caller.Tables.Find<FamLevelCSVData>(fam.Level);
    // A level without a row leaves no places at all.
    return level ? level->MaxUser : 0;
}

FamInfo Fams::InfoOf(Caller& caller, const Fam& fam) {
    FamInfo info;
    info.FamSeq = fam.FamSeq;
    info.FamName = fam.Name;
    info.Level = fam.Level;
    info.Exp = fam.Exp;
    info.Comments = fam.Comment;
    info.JoinType = fam.JoinType;
    info.MasterInfo = caller.World.Account(fam.Master().UserSeq).Simple();
    info.CurrUser = static_cast<int>(fam.Members.size());
    info.MaxUser = MaxUserOf(caller, fam);
    for (const FamMember& member : fam.Members) {
        // The sums are made afresh for each answer, since the points of those who aren't players
        // grow with the clock and are stored nowhere.
        const FamPoints points = PointsOf(caller, member);
        info.DailyFp += points.OfDay(caller.Now());
        info.WeeklyFp += points.OfWeek(caller.Now());
    }
    info.RegDt = fam.RegDt;
    info.FamCoin = fam.Coins;
    return info;
}

FamUserInfo Fams::InfoOf(Caller& caller, const FamMember& member) {
    const FamPoints points = PointsOf(caller, member);
    return {.UserInfo = Presence::InfoOf(caller, member.UserSeq),
            .DailyFp = points.OfDay(caller.Now()),
            .WeeklyFp = points.OfWeek(caller.Now()),
            .Position = member.Position};
}

// ---- What members earn

// Everybody's storage follows.
void Fams::TellChange(Caller& caller, const Fam& fam, const RefreshInventoryInfo& changes, int64_t except) {
    // The fam's part is the same for all and made once; each one gets his own FamUserInfo beside
    // it.
    const FamInfo info = InfoOf(caller, fam);
    for (const FamMember& member : fam.Members)
        if (member.UserSeq != except)
            caller.Notify(
                member.UserSeq,
                FamInventoryUpdateNtf{.FamInfo = info, .FamUserInfo = InfoOf(caller, member), .RefreshInfo = changes});
}

static void AddExp(Caller& caller, Fam& fam, int exp) {
    const auto grown = LevelTable::AddExp(caller.Tables.Rows<FamLevelCSVData>(), fam.Level, fam.Exp, exp);
    fam.Level = grown.Level;
    fam.Exp = grown.Exp;
}

void Fams::AddPoints(Caller& caller, int points) {
    // Of would refuse here, but who dances without a fam simply earns nothing for one.
    if (!Find(caller.World, caller.UserSeq)) return;
    Fam& fam = Of(caller);
    std::ranges::find(fam.Members, caller.UserSeq, &FamMember::UserSeq)->Points.Add(points, caller.Now());
    AddExp(caller, fam, points);
    // Comes last, because the notice carries the new totals of both the member and the fam.
    TellChange(caller, fam);
}

// Changes the fam without telling anybody, so that Keep and Fams::AddCoins can each send one
// notice when they are through.
static void AddCoins(Caller& caller, Fam& fam, int coins, SharedDefine_Fam::FamContentsType from) {
    constexpr size_t KeptLines = 100;
    fam.Coins += coins;
    fam.CoinTimeLine.push_back({.TimeLineType = SharedDefine_Fam::FamCoinTimeLineType::FamCoinGet,
                                .FamContentsType = from,
                                .Nick = caller.Account().Nick(),
                                .ItemQty = coins,
                                .TimeStampTick = caller.Now().ticks});
    // One line comes at a time, so taking out the oldest is enough to stay at 100.
    if (fam.CoinTimeLine.size() > KeptLines) fam.CoinTimeLine.erase(fam.CoinTimeLine.begin());
    Missions::Count(caller, {.Type = MissionType::AddPoint, .Count = coins, .Point = MonetaryPointType::FamCoin});
}
void Fams::AddCoins(Caller& caller, int coins, FamContentsType from) {
    if (!Find(caller.World, caller.UserSeq)) return;
    Fam& fam = Of(caller);
    ::AddCoins(caller, fam, coins, from);
    TellChange(caller, fam);
}

// Adds an empty stack when there is none yet. The reference holds only until Storage grows or
// shrinks.
static ItemInfo& StackOf(Fam& fam, ObtainType type, int64_t id) {
    auto stack = std::ranges::find_if(fam.Storage,
                                      [=](const ItemInfo& item) { return item.ItemType == type && item.ItemId == id; });
    if (stack != fam.Storage.end()) return *stack;
    return fam.Storage.emplace_back(ItemInfo{.ItemType = type, .ItemId = id, .isInfinity = true});
}

ItemInfo Fams::TakeFromStorage(Caller& caller, const ItemInfo& item, int64_t count, Refusal tooFew) {
    Fam& fam = Of(caller);
    ItemInfo& stack = StackOf(fam, item.ItemType, item.ItemId);
    Require(count >= 1 && stack.ItemQty >= count, tooFew);
    stack.ItemQty -= static_cast<int>(count);
    // A copy, since the next line may erase the stack. Taking 5 of 5 leaves a `rest` with quantity
    // 0, from which the members learn that it is used up.
    const ItemInfo rest = stack;
    std::erase_if(fam.Storage, [](const ItemInfo& left) { return left.ItemQty < 1; });
    TellChange(caller, fam, {.ItemList = {rest}});
    return rest;
}

// Who is in no fam any more gets nothing of it.
static void Keep(Caller& caller, const FamGiftGranted& news) {
    if (!Fams::Find(caller.World, caller.UserSeq)) return;
    Fam& fam = Fams::Of(caller);
    const GiftItemInfo& gift = news.Gift;
    RefreshInventoryInfo changes;
    switch (gift.ObtainType) {
    case ObtainType::Dummy_Point: AddExp(caller, fam, gift.ItemQty); break;
    case ObtainType::Monetary_Point:
        AddCoins(caller, fam, gift.ItemQty, SharedDefine_Fam::FamContentsType::FamEventBox);
        break;
    default: {
        ItemInfo& stack = StackOf(fam, gift.ObtainType, gift.ItemId);
        stack.ItemQty += gift.ItemQty;
        // The stack with its new total goes out, not merely what was added: 3 and 2 more are told
        // as 5.
        changes.ItemList = {stack};
    }
    }
    Fams::TellChange(caller, fam, changes);
}

// ---- What is new for them

void Fams::SetNotice(Caller& caller, int64_t userSeq, FamNoticeType notice) {
    // Kept once however often it is set, but the notice goes out each time.
    auto& list = caller.World.Of<FamNotices>(userSeq).List;
    if (!std::ranges::count(list, notice)) list.push_back(notice);
    caller.Notify(userSeq, FamNoticeNtf{.NoticeInfo = {.NoticeList = {notice}}});
}
void Fams::SetNotice(Caller& caller, const Fam& fam, FamNoticeType notice, FamPosition atLeast) {
    // The caller is left out because he caused it, and so are members below `atLeast`.
    for (const FamMember& member : fam.Members)
        if (member.UserSeq != caller.UserSeq && member.Position >= atLeast) SetNotice(caller, member.UserSeq, notice);
}
void Fams::RemoveNotice(Caller& caller, FamNoticeType notice) { std::erase(caller.Own<FamNotices>().List, notice); }

// Otherwise he would bring the notices of the old fam into his next one.
static void Forget(Caller& caller, const FamLeft& news) { caller.World.Of<FamNotices>(news.UserSeq) = {}; }

static void AddToPlayerData(Caller& caller, const PlayerDataAsked& news) {
    const Fam* fam = Fams::Find(caller.World, caller.UserSeq);
    if (!fam) return;
    news.Data.FamInfo = Fams::InfoOf(caller, *fam);
    news.Data.FamNotice.NoticeList = caller.Own<FamNotices>().List;
}
// Goes by the user whose profile is asked for, not by the caller, and leaves out the notices,
// which concern only the member himself.
static void AddToProfile(Caller& caller, const ProfileAsked& news) {
    if (const Fam* fam = Fams::Find(caller.World, news.UserSeq)) news.Data.FamInfo = Fams::InfoOf(caller, *fam);
}

static const Listeners listeners(&Keep, &Forget, &AddToPlayerData, &AddToProfile);
