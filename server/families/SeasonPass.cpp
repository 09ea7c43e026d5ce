// The season pass: points from missions and tickets, and a reward for each level that they make.
#include "protocol/SeasonPass.h"

#include "client/data/tables/RewardLine.h"
#include "client/data/tables/SeasonPassTables.h"
#include "protocol/Purchase.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Listeners.h"
#include "server/Mail.h"
#include "server/Missions.h"

using namespace Messages;

namespace {

// A season begins anew when it is over. To a new world it is some days old.
struct SeasonRound {
    RECORD(SeasonRound)
    static constexpr int Days = 30, FirstAge = 9;
    // 0 until somebody first asks for the season; SeasonStart then fills it in.
    int64_t Start = 0; // in ticks

    // The end is exclusive: at this very moment the next season begins.
    DateTime End() const { return DateTime(Start).AddDays(Days); }
};
DESCRIBE(SeasonRound, Start)

struct SeasonProgress {
    RECORD(SeasonProgress)
    int64_t Season = 0, Day = 0; // when they began; what follows holds for these
    // Points is the sum for the whole season, from which LevelOf derives the level. SentBonuses
    // counts the levels beyond the last reward for which a mail has gone out.
    int Points = 0, SentBonuses = 0;
    SeasonPassType Pass = SeasonPassType::Free;
    // The Index values of the reward lines, not their positions in the table.
    std::vector<int> TakenLines;
    MissionProgress SeasonMissions, DailyMissions;
};
DESCRIBE(SeasonProgress, Season, Day, Points, SentBonuses, Pass, TakenLines, SeasonMissions, DailyMissions)

// ---- What runs

DateTime SeasonStart(Caller& caller) {
    // One record for the whole world, so that the season turns for everybody at the same moment.
    SeasonRound& round = caller.World.Common<SeasonRound>();
    // The start falls on a midnight. A world first asked on 20 May at 15:00 gets 11 May 00:00, and
    // its season ends on 10 June 00:00. After a long silence the loop below steps over as many
    // whole seasons as have passed.
    if (round.Start == 0) round.Start = caller.Now().Date().AddDays(-SeasonRound::FirstAge).ticks;
    while (round.End() <= caller.Now()) round.Start = round.End().ticks;
    return DateTime(round.Start);
}

// The first row of this type whose dates include the present, with the end exclusive; empty if
// there is none, which callers have to check before they use it.
TableRow<SeasonPassCSVData> RunningRow(Caller& caller, SeasonPassEventType type) {
    return caller.Tables.Rows<SeasonPassCSVData>().First([&](const SeasonPassCSVData& row) {
        return row.TableType == type && row.StartDate <= caller.Now() && caller.Now() < row.EndDate;
    });
}
TableRow<SeasonPassCSVData> RunningSeason(Caller& caller) {
    return RunningRow(caller, SeasonPassEventType::SeasonDetail);
}

CSVList<SeasonPassMissionCSVData> MissionRows(Caller& caller, bool isDaily) {
    // Both files have the same row type, so the table has to be asked for by file name.
    return caller.Tables.Rows<SeasonPassMissionCSVData>(isDaily ? "SeasonPass_DailyMission.csv"
                                                                : "SeasonPass_SeasonMission.csv");
}
std::vector<Mission> MissionsOf(Caller& caller, bool isDaily) {
    std::vector<Mission> missions;
    for (TableRow<SeasonPassMissionCSVData> row : MissionRows(caller, isDaily)) missions.push_back(Mission::Of(*row));
    return missions;
}

// ---- How far somebody is

int LevelOf(const SeasonProgress& own, const SeasonPassCSVData& season) {
    // MaxExp is the price of one level. With 100 for it, 1260 points make level 12, unless
    // MaxLevel is lower. A MaxExp of 0 gives level 0 instead of a division by zero.
    return season.MaxExp > 0 ? std::min(own.Points / season.MaxExp, season.MaxLevel) : 0;
}

EventItemState StateOf(const SeasonProgress& own, const SeasonPassCSVData& season,
                       const SeasonPassRewardCSVData& line) {
    // Checked first, since a line that was taken still meets the conditions below and could
    // otherwise be claimed again.
    if (std::ranges::count(own.TakenLines, line.Index) > 0) return EventItemState::RewardReceived;
    // Bonus lines are never open here, so they can't be claimed; AddPoints mails them. For paid
    // lines it doesn't matter which pass was bought, as long as it isn't the free one.
    const bool isOpen = line.SlotType == SeasonPassRewardType::Free ||
                        (line.SlotType == SeasonPassRewardType::Paid && own.Pass != SeasonPassType::Free);
    return isOpen && line.ConditionLevel <= LevelOf(own, season) ? EventItemState::Cleared : EventItemState::NotCleared;
}

std::vector<TableRow<SeasonPassRewardCSVData>> LinesOf(Caller& caller, const SeasonPassCSVData& season,
                                                       SeasonPassRewardType type) {
    return caller.Tables.Rows<SeasonPassRewardCSVData>().Where([&](const SeasonPassRewardCSVData& line) {
        return line.SeasonPassIndex == season.SeasonPassIndex && line.SlotType == type;
    });
}

// Describes the season, its missions and the day's missions, each with a mark that says whether
// something waits to be claimed. It takes the progress as an argument because Own calls it too,
// while it brings that progress up to date.
std::vector<SeasonPassInfo> InfosOf(Caller& caller, const SeasonProgress& own) {
    std::vector<SeasonPassInfo> infos;
    auto add = [&](SeasonPassEventType type, DateTime start, DateTime end, auto hasReward) {
        // A set without a running row is left out, so the list may have fewer than three entries
        // or be empty.
        if (const auto row = RunningRow(caller, type))
            infos.push_back({.Index = static_cast<int>(row->SeasonPassIndex),
                             .Point = own.Points,
                             .IsReward = hasReward(*row),
                             .StartDate = start.ticks,
                             .EndDate = end.ticks});
    };
    // The table decides whether a set runs, but the dates shown to the player come from the
    // world's own round and, for daily missions, from today's midnight to the next.
    const DateTime season = SeasonStart(caller), seasonEnd = season.AddDays(SeasonRound::Days);
    const DateTime today = caller.Now().Date();
    add(SeasonPassEventType::SeasonDetail, season, seasonEnd, [&](const SeasonPassCSVData& row) {
        return std::ranges::any_of(
            caller.Tables.Rows<SeasonPassRewardCSVData>().Where(
                [&](const auto& line) { return line.SeasonPassIndex == row.SeasonPassIndex; }),
            [&](const auto& line) { return StateOf(own, row, *line) == EventItemState::Cleared; });
    });
    add(SeasonPassEventType::SeasonMission, season, seasonEnd,
        [&](const SeasonPassCSVData&) { return own.SeasonMissions.HasReward(MissionsOf(caller, /*isDaily=*/false)); });
    add(SeasonPassEventType::DailyMission, today, today.AddDays(1),
        [&](const SeasonPassCSVData&) { return own.DailyMissions.HasReward(MissionsOf(caller, /*isDaily=*/true)); });
    return infos;
}

GiftItemInfo GiftOf(const SeasonPassRewardCSVData& line) { return {line.RewardType, line.RewardId, line.RewardQty}; }

// Mails what was open but not taken. It doesn't note the lines as taken, so the progress has to be
// reset right afterwards, as Own does, or they would be sent again.
void SendUnclaimed(Caller& caller, const SeasonProgress& over) {
    const auto season = RunningSeason(caller);
    if (!season) return;
    std::vector<GiftItemInfo> gifts;
    for (SeasonPassRewardType type : {SeasonPassRewardType::Free, SeasonPassRewardType::Paid})
        for (const auto& line : LinesOf(caller, *season, type))
            if (StateOf(over, *season, *line) == EventItemState::Cleared) gifts.push_back(GiftOf(*line));
    if (!gifts.empty()) SendBought(caller, "mail_season_rewards", std::move(gifts));
}

// Nobody has to claim the bonus: it comes by mail with each level beyond the last reward.
void AddPoints(Caller& caller, SeasonProgress& own, const SeasonPassCSVData& season, int points) {
    own.Points += points;
    const auto bonuses = LinesOf(caller, season, SeasonPassRewardType::Bonus);
    // The points have been added by now; without a bonus line there is just nothing to mail.
    if (bonuses.empty()) return;
    const SeasonPassRewardCSVData& bonus = *bonuses.front();
    // With MaxRewardCount 50 and SentBonuses 0, a jump from level 49 to 52 sends two mails, for
    // levels 51 and 52, and leaves SentBonuses at 2. Later calls at the same level send nothing.
    // MaxLevel limits the level and so the number of bonuses.
    for (; own.SentBonuses < LevelOf(own, season) - season.MaxRewardCount; ++own.SentBonuses)
        SendBought(caller, "mail_season_bonus", {GiftOf(bonus)},
                   {std::to_string(season.MaxRewardCount + own.SentBonuses + 1)});
}

// Points that he hasn't claimed when the time of their missions ends count all the same.
void ClaimMissions(Caller& caller, SeasonProgress& own, bool isDaily) {
    const auto season = RunningSeason(caller);
    if (!season) return;
    // Nothing is marked as received here. The caller has to clear these missions afterwards, or
    // their points would count twice.
    MissionProgress& progress = isDaily ? own.DailyMissions : own.SeasonMissions;
    for (const auto& row : MissionRows(caller, isDaily))
        if (progress.StateOf(Mission::Of(*row)) == EventItemState::Cleared)
            AddPoints(caller, own, *season, row->SeasonPassPoint);
}

// A new season takes everything along but what was earned, a new day its missions; who is there learns of it.
SeasonProgress& Own(Caller& caller) {
    // The one place that fetches the progress. The handlers go through it, so that they don't work
    // with missions of yesterday or points of a past season.
    SeasonProgress& own = caller.Own<SeasonProgress>();
    const int64_t season = SeasonStart(caller).ticks, day = caller.Now().Date().ticks;
    if (own.Season == season && own.Day == day) return own;
    // Season is 0 for somebody who has no progress yet. He has nothing to settle and gets no
    // notice.
    const bool isKnown = own.Season != 0;
    // The order matters: points from daily missions, then from season missions, may raise the
    // level and open more lines, and SendUnclaimed has to see the final level. All of it must come
    // before the resets below.
    if (isKnown) ClaimMissions(caller, own, /*isDaily=*/true);
    if (own.Season != season) {
        if (isKnown) {
            ClaimMissions(caller, own, /*isDaily=*/false);
            SendUnclaimed(caller, own);
        }
        // Puts points, sent bonuses, pass, taken lines and both sets of missions back to their
        // defaults. The record is assigned in place, so the reference stays valid.
        own = {.Season = season};
    }
    own.Day = day;
    // On a new day within the same season this is all that is lost; the season's missions and
    // points go on.
    own.DailyMissions = {};
    if (isKnown) caller.Notify(caller.UserSeq, UpdatedSeasonPassNtf{.Infos = InfosOf(caller, own)});
    return own;
}

bool HasReward(Caller& caller, const SeasonProgress& own, int seasonPassIndex) {
    const auto infos = InfosOf(caller, own);
    auto found = std::ranges::find(infos, seasonPassIndex, &SeasonPassInfo::Index);
    // A set that isn't running has no mark and counts as having no reward.
    return found != infos.end() && found->IsReward;
}

// Does something to the progress, and tells which marks that has changed; the answer has that of its own set.
void Change(Caller& caller, SeasonProgress& own, auto change, int answeredIndex = 0) {
    // The marks are copied before the change, to be compared with those after it. The progress
    // should come from Own, so that a new day isn't taken for an effect of this change.
    const std::vector<SeasonPassInfo> before = InfosOf(caller, own);
    change();
    UpdatedSeasonPassNotificationsNtf notice;
    for (const SeasonPassInfo& info : InfosOf(caller, own)) {
        auto old = std::ranges::find(before, info.Index, &SeasonPassInfo::Index);
        // Only marks that have flipped are told. If the season had something to claim before and
        // still has, the client hears nothing. The default of 0 for answeredIndex is meant to
        // match no set.
        if (info.Index != answeredIndex && old != before.end() && old->IsReward != info.IsReward)
            notice.Notifications.push_back({info.Index, info.IsReward});
    }
    if (!notice.Notifications.empty()) caller.Notify(caller.UserSeq, notice);
}

// ---- Missions advance

void CountMissions(Caller& caller, const MissionStep& step) {
    if (caller.Account().IsPerson() || !RunningSeason(caller)) return;
    SeasonProgress& own = Own(caller);
    const std::vector<Mission> daily = MissionsOf(caller, /*isDaily=*/true), ofSeason = MissionsOf(caller, false);
    // Declared outside the lambda because it is needed again after Change.
    int cleared = 0;
    auto count = [&] {
        // Only the pass's own missions of a day count for it.
        if (step.Type != MissionType::ClearDailyMission) own.SeasonMissions.Count(ofSeason, step);
        // The number of daily missions that this very step has cleared. If there are none, the
        // season's missions have nothing further to count.
        cleared = own.DailyMissions.Count(daily, step);
        if (cleared == 0) return;
        // Counts the whole day, with those already received. If two were cleared before and this
        // step clears a third, cleared is 1 but done is 3, and the season's missions get the 3 as
        // DoneToday.
        const auto done = std::ranges::count_if(daily, [&](const Mission& mission) {
            return own.DailyMissions.StateOf(mission) != EventItemState::NotCleared;
        });
        own.SeasonMissions.Count(ofSeason,
                                 {.Type = MissionType::ClearDailyMission, .DoneToday = static_cast<int>(done)});
    };
    // Both sets advance within one Change, so their marks go out in a single notice.
    Change(caller, own, count);
    // Told after Change has finished, so that whatever listens to this step finds the progress
    // settled and the notice sent.
    if (cleared > 0)
        Missions::Count(caller, {.Type = MissionType::ClearMission, .Count = cleared, .Cycle = EventCycleType::Daily});
}
// The call alone is enough: Own settles the old day and sends the notice.
void BeginDay(Caller& caller, const DayBegun&) { Own(caller); }
const Listeners listeners(&CountMissions, &BeginDay);

// ---- Answers

void GetSeasonPassInfos(Caller& caller, const GetSeasonPassInfosReq&, GetSeasonPassInfosRes& answer) {
    answer.Infos = InfosOf(caller, Own(caller));
}

// Refuses a season that the client still shows but that no longer runs. The refusal is passed in
// because the ticket purchase answers with its own code.
TableRow<SeasonPassCSVData> CheckSeason(Caller& caller, int seasonPassIndex, Refusal isNotRunning) {
    const auto season = RunningSeason(caller);
    Require(season && season->SeasonPassIndex == seasonPassIndex, isNotRunning);
    return season;
}

void GetDetail(Caller& caller, const GetSeasonPassDetailReq& request, GetSeasonPassDetailRes& answer) {
    const auto season = CheckSeason(caller, request.SeasonPassIndex, ResultCode::NotFound);
    const SeasonProgress& own = Own(caller);
    // Writes one character for each line, the digit of its state, in the order of LinesOf. The
    // free lines come first, then a comma, then the paid ones; bonus lines are left out.
    auto write = [&](SeasonPassRewardType type) {
        for (const auto& line : LinesOf(caller, *season, type))
            answer.RewardStates += static_cast<char>('0' + static_cast<int>(StateOf(own, *season, *line)));
    };
    write(SeasonPassRewardType::Free);
    answer.RewardStates += ',';
    write(SeasonPassRewardType::Paid);
    answer.SeasonPassPoint = own.Points;
    answer.EnabledPassType = own.Pass;
}

void ReceiveReward(Caller& caller, const ReceiveSeasonPassRewardReq& request, ReceiveSeasonPassRewardRes& answer) {
    const auto season = CheckSeason(caller, request.SeasonPassIndex, ResultCode::NotFound);
    SeasonProgress& own = Own(caller);
    Require(!request.Indexes.empty(), ResultCode::InvalidParameter);
    for (int index : request.Indexes) {
        // The line has to belong to the running season, since the index alone comes from the
        // client.
        const auto line = caller.Tables.Rows<SeasonPassRewardCSVData>().First(
            [&](const auto& row) { return row.Index == index && row.SeasonPassIndex == season->SeasonPassIndex; });
        Require(line && StateOf(own, *season, *line) == EventItemState::Cleared, ResultCode::InvalidParameter);
        // Noted at once, so that the same index twice in one request fails the check on its second
        // turn.
        own.TakenLines.push_back(index);
        answer.ObtainList.push_back(Bag(caller).Useful(GiftOf(*line)));
    }
    SendBought(caller, "mail_season_rewards", answer.ObtainList);
    answer.SeasonPassIndex = request.SeasonPassIndex;
    answer.Indexes = request.Indexes;
    // Taking lines can change the mark of the season but not those of the missions. This answer
    // carries it, so no Change is needed here.
    answer.IsReward = HasReward(caller, own, request.SeasonPassIndex);
}

SeasonPassMission MissionDetail(Caller& caller, int seasonPassIndex, bool isDaily) {
    const auto set =
        RunningRow(caller, isDaily ? SeasonPassEventType::DailyMission : SeasonPassEventType::SeasonMission);
    // The mission set and the season have to run both, because the missions' points belong to the
    // season.
    Require(set && RunningSeason(caller), SeasonPassMissionResult::NotRunning);
    Require(set->SeasonPassIndex == seasonPassIndex, SeasonPassMissionResult::NoSuchSet);
    const SeasonProgress& own = Own(caller);
    SeasonPassMission detail;
    detail.SeasonIndex = seasonPassIndex;
    for (const Mission& mission : MissionsOf(caller, isDaily))
        detail.Items.push_back(
            (isDaily ? own.DailyMissions : own.SeasonMissions).ItemOf<SeasonPassMissionItem>(mission));
    return detail;
}
void GetDailyMissions(Caller& caller, const GetSeasonPassDailyMissionDetailReq& request,
                      GetSeasonPassDailyMissionDetailRes& answer) {
    answer.Missions = MissionDetail(caller, request.SeasonPassIndex, /*isDaily=*/true);
}
void GetSeasonMissions(Caller& caller, const GetSeasonPassSeasonMissionDetailReq& request,
                       GetSeasonPassSeasonMissionDetailRes& answer) {
    answer.Mission = MissionDetail(caller, request.SeasonPassIndex, /*isDaily=*/false);
}

// The points of one mission.
template <class Answer> void ReceiveMission(Caller& caller, int seasonPassIndex, const std::vector<int>& indexes,
                                            bool isDaily, Answer& answer) {
    using enum SeasonPassMissionRewardResult;
    const auto season = RunningSeason(caller);
    const auto set =
        RunningRow(caller, isDaily ? SeasonPassEventType::DailyMission : SeasonPassEventType::SeasonMission);
    Require(season && set, NotRunning);
    Require(set->SeasonPassIndex == seasonPassIndex, NoSuchSet);
    // The request has a list, but exactly one mission is accepted at a time.
    Require(indexes.size() == 1, NoSuchMission);
    const auto row = MissionRows(caller, isDaily).First([&](const SeasonPassMissionCSVData& row) {
        return row.Index == indexes.front();
    });
    Require(bool(row), NoSuchMission);
    // This may turn the day. A daily mission cleared yesterday has then been credited already and
    // stands at its beginning again, so it can't be claimed a second time below.
    SeasonProgress& own = Own(caller);
    MissionProgress& progress = isDaily ? own.DailyMissions : own.SeasonMissions;
    const Mission mission = Mission::Of(*row);
    // Asked before Take, whose refusal says NotCleared, so that the client can tell the two cases
    // apart.
    Require(progress.StateOf(mission) != EventItemState::RewardReceived, AlreadyReceived);
    auto take = [&] {
        progress.Take(mission, NotCleared);
        AddPoints(caller, own, *season, row->SeasonPassPoint);
    };
    // The new points may open a reward line and so change the season's mark, which goes out as a
    // notice. The mark of the mission set itself is left out, as the answer has it.
    Change(caller, own, take, seasonPassIndex);
    answer.SeasonPassIndex = seasonPassIndex;
    answer.Indexes = indexes;
    answer.IsReward = HasReward(caller, own, seasonPassIndex);
    answer.ChangedItems = {progress.ItemOf<SeasonPassMissionItem>(mission)};
}
void ReceiveDailyMission(Caller& caller, const ReceiveSeasonPassDailyMissionRewardsReq& request,
                         ReceiveSeasonPassDailyMissionRewardsRes& answer) {
    ReceiveMission(caller, request.SeasonPassIndex, request.Indexes, /*isDaily=*/true, answer);
}
void ReceiveSeasonMission(Caller& caller, const ReceiveSeasonPassSeasonMissionRewardsReq& request,
                          ReceiveSeasonPassSeasonMissionRewardsRes& answer) {
    ReceiveMission(caller, request.SeasonPassIndex, request.Indexes, /*isDaily=*/false, answer);
}

// ---- Tickets

void PurchaseTicket(Caller& caller, const PurchaseSeasonPassTicketReq& request, PurchaseSeasonPassTicketRes& answer) {
    using enum PurchaseSeasonPassTicketResult;
    constexpr int HeadStart = 5; // levels that the premium one brings
    const auto season = CheckSeason(caller, request.SeasonPassIndex, NotFound);
    const auto ticket = caller.Tables.Find<SeasonPassTicketProductCSVData>(request.TableIndex);
    Require(ticket && ticket->SeasonPassIndex == request.SeasonPassIndex, NotForSale);
    SeasonProgress& own = Own(caller);
    // One ticket for each season: Own puts Pass back to Free when a new season begins.
    Require(own.Pass == SeasonPassType::Free, AlreadyBought);
    Bag(caller).Pay(ticket->PriceType, ticket->Price, TooLittleMoney);
    // Whole levels, so the points gathered towards the next one are kept. With MaxExp 100 this
    // adds 500: 1260 points become 1760, level 12 becomes 17.
    if (ticket->SeasonPassCategory == SeasonPassType::Premium) answer.AddedSeasonPoint = HeadStart * season->MaxExp;
    auto buy = [&] {
        own.Pass = ticket->SeasonPassCategory;
        AddPoints(caller, own, *season, answer.AddedSeasonPoint);
    };
    // No set is left out here, because this answer carries no mark; the paid lines that have just
    // opened are told by notice.
    Change(caller, own, buy);
    for (const EventRewardInfo& reward :
         MakeLines<EventRewardInfo>(ticket->RewardType, ticket->RewardId, ticket->RewardQty, ticket->RewardPeriod))
        answer.ObtainList.push_back(
            Bag(caller).Grant(reward.RewardType, reward.RewardId, reward.RewardQty, reward.RewardPeriod));
    // Paying 0 takes nothing and serves to read both balances, after the price and the granted
    // goods.
    answer.WalletInfo = {Bag(caller).Pay(MonetaryType::Ruby, 0), Bag(caller).Pay(MonetaryType::Den, 0)};
}

const Answers answers(&GetSeasonPassInfos, &GetDetail, &ReceiveReward, &GetDailyMissions, &GetSeasonMissions,
                      &ReceiveDailyMission, &ReceiveSeasonMission, &PurchaseTicket);

// ---- The veteran is in the middle of the season, with something to claim everywhere.

void AddSeason(Caller& caller) {
    // Own comes first, as it sets Season and Day. Without them the next call would take the
    // progress for an outdated one and reset it.
    SeasonProgress& own = Own(caller);
    // Set directly and not through AddPoints, so no bonus mail goes out.
    own.Points = 1260;
    own.TakenLines = {1, 3, 5, 7};
    // Mission 1 is full and taken, 2 and 3 are full and wait to be claimed, and the others are
    // halfway: a goal of 10 gets a value of 5.
    for (auto [missions, progress] : {std::pair(MissionsOf(caller, /*isDaily=*/true), &own.DailyMissions),
                                      std::pair(MissionsOf(caller, /*isDaily=*/false), &own.SeasonMissions)})
        for (const Mission& mission : missions)
            progress->Counts.push_back({.Index = mission.Index,
                                        .Value = mission.Index <= 3 ? mission.Goal : mission.Goal / 2,
                                        .IsTaken = mission.Index == 1});
}
const Given veteran("Veteran", &AddSeason);

} // namespace
