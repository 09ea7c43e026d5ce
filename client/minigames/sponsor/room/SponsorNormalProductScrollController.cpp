#include "client/minigames/sponsor/room/SponsorNormalProductScrollController.h"

#include "client/minigames/sponsor/SponsorRewardSlot.h"
#include "engine/animation/Animator.h"

DESCRIBE(SponsorNormalProductScrollController)
DESCRIBE(SponsorNormalProductScrollItem)
DESCRIBE(SponsorNormalProductScrollItemUI, _itemSlot, _winEffect)

void SponsorNormalProductScrollItemUI::UpdateContent(const NormalProductInfo& info) {
    SponsorRewardSlot::ShowStock(*_itemSlot, info.TableData, /*isLeft=*/info.Count > 0);
    if (info.IsJustWon) _winEffect->Play("Win");
}
