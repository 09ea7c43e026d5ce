/*
 * Showing this title simply plays its animation from StageTitle.
 */
#include "client/rhythm/stage/titles/ExtremeFinishUI.h"

DESCRIBE(ExtremeFinishUI)

void ExtremeFinishUI::ShowUI() { Play(); }
