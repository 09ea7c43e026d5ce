#pragma once

#include "client/minigames/sponsor/RewardContextData.h"
#include "client/minigames/sponsor/SponsorChanceInGameData.h"
#include "client/minigames/sponsor/SponsorChanceUtility.h"
#include "client/minigames/sponsor/SponsorInfoData.h"

// What the player has won in the present room.
struct SponsorshipRewardData {
    int64_t RewardId = 0;
    SponsorChanceUtility::RewardRow TableData; // or none
};

// The sponsorships, and the room of one of them with its live feed.
struct SponsorChanceNetData {
    std::vector<std::shared_ptr<SponsorInfoData>> SponsorInfoList;
    std::optional<SponsorChanceInGameData> InGameData;            // while the player is in a room
    std::vector<RewardContextData> RewardContextList;             // the feed, the newest last
    std::vector<SponsorshipRewardData> SponsorshipRewardDataList; // likewise

    void InitializeSponsorList(const std::vector<Messages::SponsorChance>& sponsorChances);
    std::shared_ptr<SponsorInfoData> GetSponsorInfo(int64_t tableIndex) const; // or none

    void UpdateSponsorshipReward(const Messages::SponsorshipSupportRes& win); // of the player; nothing outside a room
    void FindLostWins(); // of the player, in the feed, when the answers that told of them are lost
    void AddRewardContext(RewardContextData context);
    void CalcObtainContext(); // after each win of the feed: now and then it gets a remark

    void InGameDataClear(); // the room has been left
    void Clear();

private:
    int _contextCount = 0;                                            // wins until the next remark
    RewardContextData::ContextType _curViewContextType{};             // that remark
    std::vector<RewardContextData::ContextType> _prevViewContextType; // each comes only once in a room
};
