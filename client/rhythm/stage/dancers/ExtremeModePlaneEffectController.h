#pragma once

#include "client/rhythm/stage/dancers/ExtremeModeBase3DObject.h"

// The effects on the floor under the dancers.
class ExtremeModePlaneEffectController : public ExtremeModeBase3DObject {
    COMPONENT(ExtremeModePlaneEffectController, ExtremeModeBase3DObject)
};
