// The season pass, as far as the service of events sees it.
#include "client/events/EventPacket.h"
#include "client/events/seasonpass/SeasonPassNetData.h"
#include "client/events/seasonpass/SeasonPassUtility.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"

using namespace Messages;

// The answers below write into this store, and SeasonPassMain takes its indexes from it.
static SeasonPassNetData& Store() { return NetDataManager::SeasonPassNetData(); }

// Each handler of the season pass is listed here, so a new answer needs its method added to this
// call as well.
void EventPacket::ReceiveSeasonPass() {
    Receive(&EventPacket::RecvGetSeasonPassInfos, &EventPacket::RecvNTFUpdatedSeasonPassNotifications,
            &EventPacket::RecvNTFUpdatedSeasonPass, &EventPacket::RecvGetSeasonPassDetail,
            &EventPacket::RecvReceiveSeasonPassReward, &EventPacket::RecvGetSeasonPassDailyMissionDetail,
            &EventPacket::RecvReceiveSeasonPassDailyMissionReward, &EventPacket::RecvGetSeasonPassSeasonMissionDetail,
            &EventPacket::RecvReceiveSeasonPassSeasonMissionReward);
}

// ---- Requests

PendingRequest EventPacket::RequestGetSeasonPassInfos() { return RequestPacket(GetSeasonPassInfosReq()); }
PendingRequest EventPacket::RequestGetSeasonPassDetail(int seasonPassIndex) {
    return RequestPacket(GetSeasonPassDetailReq{.SeasonPassIndex = seasonPassIndex});
}
// Requests that take a reward go through RequestChange, and those that only read go through
// RequestPacket. This one can take several rewards of the track at once.
PendingRequest EventPacket::RequestReceiveSeasonPassReward(int seasonPassIndex, std::vector<int> rewardIndex) {
    return RequestChange(
        ReceiveSeasonPassRewardReq{.SeasonPassIndex = seasonPassIndex, .Indexes = std::move(rewardIndex)});
}
PendingRequest EventPacket::RequestGetSeasonPassDailyMissionDetail(int seasonPassIndex) {
    return RequestPacket(GetSeasonPassDailyMissionDetailReq{.SeasonPassIndex = seasonPassIndex});
}
// A single mission travels as a list of one. TakeMissionReward counts on that when it reads only
// the first index of the answer.
PendingRequest EventPacket::RequestReceiveSeasonPassDailyMissionReward(int seasonPassIndex, int missionIndex) {
    return RequestChange(
        ReceiveSeasonPassDailyMissionRewardsReq{.SeasonPassIndex = seasonPassIndex, .Indexes = {missionIndex}});
}
PendingRequest EventPacket::RequestGetSeasonPassSeasonMissionDetail(int seasonPassIndex) {
    return RequestPacket(GetSeasonPassSeasonMissionDetailReq{.SeasonPassIndex = seasonPassIndex});
}
PendingRequest EventPacket::RequestReceiveSeasonPassSeasonMissionReward(int seasonPassIndex, int missionIndex) {
    return RequestChange(
        ReceiveSeasonPassSeasonMissionRewardsReq{.SeasonPassIndex = seasonPassIndex, .Indexes = {missionIndex}});
}

// ---- The season, and what is waiting in it

static void SetSeasons(const std::vector<SeasonPassInfo>& infos) {
    // The list that arrives is treated as complete, so the old seasons go first; otherwise one
    // that has ended would stay beside the new ones.
    Store().Clear();
    for (const SeasonPassInfo& info : infos) Store().AddProgressSeasonPass(info);
}
void EventPacket::RecvGetSeasonPassInfos(const GetSeasonPassInfosRes& data) { SetSeasons(data.Infos); }
void EventPacket::RecvNTFUpdatedSeasonPass(const UpdatedSeasonPassNtf& data) { SetSeasons(data.Infos); }

void EventPacket::RecvNTFUpdatedSeasonPassNotifications(const UpdatedSeasonPassNotificationsNtf& data) {
    // Unlike SetSeasons, this updates what is stored and doesn't clear it.
    Store().UpdateProgressSeasonPass(data.Notifications);
}

// ---- Its rewards

void EventPacket::RecvGetSeasonPassDetail(ResultCode result, const GetSeasonPassDetailRes& data) {
    // A refusal returns before anything is written, so the store keeps what it had.
    if (result != ResultCode::Success) return NetworkUtility::ShowRefusal("seasonpass_error_1");
    // The detail is filed under the store's current season, not under an index from the answer.
    // The request therefore has to be made for CurrentSeasonIndex, as SeasonPassMain does.
    Store().AddSeasonPassDetail(Store().CurrentSeasonIndex, data.RewardStates, data.SeasonPassPoint);
    // Any other pass type sets this back to false, so each detail answer settles it anew.
    Store().IsBuyPass =
        data.EnabledPassType == SeasonPassType::Royal || data.EnabledPassType == SeasonPassType::Premium;
}

void EventPacket::RecvReceiveSeasonPassReward(ResultCode result, const ReceiveSeasonPassRewardRes& data) {
    if (result != ResultCode::Success) return NetworkUtility::ShowRefusal("seasonpass_error_2");
    // The answer also tells whether a reward is still flagged for this season. It goes in as a
    // list of one pair, by the same way as the notifications.
    Store().UpdateProgressSeasonPass({{data.SeasonPassIndex, data.IsReward}});
    // The rewards marked as received are those that the answer names, not those that were asked
    // for.
    Store().UpdateSeasonPassState(data.SeasonPassIndex, data.Indexes, EventItemState::RewardReceived);
    // The store is up to date by now, so without a popup only the display of the items is lost.
    if (Ref<PopObtainItem> popup = PopObtainItem::CreatePopup()) popup->Open(data.ObtainList, PopObtainInfoType::Event);
}

// ---- Its missions

static void ShowRefusal(EVENT_MINOR minor, SeasonPassMissionResult result) {
    using enum SeasonPassMissionResult;
    // Both refusals share one text. The minor tells which of the two requests was refused.
    NetworkUtility::ShowRefusal(minor, result, {{NoSuchSet, "seasonpass_error_3"}, {NotRunning, "seasonpass_error_3"}});
}

void EventPacket::RecvGetSeasonPassDailyMissionDetail(SeasonPassMissionResult result,
                                                      const GetSeasonPassDailyMissionDetailRes& data) {
    if (result != SeasonPassMissionResult::Success)
        return ShowRefusal(EVENT_MINOR::GetSeasonPassDailyMissionDetail, result);
    // Reached only on success, so after a refusal the missions from before remain.
    Store().DaliyMission.Set(data.Missions);
}
void EventPacket::RecvGetSeasonPassSeasonMissionDetail(SeasonPassMissionResult result,
                                                       const GetSeasonPassSeasonMissionDetailRes& data) {
    if (result != SeasonPassMissionResult::Success)
        return ShowRefusal(EVENT_MINOR::GetSeasonPassSeasonMissionDetail, result);
    Store().SeasonMission.Set(data.Mission);
}

// Any other refusal says nothing. What the player gets shows the screen, which has the picture of a point.
static void ShowRefusal(SeasonPassMissionRewardResult result) {
    using enum SeasonPassMissionRewardResult;
    // This compares by the order of the enum: every value between NoSuchSet and LastOfSet gets the
    // same text. A new result placed between them gets it too, and one placed outside stays silent
    // until it has a line here.
    if (result >= NoSuchSet && result <= LastOfSet) NetworkUtility::ShowRefusal("seasonpass_error_3");
    if (result == NotCleared) NetworkUtility::ShowRefusal("seasonpass_error_4");
    if (result == AlreadyReceived) NetworkUtility::ShowRefusal("seasonpass_error_5");
}

// Serves daily and season missions alike, since both answers have the same field names. The caller
// passes the mission sets and the table lookup, and the two must belong to the same kind.
template <class Answer>
static void TakeMissionReward(const Answer& data, SeasonPassNetData::MissionSets& missions,
                              TableRow<SeasonPassMissionCSVData> (*find)(int64_t missionIndex)) {
    // An empty list counts as an unknown mission, which also keeps front() from being called on
    // it.
    const TableRow<SeasonPassMissionCSVData> row = data.Indexes.empty() ? nullptr : find(data.Indexes.front());
    // Leaving before the first write means that an unknown mission changes nothing in the store.
    if (!row) return;
    Store().UpdateProgressSeasonPass({{data.SeasonPassIndex, data.IsReward}});
    // The points come from the table row, as the answer's own fields aren't used for them. A
    // mission worth 50 adds 50 once, however many items have changed.
    Store().AddExpPoint(row->SeasonPassPoint);
    // Every item in the answer is written back, not just the mission that was claimed.
    for (const SeasonPassMissionItem& item : data.ChangedItems) missions.Change(data.SeasonPassIndex, item);
}

void EventPacket::RecvReceiveSeasonPassDailyMissionReward(SeasonPassMissionRewardResult result,
                                                          const ReceiveSeasonPassDailyMissionRewardsRes& data) {
    if (result != SeasonPassMissionRewardResult::Success) return ShowRefusal(result);
    // Daily missions are paired with the daily lookup here, and season missions with theirs below;
    // crossing them would look up the index among the wrong missions.
    TakeMissionReward(data, Store().DaliyMission, &SeasonPassUtility::GetSeasonPassDaliyMissionData);
}
void EventPacket::RecvReceiveSeasonPassSeasonMissionReward(SeasonPassMissionRewardResult result,
                                                           const ReceiveSeasonPassSeasonMissionRewardsRes& data) {
    if (result != SeasonPassMissionRewardResult::Success) return ShowRefusal(result);
    TakeMissionReward(data, Store().SeasonMission, &SeasonPassUtility::GetSeasonPassSeasonMissionData);
}
