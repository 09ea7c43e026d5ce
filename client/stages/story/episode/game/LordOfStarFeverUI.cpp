/*
 * Plays the inherited title together with its intro sound.
 */
#include "client/stages/story/episode/game/LordOfStarFeverUI.h"

#include "client/app/sound/SoundManager.h"

DESCRIBE(LordOfStarFeverUI)

void LordOfStarFeverUI::ShowUI() {
    Play();
    SoundManager::Instance().Play(FXSound::LordOfStar_intro);
}
