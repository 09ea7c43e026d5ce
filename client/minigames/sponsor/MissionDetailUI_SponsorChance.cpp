#include "client/minigames/sponsor/MissionDetailUI_SponsorChance.h"

#include "client/app/scenes/SceneLoader.h"

DESCRIBE(MissionDetailUI_SponsorChance, OnClickEnterSponsorChance)

void MissionDetailUI_SponsorChance::OnClickEnterSponsorChance() { SceneLoader::SceneLoad(SceneType::SponsorChance); }
