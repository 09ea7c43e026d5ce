/*
 * Sends the requests about events and writes the answers into the event store of NetDataManager.
 * The constructor binds messages to their Recv methods. Details fill the store, rewards then
 * change single lines of it and open a popup, and games leave their outcome in LastDraw or in the
 * stored roulette for the panel that waits. A detail therefore has to come before a reward:
 * changes to an event that isn't stored are dropped.
 */
#include "client/events/EventPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/base/NumberExtensions.h"
#include "client/events/EventNetData.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"

using namespace Messages;
using NetworkUtility::ShowRefusal;

// Receive gets nothing but the methods, so the type of a message comes from the method's
// parameter. A new Recv method has to be added to one of these lists to be bound.
EventPacket::EventPacket() : BasePacket(MAJOR::Event) {
    Receive(&EventPacket::RecvGetEvents, &EventPacket::RecvNTFUpdatedEventNotifications,
            &EventPacket::RecvNTFUpdatedEvents);

    // One for each kind of event that RequestGetEventDetail can ask about.
    Receive(&EventPacket::RecvGetEventAttendanceDetail, &EventPacket::RecvGetEventMissionDetail,
            &EventPacket::RecvGetEventDailyMissionDetail, &EventPacket::RecvGetEventExchangeDetail,
            &EventPacket::RecvGetEventDenGachaDetail, &EventPacket::RecvGetEventPayMissionDetail,
            &EventPacket::RecvGetEventRankingDetail, &EventPacket::RecvGetEventSponsorshipDetail,
            &EventPacket::RecvGetEventRockScissorPaperDetail, &EventPacket::RecvGetEventRouletteDetail,
            &EventPacket::RecvGetEventFamMissionDetail, &EventPacket::RecvGetEventAchievementMissionDetail,
            &EventPacket::RecvGetEventChallengeAttendanceDetail, &EventPacket::RecvGetEventPremiumAttendanceDetail);

    // Some of these methods take a result as their first parameter. They decide for themselves
    // what a failure does, and must check it before they use the data.
    Receive(&EventPacket::RecvReceiveEventAttendanceReward, &EventPacket::RecvReceiveEventMissionReward,
            &EventPacket::RecvReceiveEventDailyMissionReward, &EventPacket::RecvReceiveEventExchangeReward,
            &EventPacket::RecvReceiveEventDenGachaFree, &EventPacket::RecvReceiveEventDenGachaRuby,
            &EventPacket::RecvReceiveEventPayMissionReward, &EventPacket::RecvGetEventRankingRankerList,
            &EventPacket::RecvReceiveEventRankingReward, &EventPacket::RecvReceiveEventRockScissorPaperReward,
            &EventPacket::RecvReceiveEventRouletteReward, &EventPacket::RecvReceiveEventRouletteBonusReward,
            &EventPacket::RecvReceiveEventFamMissionReward, &EventPacket::RecvReceiveEventAchievementMissionReward,
            &EventPacket::RecvReceiveEventChallengeAttendanceReward,
            &EventPacket::RecvReceiveEventPremiumAttendanceReward);

    ReceiveSeasonPass();
}

// Requests

PendingRequest EventPacket::RequestGetEvents() { return RequestPacket(GetEventsReq()); }

// Each kind of event has a detail message of its own, so the event's group picks the request. The
// switch lists every kind and has no default, which lets a compiler warn when a kind is added and
// forgotten here.
PendingRequest EventPacket::RequestGetEventDetail(int eventIndex) {
    using enum EventGroupType;
    switch (EventUtility::GetEventGroupType(eventIndex)) {
    case Attendance: return RequestPacket(GetEventAttendanceDetailReq{.EventIndex = eventIndex});
    case Mission: return RequestPacket(GetEventMissionDetailReq{.EventIndex = eventIndex});
    case DailyMission: return RequestPacket(GetEventDailyMissionDetailReq{.EventIndex = eventIndex});
    case Exchange: return RequestPacket(GetEventExchangeDetailReq{.EventIndex = eventIndex});
    case DenGacha: return RequestPacket(GetEventDenGachaDetailReq{.EventIndex = eventIndex});
    case PayMission: return RequestPacket(GetEventPayMissionDetailReq{.EventIndex = eventIndex});
    case Ranking: return RequestPacket(GetEventRankingDetailReq{.EventIndex = eventIndex});
    case SponsorChance: return RequestPacket(GetEventSponsorshipDetailReq{.EventIndex = eventIndex});
    case Rock: return RequestPacket(GetEventRockScissorPaperDetailReq{.EventIndex = eventIndex});
    case Roulette: return RequestPacket(GetEventRouletteDetailReq{.EventIndex = eventIndex});
    case FamMission: return RequestPacket(GetEventFamMissionDetailReq{.EventIndex = eventIndex});
    case AchievementMission: return RequestPacket(GetEventAchievementMissionDetailReq{.EventIndex = eventIndex});
    case ChallengeAttendance: return RequestPacket(GetEventChallengeAttendanceDetailReq{.EventIndex = eventIndex});
    case PremiumAttendance: return RequestPacket(GetEventPremiumAttendanceDetailReq{.EventIndex = eventIndex});
    // For these nothing goes out, and the caller gets a request that is marked as not sent.
    case None:
    case SeasonPass: break;
    }
    return PendingRequest::NotSent();
}

// Takes the reward of a single line. The messages hold a list of indexes, so index 3 goes out as
// {3}, and TakeRewards later handles the list that comes back. Requests that take something go
// through RequestChange, while those that only read use RequestPacket.
PendingRequest EventPacket::RequestReceiveEventReward(int eventIndex, int index) {
    using enum EventGroupType;
    switch (EventUtility::GetEventGroupType(eventIndex)) {
    case Attendance:
        return RequestChange(ReceiveEventAttendanceRewardReq{.EventIndex = eventIndex, .Indexes = {index}});
    case Mission: return RequestChange(ReceiveEventMissionRewardReq{.EventIndex = eventIndex, .Indexes = {index}});
    case DailyMission:
        return RequestChange(ReceiveEventDailyMissionRewardReq{.EventIndex = eventIndex, .Indexes = {index}});
    case Exchange: return RequestChange(ReceiveEventExchangeRewardReq{.EventIndex = eventIndex, .Indexes = {index}});
    case PayMission:
        return RequestChange(ReceiveEventPayMissionRewardReq{.EventIndex = eventIndex, .Indexes = {index}});
    case FamMission:
        return RequestChange(ReceiveEventFamMissionRewardReq{.EventIndex = eventIndex, .Indexes = {index}});
    case AchievementMission:
        return RequestChange(ReceiveEventAchievementMissionRewardReq{.EventIndex = eventIndex, .Indexes = {index}});
    case None: // these have requests of their own, or nothing to receive
    case DenGacha:
    case Ranking:
    case SponsorChance:
    case Rock:
    case Roulette:
    case SeasonPass:
    case ChallengeAttendance:
    case PremiumAttendance: break;
    }
    return PendingRequest::NotSent();
}

// The free draw and the ruby draw are separate messages, and their answers update different fields
// of the stored event: FreeGachaTime here, RubyGachaCount for the other.
PendingRequest EventPacket::RequestReceiveEventDenGachaFree(int eventIndex) {
    return RequestChange(ReceiveEventDenGachaFreeReq{.EventIndex = eventIndex});
}
PendingRequest EventPacket::RequestReceiveEventDenGachaRuby(int eventIndex) {
    return RequestChange(ReceiveEventDenGachaRubyReq{.EventIndex = eventIndex});
}
// Only reads, so it goes through RequestPacket although it stands among the rewards.
PendingRequest EventPacket::RequestGetEventRankingRankerList(int eventIndex, int pageIndex, int count) {
    return RequestPacket(
        GetEventRankingRankerListReq{.EventIndex = eventIndex, .PageIndex = pageIndex, .Count = count});
}
PendingRequest EventPacket::RequestReceiveEventRankingReward(int eventIndex) {
    return RequestChange(ReceiveEventRankingRewardReq{.EventIndex = eventIndex});
}
// The outcome of the game comes back with the answer and is left in LastDraw.
PendingRequest EventPacket::RequestReceiveEventRockScissorPaperReward(int eventIndex, int rewardRate, bool isDraw) {
    return RequestChange(
        ReceiveEventRockScissorPaperRewardReq{.EventIndex = eventIndex, .RewardRate = rewardRate, .IsDraw = isDraw});
}
PendingRequest EventPacket::RequestReceiveEventRouletteReward(int eventIndex, RoulettePlayCountType gachaCount) {
    return RequestChange(ReceiveEventRouletteRewardReq{.EventIndex = eventIndex, .GachaCount = gachaCount});
}
PendingRequest EventPacket::RequestReceiveEventRouletteBonusReward(int eventIndex) {
    return RequestChange(ReceiveEventRouletteBonusRewardReq{.EventIndex = eventIndex});
}
// Takes one day at a time: the message holds a single AttendanceIndex where the line rewards hold
// a list.
PendingRequest EventPacket::RequestReceiveEventChallengeAttendanceReward(int eventIndex, int attendanceIndex) {
    return RequestChange(
        ReceiveEventChallengeAttendanceRewardReq{.EventIndex = eventIndex, .AttendanceIndex = attendanceIndex});
}
// A day has two rewards here, so the type goes along. The answer returns it as SlotType, which
// tells the handler which of the two states to change.
PendingRequest EventPacket::RequestReceiveEventPremiumAttendanceReward(int eventIndex, EventPremiumType rewardType,
                                                                       int attendanceIndex) {
    return RequestChange(ReceiveEventPremiumAttendanceRewardReq{
        .EventIndex = eventIndex, .SlotType = rewardType, .AttendanceIndex = attendanceIndex});
}

// The running events

static EventNetData& Events() { return NetDataManager::EventData(); }

// The answer and the notice below both carry a whole list, which replaces the stored one. An event
// that is no longer in it stops counting as running, though its stored details stay.
void EventPacket::RecvGetEvents(const GetEventsRes& data) { Events().SetProgressEventInfo(data.Events); }
void EventPacket::RecvNTFUpdatedEvents(const UpdatedEventsNtf& data) { Events().SetProgressEventInfo(data.Events); }
void EventPacket::RecvNTFUpdatedEventNotifications(const UpdatedEventNotificationsNtf& data) {
    // Changes only the reward flag of events that are already listed; a notification about another
    // one has no effect.
    for (const EventNotificationInfo& event : data.Notifications)
        Events().ChangeProgressEventRewardState(event.EventIndex, event.IsReward);
}

// Details

void EventPacket::RecvGetEventAttendanceDetail(const GetEventAttendanceDetailRes& data) {
    // Set replaces all lines of the event, so asking again leaves no old ones behind.
    Events().AttendanceMission.Set(data.EventAttendance.EventIndex, data.EventAttendance.Items);
}
void EventPacket::RecvGetEventMissionDetail(const GetEventMissionDetailRes& data) {
    Events().EventMission.Set(data.EventMission.EventIndex, data.EventMission.Items);
}
void EventPacket::RecvGetEventFamMissionDetail(const GetEventFamMissionDetailRes& data) {
    // Shares the store of the ordinary missions. The event index is the only key there, so this
    // relies on the two kinds never using the same index.
    Events().EventMission.Set(data.EventMission.EventIndex, data.EventMission.Items);
}
void EventPacket::RecvGetEventDailyMissionDetail(const GetEventDailyMissionDetailRes& data) {
    // One value for all daily events, not one for each: it belongs to the event whose detail came
    // last.
    Events().EventDailyDay = data.EventDailyMission.Day;
    Events().DailyEventMission.Set(data.EventDailyMission.EventIndex, data.EventDailyMission.Items);
}
void EventPacket::RecvGetEventExchangeDetail(const GetEventExchangeDetailRes& data) {
    Events().EventExchangeMission.Set(data.EventExchange.EventIndex, data.EventExchange.Items);
}
void EventPacket::RecvGetEventPayMissionDetail(const GetEventPayMissionDetailRes& data) {
    Events().IsPurchasePayMission = data.EventPayMission.IsPaid;
    Events().PayMission.Set(data.EventPayMission.EventIndex, data.EventPayMission.Items);
}
void EventPacket::RecvGetEventAchievementMissionDetail(ResultCode result,
                                                       const GetEventAchievementMissionDetailRes& data) {
    // After a failure the lines that are already stored stay as they were.
    if (result == ResultCode::Success) Events().AchievementMission.Set(data.Mission.EventIndex, data.Mission.Items);
}
void EventPacket::RecvGetEventChallengeAttendanceDetail(const GetEventChallengeAttendanceDetailRes& data) {
    Events().ChallengeAttendance.SetData(data.Info);
}
void EventPacket::RecvGetEventPremiumAttendanceDetail(const GetEventPremiumAttendanceDetailRes& data) {
    Events().PremiumAttendance.SetData(data.Info);
}
void EventPacket::RecvGetEventDenGachaDetail(const GetEventDenGachaDetailRes& data) {
    // The details are where an event enters the store: [] adds it when it is new, while the reward
    // handlers below use Find and never add one.
    Events().EventDenGacha[data.EventDenGacha.EventIndex] = data.EventDenGacha;
}
void EventPacket::RecvGetEventRankingDetail(const GetEventRankingDetailRes& data) {
    const int eventIndex = data.EventRanking.EventIndex;
    Events().EventRanking[eventIndex] = data.EventRanking;
    // The own rank is also kept apart from the detail, because the ranker list brings one too and
    // can then renew it without a new detail.
    Events().MyRankDic[eventIndex] = data.EventRanking.MyRank;
}
void EventPacket::RecvGetEventRankingRankerList(const GetEventRankingRankerListRes& data) {
    Events().MyRankDic[data.EventIndex] = data.MyRank;
    // Replaces the stored list instead of adding to it, so it holds the ranks of the last answer.
    Events().UserRankDic[data.EventIndex] = data.Rankers;
}
void EventPacket::RecvGetEventRockScissorPaperDetail(const GetEventRockScissorPaperDetailRes& data) {
    // Filled by position, so the order has to follow the members of the struct. ObtainItemQty and
    // MultiNum are both int there, and if they changed places no error would tell.
    Events().EventRockScissorPaperDic[data.EventRockScissorPaper.EventIndex] = {
        data.EventRockScissorPaper, data.ObtainType, data.ObtainItemId,
        data.ObtainItemQty,         data.MultiNum,   data.RewardIndexes};
}
void EventPacket::RecvGetEventRouletteDetail(const GetEventRouletteDetailRes& data) {
    // Builds a whole new record, which also empties the reward indexes and gifts of an earlier
    // spin.
    Events().EventRouletteDic[data.EventRoulette.EventIndex] = {.EventRoulette = data.EventRoulette};
}

// Rewards

static void ShowObtained(const std::vector<GiftItemInfo>& gifts,
                         PopObtainInfoType infoType = PopObtainInfoType::Event) {
    // Without a popup the gifts are simply not shown; what the handlers have stored before stays.
    if (auto popup = PopObtainItem::CreatePopup()) popup->Open(gifts, infoType);
}

// The answer names the lines whose rewards the player has now, and what that changes on others.
template <class Item, class Res>
static void TakeRewards(EventItems<Item>& items, const Res& data, PopObtainInfoType infoType) {
    // IsReward tells whether the event still has a reward waiting after this one. It goes to the
    // list of running events, which the notices are drawn from, while the lines below belong to
    // the event's detail.
    Events().ChangeProgressEventRewardState(data.EventIndex, data.IsReward);
    for (int index : data.Indexes) items.ChangeState(data.EventIndex, index, EventItemState::RewardReceived);
    // Not every answer has ChangedItems or RefreshInfo. The test looks at the type, so for answers
    // without the field the branch is left out when compiling, and one template serves them all.
    // If a field is renamed in the protocol, its step disappears without an error.
    if constexpr (requires { data.ChangedItems; })
        for (const Item& changed : data.ChangedItems) items.Change(data.EventIndex, changed);
    if constexpr (requires { data.RefreshInfo; }) NetDataManager::PlayerData().UpdateInventoryInfo(data.RefreshInfo);
    // Comes last, so that lines and inventory are already up to date when the popup opens.
    ShowObtained(data.ObtainList, infoType);
}

// Tells the player the number of the error and returns false, on which the callers leave without
// touching the store.
static bool CheckReward(ResultCode result) {
    if (result == ResultCode::Success) return true;
    MessageBoxUtility::MessageBoxConfirm(
        LanguageUtility::GetDescriptionFormat("event_reward_error", ResultNumber(result)));
    return false;
}

void EventPacket::RecvReceiveEventAttendanceReward(const ReceiveEventAttendanceRewardRes& data) {
    TakeRewards(Events().AttendanceMission, data, PopObtainInfoType::Event);
}
void EventPacket::RecvReceiveEventMissionReward(ResultCode result, const ReceiveEventMissionRewardRes& data) {
    if (CheckReward(result)) TakeRewards(Events().EventMission, data, PopObtainInfoType::Event);
}
void EventPacket::RecvReceiveEventFamMissionReward(ResultCode result, const ReceiveEventFamMissionRewardRes& data) {
    // Works on the same lines as ordinary missions; only the kind of popup differs.
    if (CheckReward(result)) TakeRewards(Events().EventMission, data, PopObtainInfoType::FamMission);
}
void EventPacket::RecvReceiveEventDailyMissionReward(const ReceiveEventDailyMissionRewardRes& data) {
    TakeRewards(Events().DailyEventMission, data, PopObtainInfoType::Event);
}
void EventPacket::RecvReceiveEventExchangeReward(const ReceiveEventExchangeRewardRes& data) {
    TakeRewards(Events().EventExchangeMission, data, PopObtainInfoType::Event);
}
void EventPacket::RecvReceiveEventPayMissionReward(const ReceiveEventPayMissionRewardRes& data) {
    TakeRewards(Events().PayMission, data, PopObtainInfoType::Event);
}
void EventPacket::RecvReceiveEventAchievementMissionReward(ResultCode result,
                                                           const ReceiveEventAchievementMissionRewardRes& data) {
    if (result == ResultCode::Success) TakeRewards(Events().AchievementMission, data, PopObtainInfoType::Event);
}

void EventPacket::RecvReceiveEventChallengeAttendanceReward(ResultCode result,
                                                            const ReceiveEventChallengeAttendanceRewardRes& data) {
    if (!CheckReward(result)) return;
    // The same steps as in TakeRewards, written out because the answer names one day instead of a
    // list of lines, and these days aren't kept in an EventItems.
    Events().ChangeProgressEventRewardState(data.EventIndex, data.IsReward);
    Events().ChallengeAttendance.ChangeEventMissionState(data.EventIndex, data.AttendanceIndex,
                                                         EventItemState::RewardReceived);
    ShowObtained(data.ObtainList);
}
void EventPacket::RecvReceiveEventPremiumAttendanceReward(ResultCode result,
                                                          const ReceiveEventPremiumAttendanceRewardRes& data) {
    if (!CheckReward(result)) return;
    Events().ChangeProgressEventRewardState(data.EventIndex, data.IsReward);
    // SlotType picks the free or the paid state of the day; the other keeps its value.
    Events().PremiumAttendance.ChangeEventMissionState(data.EventIndex, data.AttendanceIndex, data.SlotType,
                                                       EventItemState::RewardReceived);
    ShowObtained(data.ObtainList);
}

void EventPacket::RecvReceiveEventRankingReward(const ReceiveEventRankingRewardRes& data) {
    // The new state comes with the answer and isn't set to a fixed value as it is for lines.
    if (EventRanking* ranking = Events().EventRanking.Find(data.EventIndex)) ranking->RewardState = data.RewardState;
    ShowObtained(data.ObtainList);
}

// Games. Their panels await the answer, and show how it ends.

void EventPacket::RecvReceiveEventDenGachaFree(const ReceiveEventDenGachaFreeRes& data) {
    // The time is updated only if the detail is stored. LastDraw is set in any case, because the
    // waiting panel reads the outcome from there.
    if (EventDenGacha* gacha = Events().EventDenGacha.Find(data.EventIndex)) gacha->FreeGachaTime = data.FreeGachaTime;
    // GameResult isn't named and so returns to its default, which keeps the outcome of an earlier
    // game from showing through.
    Events().LastDraw = {.RewardIndex = data.RewardIndex, .ObtainList = data.ObtainList};
}
void EventPacket::RecvReceiveEventDenGachaRuby(const ReceiveEventDenGachaRubyRes& data) {
    if (EventDenGacha* gacha = Events().EventDenGacha.Find(data.EventIndex))
        gacha->RubyGachaCount = data.RubyGachaCount;
    // The answer brings the player's new balance, which is stored before the outcome of the draw.
    NetDataManager::PlayerData().UpdateMonetaryInfo(data.RefreshMonetaryInfo);
    Events().LastDraw = {.RewardIndex = data.RewardIndex, .ObtainList = data.ObtainList};
}
void EventPacket::RecvReceiveEventRockScissorPaperReward(const ReceiveEventRockScissorPaperRewardRes& data) {
    NetDataManager::PlayerData().UpdateInventoryInfo(data.RefreshInventoryInfo);
    if (auto* game = Events().EventRockScissorPaperDic.Find(data.EventIndex))
        game->EventRockScissorPaper.FreePlayCount = data.FreePlayCount;
    // Filled by position: result, reward index, gifts. All draws and games share this one record,
    // so a panel has to take its outcome before the next answer overwrites it.
    Events().LastDraw = {data.GameResult, data.RewardIndex, data.ObtainList};
}

void EventPacket::RecvReceiveEventRouletteReward(EventRouletteResultCode result,
                                                 const ReceiveEventRouletteRewardRes& data) {
    // A refusal leaves roulette and inventory untouched. The two codes listed have texts of their
    // own; what to show for others is up to ShowRefusal.
    if (result != EventRouletteResultCode::Success)
        return ShowRefusal(EVENT_MINOR::ReceiveEventRouletteReward, result,
                           {{EventRouletteResultCode::NoSpinLeft, "roulette_event_use_remain"},
                            {EventRouletteResultCode::NoTicket, "roulette_event_no_ticket"}});
    const EventRouletteResult& spin = data.ReceiveRewardResult;
    if (EventRouletteDetailInfo* roulette = Events().EventRouletteDic.Find(spin.EventIndex)) {
        // Each play brings one reward index, so their number is the number of plays: ten indexes
        // mean ten plays.
        const int plays = static_cast<int>(spin.RewardIndexes.size());
        roulette->EventRoulette.RemainPlayCount = spin.RemainLimitQty;
        // The plays that remain are taken from the answer as they are, but the bonus count is
        // added up here: a stored 7 and ten plays give 17.
        roulette->EventRoulette.BonusRewardCount =
            NumberExtensions::Sum(roulette->EventRoulette.BonusRewardCount, plays);
        // Only a single play uses up the free one; ten at once leave the flag as it is.
        if (plays == 1) roulette->EventRoulette.IsFreePlay = false;
        // Kept in the record for the panel, which shows the spin first, so no popup opens here.
        roulette->RewardIndexes = spin.RewardIndexes;
        roulette->giftItemInfos = spin.ObtainItems;
    }
    // Outside the branch above, because the inventory has changed even if the roulette's detail
    // isn't stored.
    NetDataManager::PlayerData().UpdateInventoryInfo(spin.RefreshInfo);
}
void EventPacket::RecvReceiveEventRouletteBonusReward(EventRouletteBonusResult result,
                                                      const ReceiveEventRouletteBonusRewardRes& data) {
    if (result != EventRouletteBonusResult::Success)
        return ShowRefusal(EVENT_MINOR::ReceiveEventRouletteBonusReward, result,
                           {{EventRouletteBonusResult::NoBonus, "roulette_event_no_bonus"},
                            {EventRouletteBonusResult::TooFewSpins, "roulette_event_no_point"}});
    // Here the answer tells the count that remains, which replaces the one added up from the
    // spins.
    if (EventRouletteDetailInfo* roulette = Events().EventRouletteDic.Find(data.EventIndex))
        roulette->EventRoulette.BonusRewardCount = data.RemainBonusPoint;
    // The bonus is shown at once, where a spin leaves its gifts to the panel.
    ShowObtained(data.ObtainItems);
}
