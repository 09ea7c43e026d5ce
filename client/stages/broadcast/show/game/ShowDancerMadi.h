#pragma once

#include "client/rhythm/JudgedMadi.h"

// On air a bar also moves the audience.
struct ShowDancerMadi : JudgedMadi {
    int SuccessNoteCount = 0;
    float ReactionTimeGauge = 0;
};
