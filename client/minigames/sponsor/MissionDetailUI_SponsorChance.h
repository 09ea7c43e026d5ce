#pragma once

#include "client/events/EventDetailUIBase.h"

// The way from the events to the sponsorships.
class MissionDetailUI_SponsorChance : public EventDetailUIBase {
    COMPONENT(MissionDetailUI_SponsorChance, EventDetailUIBase)
public:
    MissionDetailUI_SponsorChance() : EventDetailUIBase({EventGroupType::SponsorChance}) {}

private:
    void OnClickEnterSponsorChance();
};
