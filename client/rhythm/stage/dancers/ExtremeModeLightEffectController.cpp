/*
 * Describes the light effects, which add no fields to their base.
 */
#include "client/rhythm/stage/dancers/ExtremeModeLightEffectController.h"

DESCRIBE(ExtremeModeLightEffectController)
