/*
 * Starts the title's animation and its intro sound together.
 */
#include "client/rhythm/stage/titles/ExtremeTimeUI.h"

#include "client/app/sound/SoundManager.h"

DESCRIBE(ExtremeTimeUI)

void ExtremeTimeUI::ShowUI() {
    Play();
    SoundManager::Instance().Play(FXSound::Extreme_intro);
}
