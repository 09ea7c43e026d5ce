#pragma once

#include "client/fam/FamInfo.h"

// Fams that the player may join.
struct FamFindNetData {
    std::vector<FamInfo> RecommandFamList;
    std::vector<int64_t> JoinRequestFamList; // that he has asked
    std::optional<FamInfo> FindFamInfo;      // found by name
    bool IsFreeTypeFamJoinSuccess = false;   // the last one took him at once

    std::vector<FamInfo> FreeTypeFamList() const; // those that anyone may join, the recommended ones first
    bool ContainsJoinRequestFam(int64_t famSeq) const;

    void SetRecommandFamList(const std::vector<Messages::FamInfo>& fams);
    void SetFreeTypeFamList(const std::vector<Messages::FamInfo>& fams);
    void AddJoinRequestFam(int64_t famSeq);
    void SetFindFamInfo(const Messages::FamInfo& fam); // without a number there is none
    void Clear() { *this = {}; }

private:
    std::vector<FamInfo> _freeTypeFamList;
};
