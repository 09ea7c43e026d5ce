/*
 * Ties a popup's name to a lambda that creates and opens it.
 */
#include "client/minigames/sponsor/room/SponsorChanceObtainRewardListPopUp.h"
#include "tests/playing/Opener.h"

static const Opener wins("SponsorChanceObtainRewardListPopUp",
                         [] { SponsorChanceObtainRewardListPopUp::CreatePopup()->Open(); });
