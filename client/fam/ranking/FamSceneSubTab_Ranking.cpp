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
    UpdateUI_Loading();
    PacketManager::GetPacketProc<FamPacket>().RequestFamRankingBoard();
}

void FamSceneSubTab_Ranking::PacketResultCallback(PacketHeader header, int result) {
    if (Succeeded(result)) UpdateUI_Ranking(); // however long it took
}

void FamSceneSubTab_Ranking::UpdateUI_Loading() {
    _scrollGroupObject->SetActive(false);
    ShowMyFam(/*ranking=*/-1);
}

void FamSceneSubTab_Ranking::UpdateUI_Ranking() {
    _scrollGroupObject->SetActive(true);
    _scrollController->LoadRanking();
    const int64_t own = NetDataManager::FamJoinNetData().Fam.FamSeq;
    const auto* place = NetDataManager::FamNetData().FamRankingBoard.GetRankingBoardSlotInfo(own);
    ShowMyFam(place ? place->Ranking : -1);
}

void FamSceneSubTab_Ranking::ShowMyFam(int ranking) {
    const FamInfo& fam = NetDataManager::FamJoinNetData().Fam;
    _myFamRankingSlotUI->SetData(
        {ranking, fam.FamSimpleNetData(), fam.Level, fam.DailyFp, fam.WeeklyFp, fam.CurrUser, fam.MaxUser},
        /*isScrollUI=*/false);
}
