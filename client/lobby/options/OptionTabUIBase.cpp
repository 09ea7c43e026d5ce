/*
 * Fills a page whenever it is enabled, through the SetOptionTabUI that a page overrides.
 */
#include "client/lobby/options/OptionTabUIBase.h"

DESCRIBE_ENUM(OptionPopTabType, None, Audio, Graphic, Receive, Block, Account, Coupon, Game, Max)
DESCRIBE(OptionTabUIBase)

void OptionTabUIBase::OnEnabled() {
    CommonBehaviour::OnEnabled();
    SetOptionTabUI();
}
