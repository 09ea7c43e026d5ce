/*
 * Copies the ranking board from the store into rows and passes each one to its slot when it is
 * drawn.
 */
#include "client/fam/ranking/FamSceneFamRankingScrollController.h"

#include "client/fam/FamNetData.h"
#include "client/net/NetDataManager.h"

DESCRIBE(FamSceneFamRankingScrollController)
DESCRIBE(FamSceneFamRankingScrollItem, _rankingSlotUI)

using Slot = FamSceneFamRankingSlotUI::Slot;

void FamSceneFamRankingScrollController::LoadRanking() {
    std::vector<FamRankingItem> items;
    // The values must follow the field order of Slot: most are plain ints, so two swapped ones
    // would compile unnoticed. The entry itself fills the FamSimple field.
    for (const auto& fam : NetDataManager::FamNetData().FamRankingBoard.FamRankingList)
        items.push_back(std::make_shared<Slot>(
            Slot{fam.Ranking, fam, fam.Level, fam.DailyFp, fam.WeeklyFp, fam.CurrUser, fam.MaxUser}));
    LoadData(std::move(items));
}

void FamSceneFamRankingScrollItem::UpdateContent(const FamRankingItem& info) {
    _rankingSlotUI->SetData(*info, /*isScrollUI=*/true);
}
