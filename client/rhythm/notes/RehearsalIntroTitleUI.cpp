/*
 * Fills the card with the title of the mode and the song's name and artist, then starts its
 * animation. Control comes back through AnimationEndEvent, which runs the callback handed over at
 * the start.
 */
#include "client/rhythm/notes/RehearsalIntroTitleUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/sound/SoundManager.h"
#include "client/rhythm/MusicUtility.h"
#include "engine/animation/Animator.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(RehearsalIntroTitleUI, _uiGroup, _gameModeGroupTitleText, _musicNameAndArtistText, _animator,
         _animationStateName, AnimationEndEvent)

void RehearsalIntroTitleUI::Wake() {
    CommonBehaviour::Wake();
    _uiGroup->SetActive(false);
}

void RehearsalIntroTitleUI::IntroTitleUIDirectionStart(int musicIndex, Action<void()> endAnimationCallback) {
    // Stored before the animation starts, so that it is in place when AnimationEndEvent comes. It
    // stays stored after that call, until the next start replaces it.
    _endAnimationCallback = std::move(endAnimationCallback);
    SoundManager::Instance().Play(FXSound::Ingame_Intro);
    TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(musicIndex);
    if (!music) return;
    _gameModeGroupTitleText->SetText(LanguageUtility::GetDescription("eng_kivendo_dancebattle"));
    _musicNameAndArtistText->SetText(
        LanguageUtility::GetDescriptionFormat("riduvev_intro_title", music->MusicName(), music->ArtistName()));
    _animator->Play(_animationStateName);
}

void RehearsalIntroTitleUI::AnimationEndEvent() { _endAnimationCallback(); }
