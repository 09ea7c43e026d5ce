/*
 * Turns the server's message about the player's fam into the client's own FamInfo.
 */
#include "client/guild/FamJoinNetData.h"

#include "client/net/NetworkUtility.h"

void FamJoinNetData::SetFamInfo(const Messages::FamInfo& famInfo) {
    // Reset before the test, so that a FamSeq of 0 also wipes the fam held before and IsJoinedFam
    // turns false.
    Fam = {};
    if (famInfo.FamSeq < 1) return;
    Fam = {.IsJoined = true,
           .FamSeq = famInfo.FamSeq,
           .FamName = famInfo.FamName,
           .Level = famInfo.Level,
           .Exp = famInfo.Exp,
           .Comments = famInfo.Comments,
           .FamJoinType = static_cast<SharedDefine_Fam::FamJoinType>(famInfo.JoinType),
           .CurrUser = famInfo.CurrUser,
           .MaxUser = famInfo.MaxUser,
           .DailyFp = famInfo.DailyFp,
           .WeeklyFp = famInfo.WeeklyFp,
           .RegDt = NetworkUtility::ToDateTime(famInfo.RegDt)};
}
