#pragma once

#include "client/rooms/modes/couple/party/RidUvevA_LoveParty.h"

// The couple's first party. It has a task of its own, and other words.
class RidUvevA_WeddingParty : public RidUvevA_LoveParty {
    COMPONENT(RidUvevA_WeddingParty, RidUvevA_LoveParty)
};
