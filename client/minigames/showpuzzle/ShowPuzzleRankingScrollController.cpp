/*
 * Turns the ranks in the store into table rows, the lowest rank number first.
 */
#include "client/minigames/showpuzzle/ShowPuzzleRankingScrollController.h"

#include "client/minigames/showpuzzle/ShowPuzzleNetData.h"
#include "client/net/NetDataManager.h"

DESCRIBE(ShowPuzzleRankingScrollController, _baseWidth, _rankSprites, _emptyObj)

void ShowPuzzleRankingScrollController::LoadData() {
    std::vector<ShowPuzzleRankingInfo> rows;
    for (const Messages::ShowPuzzleRankInfo& rank : NetDataManager::ShowPuzzleNetData().ShowPuzzleRankInfoList) {
        // Ranks count from 1, the sprites from 0: with three sprites, rank 3 takes _rankSprites[2]
        // and rank 4 gets none.
        const bool hasSprite = rank.Rank >= 1 && rank.Rank <= std::ssize(_rankSprites);
        rows.push_back({rank, hasSprite ? _rankSprites[rank.Rank - 1] : nullptr});
    }
    // Stable, so players who share a rank keep the store's order.
    std::ranges::stable_sort(rows, {}, [](const ShowPuzzleRankingInfo& row) { return row.Rank.Rank; });
    _emptyObj->SetActive(rows.empty());
    Base::LoadData(std::move(rows));
}
