// The puzzle of a broadcast. The client plays it alone; what it reports must be possible.
#include "client/data/tables/ItemTables.h"
#include "protocol/Ingame.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Condition.h"
#include "server/DancerGrades.h"
#include "server/Listeners.h"
#include "server/Missions.h"
#include "server/People.h"
#include "server/Profile.h"
#include "server/Rates.h"

using namespace Messages;

namespace {

constexpr int FreePlays = 3; // a day
constexpr int RankCount = 50;
constexpr int ConditionCost = 3;
constexpr int Touches = 40;
// Caps a reported score, while 2 per touch is the least: 40 touches allow 80 to 60000.
constexpr int MostLikesOfTouch = 20 * 25 * 3; // a full board of the last phase
constexpr int64_t TicketIndex = 14;

struct PuzzlePlays {
    RECORD(PuzzlePlays)
    DateTime Day;
    int TodayCount = 0;
    int64_t BestLikes = 0;
    int Key = 0;         // of the play that runs
    int MostTouches = 0; // in it
    // TodayCount isn't cleared at midnight. A count from another Day reads as 0 here, and the next
    // free play writes both fields anew, so don't read TodayCount directly.
    int CountOn(DateTime now) const { return Day == now.Date() ? TodayCount : 0; }
};
DESCRIBE(PuzzlePlays, Day, TodayCount, BestLikes)

// The other people have played, too.
int64_t LikesOf(const Caller& caller, int64_t userSeq) {
    // Whoever is in People::All has at least 1000 likes less 40 per place: the first 1000, the
    // second 960, the 26th 0. Further down that figure is negative and the own best wins.
    const int64_t own = caller.World.Of<PuzzlePlays>(userSeq).BestLikes;
    const std::vector<int64_t> people = People::All(caller.World);
    auto place = std::ranges::find(people, userSeq);
    return place == people.end() ? own : std::max<int64_t>(own, 1000 - 40 * (place - people.begin()));
}

// Accounts with 0 likes stay out. Sorting and cutting come before numbering, so ranks run from 1
// without gaps. Equal likes keep the order of Accounts() and still get different ranks.
std::vector<ShowPuzzleRankInfo> Ranking(const Caller& caller) {
    std::vector<ShowPuzzleRankInfo> ranks;
    for (const auto& [userSeq, account] : caller.World.Accounts())
        if (int64_t likes = LikesOf(caller, userSeq))
            ranks.push_back({.UserInfo = account.Simple(), .LikeScore = likes});
    std::ranges::stable_sort(ranks, std::greater(), &ShowPuzzleRankInfo::LikeScore);
    if (ranks.size() > RankCount) ranks.resize(RankCount);
    for (int i = 0; i < std::ssize(ranks); ++i) ranks[i].Rank = i + 1;
    return ranks;
}

void Enter(Caller& caller, const ShowPuzzleEnterReq&, ShowPuzzleEnterRes& answer) {
    const PuzzlePlays& plays = caller.Own<PuzzlePlays>();
    answer.MaxPlayCount = FreePlays;
    answer.TodayPlayCount = plays.CountOn(caller.Now());
    answer.ShowPuzzleLike = plays.BestLikes;
    answer.ShowPuzzleRanks = Ranking(caller);
}

// A play costs a ticket or one of the day's free plays, and condition in both cases. A ticket
// leaves TodayCount alone. The new Key replaces that of a play still running, so the former one
// can't be ended any more.
void Start(Caller& caller, const ShowPuzzleStartReq& request, ShowPuzzleStartRes& answer) {
    PuzzlePlays& plays = caller.Own<PuzzlePlays>();
    const int count = plays.CountOn(caller.Now());
    if (request.UseTicket) {
        answer.ItemInfo =
            Bag(caller).TakeOne(ObtainType::Item_Global_Functional, TicketIndex, ShowPuzzleStartResult::NoTicket);
    } else {
        Require(count < FreePlays, ShowPuzzleStartResult::NoFreePlay);
        plays.Day = caller.Now().Date();
        plays.TodayCount = count + 1;
    }
    Condition condition(caller);
    condition.Spend(ConditionCost);
    // 0 stands for no running play, so the drawn number is shifted by 1 to keep clear of it.
    plays.Key = 1 + caller.Random(1'000'000);
    plays.MostTouches = Touches;
    answer.ShowPuzzleKey = plays.Key;
    answer.UseTicket = request.UseTicket;
    answer.Ap = condition.Points();
    answer.ApRemainSec = condition.RemainSec();
}

void UseItem(Caller& caller, const ShowPuzzleUseItemReq& request, ShowPuzzleUseItemRes& answer) {
    PuzzlePlays& plays = caller.Own<PuzzlePlays>();
    // Without the test for 0, a request with key 0 would pass while no play runs.
    Require(plays.Key != 0 && plays.Key == request.ShowPuzzleKey, ShowPuzzleUseItemResult::NotRunning);
    auto item = caller.Tables.Rows<ItemShowPuzzleFunctionalCSVData>().First(
        [&](const auto& row) { return row.Index == request.UseItem.ItemId; });
    Require(item && request.UseItem.ItemType == ObtainType::Item_ShowPuzzle_Functional,
            ShowPuzzleUseItemResult::UnknownItem);
    answer.ItemInfo = Bag(caller).Take(request.UseItem, 1, ShowPuzzleUseItemResult::NoItem);
    // Only this kind of item changes what End accepts: a Value of 5 raises MostTouches from 40 to
    // 45. Other items are just taken from the bag.
    if (item->ItemShowPuzzleFuncType == ItemShowPuzzleFuncType::ShowPuzzle_Touch_Up) plays.MostTouches += item->Value;
}

void End(Caller& caller, const ShowPuzzleResultReq& request, ShowPuzzleResultRes& answer) {
    PuzzlePlays& plays = caller.Own<PuzzlePlays>();
    Require(plays.Key != 0, ShowPuzzleResultResult::NotRunning);
    Require(plays.Key == request.ShowPuzzleKey, ShowPuzzleResultResult::OtherGame);
    // Fewer than the most, when the player never heard that an item has given him some.
    Require(request.TotalTouchCount >= Touches && request.TotalTouchCount <= plays.MostTouches &&
                request.TotalScore >= 2 * request.TotalTouchCount &&
                request.TotalScore <= MostLikesOfTouch * request.TotalTouchCount,
            ShowPuzzleResultResult::ImpossibleScore);
    // Cleared only after all checks, so a refused report leaves the play running, while repeating
    // an accepted one fails with NotRunning.
    plays.Key = 0;
    // Must be worked out before BestLikes is raised, or it would never be true. Equalling the best
    // brings no bonus.
    const bool isBest = request.TotalScore > plays.BestLikes;
    plays.BestLikes = std::max<int64_t>(plays.BestLikes, request.TotalScore);
    answer.TotalScore = request.TotalScore;
    // A score of 2000 gives 30 + 40 = 70 Exp and 100 + 400 = 500 Den, and 14 and 100 more as a new
    // best. Scores of 3500 and 4500 reach the limits of 100 and 1000, before rates.
    answer.AddExp = 30 + std::min(request.TotalScore / 50, 70);
    answer.AddDen = 100 + std::min(request.TotalScore / 5, 900);
    answer.AddExpBonus = isBest ? answer.AddExp / 5 : 0;
    answer.AddDenBonus = isBest ? answer.AddDen / 5 : 0;
    ApplyRates(caller, ItemGlobalBuffType::Exp_Add, answer.AddExp, answer.AddExpBonus);
    ApplyRates(caller, ItemGlobalBuffType::Den_Add, answer.AddDen, answer.AddDenBonus);
    Accounts::AddLevelExp(caller, answer.AddExp + answer.AddExpBonus);
    answer.Level = caller.Account().Player.userInfo.Level;
    answer.LevelExp = caller.Account().Player.userInfo.LevelExp;
    Bag(caller).Grant(MonetaryType::Den, answer.AddDen + answer.AddDenBonus);
    // Amount is the balance after the grant, not what was won.
    answer.RewardMonetaryInfo = {.Monetary = MonetaryType::Den, .Amount = Bag(caller).Count(MonetaryType::Den)};
    Bag(caller).TakeChanges();
    answer.UserGradeInfo = DancerGrades::Update(caller);
    Missions::Count(caller, {MissionType::ClearShowPuzzle});
}

// Out of the ranking.
void LeaveForGood(Caller& caller, const AccountForgotten&) { caller.Own<PuzzlePlays>() = {}; }

// To try the items, and another play.
void EquipVeteran(Caller& caller) {
    Bag(caller).Grant(ObtainType::Item_ShowPuzzle_Functional, 1, 3);
    Bag(caller).Grant(ObtainType::Item_ShowPuzzle_Functional, 2, 3);
    Bag(caller).Grant(ObtainType::Item_Global_Functional, TicketIndex, 2);
}

const Answers answers(&Enter, &Start, &UseItem, &End);
const Listeners listeners(&LeaveForGood);
const Given veteran("Veteran", &EquipVeteran);

} // namespace
