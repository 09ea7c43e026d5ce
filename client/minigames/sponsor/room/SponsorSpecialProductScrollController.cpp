#include "client/minigames/sponsor/room/SponsorSpecialProductScrollController.h"

#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/minigames/sponsor/SponsorRewardSlot.h"
#include "client/net/NetDataManager.h"
#include "engine/animation/Animator.h"
#include "engine/tween/Tween.h"
#include "engine/ui/ScrollView.h"

DESCRIBE(SponsorSpecialProductScrollController, _seenCount, _winEffectTime)
DESCRIBE(SponsorSpecialProductScrollItem, _itemSlot, _winEffect)

static int CountGone(const SponsorChanceUtility::RewardRow& special) {
    const auto& room = NetDataManager::SponsorChanceNetData().InGameData;
    return room ? special->RewardTotalCount - room->GetRewardCount(special->Index) : special->RewardTotalCount;
}

void SponsorSpecialProductScrollController::LoadUnits() {
    const auto& room = *NetDataManager::SponsorChanceNetData().InGameData;
    const auto special = SponsorChanceUtility::GetSpecialReward(room.TableData.RewardGroupId);
    const int total = special ? special->RewardTotalCount : 0;
    std::vector<SpecialProductInfo> units;
    for (int i = 0; i < total; ++i) units.push_back({special, i});

    const int seen = std::min(total, _seenCount);
    GetRect().SetWidth(PlaceAtIndex(seen));
    CachedScrollRect().SetHorizontal(total > _seenCount);
    LoadData(std::move(units));
    ScrollToNext();
}

void SponsorSpecialProductScrollController::ScrollToNext() {
    if (TableData().empty()) return;
    if (const int gone = CountGone(TableData().front().TableData); HasItem(gone))
        SortingCellAtIndex(SortingCellType::Start, gone);
}

void SponsorSpecialProductScrollController::CheckSpecialRewardDirection(int64_t wonRewardId) {
    if (TableData().empty() || TableData().front().TableData->Index != wonRewardId) return;
    const int gone = CountGone(TableData().front().TableData);
    for (const Ref<TableCell>& cell : Cells())
        if (cell->DataIndex() == gone) cell.As<SponsorSpecialProductScrollItem>()->ShowWin();
    _scrolling.Cancel();
    _scrolling = Tween::DelayedCall(this, _winEffectTime, &SponsorSpecialProductScrollController::ScrollToNext);
}

void SponsorSpecialProductScrollItem::UpdateContent(const SpecialProductInfo& info) {
    _info = info;
    SponsorRewardSlot::ShowStock(*_itemSlot, info.TableData, /*isLeft=*/info.Index >= CountGone(info.TableData));
}

void SponsorSpecialProductScrollItem::ShowWin() { _winEffect->Play("Win"); }
