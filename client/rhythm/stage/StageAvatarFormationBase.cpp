/*
 * Registers the common base of the formations, which has no fields to describe.
 */
#include "client/rhythm/stage/StageAvatarFormationBase.h"

DESCRIBE(StageAvatarFormationBase)
