/*
 * Lists the fields of the season pass messages and ties each request and notification to its
 * number and service. A type declared in the header needs its field list here, and one that starts
 * an exchange also needs a row in the table below.
 */
#include "protocol/SeasonPass.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// Each list names only the fields that the type itself declares, in the order of the header.
// Inherited ones are listed at the base: SeasonPassMission names Items, while its SeasonIndex
// stands at SeasonPassBase. SeasonPassMissionItem adds nothing, so its list is empty.
DESCRIBE(SeasonPassInfo, Index, Point, IsReward, StartDate, EndDate)
DESCRIBE(GetSeasonPassInfosReq)
DESCRIBE(GetSeasonPassInfosRes, Infos)
DESCRIBE(SeasonPassNotificationInfo, Index, IsReward)
DESCRIBE(UpdatedSeasonPassNotificationsNtf, Notifications)
DESCRIBE(UpdatedSeasonPassNtf, Infos)
DESCRIBE(GetSeasonPassDetailReq, SeasonPassIndex)
DESCRIBE(GetSeasonPassDetailRes, RewardStates, SeasonPassPoint, EnabledPassType)
DESCRIBE(ReceiveSeasonPassRewardReq, SeasonPassIndex, Indexes)
DESCRIBE(ReceiveSeasonPassRewardRes, SeasonPassIndex, Indexes, IsReward, ObtainList)
DESCRIBE(SeasonPassBase, SeasonIndex)
DESCRIBE(BaseSeasonPassMissionItem, Index, Value, State)
DESCRIBE(SeasonPassMissionItem)
DESCRIBE(SeasonPassMission, Items)
DESCRIBE(GetSeasonPassDailyMissionDetailReq, SeasonPassIndex)
DESCRIBE(GetSeasonPassDailyMissionDetailRes, Missions)
DESCRIBE(ReceiveSeasonPassDailyMissionRewardsReq, SeasonPassIndex, Indexes)
DESCRIBE(ReceiveSeasonPassDailyMissionRewardsRes, SeasonPassIndex, Indexes, IsReward, ChangedItems)
DESCRIBE(GetSeasonPassSeasonMissionDetailReq, SeasonPassIndex)
DESCRIBE(GetSeasonPassSeasonMissionDetailRes, Mission)
DESCRIBE(ReceiveSeasonPassSeasonMissionRewardsReq, SeasonPassIndex, Indexes)
DESCRIBE(ReceiveSeasonPassSeasonMissionRewardsRes, SeasonPassIndex, Indexes, IsReward, ChangedItems)

using enum NetServiceType;
// Responses have no row, only the requests they answer. All rows go to FrontEnd and carry no path,
// unlike messages that go over HTTP. Daily and season missions have separate numbers although
// their fields are nearly the same, so a new kind of mission needs its own pair of rows.
static const MessageList messages{
    {EVENT_MINOR::GetSeasonPassInfos, GetSeasonPassInfosReq::StaticType, FrontEnd},
    {EVENT_MINOR::NTFUpdatedSeasonPassNotifications, UpdatedSeasonPassNotificationsNtf::StaticType, FrontEnd},
    {EVENT_MINOR::NTFUpdatedSeasonPass, UpdatedSeasonPassNtf::StaticType, FrontEnd},
    {EVENT_MINOR::GetSeasonPassDetail, GetSeasonPassDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveSeasonPassReward, ReceiveSeasonPassRewardReq::StaticType, FrontEnd},
    {EVENT_MINOR::GetSeasonPassDailyMissionDetail, GetSeasonPassDailyMissionDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveSeasonPassDailyMissionReward, ReceiveSeasonPassDailyMissionRewardsReq::StaticType, FrontEnd},
    {EVENT_MINOR::GetSeasonPassSeasonMissionDetail, GetSeasonPassSeasonMissionDetailReq::StaticType, FrontEnd},
    {EVENT_MINOR::ReceiveSeasonPassSeasonMissionReward, ReceiveSeasonPassSeasonMissionRewardsReq::StaticType, FrontEnd},
};

} // namespace Messages
