/*
 * Describes the common base of the formations, which lists no fields.
 */
#include "client/rhythm/stage/dancers/StageAvatarFormationBase.h"

DESCRIBE(StageAvatarFormationBase)
