/*
 * Registers the formation's type and its places for dancers without teams.
 */
#include "client/rhythm/stage/StageAvatarFormationSingle.h"

DESCRIBE_ENUM(SingleFormationType, NONE, ONE, TWO, THREE, FOUR, FIVE, SIX)
DESCRIBE(StageAvatarFormationSingle, _formationType, _formationTrans)
