#pragma once

#include "engine/core/OrderedMap.h"
#include "protocol/Event.h"

// The running events, and how far the player has come in each.
struct EventNetData {
    template <class T> using ByEvent = OrderedMap<int, T>;

    std::vector<Messages::EventInfo> ProgressEventInfo;
    int EventDailyDay = 0;
    ByEvent<std::vector<Messages::EventAttendanceItem>> AttendanceMission;
    ByEvent<Messages::EventPremiumAttendance> PremiumAttendance;
    ByEvent<std::vector<Messages::EventMissionItem>> EventMission;
    ByEvent<std::vector<Messages::EventDailyMissionItem>> EventDailyMission;
    ByEvent<std::vector<Messages::EventExchangeItem>> EventExchangeMission;
    ByEvent<Messages::EventDenGacha> EventDenGacha;
    ByEvent<Messages::EventRockScissorPaper> EventRockScissorPaperDic;
    ByEvent<std::vector<Messages::EventPayMissionItem>> PayMission;
    ByEvent<Messages::EventRanking> EventRanking;
    ByEvent<std::vector<Messages::UserRankingInfo>> UserRankDic;
    ByEvent<Messages::MyRankingInfo> MyRankDic;
    ByEvent<Messages::EventRoulette> EventRouletteDic;
    ByEvent<std::vector<Messages::EventAchievementMissionItem>> AchievementMission;

    void Clear() { *this = {}; }
};
