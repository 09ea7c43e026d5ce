#pragma once

#include "tools/art/stages/Scenery.h"

// Works out the light of the lamps and the sky, with shadows and with what glossy floors mirror. It goes into the light
// map, or into the colours of the corners.
void Bake(Scenery& scenery);
