/*
 * Draws one piece of the special reward. Stock is known only as a number, so the pieces are taken
 * to go in index order: with 2 gone, pieces 0 and 1 fade.
 */
#include "client/minigames/sponsor/room/SponsorSpecialProductScrollItem.h"

#include "client/base/NumberExtensions.h"
#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/minigames/sponsor/SponsorRewardSlot.h"
#include "client/net/NetDataManager.h"
#include "engine/animation/Animator.h"

DESCRIBE(SponsorSpecialProductScrollItem, _itemSlot, _winEffect)

int SpecialProductInfo::CountGone(const SponsorChanceUtility::RewardRow& special) {
    const auto& room = NetDataManager::SponsorChanceNetData().InGameData;
    // Of 5 pieces with 3 left, 2 are gone. Without a room none count as left, so all are gone.
    return NumberExtensions::Difference(special->RewardTotalCount, room ? room->GetRewardCount(special->Index) : 0);
}

void SponsorSpecialProductScrollItem::UpdateContent(const SpecialProductInfo& info) {
    if (info.Index != _info.Index) _winEffect->Play("Rest"); // it was around another one
    _info = info;
    SponsorRewardSlot::ShowStock(*_itemSlot, info.TableData,
                                 /*isLeft=*/info.Index >= SpecialProductInfo::CountGone(info.TableData));
}

void SponsorSpecialProductScrollItem::ShowWin() { _winEffect->Play("Win"); }
