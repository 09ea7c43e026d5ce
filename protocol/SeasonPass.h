/*
 * Declares what client and servers exchange about season passes: the list of passes, the detail of
 * one, its daily and season missions, and the collecting of rewards. A pass is named by its index
 * in the requests for details and rewards, and the reward answers repeat that index. Two
 * notifications carry changes without a request. Every field has a default, so a fresh message
 * holds zeros, false and empty lists.
 */
#pragma once

#include "protocol/Message.h"
#include "protocol/Models.h"

namespace Messages {

struct SeasonPassInfo {
    // RECORD names the type, and the base if there is one; the fields themselves are listed in the
    // .cpp. A field added here has to be added there too.
    RECORD(SeasonPassInfo)
    int Index = 0;
    int Point = 0;
    bool IsReward = false; // one is waiting
    // Both dates are plain 64-bit numbers, and 0 is what they hold until they are set.
    int64_t StartDate = 0;
    int64_t EndDate = 0;
};

struct GetSeasonPassInfosReq : RequestBase {
    RECORD(GetSeasonPassInfosReq, RequestBase)
};
struct GetSeasonPassInfosRes : ResponseBase {
    RECORD(GetSeasonPassInfosRes, ResponseBase)
    std::vector<SeasonPassInfo> Infos;
};

struct SeasonPassNotificationInfo {
    RECORD(SeasonPassNotificationInfo)
    int Index = 0;
    bool IsReward = false; // one is waiting
};

// Only the marks of waiting rewards.
struct UpdatedSeasonPassNotificationsNtf : NtfBase {
    // Carries index and mark alone, so points and dates of a pass can't be refreshed from it;
    // UpdatedSeasonPassNtf has those.
    RECORD(UpdatedSeasonPassNotificationsNtf, NtfBase)
    std::vector<SeasonPassNotificationInfo> Notifications;
};

// All season passes anew.
struct UpdatedSeasonPassNtf : NtfBase {
    RECORD(UpdatedSeasonPassNtf, NtfBase)
    std::vector<SeasonPassInfo> Infos;
};

struct GetSeasonPassDetailReq : RequestBase {
    RECORD(GetSeasonPassDetailReq, RequestBase)
    int SeasonPassIndex = 0;
};
struct GetSeasonPassDetailRes : ResponseBase {
    // Has no pass index, unlike the reward answers: which pass it describes is known only from the
    // request.
    RECORD(GetSeasonPassDetailRes, ResponseBase)
    std::string RewardStates;
    int SeasonPassPoint = 0;
    SeasonPassType EnabledPassType{};
};

struct ReceiveSeasonPassRewardReq : RequestBase {
    RECORD(ReceiveSeasonPassRewardReq, RequestBase)
    int SeasonPassIndex = 0;
    // Several rewards can be asked for in one request.
    std::vector<int> Indexes;
};
struct ReceiveSeasonPassRewardRes : ResponseBase {
    // Pass rewards come back as the gifts obtained, whereas the mission rewards below come back as
    // the changed mission items.
    RECORD(ReceiveSeasonPassRewardRes, ResponseBase)
    int SeasonPassIndex = 0;
    std::vector<int> Indexes;
    bool IsReward = false;
    std::vector<GiftItemInfo> ObtainList;
};

struct SeasonPassBase {
    RECORD(SeasonPassBase)
    int SeasonIndex = 0;
};

struct BaseSeasonPassMissionItem {
    RECORD(BaseSeasonPassMissionItem)
    int Index = 0;
    int Value = 0; // so far
    EventItemState State{};
};

struct SeasonPassMissionItem : BaseSeasonPassMissionItem {
    // Adds no fields of its own; Index, Value and State come from the base.
    RECORD(SeasonPassMissionItem, BaseSeasonPassMissionItem)
};

struct SeasonPassMission : SeasonPassBase {
    // The inherited SeasonIndex says which season the items belong to.
    RECORD(SeasonPassMission, SeasonPassBase)
    std::vector<SeasonPassMissionItem> Items;
};

// The values count up from 0, and the first three names of SeasonPassMissionRewardResult have the
// same ones. A name put in between would shift those after it.
enum class SeasonPassMissionResult : int { Success, NoSuchSet, NotRunning };

struct GetSeasonPassDailyMissionDetailReq : RequestBase {
    RECORD(GetSeasonPassDailyMissionDetailReq, RequestBase)
    int SeasonPassIndex = 0;
};
struct GetSeasonPassDailyMissionDetailRes : ResponseBase {
    // Missions is a single set despite its plural name; the list is its Items.
    RECORD(GetSeasonPassDailyMissionDetailRes, ResponseBase)
    SeasonPassMission Missions;
};

// The refusals up to LastOfSet have one text.
enum class SeasonPassMissionRewardResult : int {
    // Success is 0 and LastOfSet 4, so the refusals that share a text are 1 to 4; NotCleared is 5
    // and AlreadyReceived 6. The order matters to a check by range.
    Success,
    NoSuchSet,
    NotRunning,
    NoSuchMission,
    LastOfSet,
    NotCleared,
    AlreadyReceived
};

struct ReceiveSeasonPassDailyMissionRewardsReq : RequestBase {
    RECORD(ReceiveSeasonPassDailyMissionRewardsReq, RequestBase)
    int SeasonPassIndex = 0;
    std::vector<int> Indexes;
};
struct ReceiveSeasonPassDailyMissionRewardsRes : ResponseBase {
    RECORD(ReceiveSeasonPassDailyMissionRewardsRes, ResponseBase)
    int SeasonPassIndex = 0;
    std::vector<int> Indexes;
    bool IsReward = false;
    // Holds mission items with their Index, Value and State, so single entries can be replaced by
    // Index without asking for the whole set again.
    std::vector<SeasonPassMissionItem> ChangedItems;
};

struct GetSeasonPassSeasonMissionDetailReq : RequestBase {
    RECORD(GetSeasonPassSeasonMissionDetailReq, RequestBase)
    int SeasonPassIndex = 0;
};
struct GetSeasonPassSeasonMissionDetailRes : ResponseBase {
    RECORD(GetSeasonPassSeasonMissionDetailRes, ResponseBase)
    SeasonPassMission Mission;
};

struct ReceiveSeasonPassSeasonMissionRewardsReq : RequestBase {
    RECORD(ReceiveSeasonPassSeasonMissionRewardsReq, RequestBase)
    int SeasonPassIndex = 0;
    std::vector<int> Indexes;
};
// Same fields as the daily answer but a type of its own, since each request has its own number.
struct ReceiveSeasonPassSeasonMissionRewardsRes : ResponseBase {
    RECORD(ReceiveSeasonPassSeasonMissionRewardsRes, ResponseBase)
    int SeasonPassIndex = 0;
    std::vector<int> Indexes;
    bool IsReward = false;
    std::vector<SeasonPassMissionItem> ChangedItems;
};

} // namespace Messages
