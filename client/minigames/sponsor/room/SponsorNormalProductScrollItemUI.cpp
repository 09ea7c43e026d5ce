/*
 * Draws one normal reward from its info: a count above 0 shows it as left, and the player's own
 * win plays the effect.
 */
#include "client/minigames/sponsor/room/SponsorNormalProductScrollItemUI.h"

#include "client/minigames/sponsor/SponsorRewardSlot.h"
#include "engine/animation/Animator.h"

DESCRIBE(SponsorNormalProductScrollItemUI, _itemSlot, _winEffect)
DESCRIBE(SponsorNormalProductScrollItem)

void SponsorNormalProductScrollItemUI::UpdateContent(const NormalProductInfo& info) {
    SponsorRewardSlot::ShowStock(*_itemSlot, info.TableData, /*isLeft=*/info.Count > 0);
    if (info.IsJustWon) _winEffect->Play("Win");
}
