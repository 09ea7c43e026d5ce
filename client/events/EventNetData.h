#pragma once

#include "client/events/EventAttendanceNetData.h"
#include "client/events/EventItems.h"
#include "client/events/EventUtility.h"

// The roulette of an event, with what its last spin has brought.
struct EventRouletteDetailInfo {
    Messages::EventRoulette EventRoulette;
    std::vector<int> RewardIndexes;
    std::vector<Messages::GiftItemInfo> giftItemInfos;

    const Messages::EventRouletteRewardSlot* RewardSlot(int index) const; // null when it has no such slot
};

// The game of rock, scissors, paper of an event, with its prizes.
struct GetEventRockScissorPaperDetailInfo {
    Messages::EventRockScissorPaper EventRockScissorPaper;
    ::ObtainType ObtainType{}; // the prize; a board shows a multiple of it
    int64_t ObtainItemId = 0;
    int ObtainItemQty = 0;
    int MultiNum = 0;               // the highest rate
    std::vector<int> RewardIndexes; // the value of each board
};

// How a draw or a game has ended.
struct EventDrawInfo {
    RockScissorPaperResultType GameResult{};
    int RewardIndex = 0;
    std::vector<Messages::GiftItemInfo> ObtainList;
};

// The running events and, of those that the player has opened, how far he has come. Null is what comes of an event that
// isn't known.
struct EventNetData {
    template <class T> using ByEvent = OrderedMap<int, T>;

    void Clear() { *this = {}; }

    const std::vector<Messages::EventInfo>& ProgressEventInfo() const { return _progressEventInfo; } // those that run
    void SetProgressEventInfo(std::vector<Messages::EventInfo> events);
    const Messages::EventInfo* GetProgressEventInfo(int eventIndex) const;
    void ChangeProgressEventRewardState(int eventIndex, bool isReward);
    bool IsOpenEventGroup(EventUtility::EventPopOpenType checkType) const;   // one that is shown there is running
    bool IsRewardEventGroup(EventUtility::EventPopOpenType checkType) const; // and has a reward that waits

    EventItems<Messages::EventAttendanceItem> AttendanceMission;
    EventItems<Messages::EventMissionItem> EventMission; // also those of a fam
    EventItems<Messages::EventDailyMissionItem> DailyEventMission;
    int EventDailyDay = 0; // to which the daily missions have come
    EventItems<Messages::EventExchangeItem> EventExchangeMission;
    EventItems<Messages::EventPayMissionItem> PayMission;
    bool IsPurchasePayMission = false; // of the event that was opened last
    EventItems<Messages::EventAchievementMissionItem> AchievementMission;
    EventChallengeAttendanceNetData ChallengeAttendance;
    EventPremiumAttendanceNetData PremiumAttendance;

    ByEvent<Messages::EventDenGacha> EventDenGacha;
    ByEvent<GetEventRockScissorPaperDetailInfo> EventRockScissorPaperDic;
    ByEvent<EventRouletteDetailInfo> EventRouletteDic;
    EventDrawInfo LastDraw; // of the two former; whoever has asked for it takes it with the answer

    ByEvent<Messages::EventRanking> EventRanking;
    ByEvent<std::vector<Messages::UserRankingInfo>> UserRankDic; // all ranks that were asked for
    ByEvent<Messages::MyRankingInfo> MyRankDic;

private:
    std::vector<Messages::EventInfo> _progressEventInfo; // in the servers' order
};
