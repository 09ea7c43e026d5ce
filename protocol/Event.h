/*
 * Defines the data exchanged about events: requests, their answers, and notifications that come
 * unasked. The usual path starts with the event list, goes on to a detail request that names one
 * EventIndex and gets a full snapshot, and ends with a claim whose answer brings the gifts and the
 * parts of the snapshot that changed. The structs hold plain values and do no merging themselves,
 * so whoever keeps a snapshot has to work a claim's answer into it. Items are named by plain int
 * indexes, which the claims send together with EventIndex.
 */
#pragma once

#include "protocol/Message.h"
#include "protocol/Models.h"

namespace Messages {

// One line of the event list. It has no items or progress; those come from the detail request of
// the event's own kind, asked with this EventIndex.
struct EventInfo {
    // RECORD takes the struct's own name and, for a derived struct, its direct base as well. Both
    // repeat the line above, so a rename or a change of base has to be made in both places.
    RECORD(EventInfo)
    int EventIndex = 0;
    bool IsReward = false; // one is waiting
    int64_t StartDate = 0;
    int64_t EndDate = 0;
};

struct GetEventsReq : RequestBase {
    RECORD(GetEventsReq, RequestBase)
};
// Carries the same element type as UpdatedEventsNtf, so one routine can fill the event list from
// either message.
struct GetEventsRes : ResponseBase {
    RECORD(GetEventsRes, ResponseBase)
    std::vector<EventInfo> Events;
};

// The part of EventInfo that changes while an event runs. Without dates it cannot create a list
// entry, only update the one with the same EventIndex.
struct EventNotificationInfo {
    RECORD(EventNotificationInfo)
    int EventIndex = 0;
    bool IsReward = false; // one is waiting
};

// Only the marks of waiting rewards.
struct UpdatedEventNotificationsNtf : NtfBase {
    RECORD(UpdatedEventNotificationsNtf, NtfBase)
    std::vector<EventNotificationInfo> Notifications;
};

// All events anew.
struct UpdatedEventsNtf : NtfBase {
    RECORD(UpdatedEventsNtf, NtfBase)
    std::vector<EventInfo> Events;
};

// Has the same three fields as BaseEventMissionItem but does not derive from it, so code written
// for that base will not accept attendance items.
struct EventAttendanceItem {
    RECORD(EventAttendanceItem)
    int Index = 0;
    int Value = 0; // so far
    // The empty braces set the enum to its zero value. Without them the state of a default-made
    // item would be indeterminate.
    EventItemState State{};
};

struct EventAttendance : EventBase {
    RECORD(EventAttendance, EventBase)
    std::vector<EventAttendanceItem> Items;
};

struct GetEventAttendanceDetailReq : RequestBase {
    RECORD(GetEventAttendanceDetailReq, RequestBase)
    int EventIndex = 0;
};
// The member has the same name as its type, so the type is written with Messages:: in front.
// Unqualified, the name would change its meaning inside the struct, which compilers may reject.
// The same holds for the other detail answers written this way.
struct GetEventAttendanceDetailRes : ResponseBase {
    RECORD(GetEventAttendanceDetailRes, ResponseBase)
    Messages::EventAttendance EventAttendance;
};

// Several items can be claimed at once. The request gives only their indexes, not their values or
// rewards, so what they are worth has to be looked up by the side that answers.
struct ReceiveEventAttendanceRewardReq : RequestBase {
    RECORD(ReceiveEventAttendanceRewardReq, RequestBase)
    int EventIndex = 0;
    std::vector<int> Indexes;
};
// Unlike the other claims that take a list of indexes, this one returns no ChangedItems. The new
// states of the items have to be worked out from Indexes.
struct ReceiveEventAttendanceRewardRes : ResponseBase {
    RECORD(ReceiveEventAttendanceRewardRes, ResponseBase)
    int EventIndex = 0;
    std::vector<int> Indexes;
    bool IsReward = false;
    std::vector<GiftItemInfo> ObtainList;
};

// Common fields of the mission items. The derived types add no fields, but they stay separate
// types, so a vector of one kind cannot be passed by mistake where a vector of another is
// expected.
struct BaseEventMissionItem {
    RECORD(BaseEventMissionItem)
    int Index = 0;
    int Value = 0; // so far
    EventItemState State{};
};

struct EventMissionItem : BaseEventMissionItem {
    RECORD(EventMissionItem, BaseEventMissionItem)
};

struct EventMission : EventBase {
    RECORD(EventMission, EventBase)
    std::vector<EventMissionItem> Items;
};

struct GetEventMissionDetailReq : RequestBase {
    RECORD(GetEventMissionDetailReq, RequestBase)
    int EventIndex = 0;
};
struct GetEventMissionDetailRes : ResponseBase {
    RECORD(GetEventMissionDetailRes, ResponseBase)
    Messages::EventMission EventMission;
};

struct ReceiveEventMissionRewardReq : RequestBase {
    RECORD(ReceiveEventMissionRewardReq, RequestBase)
    int EventIndex = 0;
    std::vector<int> Indexes;
};
// ChangedItems holds whole items, not differences: find the item with the same Index in the kept
// EventMission and overwrite its Value and State. Items that are not in the list keep what they
// had.
struct ReceiveEventMissionRewardRes : ResponseBase {
    RECORD(ReceiveEventMissionRewardRes, ResponseBase)
    int EventIndex = 0;
    std::vector<int> Indexes;
    bool IsReward = false;
    std::vector<EventMissionItem> ChangedItems;
    std::vector<GiftItemInfo> ObtainList;
};

struct EventDailyMissionItem : BaseEventMissionItem {
    RECORD(EventDailyMissionItem, BaseEventMissionItem)
};

// Day belongs to the snapshot as a whole, not to the single items, so items kept from one snapshot
// should not be mixed with those of another Day.
struct EventDailyMission : EventBase {
    // Day below is an unsigned 8-bit number, so it holds 0 to 255 and 256 would wrap to 0.
    // Standard streams print this type as a character; convert it to int before writing it to a
    // log.
    RECORD(EventDailyMission, EventBase)
    uint8_t Day = 0;
    std::vector<EventDailyMissionItem> Items;
};

struct GetEventDailyMissionDetailReq : RequestBase {
    RECORD(GetEventDailyMissionDetailReq, RequestBase)
    int EventIndex = 0;
};
struct GetEventDailyMissionDetailRes : ResponseBase {
    RECORD(GetEventDailyMissionDetailRes, ResponseBase)
    Messages::EventDailyMission EventDailyMission;
};

struct ReceiveEventDailyMissionRewardReq : RequestBase {
    RECORD(ReceiveEventDailyMissionRewardReq, RequestBase)
    int EventIndex = 0;
    std::vector<int> Indexes;
};
// Day is not repeated here. The ChangedItems have to be applied to the snapshot for which the
// claim was made.
struct ReceiveEventDailyMissionRewardRes : ResponseBase {
    RECORD(ReceiveEventDailyMissionRewardRes, ResponseBase)
    int EventIndex = 0;
    std::vector<int> Indexes;
    bool IsReward = false;
    std::vector<EventDailyMissionItem> ChangedItems;
    std::vector<GiftItemInfo> ObtainList;
};

// Counts with Count instead of Value and therefore stands apart from BaseEventMissionItem.
struct EventExchangeItem {
    RECORD(EventExchangeItem)
    int Index = 0;
    int Count = 0;
    EventItemState State{};
};

struct EventExchange : EventBase {
    RECORD(EventExchange, EventBase)
    std::vector<EventExchangeItem> Items;
};

struct GetEventExchangeDetailReq : RequestBase {
    RECORD(GetEventExchangeDetailReq, RequestBase)
    int EventIndex = 0;
};
struct GetEventExchangeDetailRes : ResponseBase {
    RECORD(GetEventExchangeDetailRes, ResponseBase)
    Messages::EventExchange EventExchange;
};

struct ReceiveEventExchangeRewardReq : RequestBase {
    RECORD(ReceiveEventExchangeRewardReq, RequestBase)
    int EventIndex = 0;
    std::vector<int> Indexes;
};
// Of the claims that take a list of indexes, this is the one that also returns RefreshInfo. The
// inventory has to be updated from it, besides the items in ChangedItems and the gifts in
// ObtainList.
struct ReceiveEventExchangeRewardRes : ResponseBase {
    RECORD(ReceiveEventExchangeRewardRes, ResponseBase)
    int EventIndex = 0;
    std::vector<int> Indexes;
    bool IsReward = false;
    std::vector<EventExchangeItem> ChangedItems;
    RefreshInventoryInfo RefreshInfo;
    std::vector<GiftItemInfo> ObtainList;
};

// Holds the state of two kinds of draw. Each has its own request, and each answer renews only the
// field of its own kind.
struct EventDenGacha : EventBase {
    RECORD(EventDenGacha, EventBase)
    int64_t FreeGachaTime = 0; // when the next free draw can be made
    int RubyGachaCount = 0;
};

struct GetEventDenGachaDetailReq : RequestBase {
    RECORD(GetEventDenGachaDetailReq, RequestBase)
    int EventIndex = 0;
};
struct GetEventDenGachaDetailRes : ResponseBase {
    RECORD(GetEventDenGachaDetailRes, ResponseBase)
    Messages::EventDenGacha EventDenGacha;
};

struct ReceiveEventDenGachaFreeReq : RequestBase {
    RECORD(ReceiveEventDenGachaFreeReq, RequestBase)
    int EventIndex = 0;
};
// Brings the new FreeGachaTime but no RubyGachaCount, so the kept count stays as it was.
struct ReceiveEventDenGachaFreeRes : ResponseBase {
    RECORD(ReceiveEventDenGachaFreeRes, ResponseBase)
    int EventIndex = 0;
    int64_t FreeGachaTime = 0;
    // A single index, as the request has no count and stands for one draw. The default 0 looks
    // just like a real index 0, so it says nothing unless the draw succeeded.
    int RewardIndex = 0;
    std::vector<GiftItemInfo> ObtainList;
};

struct ReceiveEventDenGachaRubyReq : RequestBase {
    RECORD(ReceiveEventDenGachaRubyReq, RequestBase)
    int EventIndex = 0;
};
// The counterpart of the free draw: it renews RubyGachaCount and the money, while the kept
// FreeGachaTime stays valid.
struct ReceiveEventDenGachaRubyRes : ResponseBase {
    RECORD(ReceiveEventDenGachaRubyRes, ResponseBase)
    int EventIndex = 0;
    int RubyGachaCount = 0;
    int RewardIndex = 0;
    MonetaryInfo RefreshMonetaryInfo;
    std::vector<GiftItemInfo> ObtainList;
};

struct EventPayMissionItem : BaseEventMissionItem {
    RECORD(EventPayMissionItem, BaseEventMissionItem)
};

// IsPaid stands once for the whole event, not for each item. The claim's answer does not repeat
// it, so the value from the last snapshot has to be kept.
struct EventPayMission : EventBase {
    RECORD(EventPayMission, EventBase)
    bool IsPaid = false;
    std::vector<EventPayMissionItem> Items;
};

struct GetEventPayMissionDetailReq : RequestBase {
    RECORD(GetEventPayMissionDetailReq, RequestBase)
    int EventIndex = 0;
};
struct GetEventPayMissionDetailRes : ResponseBase {
    RECORD(GetEventPayMissionDetailRes, ResponseBase)
    Messages::EventPayMission EventPayMission;
};

struct ReceiveEventPayMissionRewardReq : RequestBase {
    RECORD(ReceiveEventPayMissionRewardReq, RequestBase)
    int EventIndex = 0;
    std::vector<int> Indexes;
};
struct ReceiveEventPayMissionRewardRes : ResponseBase {
    RECORD(ReceiveEventPayMissionRewardRes, ResponseBase)
    int EventIndex = 0;
    std::vector<int> Indexes;
    bool IsReward = false;
    std::vector<EventPayMissionItem> ChangedItems;
    std::vector<GiftItemInfo> ObtainList;
};

// Common part of a place in the ranking, shared by the entries of other players and by one's own.
struct RankingInfo {
    RECORD(RankingInfo)
    int Rank = 0;
    int Value = 0;
    RankingEventRankMarkerType RankMarker{};
};

struct UserRankingInfo : RankingInfo {
    RECORD(UserRankingInfo, RankingInfo)
    UserSimple User;
    AvatarInfo Avatar;
};

// Has no User or Avatar, unlike UserRankingInfo, so it cannot be put into the Rankers list as it
// is.
struct MyRankingInfo : RankingInfo {
    RECORD(MyRankingInfo, RankingInfo)
    double RankPercent = 0;
};

// Two states run side by side here: State is that of the ranking itself, RewardState that of the
// reward, with the enum used for items elsewhere. StartTime and EndTime are separate from the
// dates in EventInfo and need not be equal to them.
struct EventRanking : EventBase {
    RECORD(EventRanking, EventBase)
    RankingEventState State{};
    int64_t StartTime = 0;
    int64_t EndTime = 0;
    std::vector<UserRankingInfo> Rankers;
    MyRankingInfo MyRank;
    EventItemState RewardState{};
};

struct GetEventRankingDetailReq : RequestBase {
    RECORD(GetEventRankingDetailReq, RequestBase)
    int EventIndex = 0;
};
struct GetEventRankingDetailRes : ResponseBase {
    RECORD(GetEventRankingDetailRes, ResponseBase)
    Messages::EventRanking EventRanking;
};

// Fetches one page of the ranking, with Count as its size, so that a long list need not come in
// one answer.
struct GetEventRankingRankerListReq : RequestBase {
    RECORD(GetEventRankingRankerListReq, RequestBase)
    int EventIndex = 0;
    int PageIndex = 0;
    int Count = 0;
};
// Neither the page nor a total is given back. The caller has to remember which PageIndex it asked
// for, and can't learn from a field here whether more pages follow.
struct GetEventRankingRankerListRes : ResponseBase {
    RECORD(GetEventRankingRankerListRes, ResponseBase)
    int EventIndex = 0;
    MyRankingInfo MyRank;
    std::vector<UserRankingInfo> Rankers;
};

// Needs no item index, as a ranking has one RewardState for the event. The answer returns its new
// value to be stored in the kept EventRanking.
struct ReceiveEventRankingRewardReq : RequestBase {
    RECORD(ReceiveEventRankingRewardReq, RequestBase)
    int EventIndex = 0;
};
struct ReceiveEventRankingRewardRes : ResponseBase {
    RECORD(ReceiveEventRankingRewardRes, ResponseBase)
    int EventIndex = 0;
    EventItemState RewardState{};
    std::vector<GiftItemInfo> ObtainList;
};

// This kind has a detail request but no claim, so its count is renewed by asking for the detail
// again.
struct EventSponsorship : EventBase {
    RECORD(EventSponsorship, EventBase)
    int ActiveSponsorCount = 0;
};

struct GetEventSponsorshipDetailReq : RequestBase {
    RECORD(GetEventSponsorshipDetailReq, RequestBase)
    int EventIndex = 0;
};
struct GetEventSponsorshipDetailRes : ResponseBase {
    RECORD(GetEventSponsorshipDetailRes, ResponseBase)
    Messages::EventSponsorship EventSponsorship;
};

// The price is a triple of type, id and quantity, and the three have to be read together. The free
// plays have their own count and time.
struct EventRockScissorPaper : EventBase {
    RECORD(EventRockScissorPaper, EventBase)
    RockScissorPaperRuleType EventRuleType{};
    int FreePlayCount = 0;
    ObtainType MonetaryItemType{}; // with the next two: what a play costs
    int64_t MonetaryItemId = 0;
    int MonetaryQty = 0;
    int64_t FreePlayTime = 0; // when the next free one can be had
};

struct GetEventRockScissorPaperDetailReq : RequestBase {
    RECORD(GetEventRockScissorPaperDetailReq, RequestBase)
    int EventIndex = 0;
};
// Besides the event it carries an item triple, MultiNum and RewardIndexes, which lie outside the
// EventRockScissorPaper snapshot and have to be kept separately. The global enum is written
// ::ObtainType because the member takes the same name.
struct GetEventRockScissorPaperDetailRes : ResponseBase {
    RECORD(GetEventRockScissorPaperDetailRes, ResponseBase)
    Messages::EventRockScissorPaper EventRockScissorPaper;
    ::ObtainType ObtainType{};
    int64_t ObtainItemId = 0;
    int ObtainItemQty = 0;
    int MultiNum = 0;
    std::vector<int> RewardIndexes;
};

struct ReceiveEventRockScissorPaperRewardReq : RequestBase {
    RECORD(ReceiveEventRockScissorPaperRewardReq, RequestBase)
    int EventIndex = 0;
    int RewardRate = 0;
    bool IsDraw = false;
};
// Renews FreePlayCount but not FreePlayTime. A caller that needs the new time has to ask for the
// detail again.
struct ReceiveEventRockScissorPaperRewardRes : ResponseBase {
    RECORD(ReceiveEventRockScissorPaperRewardRes, ResponseBase)
    int EventIndex = 0;
    int FreePlayCount = 0;
    int RewardIndex = 0;
    RockScissorPaperResultType GameResult{};
    Messages::RefreshInventoryInfo RefreshInventoryInfo;
    std::vector<GiftItemInfo> ObtainList;
};

struct EventRouletteRewardSlot {
    RECORD(EventRouletteRewardSlot)
    ObtainType RewardItemType{};
    int64_t RewardItemId = 0;
    int RewardItemQty = 0;
    int RemainLimitItemQty = 0;
};

// RewardSlots lists what the wheel holds, and the counters beside it concern the player's spins. A
// slot's own remaining stock is in the slot, not here.
struct EventRoulette : EventBase {
    RECORD(EventRoulette, EventBase)
    int RemainPlayCount = 0;
    int BonusRewardCount = 0;
    bool IsLimit = false;
    bool IsFreePlay = false;
    std::vector<EventRouletteRewardSlot> RewardSlots;
};

struct GetEventRouletteDetailReq : RequestBase {
    RECORD(GetEventRouletteDetailReq, RequestBase)
    int EventIndex = 0;
};
struct GetEventRouletteDetailRes : ResponseBase {
    RECORD(GetEventRouletteDetailRes, ResponseBase)
    Messages::EventRoulette EventRoulette;
};

// RewardIndexes is a list because one request can ask for more than one spin through GachaCount.
// RemainLimitQty is a single number, although the slots each have a RemainLimitItemQty.
struct EventRouletteResult : EventBase {
    RECORD(EventRouletteResult, EventBase)
    std::vector<int> RewardIndexes;
    int RemainLimitQty = 0;
    RefreshInventoryInfo RefreshInfo;
    std::vector<GiftItemInfo> ObtainItems;
};

// The numbers are fixed codes with gaps, not a running count, and they hold for this answer only:
// 4 is NoTicket here but TooFewSpins in EventRouletteBonusResult, and 5 is NoSpinLeft here but
// NoBonus there.
enum class EventRouletteResultCode : int { Success, NoTicket = 4, NoSpinLeft = 5 };
struct ReceiveEventRouletteRewardReq : RequestBase {
    RECORD(ReceiveEventRouletteRewardReq, RequestBase)
    int EventIndex = 0;
    RoulettePlayCountType GachaCount{};
};
// Has no EventIndex of its own, unlike most claim answers; the contents are all in the nested
// result, which derives from EventBase.
struct ReceiveEventRouletteRewardRes : ResponseBase {
    RECORD(ReceiveEventRouletteRewardRes, ResponseBase)
    EventRouletteResult ReceiveRewardResult;
};

enum class EventRouletteBonusResult : int { Success, TooFewSpins = 4, NoBonus = 5 };
struct ReceiveEventRouletteBonusRewardReq : RequestBase {
    RECORD(ReceiveEventRouletteBonusRewardReq, RequestBase)
    int EventIndex = 0;
};
// RemainBonusPoint is the count after the claim, so it replaces the kept number and must not be
// subtracted from it.
struct ReceiveEventRouletteBonusRewardRes : ResponseBase {
    RECORD(ReceiveEventRouletteBonusRewardRes, ResponseBase)
    int EventIndex = 0;
    int RemainBonusPoint = 0;
    std::vector<GiftItemInfo> ObtainItems;
};

struct GetEventFamMissionDetailReq : RequestBase {
    RECORD(GetEventFamMissionDetailReq, RequestBase)
    int EventIndex = 0;
};
// Reuses EventMission instead of a type of its own. Once taken out of the message, the contents no
// longer tell which of the two kinds they came from, so keep them apart by message type.
struct GetEventFamMissionDetailRes : ResponseBase {
    RECORD(GetEventFamMissionDetailRes, ResponseBase)
    Messages::EventMission EventMission;
};

struct ReceiveEventFamMissionRewardReq : RequestBase {
    RECORD(ReceiveEventFamMissionRewardReq, RequestBase)
    int EventIndex = 0;
    std::vector<int> Indexes;
};
struct ReceiveEventFamMissionRewardRes : ResponseBase {
    RECORD(ReceiveEventFamMissionRewardRes, ResponseBase)
    int EventIndex = 0;
    std::vector<int> Indexes;
    bool IsReward = false;
    std::vector<EventMissionItem> ChangedItems;
    std::vector<GiftItemInfo> ObtainList;
};

struct EventAchievementMissionItem : BaseEventMissionItem {
    RECORD(EventAchievementMissionItem, BaseEventMissionItem)
};

struct EventAchievementMission : EventBase {
    RECORD(EventAchievementMission, EventBase)
    std::vector<EventAchievementMissionItem> Items;
};

struct GetEventAchievementMissionDetailReq : RequestBase {
    RECORD(GetEventAchievementMissionDetailReq, RequestBase)
    int EventIndex = 0;
};
// The member is called Mission, not after its type, so no Messages:: is needed in front.
struct GetEventAchievementMissionDetailRes : ResponseBase {
    RECORD(GetEventAchievementMissionDetailRes, ResponseBase)
    EventAchievementMission Mission;
};

struct ReceiveEventAchievementMissionRewardReq : RequestBase {
    RECORD(ReceiveEventAchievementMissionRewardReq, RequestBase)
    int EventIndex = 0;
    std::vector<int> Indexes;
};
struct ReceiveEventAchievementMissionRewardRes : ResponseBase {
    RECORD(ReceiveEventAchievementMissionRewardRes, ResponseBase)
    int EventIndex = 0;
    std::vector<int> Indexes;
    bool IsReward = false;
    std::vector<EventAchievementMissionItem> ChangedItems;
    std::vector<GiftItemInfo> ObtainList;
};

// Has no Value: an attendance day carries a state but no progress towards it.
struct EventChallengeAttendanceItem {
    RECORD(EventChallengeAttendanceItem)
    int AttendanceIndex = 0;
    EventItemState State{};
};

struct EventChallengeAttendance : EventBase {
    RECORD(EventChallengeAttendance, EventBase)
    int CurDay = 0;
    std::vector<EventChallengeAttendanceItem> Items;
};

struct GetEventChallengeAttendanceDetailReq : RequestBase {
    RECORD(GetEventChallengeAttendanceDetailReq, RequestBase)
    int EventIndex = 0;
};
struct GetEventChallengeAttendanceDetailRes : ResponseBase {
    RECORD(GetEventChallengeAttendanceDetailRes, ResponseBase)
    EventChallengeAttendance Info;
};

// Claims one day at a time, with a single AttendanceIndex where the plain attendance takes a list.
// Three open days need three requests.
struct ReceiveEventChallengeAttendanceRewardReq : RequestBase {
    RECORD(ReceiveEventChallengeAttendanceRewardReq, RequestBase)
    int EventIndex = 0;
    int AttendanceIndex = 0;
};
// No changed item is returned, so the state of the entry with this AttendanceIndex has to be
// updated by the receiver.
struct ReceiveEventChallengeAttendanceRewardRes : ResponseBase {
    RECORD(ReceiveEventChallengeAttendanceRewardRes, ResponseBase)
    int EventIndex = 0;
    int AttendanceIndex = 0;
    bool IsReward = false;
    std::vector<GiftItemInfo> ObtainList;
};

struct GetEventPremiumAttendanceDetailReq : RequestBase {
    RECORD(GetEventPremiumAttendanceDetailReq, RequestBase)
    int EventIndex = 0;
};
struct GetEventPremiumAttendanceDetailRes : ResponseBase {
    RECORD(GetEventPremiumAttendanceDetailRes, ResponseBase)
    EventPremiumAttendance Info;
};

// A reward is named by SlotType and AttendanceIndex together. The answer repeats both, since the
// index alone would not tell which slot was claimed.
struct ReceiveEventPremiumAttendanceRewardReq : RequestBase {
    RECORD(ReceiveEventPremiumAttendanceRewardReq, RequestBase)
    int EventIndex = 0;
    EventPremiumType SlotType{};
    int AttendanceIndex = 0;
};
struct ReceiveEventPremiumAttendanceRewardRes : ResponseBase {
    RECORD(ReceiveEventPremiumAttendanceRewardRes, ResponseBase)
    int EventIndex = 0;
    int AttendanceIndex = 0;
    EventPremiumType SlotType{};
    bool IsReward = false;
    std::vector<GiftItemInfo> ObtainList;
};

} // namespace Messages
