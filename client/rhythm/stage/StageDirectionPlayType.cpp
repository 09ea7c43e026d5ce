/*
 * Describes the directions in the same order as their declaration.
 */
#include "client/rhythm/stage/StageDirectionPlayType.h"

DESCRIBE_ENUM(StageDirectionPlayType, None, Intro, Reaction, Finish, Normal, ObserverEntranceInGame, Extreme)
