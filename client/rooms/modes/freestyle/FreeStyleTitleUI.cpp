/*
 * Plays the title together with the sound set for it.
 */
#include "client/rooms/modes/freestyle/FreeStyleTitleUI.h"

#include "client/app/sound/SoundManager.h"

DESCRIBE(FreeStyleTitleUI, _sound)

void FreeStyleTitleUI::ShowUI() {
    Play();
    SoundManager::Instance().Play(_sound);
}
