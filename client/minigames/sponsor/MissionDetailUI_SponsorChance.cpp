/*
 * Leaves the current scene for the sponsorships when the player clicks to enter.
 */
#include "client/minigames/sponsor/MissionDetailUI_SponsorChance.h"

#include "client/app/scenes/SceneBase.h"

DESCRIBE(MissionDetailUI_SponsorChance, OnClickEnterSponsorChance)

void MissionDetailUI_SponsorChance::OnClickEnterSponsorChance() {
    SceneBase::Current()->LeaveFor(SceneType::SponsorChance);
}
