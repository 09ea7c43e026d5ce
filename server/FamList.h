#pragma once

#include "server/Fams.h"

// All fams, for who founds, changes and ends them.
struct FamList {
    RECORD(FamList)
    std::map<int64_t, Fam> Fams;
    int64_t LastFamSeq = 0;
    std::map<int64_t, int64_t> FamOf; // by the user

    int64_t Found(Caller& caller, std::string name, SharedDefine_Fam::FamJoinType joinType, std::string comment);
    void Enter(Caller& caller, int64_t famSeq, int64_t user, SharedDefine_Fam::FamPosition position);
};
