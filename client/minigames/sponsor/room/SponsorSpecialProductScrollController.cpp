/*
 * Lays out the special reward as one cell per piece and keeps the first piece that is left at the
 * front. LoadUnits builds the cells, RefreshUnits redraws them and scrolls on after a delay, and
 * CheckSpecialRewardDirection plays the player's win. _goneCount remembers which piece was last
 * scrolled to.
 */
#include "client/minigames/sponsor/room/SponsorSpecialProductScrollController.h"

#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/net/NetDataManager.h"
#include "engine/tween/Tween.h"
#include "engine/ui/ScrollView.h"

DESCRIBE(SponsorSpecialProductScrollController, _seenCount, _winEffectTime)

void SponsorSpecialProductScrollController::LoadUnits() {
    const auto& room = *NetDataManager::SponsorChanceNetData().InGameData;
    const auto special = SponsorChanceUtility::GetSpecialReward(room.TableData.RewardGroupId);
    const int total = special ? special->RewardTotalCount : 0;
    std::vector<SpecialProductInfo> units;
    for (int i = 0; i < total; ++i) units.push_back({special, i});

    // With 2 pieces and 3 that fit, the view is 2 wide and doesn't scroll; with 5 it is 3 wide and
    // does.
    const int seen = std::min(total, _seenCount);
    GetRect().SetWidth(PlaceAtIndex(seen));
    CachedScrollRect().SetHorizontal(total > _seenCount);
    LoadData(std::move(units));
    ScrollToNext();
}

int SponsorSpecialProductScrollController::CountGone() const {
    return TableData().empty() ? 0 : SpecialProductInfo::CountGone(TableData().front().TableData);
}

void SponsorSpecialProductScrollController::ScrollToNext() {
    _goneCount = CountGone();
    // When every piece is gone there is no cell at that index, and the list stays where it is.
    if (HasItem(_goneCount)) SortingCellAtIndex(SortingCellType::Start, _goneCount);
}

void SponsorSpecialProductScrollController::RefreshUnits() {
    RefreshContentList();
    if (CountGone() == _goneCount) return;
    _scrolling.Cancel();
    // The wait lets the win effect be seen before the cells move. A scroll still pending is
    // cancelled first.
    _scrolling = Tween::DelayedCall(this, _winEffectTime, &SponsorSpecialProductScrollController::ScrollToNext);
}

void SponsorSpecialProductScrollController::CheckSpecialRewardDirection(int64_t wonRewardId) {
    if (TableData().empty() || TableData().front().TableData->Index != wonRewardId) return;
    // CountGone is also the index of the first piece the stock counts as left: with pieces 0 and 1
    // gone, it is 2.
    for (const Ref<TableCell>& cell : Cells())
        if (cell->DataIndex() == CountGone()) cell.As<SponsorSpecialProductScrollItem>()->ShowWin();
}
