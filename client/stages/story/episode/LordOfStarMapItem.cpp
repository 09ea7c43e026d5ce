/*
 * Shows one episode on the map and handles clicks on it. SetIcon stores the episode and the main
 * screen and fills the texts, then ShowState picks one of three looks from the episode's state.
 * OnClickIcon reads that state anew, so a click goes by what holds at that moment and not by the
 * picture.
 */
#include "client/stages/story/episode/LordOfStarMapItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/story/episode/LordOfStarMap.h"
#include "client/stages/story/episode/LordOfStarUtility.h"
#include "client/stages/story/episode/LordOfStar_MainUI.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "client/ui/widgets/CommonText.h"
#include "engine/animation/SkeletonGraphic.h"
#include "engine/ui/Image.h"

DESCRIBE(LordOfStarMapItem, _rectTransform, _iconSpine, _episodesBackImage, _episodesLevelText, _episodesNameText,
         _episodesStarCountText, _redDotImage, _lockImage, OnClickIcon)
DESCRIBE_ENUM(LordOfStarMapItem::LordOfStarClearMapIconType, Clear, Select, Lock)

void LordOfStarMapItem::SetIcon(LordOfStar_MainUI& main, LordOfStarMap& map, const LordOfStarEpisodeKey& episode) {
    constexpr int MostStars = 15;
    _main = &main;
    _episode = episode;
    const int stars =
        LordOfStarDataExtensions::GetEpisodeStarCount(NetDataManager::PlayerData().LordOfStarData, episode);
    // At least two digits: episode 7 reads 07.
    _episodesLevelText->SetText(Format("{0:00}", episode.EpisodeId));
    _episodesNameText->SetLanguage(LordOfStarUtility::GetEpisodeNameKey(episode));
    _episodesStarCountText->SetText(Format("{0}/{1}", stars, MostStars));
    _redDotImage->SetActive(LordOfStarUtility::IsNotice(episode));
    ShowState(main, map);
}

void LordOfStarMapItem::ShowState(const LordOfStar_MainUI& main, LordOfStarMap& map) {
    using enum LordOfStarClearMapIconType;
    const LordOfStarDataExtensions::EpisodeState state = LordOfStarUtility::GetEpisodeState(_episode);
    // Current is tested before open, so the current episode shows Select even when it is open too.
    // Clear is left for open episodes that are not current.
    const LordOfStarClearMapIconType type = state.isCurrent ? Select : state.isOpen ? Clear : Lock;
    _lockImage->SetActive(!state.isOpen);
    // The number of the enum value picks the sprite, so a change in the order of the enum changes
    // the pictures.
    _episodesBackImage->SetSprite(main.GetMapIconSprite(static_cast<int>(type)));
    // The name of the enum value is also the name of the animation, so the two must be renamed
    // together. A locked episode gets no animation.
    if (state.isOpen) _iconSpine->SetAnimation(EnumName(type), /*isLooping=*/true, /*mix=*/0.25f);
    if (state.isCurrent) map.ShowPlace(_rectTransform->AnchoredPosition().x);
}

void LordOfStarMapItem::OnClickIcon() {
    if (!LordOfStarUtility::GetEpisodeState(_episode).isOpen)
        return SnackMessageUtility::SetSnackMessage(LordOfStarUtility::GetLockReason(_episode));
    // An open episode that has no data does not react to the click.
    if (!LordOfStarUtility::GetEpisodeData(_episode).empty()) _main->OnClickSelectMap(_episode);
}
