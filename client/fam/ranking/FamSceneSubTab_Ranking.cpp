/*
 * Shows the fam ranking with the player's own fam beneath it. UpdateUI draws the stored board at
 * once or, when a refresh is due, hides the list, requests the board and leaves the drawing to the
 * packet callback.
 */
#include "client/fam/ranking/FamSceneSubTab_Ranking.h"

#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamNetData.h"
#include "client/fam/FamPacket.h"
#include "client/fam/ranking/FamSceneFamRankingScrollController.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"

DESCRIBE(FamSceneSubTab_Ranking, _scrollGroupObject, _scrollController, _myFamRankingSlotUI)

void FamSceneSubTab_Ranking::UpdateUI() {
    if (!NetworkUtility::CheckRefreshPacket(FAM_MINOR::FamRankingBoard)) return UpdateUI_Ranking();
    // Goes before the request, so the waiting state is in place when the answer arrives.
    UpdateUI_Loading();
    PacketManager::GetPacketProc<FamPacket>().RequestFamRankingBoard();
}

void FamSceneSubTab_Ranking::PacketResultCallback(PacketHeader header, int result) {
    if (Succeeded(result)) UpdateUI_Ranking(); // however long it took
}

void FamSceneSubTab_Ranking::UpdateUI_Loading() {
    _scrollGroupObject->SetActive(false);
    // Without a board entry the own fam shows no rank, and its points come from the fam's own
    // data.
    ShowMyFam(nullptr);
}

void FamSceneSubTab_Ranking::UpdateUI_Ranking() {
    _scrollGroupObject->SetActive(true);
    _scrollController->LoadRanking();
    const int64_t own = NetDataManager::FamJoinNetData().Fam.FamSeq;
    // The entry may be null when the player's fam is not on the board; ShowMyFam accepts that.
    ShowMyFam(NetDataManager::FamNetData().FamRankingBoard.GetRankingBoardSlotInfo(own));
}

// With the points of the list: what is known of the fam itself may be of yesterday.
void FamSceneSubTab_Ranking::ShowMyFam(const Messages::FamRankingBoardSlotInfo* place) {
    const FamInfo& fam = NetDataManager::FamJoinNetData().Fam;
    // A missing entry gives rank -1, which IsValidRankingData() rejects, so the slot shows a dash.
    // Rank and points come from the entry if there is one; name, level and member count come from
    // the fam itself in both cases.
    _myFamRankingSlotUI->SetData({place ? place->Ranking : -1, fam.FamSimpleNetData(), fam.Level,
                                  place ? place->DailyFp : fam.DailyFp, place ? place->WeeklyFp : fam.WeeklyFp,
                                  fam.CurrUser, fam.MaxUser},
                                 /*isScrollUI=*/false);
}
