#pragma once

#include "client/rhythm/stage/dancers/ExtremeModeBase3DObject.h"

// The effects around the dancers.
class ExtremeModeLightEffectController : public ExtremeModeBase3DObject {
    COMPONENT(ExtremeModeLightEffectController, ExtremeModeBase3DObject)
};
