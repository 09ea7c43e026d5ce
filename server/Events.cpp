/*
 * Works out which events run for a player and which round of each he is in, and tells him when a
 * reward waits. TimeOf counts the rounds from his first day, and Present compares its Start with
 * the Since of a stored record to notice that a new one has begun. Whether a reward waits is asked
 * as news, which the kinds of events answer through a reference; the last answer stays in
 * ToldRewards, so that TellReward sends a notice only when it has changed. SendRewards hands out
 * what was won, by mail or to the fam.
 */
#include "server/Events.h"

#include "server/Bag.h"
#include "server/Calendar.h"
#include "server/Fams.h"
#include "server/Listeners.h"
#include "server/Mail.h"

using namespace Messages;

DESCRIBE(EventRound, EventIndex, Since)
DESCRIBE(AttendedRound, Days, LastDay)

namespace {

struct ToldRewards {
    RECORD(ToldRewards)
    std::set<int> Events; // whose badge the caller sees
};
DESCRIBE(ToldRewards)

constexpr int FewWeeks = 28;
constexpr int Week = 7;

// An account without a registration time counts as new today, so its first day moves along with
// the calendar.
DateTime FirstDayOf(Caller& caller) {
    const int64_t regDt = caller.Account().RegDt;
    return (regDt == 0 ? caller.Now() : DateTime(regDt)).Date();
}

// A calendar has a present for every day, so it begins anew after its last one.
int LengthOf(Caller& caller, EventGroupType group) {
    if (group == EventGroupType::Ranking) return Week;
    if (group != EventGroupType::Attendance) return FewWeeks;
    // Beginning at 1 keeps an empty table from giving a length of 0, by which TimeOf divides. The
    // highest Day of the whole table counts, whatever event a row belongs to.
    int days = 1;
    for (TableRow<EventAttendanceCSVData> row : caller.Tables.Rows<EventAttendanceCSVData>())
        days = std::max(days, row->Day);
    return days;
}

} // namespace

void AttendedRound::Attend(DateTime now) {
    const int64_t today = now.Date().ticks;
    // Asking again on the same day changes nothing, so Days counts the days with a visit and not
    // the visits.
    if (LastDay == today) return;
    LastDay = today;
    ++Days;
}

// A taken reward stays received whatever the day. With Days at 3, the rewards of days 1 to 3 are
// Cleared until their indexes are among the taken ones, and day 4 is NotCleared.
EventItemState AttendedRound::StateOf(int day, int index, const std::vector<int>& taken) const {
    if (std::ranges::count(taken, index) > 0) return EventItemState::RewardReceived;
    return day <= Days ? EventItemState::Cleared : EventItemState::NotCleared;
}

// A new player finds some events just begun, and others under way; calendars begin with him, and those for new players
// come once. All members of a fam have the same week.
Events::Time Events::TimeOf(Caller& caller, int eventIndex) {
    auto event = caller.Tables.Find<EventCSVData>(eventIndex);
    Require(event, ResultCode::InvalidCsvIndex);
    const DateTime now = caller.Now();
    if (event->EventGroupType == EventGroupType::FamMission)
        return {Calendar::MondayOf(now), Calendar::MondayOf(now).AddDays(Week)};
    if (event->EventGroupType == EventGroupType::AchievementMission) return {DateTime(1), DateTime(DateTime::MaxTicks)};
    const int length = LengthOf(caller, event->EventGroupType);
    const bool beginsWithHim =
        event->EventUserType == EventUserType::NewUser || event->EventGroupType == EventGroupType::Attendance;
    // Event 13, for example, is 3 days under way when he registers. After 30 days 33 have passed
    // since `first`, and 33 / 28 gives 1 full round: the present one runs from day 28 to day 56,
    // counted from `first`.
    const int daysUnderWay = beginsWithHim ? 0 : eventIndex % 5;
    const DateTime first = FirstDayOf(caller).AddDays(-daysUnderWay);
    const int rounds = static_cast<int>((now - first).TotalDays()) / length;
    // Start stays at the end of his only round from then on. Present thus sees one new Since,
    // settles that round once and finds the record current afterwards.
    if (event->EventUserType == EventUserType::NewUser && rounds > 0)
        return {first.AddDays(length), DateTime(DateTime::MaxTicks)}; // none runs any more
    return {first.AddDays(rounds * length), first.AddDays((rounds + 1) * length)};
}

bool Events::IsRunning(Caller& caller, const EventCSVData& event) {
    if (event.EventGroupType == EventGroupType::None || event.EventGroupType == EventGroupType::SeasonPass)
        return false;
    const bool isNewUser = caller.Now() < FirstDayOf(caller).AddDays(FewWeeks);
    switch (event.EventUserType) {
    case EventUserType::NewUser: return isNewUser;
    case EventUserType::NormalUser: return !isNewUser;
    case EventUserType::ReturnUser: return false;
    default: return true;
    }
}

void Events::Check(Caller& caller, int eventIndex, EventGroupType group) {
    auto event = caller.Tables.Find<EventCSVData>(eventIndex);
    Require(event && event->EventGroupType == group && IsRunning(caller, *event), ResultCode::InvalidParameter);
}

std::vector<int> Events::Running(Caller& caller, EventGroupType group) {
    std::vector<int> events;
    for (TableRow<EventCSVData> event : caller.Tables.Rows<EventCSVData>())
        if (event->EventGroupType == group && IsRunning(caller, *event)) events.push_back(event->EventIndex);
    return events;
}

bool Events::HasReward(Caller& caller, int eventIndex) {
    auto event = caller.Tables.Find<EventCSVData>(eventIndex);
    Require(event, ResultCode::InvalidCsvIndex);
    bool isReward = false;
    // Whoever has a reward waiting sets isReward through the reference in the news; without an
    // answer it stays false.
    caller.Announce(EventRewardAsked{eventIndex, event->EventGroupType, isReward});
    std::set<int>& told = caller.Own<ToldRewards>().Events;
    if (isReward)
        told.insert(eventIndex);
    else
        told.erase(eventIndex);
    return isReward;
}

void Events::TellReward(Caller& caller, int eventIndex) {
    // Has to be read before HasReward, which overwrites what ToldRewards knows.
    const bool isTold = caller.Own<ToldRewards>().Events.contains(eventIndex);
    const bool isReward = HasReward(caller, eventIndex);
    if (isReward != isTold)
        caller.Notify(caller.UserSeq, UpdatedEventNotificationsNtf{.Notifications = {{eventIndex, isReward}}});
}

void Events::SendUnclaimed(Caller& caller, int eventIndex) {
    HasReward(caller, eventIndex); // each kind settles the round before, when somebody asks for the present one
}

std::vector<GiftItemInfo> Events::SendRewards(Caller& caller, const std::vector<EventRewardInfo>& rewards,
                                              bool isBought) {
    std::vector<GiftItemInfo> all, byMail;
    for (const EventRewardInfo& reward : rewards) {
        // `gift` refers into `all` and holds only until the next emplace_back, so byMail gets a
        // copy.
        const GiftItemInfo& gift = all.emplace_back(Bag(caller).Useful(GiftOf(reward)));
        if (!Bag(caller).IsForFam(gift.ObtainType, gift.ItemId))
            byMail.push_back(gift);
        else if (gift.ObtainType == ObtainType::Monetary_Point)
            Fams::AddCoins(caller, gift.ItemQty, Fams::FamContentsType::FamMission);
        else
            Bag(caller).Grant(gift);
    }
    if (byMail.empty()) return all;
    if (isBought)
        SendBought(caller, "mail_event_reward", byMail);
    else
        SendGifts(caller, "mail_event_reward", byMail);
    return all;
}
