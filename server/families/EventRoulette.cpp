// The roulettes: so many turns a day, one of them free and the others for tickets, and a bonus after many turns.
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Draw.h"
#include "server/Events.h"
#include "server/Listeners.h"

using namespace Messages;

namespace {

// The counts of a day and the count towards the bonus live in one round, but only the first are
// set back at midnight.
struct Roulette : EventRound {
    RECORD(Roulette, EventRound)
    int64_t Day = 0; // for which the next two hold, in ticks
    int PlaysToday = 0;
    bool IsFreeUsed = false;
    int BonusCount = 0;
};
DESCRIBE(Roulette, Day, PlaysToday, IsFreeUsed, BonusCount)
struct Roulettes {
    RECORD(Roulettes)
    std::vector<Roulette> Events;
};
DESCRIBE(Roulettes, Events)

Roulette& Own(Caller& caller, int eventIndex) {
    // The callback gets the round that is over, so its turns are noted there and added to the new
    // one below. When no round was replaced, this stays 0 and the addition changes nothing.
    int spins = 0; // towards the bonus: they aren't lost with their round
    Roulette& own = Events::Present(caller, caller.Own<Roulettes>().Events, eventIndex,
                                    [&](const Roulette& over) { spins = over.BonusCount; });
    own.BonusCount += spins;
    const int64_t today = caller.Now().Date().ticks;
    // There is no timer for midnight: the first use of a day sets the counts back. So the round
    // has to be fetched through this function before they are read.
    if (own.Day != today) {
        own.Day = today;
        own.PlaysToday = 0;
        own.IsFreeUsed = false;
    }
    return own;
}

TableRow<EventRouletteCSVData> Find(Caller& caller, int eventIndex) {
    return Events::RowOf<EventRouletteCSVData>(caller, eventIndex, EventGroupType::Roulette);
}

std::vector<TableRow<EventRouletteRewardCSVData>> SectorsOf(Caller& caller, int eventIndex) {
    return caller.Tables.Rows<EventRouletteRewardCSVData>().Where(
        [=](const EventRouletteRewardCSVData& row) { return row.EventIndex == eventIndex; });
}

// A roulette without a limit gives 0 too, so who calls this has to look at IsLimit before taking 0
// for used up.
int RemainingPlays(const EventRouletteCSVData& row, const Roulette& own) {
    return row.IsLimit ? std::max(0, row.DayLimitCount - own.PlaysToday) : 0;
}

void GetDetail(Caller& caller, const GetEventRouletteDetailReq& request, GetEventRouletteDetailRes& answer) {
    const auto row = Find(caller, request.EventIndex);
    const Roulette& own = Own(caller, request.EventIndex);
    EventRoulette& roulette = answer.EventRoulette;
    roulette.EventIndex = request.EventIndex;
    roulette.RemainPlayCount = RemainingPlays(*row, own);
    roulette.BonusRewardCount = own.BonusCount;
    roulette.IsLimit = row->IsLimit;
    roulette.IsFreePlay = row->IsFree && !own.IsFreeUsed;
    // The order of the slots matters: Play answers with positions in this same list.
    for (const auto& sector : SectorsOf(caller, request.EventIndex))
        roulette.RewardSlots.push_back({sector->RewardType, sector->RewardId, sector->RewardQty});
}

void Play(Caller& caller, const ReceiveEventRouletteRewardReq& request, ReceiveEventRouletteRewardRes& answer) {
    const auto row = Find(caller, request.EventIndex);
    using enum RoulettePlayCountType;
    Require(request.GachaCount == OnePlay || request.GachaCount == FivePlay, ResultCode::InvalidParameter);
    // The value of the enum is used as the number of turns, so only the two accepted above may
    // reach this line.
    const int count = static_cast<int>(request.GachaCount);
    Roulette& own = Own(caller, request.EventIndex);
    // Only a single turn can be free. Five turns cost five tickets even when the free one is still
    // open, and leave it open.
    if (count == 1 && row->IsFree && !own.IsFreeUsed) {
        own.IsFreeUsed = true; // beyond the limit
    } else {
        // The limit has to hold all turns at once: with 10 a day and 7 played, five are refused,
        // while single ones still go. It is checked before the tickets are taken.
        Require(!row->IsLimit || RemainingPlays(*row, own) >= count, EventRouletteResultCode::NoSpinLeft);
        Bag(caller).Take(ObtainType::Item_Global_Functional, row->RequireItemId, count,
                         EventRouletteResultCode::NoTicket);
        own.PlaysToday += count;
    }
    // The free turn counts towards the bonus as well, though not towards the day's limit.
    own.BonusCount += count;
    EventRouletteResult& result = answer.ReceiveRewardResult;
    const auto sectors = SectorsOf(caller, request.EventIndex);
    for (int i = 0; i < count; ++i) {
        const auto drawn = Draw(caller, sectors);
        // Guards the use of drawn below, for the case that nothing could be drawn from the
        // sectors.
        Require(bool(drawn), ResultCode::InvalidCsvIndex);
        // Counted from 1: the first sector in the table's order is answered as 1.
        result.RewardIndexes.push_back(static_cast<int>(std::ranges::find(sectors, drawn) - sectors.begin()) + 1);
        result.ObtainItems.push_back(Bag(caller).Grant(drawn->RewardType, drawn->RewardId, drawn->RewardQty));
    }
    result.EventIndex = request.EventIndex;
    result.RemainLimitQty = RemainingPlays(*row, own);
    result.RefreshInfo = Bag(caller).TakeChanges();
    // The free turn may be used up now or the bonus reached, and both change what FindReward says.
    Events::TellReward(caller, request.EventIndex);
}

void ReceiveBonus(Caller& caller, const ReceiveEventRouletteBonusRewardReq& request,
                  ReceiveEventRouletteBonusRewardRes& answer) {
    const auto row = Find(caller, request.EventIndex);
    Roulette& own = Own(caller, request.EventIndex);
    Require(row->IsBonusReward, EventRouletteBonusResult::NoBonus);
    Require(own.BonusCount >= row->BonusChance, EventRouletteBonusResult::TooFewSpins);
    // Only the price of one bonus is taken off. With 53 turns and a bonus for every 50, 3 remain;
    // with 100 or more, another can be claimed at once.
    own.BonusCount -= row->BonusChance;
    answer.EventIndex = request.EventIndex;
    answer.RemainBonusPoint = own.BonusCount;
    answer.ObtainItems = Events::SendRewards(caller, {{row->BonusRewardType, row->BonusRewardId, row->BonusRewardQty}});
    Events::TellReward(caller, request.EventIndex);
}

const Answers answers(&GetDetail, &Play, &ReceiveBonus);

// Asked for the events of all groups, so others are left at once, before Find checks for a
// roulette.
void FindReward(Caller& caller, const EventRewardAsked& asked) {
    if (asked.Group != EventGroupType::Roulette) return;
    const auto row = Find(caller, asked.EventIndex);
    const Roulette& own = Own(caller, asked.EventIndex);
    // Added with or, so a yes from another listener stays. A free turn or a full count is a
    // reward; turns that cost tickets are not.
    asked.IsReward |= (row->IsFree && !own.IsFreeUsed) || (row->IsBonusReward && own.BonusCount >= row->BonusChance);
}
const Listeners listeners(&FindReward);

// The veteran is close to a bonus.
void AddTurns(Caller& caller) {
    // Sets the count instead of adding to it, so applying this again gives the same state.
    for (int eventIndex : Events::Running(caller, EventGroupType::Roulette)) Own(caller, eventIndex).BonusCount = 24;
}
const Given veteran("Veteran", &AddTurns);

} // namespace
