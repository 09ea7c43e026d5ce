/*
 * Counts the steps of missions for the events that run and lets their rewards be claimed. A step
 * enters through CountStep, goes to the round that Of finds, and when it clears something, the
 * player or his whole fam is told. Players' rounds lie in their own data, while a fam's round lies
 * in the world's common data and is shared by its members. Rewards left in a round that is over
 * are sent by the callbacks in Of, and those of a fam without a remaining reader when its last
 * player leaves. At the end stand the two calls with which a purchase finds and opens an event's
 * package.
 */
#include "protocol/Purchase.h"
#include "server/Answers.h"
#include "server/Events.h"
#include "server/Fams.h"
#include "server/Listeners.h"
#include "server/Missions.h"

using namespace Messages;

// The missions of all events that have some: for a player, for a whole fam, for each day, and those that pay only who
// has bought the event's package.
namespace {

// One round of one event, used for a single player as well as for a fam. In a fam's round the days
// attended aren't kept up, since Of calls Attend only for players.
struct EventMissions : AttendedRound {
    RECORD(EventMissions, AttendedRound)
    MissionProgress Progress;
    // Set by OpenPackage alone, so it stays false in all rounds but those of pay missions.
    bool IsPaid = false;
};
DESCRIBE(EventMissions, Progress, IsPaid)

struct PlayerMissions {
    RECORD(PlayerMissions)
    std::vector<EventMissions> Events;
};
DESCRIBE(PlayerMissions, Events)

struct FamMissions {
    RECORD(FamMissions)
    std::map<int64_t, std::vector<EventMissions>> Fams;
};
DESCRIBE(FamMissions, Fams)

constexpr EventGroupType OfPlayers[] = {EventGroupType::Mission, EventGroupType::DailyMission,
                                        EventGroupType::PayMission, EventGroupType::AchievementMission};

// ---- What there is

struct MissionRow {
    ::Mission Mission;
    // Rows of the groups without days also have 0 here, so it says something only once the group
    // is known to be the daily one.
    int Day = 0; // of a daily one; 0 is for having done all of a day
    std::vector<EventRewardInfo> Rewards;
};

template <class Row>
void AddRows(Caller& caller, int eventIndex, std::string_view file, std::vector<MissionRow>& rows) {
    for (TableRow<Row> row : caller.Tables.Rows<Row>(file)) {
        if (row->EventIndex != eventIndex) continue;
        MissionRow& added =
            rows.emplace_back(MissionRow{.Mission = Mission::Of(*row), .Rewards = row->RewardInfoList()});
        // Decided for each row type when compiling: a table without a Day column still fits this
        // template and leaves the 0.
        if constexpr (requires { row->Day; }) added.Day = row->Day;
    }
}

// Four groups share one row format and differ by file, so the file has to be named; the daily
// missions have a row type of their own. A group that isn't listed here gets no rows, and so no
// missions and no rewards.
std::vector<MissionRow> RowsOf(Caller& caller, int eventIndex, EventGroupType group) {
    std::vector<MissionRow> rows;
    auto add = [&](std::string_view file) { AddRows<EventMissionCSVData>(caller, eventIndex, file, rows); };
    if (group == EventGroupType::DailyMission) AddRows<EventDailyMissionCSVData>(caller, eventIndex, {}, rows);
    if (group == EventGroupType::Mission) add("EventMission.csv");
    if (group == EventGroupType::PayMission) add("EventPackageMission.csv");
    if (group == EventGroupType::FamMission) add("EventFamMission.csv");
    if (group == EventGroupType::AchievementMission) add("EventAchievementMission.csv");
    return rows;
}

std::vector<Mission> MissionsOf(const std::vector<MissionRow>& rows, auto isWanted) {
    std::vector<Mission> missions;
    for (const MissionRow& row : rows)
        if (isWanted(row)) missions.push_back(row.Mission);
    return missions;
}

// ---- How far somebody is

EventItemState StateOf(const EventMissions& own, EventGroupType group, const Mission& mission) {
    // Progress is counted before the package is bought as well, but a mission done then must not
    // look claimable. So Cleared becomes NotCleared until IsPaid is set; the other states pass
    // through as they are.
    const EventItemState state = own.Progress.StateOf(mission);
    const bool isClosed = group == EventGroupType::PayMission && !own.IsPaid;
    return isClosed && state == EventItemState::Cleared ? EventItemState::NotCleared : state;
}

// Goes by the event index in the round itself, so it also works for a round that is already over.
// It only collects: nothing is marked as taken here.
std::vector<EventRewardInfo> Unclaimed(Caller& caller, const EventMissions& own, EventGroupType group) {
    std::vector<EventRewardInfo> rewards;
    for (const MissionRow& row : RowsOf(caller, own.EventIndex, group))
        if (StateOf(own, group, row.Mission) == EventItemState::Cleared)
            std::ranges::copy(row.Rewards, std::back_inserter(rewards));
    return rewards;
}

// Whether somebody will read his mails. Who has given up his account has some days to come back, but hardly will.
enum class Reads { Never, Hardly, Surely };
Reads ReadsMails(const World& world, int64_t user) {
    const UserAccount& account = world.Account(user);
    // The order of the enum matters, as SendToFam looks for the greatest value: an account that is
    // being given up ranks below an active player and above one that is no player.
    return !account.IsPlayer() ? Reads::Never : account.UnregisterDt != 0 ? Reads::Hardly : Reads::Surely;
}

// What anybody of a fam could have claimed: the player who is in it longest gets it.
void SendToFam(Caller& caller, const std::vector<EventRewardInfo>& rewards) {
    const auto readsMails = [&](const FamMember& member) { return ReadsMails(caller.World, member.UserSeq); };
    // Among equals max_element returns the first, so the order of Members decides between two
    // players who both surely read. It is dereferenced at once, which needs a fam with at least
    // one member.
    const FamMember& member = *std::ranges::max_element(Fams::Of(caller).Members, {}, readsMails);
    // The best reader is no player, so nobody in the fam is one, and the rewards lapse.
    if (readsMails(member) == Reads::Never) return;
    Caller other = caller.For(member.UserSeq);
    Events::SendRewards(other, rewards);
}

// The way to a round for all but the leaving of a fam, which walks the stored rounds itself. The
// callbacks get a round that is over and send what was left in it. For the fam group the caller
// must be in a fam, so AnswerReward and CountStep look for one first.
EventMissions& Of(Caller& caller, int eventIndex, EventGroupType group) {
    if (group == EventGroupType::FamMission)
        return Events::Present(caller, caller.World.Common<FamMissions>().Fams[Fams::Of(caller).FamSeq], eventIndex,
                               [&](const EventMissions& over) { SendToFam(caller, Unclaimed(caller, over, group)); });
    EventMissions& own =
        Events::Present(caller, caller.Own<PlayerMissions>().Events, eventIndex, [&](const EventMissions& over) {
            // For a pay event without the package, Unclaimed finds nothing, since StateOf holds
            // those missions closed.
            Events::SendRewards(caller, Unclaimed(caller, over, group), over.IsPaid);
        });
    // Must come before the round is used: Count opens daily missions by the number of days
    // attended, and GetDailyMissions shows it.
    own.Attend(caller.Now());
    return own;
}

void AnswerReward(Caller& caller, const EventRewardAsked& news) {
    const bool isForFam = news.Group == EventGroupType::FamMission;
    // Groups that aren't handled here leave the answer as it was, for the other listeners.
    if (!isForFam && !std::ranges::count(OfPlayers, news.Group)) return;
    if (isForFam && !Fams::Find(caller.World, caller.UserSeq)) return;
    news.IsReward = !Unclaimed(caller, Of(caller, news.EventIndex, news.Group), news.Group).empty();
}

// Also when there are rewards as before: somebody may be looking at these missions.
void TellFam(Caller& caller, int eventIndex) {
    for (const FamMember& member : Fams::Of(caller).Members) {
        Caller other = caller.For(member.UserSeq);
        if (!other.Account().IsPlayer()) continue;
        // Asked for each member as himself, since the answer can differ: HasReward takes the
        // caller whose state counts.
        const bool isReward = Events::HasReward(other, eventIndex);
        other.Notify(other.UserSeq, UpdatedEventNotificationsNtf{.Notifications = {{eventIndex, isReward}}});
    }
}

// ---- Counting

// The days of which all missions are done, for the mission that asks for them.
void CountFullDays(EventMissions& own, const std::vector<MissionRow>& rows) {
    // A day starts as full and loses that with its first mission that isn't done. A mission whose
    // reward was taken still counts as done, as only NotCleared breaks the day.
    std::map<int, bool> isFull;
    for (const MissionRow& row : rows)
        if (row.Day > 0) {
            const bool isDone = own.Progress.StateOf(row.Mission) != EventItemState::NotCleared;
            isFull.try_emplace(row.Day, true).first->second &= isDone;
        }
    const int fullDays = static_cast<int>(std::ranges::count(isFull, true, &std::pair<const int, bool>::second));
    // Progress counts by steps, so only the difference is handed over. With 3 full days and a
    // value of 2 so far, the step is 1; when nothing has changed it is 0. This goes directly to
    // Progress and not through Count below, which leaves the rows of day 0 out.
    for (const Mission& all : MissionsOf(rows, [](const MissionRow& row) { return row.Day == 0; }))
        own.Progress.Count({all}, {MissionType::ClearAllDailyMission, fullDays - own.Progress.ValueOf(all)});
}

void Count(Caller& caller, int eventIndex, EventGroupType group, const MissionStep& step) {
    EventMissions& own = Of(caller, eventIndex, group);
    const std::vector<MissionRow> rows = RowsOf(caller, eventIndex, group);
    const bool isDaily = group == EventGroupType::DailyMission;
    // On the second day attended, the daily missions of days 1 and 2 count and those of day 3
    // don't yet. Rows of day 0 are left to CountFullDays. The other groups are open as a whole.
    const auto open =
        MissionsOf(rows, [&](const MissionRow& row) { return !isDaily || (row.Day > 0 && row.Day <= own.Days); });
    const int cleared = own.Progress.Count(open, step);
    // Progress that clears nothing changes no reward, so nobody is told of it.
    if (cleared == 0) return;
    if (isDaily) {
        // Needs the progress just counted, and comes before the player is told, so that a reward
        // for full days is in the same news.
        CountFullDays(own, rows);
        Missions::Count(caller, {.Type = MissionType::ClearMission, .Count = cleared, .Cycle = EventCycleType::Daily});
    }
    if (group == EventGroupType::FamMission)
        TellFam(caller, eventIndex);
    else
        Events::TellReward(caller, eventIndex);
}

// What one of the other people does counts for his fam alone.
void CountStep(Caller& caller, const MissionStep& step) {
    if (!caller.Account().IsPerson())
        for (EventGroupType group : OfPlayers)
            for (int eventIndex : Events::Running(caller, group)) Count(caller, eventIndex, group, step);
    // Looked up first because many callers may have no fam, and Of for the fam group needs one.
    if (Fams::Find(caller.World, caller.UserSeq))
        for (int eventIndex : Events::Running(caller, EventGroupType::FamMission))
            Count(caller, eventIndex, EventGroupType::FamMission, step);
}

// Whoever has another fam now, or none, has other rewards.
void TellMember(Caller& caller, int64_t user) {
    // The one who causes the change need not be the one who enters or leaves, so all is asked and
    // told for the member himself.
    Caller member = caller.For(user);
    if (!member.Account().IsPlayer()) return;
    for (int eventIndex : Events::Running(member, EventGroupType::FamMission)) Events::TellReward(member, eventIndex);
}
void HearOfEntering(Caller& caller, const FamEntered& news) { TellMember(caller, news.UserSeq); }
void HearOfLeaving(Caller& caller, const FamLeft& news) { TellMember(caller, news.UserSeq); }

// What a fam could still claim goes with its last player: nobody else of it would.
void SendToLastPlayer(Caller& caller, const FamLeft& news) {
    const auto surelyReads = [&](int64_t user) { return ReadsMails(caller.World, user) == Reads::Surely; };
    // The entry of the fam has to exist still when this news arrives, since at() throws for an
    // unknown key.
    const std::vector<FamMember>& left = Fams::All(caller.World).at(news.FamSeq).Members;
    if (ReadsMails(caller.World, news.UserSeq) == Reads::Never) return;
    // Somebody who has given up his account doesn't count as staying behind. With only such
    // members and other people left, the rewards go to the one who leaves.
    if (std::ranges::any_of(left, surelyReads, &FamMember::UserSeq)) return;
    Caller player = caller.For(news.UserSeq);
    // All stored rounds of the fam are gone through by reference, whether their event still runs
    // or not, so what is taken below stays taken.
    for (EventMissions& own : caller.World.Common<FamMissions>().Fams[news.FamSeq]) {
        std::vector<EventRewardInfo> rewards;
        for (const MissionRow& row : RowsOf(player, own.EventIndex, EventGroupType::FamMission)) {
            if (own.Progress.StateOf(row.Mission) != EventItemState::Cleared) continue;
            // Marks the mission in the shared round before its reward is sent. Otherwise those who
            // stay, or the end of the round, could bring the same reward again.
            own.Progress.Take(row.Mission, ResultCode::Fail);
            std::ranges::copy(row.Rewards, std::back_inserter(rewards));
        }
        if (!rewards.empty()) Events::SendRewards(player, rewards);
    }
}

const Listeners listeners(&AnswerReward, &CountStep, &HearOfEntering, &HearOfLeaving, &SendToLastPlayer);

// ---- Details

template <class Item> std::vector<Item> ItemsOf(Caller& caller, int eventIndex, EventGroupType group) {
    // Comes before Of, so that a request for an event that doesn't fit the group fails before a
    // round is looked up for it.
    Events::Check(caller, eventIndex, group);
    const EventMissions& own = Of(caller, eventIndex, group);
    std::vector<Item> items;
    for (const MissionRow& row : RowsOf(caller, eventIndex, group)) {
        items.push_back(own.Progress.ItemOf<Item>(row.Mission));
        // Replaces the state that ItemOf filled in, because Progress knows nothing of the package:
        // a pay mission that is done must show as not cleared until it is bought.
        items.back().State = StateOf(own, group, row.Mission);
    }
    return items;
}

void GetMissions(Caller& caller, const GetEventMissionDetailReq& request, GetEventMissionDetailRes& answer) {
    answer.EventMission.EventIndex = request.EventIndex;
    answer.EventMission.Items = ItemsOf<EventMissionItem>(caller, request.EventIndex, EventGroupType::Mission);
}
void GetFamMissions(Caller& caller, const GetEventFamMissionDetailReq& request, GetEventFamMissionDetailRes& answer) {
    answer.EventMission.EventIndex = request.EventIndex;
    answer.EventMission.Items = ItemsOf<EventMissionItem>(caller, request.EventIndex, EventGroupType::FamMission);
}
void GetDailyMissions(Caller& caller, const GetEventDailyMissionDetailReq& request,
                      GetEventDailyMissionDetailRes& answer) {
    EventDailyMission& event = answer.EventDailyMission;
    event.EventIndex = request.EventIndex;
    event.Items = ItemsOf<EventDailyMissionItem>(caller, request.EventIndex, EventGroupType::DailyMission);
    // Read after ItemsOf, which has checked the event; Of has counted today's attendance by then,
    // so the day fits the items above.
    event.Day = static_cast<uint8_t>(Of(caller, request.EventIndex, EventGroupType::DailyMission).Days);
}
void GetPayMissions(Caller& caller, const GetEventPayMissionDetailReq& request, GetEventPayMissionDetailRes& answer) {
    EventPayMission& event = answer.EventPayMission;
    event.EventIndex = request.EventIndex;
    event.Items = ItemsOf<EventPayMissionItem>(caller, request.EventIndex, EventGroupType::PayMission);
    event.IsPaid = Of(caller, request.EventIndex, EventGroupType::PayMission).IsPaid;
}
void GetAchievements(Caller& caller, const GetEventAchievementMissionDetailReq& request,
                     GetEventAchievementMissionDetailRes& answer) {
    answer.Mission.EventIndex = request.EventIndex;
    answer.Mission.Items =
        ItemsOf<EventAchievementMissionItem>(caller, request.EventIndex, EventGroupType::AchievementMission);
}

// ---- Rewards

template <EventGroupType Group, class Req, class Res> void Claim(Caller& caller, const Req& request, Res& answer) {
    // One body for all five groups: the group is a template argument, and the request and answer
    // types need only share the names of their fields.
    Events::Check(caller, request.EventIndex, Group);
    Require(!request.Indexes.empty(), ResultCode::InvalidParameter);
    EventMissions& own = Of(caller, request.EventIndex, Group);
    const std::vector<MissionRow> rows = RowsOf(caller, request.EventIndex, Group);
    std::vector<EventRewardInfo> rewards;
    for (int index : request.Indexes) {
        auto row = std::ranges::find(rows, index, [](const MissionRow& row) { return row.Mission.Index; });
        Require(row != rows.end(), ResultCode::NotFound);
        // Uses the StateOf of this file and not that of Progress, so that a pay mission can't be
        // claimed without the package. Each mission is taken before the next index is looked at,
        // so an index named twice meets the state that the first left.
        Require(StateOf(own, Group, row->Mission) == EventItemState::Cleared, ResultCode::InvalidParameter);
        own.Progress.Take(row->Mission, ResultCode::InvalidParameter);
        std::ranges::copy(row->Rewards, std::back_inserter(rewards));
    }
    answer.EventIndex = request.EventIndex;
    answer.Indexes = request.Indexes;
    // Sent once for all indexes, after each of them has passed, so a refused index keeps this
    // request from sending anything.
    answer.ObtainList = Events::SendRewards(caller, rewards, own.IsPaid);
    // Asked after the missions were taken, so it tells what is still open and not what was just
    // claimed.
    answer.IsReward = Events::HasReward(caller, request.EventIndex);
    // What it brings the fam counts for its other missions, so the caller, too, sees them anew.
    if (Group == EventGroupType::FamMission) TellFam(caller, request.EventIndex);
}

const Answers
    answers(&GetMissions, &GetFamMissions, &GetDailyMissions, &GetPayMissions, &GetAchievements,
            &Claim<EventGroupType::Mission, ReceiveEventMissionRewardReq, ReceiveEventMissionRewardRes>,
            &Claim<EventGroupType::FamMission, ReceiveEventFamMissionRewardReq, ReceiveEventFamMissionRewardRes>,
            &Claim<EventGroupType::DailyMission, ReceiveEventDailyMissionRewardReq, ReceiveEventDailyMissionRewardRes>,
            &Claim<EventGroupType::PayMission, ReceiveEventPayMissionRewardReq, ReceiveEventPayMissionRewardRes>,
            &Claim<EventGroupType::AchievementMission, ReceiveEventAchievementMissionRewardReq,
                   ReceiveEventAchievementMissionRewardRes>);

} // namespace

// ---- The package

TableRow<EventPackageCSVData> Events::FindPackage(Caller& caller, int eventIndex) {
    // The checks have an order: without a row there is no such product, then the event itself must
    // fit, and last the package must not have been bought in this round. The caller gets the row
    // only when all three hold.
    auto package = caller.Tables.Rows<EventPackageCSVData>().First(
        [=](const EventPackageCSVData& row) { return row.EventIndex == eventIndex; });
    Require(package, PurchaseResult::NoSuchProduct);
    Check(caller, eventIndex, EventGroupType::PayMission);
    Require(!Of(caller, eventIndex, EventGroupType::PayMission).IsPaid, PurchaseResult::LimitReached);
    return package;
}

void Events::OpenPackage(Caller& caller, int eventIndex) {
    // Missions done before the purchase turn from NotCleared to Cleared with this flag alone, as
    // their progress was counted all along. Hence the player is told right after it, and not
    // before.
    Of(caller, eventIndex, EventGroupType::PayMission).IsPaid = true;
    TellReward(caller, eventIndex);
}
