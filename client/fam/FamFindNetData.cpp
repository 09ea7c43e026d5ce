/*
 * Holds the fams offered to the player, his requests to join and the result of his search. The
 * list setters replace what was there with the server's lists, while AddJoinRequestFam adds one
 * number and ignores a repeated one.
 */
#include "client/fam/FamFindNetData.h"

std::vector<FamInfo> FamFindNetData::FreeTypeFamList() const {
    std::vector<FamInfo> fams;
    std::ranges::copy_if(RecommandFamList, std::back_inserter(fams),
                         [](const FamInfo& fam) { return fam.FamJoinType == SharedDefine_Fam::FamJoinType::Free; });
    // The free ones among the recommended are already in; the separate list follows as it is.
    fams.insert(fams.end(), _freeTypeFamList.begin(), _freeTypeFamList.end());
    return fams;
}

bool FamFindNetData::ContainsJoinRequestFam(int64_t famSeq) const {
    return std::ranges::find(JoinRequestFamList, famSeq) != JoinRequestFamList.end();
}

void FamFindNetData::SetRecommandFamList(const std::vector<Messages::FamInfo>& fams) {
    RecommandFamList = std::vector<FamInfo>(fams.begin(), fams.end());
}
void FamFindNetData::SetFreeTypeFamList(const std::vector<Messages::FamInfo>& fams) {
    _freeTypeFamList = std::vector<FamInfo>(fams.begin(), fams.end());
}
void FamFindNetData::AddJoinRequestFam(int64_t famSeq) {
    if (!ContainsJoinRequestFam(famSeq)) JoinRequestFamList.push_back(famSeq);
}
void FamFindNetData::SetFindFamInfo(const Messages::FamInfo& fam) {
    FindFamInfo.reset();
    // FamSeq 0 stands for no fam and leaves the value empty, so an earlier result doesn't stay.
    if (fam.FamSeq != 0) FindFamInfo.emplace(fam);
}
