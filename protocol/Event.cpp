/*
 * Describes the game-event messages field by field and lists the ones that are keyed by an
 * EVENT_MINOR value. The first half names each message or nested record together with its fields.
 * The second half ties a minor id to the StaticType of a request or notification and to the
 * FrontEnd service type. Calls come as Req/Res pairs, and most events follow the same two steps: a
 * detail request carrying EventIndex fetches the current state, then a reward request for that
 * EventIndex claims something and gets the outcome back. The two Ntf messages have no Res partner.
 */
#include "protocol/Event.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// The first argument is the type and the rest are its field names, so a type given alone, such as
// GetEventsReq or EventMissionItem, lists no fields of its own here. Nested records come before
// the messages that carry them: EventAttendanceItem, then EventAttendance, then
// GetEventAttendanceDetailRes. Reward replies usually repeat the request's EventIndex and Indexes,
// which lets a reply be matched to its claim without other state. ReceiveEventRouletteRewardRes
// differs, listing just ReceiveRewardResult and no EventIndex. The Fam mission reply has an
// EventMission field, as GetEventMissionDetailRes does, so there is no separate Fam mission record
// in this list.
DESCRIBE(EventInfo, EventIndex, IsReward, StartDate, EndDate)
DESCRIBE(GetEventsReq)
DESCRIBE(GetEventsRes, Events)
DESCRIBE(EventNotificationInfo, EventIndex, IsReward)
DESCRIBE(UpdatedEventNotificationsNtf, Notifications)
DESCRIBE(UpdatedEventsNtf, Events)
DESCRIBE(EventAttendanceItem, Index, Value, State)
DESCRIBE(EventAttendance, Items)
DESCRIBE(GetEventAttendanceDetailReq, EventIndex)
DESCRIBE(GetEventAttendanceDetailRes, EventAttendance)
DESCRIBE(ReceiveEventAttendanceRewardReq, EventIndex, Indexes)
DESCRIBE(ReceiveEventAttendanceRewardRes, EventIndex, Indexes, IsReward, ObtainList)
DESCRIBE(BaseEventMissionItem, Index, Value, State)
DESCRIBE(EventMissionItem)
DESCRIBE(EventMission, Items)
DESCRIBE(GetEventMissionDetailReq, EventIndex)
DESCRIBE(GetEventMissionDetailRes, EventMission)
DESCRIBE(ReceiveEventMissionRewardReq, EventIndex, Indexes)
DESCRIBE(ReceiveEventMissionRewardRes, EventIndex, Indexes, IsReward, ChangedItems, ObtainList)
DESCRIBE(EventDailyMissionItem)
DESCRIBE(EventDailyMission, Day, Items)
DESCRIBE(GetEventDailyMissionDetailReq, EventIndex)
DESCRIBE(GetEventDailyMissionDetailRes, EventDailyMission)
DESCRIBE(ReceiveEventDailyMissionRewardReq, EventIndex, Indexes)
DESCRIBE(ReceiveEventDailyMissionRewardRes, EventIndex, Indexes, IsReward, ChangedItems, ObtainList)
DESCRIBE(EventExchangeItem, Index, Count, State)
DESCRIBE(EventExchange, Items)
DESCRIBE(GetEventExchangeDetailReq, EventIndex)
DESCRIBE(GetEventExchangeDetailRes, EventExchange)
DESCRIBE(ReceiveEventExchangeRewardReq, EventIndex, Indexes)
DESCRIBE(ReceiveEventExchangeRewardRes, EventIndex, Indexes, IsReward, ChangedItems, RefreshInfo, ObtainList)
DESCRIBE(EventDenGacha, FreeGachaTime, RubyGachaCount)
DESCRIBE(GetEventDenGachaDetailReq, EventIndex)
DESCRIBE(GetEventDenGachaDetailRes, EventDenGacha)
DESCRIBE(ReceiveEventDenGachaFreeReq, EventIndex)
DESCRIBE(ReceiveEventDenGachaFreeRes, EventIndex, FreeGachaTime, RewardIndex, ObtainList)
DESCRIBE(ReceiveEventDenGachaRubyReq, EventIndex)
DESCRIBE(ReceiveEventDenGachaRubyRes, EventIndex, RubyGachaCount, RewardIndex, RefreshMonetaryInfo, ObtainList)
DESCRIBE(EventPayMissionItem)
DESCRIBE(EventPayMission, IsPaid, Items)
DESCRIBE(GetEventPayMissionDetailReq, EventIndex)
DESCRIBE(GetEventPayMissionDetailRes, EventPayMission)
DESCRIBE(ReceiveEventPayMissionRewardReq, EventIndex, Indexes)
DESCRIBE(ReceiveEventPayMissionRewardRes, EventIndex, Indexes, IsReward, ChangedItems, ObtainList)
DESCRIBE(RankingInfo, Rank, Value, RankMarker)
DESCRIBE(UserRankingInfo, User, Avatar)
DESCRIBE(MyRankingInfo, RankPercent)
DESCRIBE(EventRanking, State, StartTime, EndTime, Rankers, MyRank, RewardState)
DESCRIBE(GetEventRankingDetailReq, EventIndex)
DESCRIBE(GetEventRankingDetailRes, EventRanking)
DESCRIBE(GetEventRankingRankerListReq, EventIndex, PageIndex, Count)
DESCRIBE(GetEventRankingRankerListRes, EventIndex, MyRank, Rankers)
DESCRIBE(ReceiveEventRankingRewardReq, EventIndex)
DESCRIBE(ReceiveEventRankingRewardRes, EventIndex, RewardState, ObtainList)
DESCRIBE(EventSponsorship, ActiveSponsorCount)
DESCRIBE(GetEventSponsorshipDetailReq, EventIndex)
DESCRIBE(GetEventSponsorshipDetailRes, EventSponsorship)
DESCRIBE(EventRockScissorPaper, EventRuleType, FreePlayCount, MonetaryItemType, MonetaryItemId, MonetaryQty,
         FreePlayTime)
DESCRIBE(GetEventRockScissorPaperDetailReq, EventIndex)
DESCRIBE(GetEventRockScissorPaperDetailRes, EventRockScissorPaper, ObtainType, ObtainItemId, ObtainItemQty, MultiNum,
         RewardIndexes)
DESCRIBE(ReceiveEventRockScissorPaperRewardReq, EventIndex, RewardRate, IsDraw)
DESCRIBE(ReceiveEventRockScissorPaperRewardRes, EventIndex, FreePlayCount, RewardIndex, GameResult,
         RefreshInventoryInfo, ObtainList)
DESCRIBE(EventRouletteRewardSlot, RewardItemType, RewardItemId, RewardItemQty, RemainLimitItemQty)
DESCRIBE(EventRoulette, RemainPlayCount, BonusRewardCount, IsLimit, IsFreePlay, RewardSlots)
DESCRIBE(GetEventRouletteDetailReq, EventIndex)
DESCRIBE(GetEventRouletteDetailRes, EventRoulette)
DESCRIBE(EventRouletteResult, RewardIndexes, RemainLimitQty, RefreshInfo, ObtainItems)
DESCRIBE(ReceiveEventRouletteRewardReq, EventIndex, GachaCount)
DESCRIBE(ReceiveEventRouletteRewardRes, ReceiveRewardResult)
DESCRIBE(ReceiveEventRouletteBonusRewardReq, EventIndex)
DESCRIBE(ReceiveEventRouletteBonusRewardRes, EventIndex, RemainBonusPoint, ObtainItems)
DESCRIBE(GetEventFamMissionDetailReq, EventIndex)
DESCRIBE(GetEventFamMissionDetailRes, EventMission)
DESCRIBE(ReceiveEventFamMissionRewardReq, EventIndex, Indexes)
DESCRIBE(ReceiveEventFamMissionRewardRes, EventIndex, Indexes, IsReward, ChangedItems, ObtainList)
DESCRIBE(EventAchievementMissionItem)
DESCRIBE(EventAchievementMission, Items)
DESCRIBE(GetEventAchievementMissionDetailReq, EventIndex)
DESCRIBE(GetEventAchievementMissionDetailRes, Mission)
DESCRIBE(ReceiveEventAchievementMissionRewardReq, EventIndex, Indexes)
DESCRIBE(ReceiveEventAchievementMissionRewardRes, EventIndex, Indexes, IsReward, ChangedItems, ObtainList)
DESCRIBE(EventChallengeAttendanceItem, AttendanceIndex, State)
DESCRIBE(EventChallengeAttendance, CurDay, Items)
DESCRIBE(GetEventChallengeAttendanceDetailReq, EventIndex)
DESCRIBE(GetEventChallengeAttendanceDetailRes, Info)
DESCRIBE(ReceiveEventChallengeAttendanceRewardReq, EventIndex, AttendanceIndex)
DESCRIBE(ReceiveEventChallengeAttendanceRewardRes, EventIndex, AttendanceIndex, IsReward, ObtainList)
DESCRIBE(GetEventPremiumAttendanceDetailReq, EventIndex)
DESCRIBE(GetEventPremiumAttendanceDetailRes, Info)
DESCRIBE(ReceiveEventPremiumAttendanceRewardReq, EventIndex, SlotType, AttendanceIndex)
DESCRIBE(ReceiveEventPremiumAttendanceRewardRes, EventIndex, AttendanceIndex, SlotType, IsReward, ObtainList)

using enum NetServiceType;
// Each row joins a minor id, the StaticType of the message that goes with it, and the service
// type; FrontEnd can be written unqualified because of the using enum just above. Rows name Req
// and Ntf types but no Res type, so a reply is not listed under an id of its own. For example,
// GetEventRankingDetail is paired with GetEventRankingDetailReq, while GetEventRankingDetailRes is
// only described above. A new request therefore needs its Req and Res described and one row here
// for the Req. Take care when copying a row: the id and the type are separate entries, and both
// must be changed together.
static const MessageList messages{
    {EVENT_MINOR::GetEvents, GetEventsReq::StaticType, FrontEnd},
    {EVENT_MINOR::NTFUpdatedEventNotifications, UpdatedEventNotificationsNtf::StaticType, FrontEnd},
    {EVENT_MINOR::NTFUpdatedEvents, UpdatedEventsNtf::StaticType, FrontEnd},
    {EVENT_MINOR::GetEventAttendanceDetail, GetEventAttendanceDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveEventAttendanceReward, ReceiveEventAttendanceRewardReq::StaticType, FrontEnd},
    {EVENT_MINOR::GetEventMissionDetail, GetEventMissionDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveEventMissionReward, ReceiveEventMissionRewardReq::StaticType, FrontEnd},
    {EVENT_MINOR::GetEventDailyMissionDetail, GetEventDailyMissionDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveEventDailyMissionReward, ReceiveEventDailyMissionRewardReq::StaticType, FrontEnd},
    {EVENT_MINOR::GetEventExchangeDetail, GetEventExchangeDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveEventExchangeReward, ReceiveEventExchangeRewardReq::StaticType, FrontEnd},
    {EVENT_MINOR::GetEventDenGachaDetail, GetEventDenGachaDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveEventDenGachaFree, ReceiveEventDenGachaFreeReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveEventDenGachaRuby, ReceiveEventDenGachaRubyReq::StaticType, FrontEnd},
    {EVENT_MINOR::GetEventPayMissionDetail, GetEventPayMissionDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveEventPayMissionReward, ReceiveEventPayMissionRewardReq::StaticType, FrontEnd},
    {EVENT_MINOR::GetEventRankingDetail, GetEventRankingDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::GetEventRankingRankerList, GetEventRankingRankerListReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveEventRankingReward, ReceiveEventRankingRewardReq::StaticType, FrontEnd},
    {EVENT_MINOR::GetEventSponsorshipDetail, GetEventSponsorshipDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::GetEventRockScissorPaperDetail, GetEventRockScissorPaperDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveEventRockScissorPaperReward, ReceiveEventRockScissorPaperRewardReq::StaticType, FrontEnd},
    {EVENT_MINOR::GetEventRouletteDetail, GetEventRouletteDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveEventRouletteReward, ReceiveEventRouletteRewardReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveEventRouletteBonusReward, ReceiveEventRouletteBonusRewardReq::StaticType, FrontEnd},
    {EVENT_MINOR::GetEventFamMissionDetail, GetEventFamMissionDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveEventFamMissionReward, ReceiveEventFamMissionRewardReq::StaticType, FrontEnd},
    {EVENT_MINOR::GetEventAchievementMissionDetail, GetEventAchievementMissionDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveEventAchievementMissionReward, ReceiveEventAchievementMissionRewardReq::StaticType, FrontEnd},
    {EVENT_MINOR::GetEventChallengeAttendanceDetail, GetEventChallengeAttendanceDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveEventChallengeAttendanceReward, ReceiveEventChallengeAttendanceRewardReq::StaticType,
     FrontEnd},
    {EVENT_MINOR::GetEventPremiumAttendanceDetail, GetEventPremiumAttendanceDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveEventPremiumAttendanceReward, ReceiveEventPremiumAttendanceRewardReq::StaticType, FrontEnd},
};

} // namespace Messages
