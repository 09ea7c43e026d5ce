#pragma once

#include "server/Fams.h"

// All fams, for who founds, changes and ends them.
struct FamList {
    RECORD(FamList)
    std::map<int64_t, Fam> Fams;
    int64_t LastFamSeq = 0;
    std::map<int64_t, int64_t> FamOf; // by the user

    // By the caller; the others are there from the start.
    int64_t Found(Caller& caller, std::string name, SharedDefine_Fam::FamJoinType joinType, std::string comment,
                  const std::vector<int64_t>& others = {});
    void Enter(Caller& caller, int64_t famSeq, int64_t user, SharedDefine_Fam::FamPosition position);

private:
    void Add(Fam& fam, int64_t user, SharedDefine_Fam::FamPosition position);
};

// Whoever has left one waits for a day until he may join or found another one.
struct FamPast {
    RECORD(FamPast)
    int64_t LeaveTime = 0; // in ticks

    DateTime PauseEnd() const { return LeaveTime == 0 ? DateTime() : DateTime(LeaveTime).AddDays(1); }
};
