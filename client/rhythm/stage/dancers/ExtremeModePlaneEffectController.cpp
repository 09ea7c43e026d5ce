/*
 * Describes the plane effects, which add no fields to their base.
 */
#include "client/rhythm/stage/dancers/ExtremeModePlaneEffectController.h"

DESCRIBE(ExtremeModePlaneEffectController)
