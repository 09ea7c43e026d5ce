/*
 * Declares the calls that ask the server about events and the season pass, and the handlers that
 * take in what comes back. Each Request method returns a PendingRequest, which the caller can
 * await: the event popup waits for Succeeds() on the detail before it shows a panel. The Recv
 * handlers are private and take a message already decoded, some with a result beside it. Those
 * with NTF in their name have no request here, as the server sends them unasked.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Event.h"
#include "protocol/SeasonPass.h"

// Events, missions and the season pass. Every event has a detail, which its panel reads, and rewards to be claimed.
class EventPacket : public BasePacket {
public:
    EventPacket();
    // Takes no index, since it asks for the events as a whole. What a single event holds comes
    // separately, through RequestGetEventDetail.
    PendingRequest RequestGetEvents();

    // The detail that the panel of this event shows. Nothing is sent for a kind without one.
    PendingRequest RequestGetEventDetail(int eventIndex);

    // The reward of a line, of whichever kind of mission, day or exchange the event has.
    PendingRequest RequestReceiveEventReward(int eventIndex, int index);

    // The free and the ruby draw are separate messages with separate answers, so the caller
    // chooses between them by method and not by an argument.
    PendingRequest RequestReceiveEventDenGachaFree(int eventIndex);
    PendingRequest RequestReceiveEventDenGachaRuby(int eventIndex);
    // The rankers come page by page through this call, apart from the detail of the ranking event,
    // which has a message of its own.
    PendingRequest RequestGetEventRankingRankerList(int eventIndex, int pageIndex, int count);
    PendingRequest RequestReceiveEventRankingReward(int eventIndex);
    PendingRequest RequestReceiveEventRockScissorPaperReward(int eventIndex, int rewardRate, bool isDraw);
    // The number of plays is an enum and not a plain int, so a caller can't ask for an arbitrary
    // count by mistake.
    PendingRequest RequestReceiveEventRouletteReward(int eventIndex, RoulettePlayCountType gachaCount);
    PendingRequest RequestReceiveEventRouletteBonusReward(int eventIndex);
    PendingRequest RequestReceiveEventChallengeAttendanceReward(int eventIndex, int attendanceIndex);
    // Needs the type besides the day, unlike the challenge attendance above: here a day alone
    // doesn't name one reward.
    PendingRequest RequestReceiveEventPremiumAttendanceReward(int eventIndex, EventPremiumType rewardType,
                                                              int attendanceIndex);

    // The season pass
    PendingRequest RequestGetSeasonPassInfos();
    PendingRequest RequestGetSeasonPassDetail(int seasonPassIndex);
    // Despite its singular name, rewardIndex is a list, so several rewards can be claimed in one
    // request. It is taken by value, so the caller's vector may change or go once the call is
    // made.
    PendingRequest RequestReceiveSeasonPassReward(int seasonPassIndex, std::vector<int> rewardIndex);
    PendingRequest RequestGetSeasonPassDailyMissionDetail(int seasonPassIndex);
    // Has the same parameters as RequestReceiveSeasonPassSeasonMissionReward, so the compiler
    // won't notice a mission index handed to the wrong one. Take the index from the matching
    // detail, daily or season.
    PendingRequest RequestReceiveSeasonPassDailyMissionReward(int seasonPassIndex, int missionIndex);
    PendingRequest RequestGetSeasonPassSeasonMissionDetail(int seasonPassIndex);
    PendingRequest RequestReceiveSeasonPassSeasonMissionReward(int seasonPassIndex, int missionIndex);

private:
    void RecvGetEvents(const Messages::GetEventsRes& data);
    // The popup treats these two notices differently. This one makes it look for a new reward on
    // the open page, while RecvNTFUpdatedEvents stands for a change that makes it rebuild its tabs
    // and load the page again.
    void RecvNTFUpdatedEventNotifications(const Messages::UpdatedEventNotificationsNtf& data);
    void RecvNTFUpdatedEvents(const Messages::UpdatedEventsNtf& data);

    // The answers to RequestGetEventDetail. That one call serves them all, and the kind of the
    // event decides which message comes back, so a new kind with a detail needs a handler here as
    // well as a panel that accepts its group.
    void RecvGetEventAttendanceDetail(const Messages::GetEventAttendanceDetailRes& data);
    void RecvGetEventMissionDetail(const Messages::GetEventMissionDetailRes& data);
    void RecvGetEventDailyMissionDetail(const Messages::GetEventDailyMissionDetailRes& data);
    void RecvGetEventExchangeDetail(const Messages::GetEventExchangeDetailRes& data);
    void RecvGetEventDenGachaDetail(const Messages::GetEventDenGachaDetailRes& data);
    void RecvGetEventPayMissionDetail(const Messages::GetEventPayMissionDetailRes& data);
    void RecvGetEventRankingDetail(const Messages::GetEventRankingDetailRes& data);
    // Its panel shows nothing of it; only a refusal is told.
    void RecvGetEventSponsorshipDetail(const Messages::GetEventSponsorshipDetailRes& data) {}
    void RecvGetEventRockScissorPaperDetail(const Messages::GetEventRockScissorPaperDetailRes& data);
    void RecvGetEventRouletteDetail(const Messages::GetEventRouletteDetailRes& data);
    void RecvGetEventFamMissionDetail(const Messages::GetEventFamMissionDetailRes& data);
    // Gets the result as well as the data, unlike the other detail handlers, so it can tell a
    // refusal from a success itself.
    void RecvGetEventAchievementMissionDetail(ResultCode result,
                                              const Messages::GetEventAchievementMissionDetailRes& data);
    void RecvGetEventChallengeAttendanceDetail(const Messages::GetEventChallengeAttendanceDetailRes& data);
    void RecvGetEventPremiumAttendanceDetail(const Messages::GetEventPremiumAttendanceDetailRes& data);

    // Attendance, mission, daily mission, exchange, pay mission, fam mission and achievement
    // mission have no reward request of their own above: RequestReceiveEventReward is the call for
    // them.
    void RecvReceiveEventAttendanceReward(const Messages::ReceiveEventAttendanceRewardRes& data);
    void RecvReceiveEventMissionReward(ResultCode result, const Messages::ReceiveEventMissionRewardRes& data);
    void RecvReceiveEventDailyMissionReward(const Messages::ReceiveEventDailyMissionRewardRes& data);
    void RecvReceiveEventExchangeReward(const Messages::ReceiveEventExchangeRewardRes& data);
    void RecvReceiveEventDenGachaFree(const Messages::ReceiveEventDenGachaFreeRes& data);
    void RecvReceiveEventDenGachaRuby(const Messages::ReceiveEventDenGachaRubyRes& data);
    void RecvReceiveEventPayMissionReward(const Messages::ReceiveEventPayMissionRewardRes& data);
    void RecvGetEventRankingRankerList(const Messages::GetEventRankingRankerListRes& data);
    void RecvReceiveEventRankingReward(const Messages::ReceiveEventRankingRewardRes& data);
    void RecvReceiveEventRockScissorPaperReward(const Messages::ReceiveEventRockScissorPaperRewardRes& data);
    // The roulette and its bonus each report in an enum of their own, so their results can't be
    // handled by code written for ResultCode.
    void RecvReceiveEventRouletteReward(Messages::EventRouletteResultCode result,
                                        const Messages::ReceiveEventRouletteRewardRes& data);
    void RecvReceiveEventRouletteBonusReward(Messages::EventRouletteBonusResult result,
                                             const Messages::ReceiveEventRouletteBonusRewardRes& data);
    void RecvReceiveEventFamMissionReward(ResultCode result, const Messages::ReceiveEventFamMissionRewardRes& data);
    void RecvReceiveEventAchievementMissionReward(ResultCode result,
                                                  const Messages::ReceiveEventAchievementMissionRewardRes& data);
    void RecvReceiveEventChallengeAttendanceReward(ResultCode result,
                                                   const Messages::ReceiveEventChallengeAttendanceRewardRes& data);
    void RecvReceiveEventPremiumAttendanceReward(ResultCode result,
                                                 const Messages::ReceiveEventPremiumAttendanceRewardRes& data);

    // The season pass: seasonpass/SeasonPassAnswers.cpp
    void ReceiveSeasonPass();
    void RecvGetSeasonPassInfos(const Messages::GetSeasonPassInfosRes& data);
    void RecvNTFUpdatedSeasonPassNotifications(const Messages::UpdatedSeasonPassNotificationsNtf& data);
    void RecvNTFUpdatedSeasonPass(const Messages::UpdatedSeasonPassNtf& data);
    void RecvGetSeasonPassDetail(ResultCode result, const Messages::GetSeasonPassDetailRes& data);
    void RecvReceiveSeasonPassReward(ResultCode result, const Messages::ReceiveSeasonPassRewardRes& data);
    // Daily and season missions share this result type for their details, and
    // SeasonPassMissionRewardResult for their rewards. A value added to either has to be handled
    // in both handlers of the pair.
    void RecvGetSeasonPassDailyMissionDetail(Messages::SeasonPassMissionResult result,
                                             const Messages::GetSeasonPassDailyMissionDetailRes& data);
    void RecvReceiveSeasonPassDailyMissionReward(Messages::SeasonPassMissionRewardResult result,
                                                 const Messages::ReceiveSeasonPassDailyMissionRewardsRes& data);
    void RecvGetSeasonPassSeasonMissionDetail(Messages::SeasonPassMissionResult result,
                                              const Messages::GetSeasonPassSeasonMissionDetailRes& data);
    void RecvReceiveSeasonPassSeasonMissionReward(Messages::SeasonPassMissionRewardResult result,
                                                  const Messages::ReceiveSeasonPassSeasonMissionRewardsRes& data);
};
