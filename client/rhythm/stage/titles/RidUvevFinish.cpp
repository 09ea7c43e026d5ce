/*
 * Playing the finish simply plays the animation from StageTitle.
 */
#include "client/rhythm/stage/titles/RidUvevFinish.h"

DESCRIBE(RidUvevFinish)

void RidUvevFinish::PlayFinish() { Play(); }
