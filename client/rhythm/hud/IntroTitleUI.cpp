/*
 * Fills a title card from the song's table row and from the names of the mode, then starts the
 * animation that presents it. The card is hidden at Wake.
 */
#include "client/rhythm/hud/IntroTitleUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/sound/SoundManager.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rhythm/MusicUtility.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(IntroTitleUI, _uiGroup, _gameModeGroupTitleText, _noteTypeDifficultyText, _musicNameAndArtistText, _bpmText,
         _musicTimeText, _categoryImage, _showDancerBarGroup, _animator, _animationStateName)

void IntroTitleUI::Wake() {
    Base::Wake();
    _uiGroup->SetActive(false);
}

void IntroTitleUI::IntroTitleUIDirectionStart(int musicIndex, GameCategory gameCategory, Gamemode gamemode,
                                              bool isShowDancer) {
    using namespace GameModeResourceUtility;
    SoundManager::Instance().Play(FXSound::Ingame_Intro);
    _showDancerBarGroup->SetActive(isShowDancer);
    TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(musicIndex);
    // Without a row for the song the sound has begun and the bar group is set, but the texts stay
    // as they were and no animation plays.
    if (!music) return;
    _gameModeGroupTitleText->SetText(GetGameModeGroupTitleName(gameCategory, gamemode));
    _noteTypeDifficultyText->SetText(GetGameModeNoteTypeDifficultyDescription(gameCategory, gamemode));
    _musicNameAndArtistText->SetText(
        LanguageUtility::GetDescriptionFormat("riduvev_intro_title", music->MusicName(), music->ArtistName()));
    _bpmText->SetText(music->BPMString());
    _musicTimeText->SetText(music->MusicTimeToString());
    _categoryImage->SetSprite(GetGameCategoryDefaultIcon(gameCategory));
    // Last, so the card never appears with the texts of an earlier song.
    _animator->Play(_animationStateName);
}
