#pragma once

#include "client/rooms/modes/legendcrew/RidUvevA_LegendCrewDanceBattle.h"

// The dance against a crew that is danced with one hand. It has rows of its own.
class RidUvevO_LegendCrewDanceBattle : public RidUvevA_LegendCrewDanceBattle {
    COMPONENT(RidUvevO_LegendCrewDanceBattle, RidUvevA_LegendCrewDanceBattle)
protected:
    const KeyNoteTables& GetKeyNoteTables() const override { return OneSideKeyNoteUtility; }
};
