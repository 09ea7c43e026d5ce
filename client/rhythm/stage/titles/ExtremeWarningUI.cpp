/*
 * Starts the title's animation and its warning sound together.
 */
#include "client/rhythm/stage/titles/ExtremeWarningUI.h"

#include "client/app/sound/SoundManager.h"

DESCRIBE(ExtremeWarningUI)

void ExtremeWarningUI::ShowUI() {
    Play();
    SoundManager::Instance().Play(FXSound::Extreme_Warning);
}
