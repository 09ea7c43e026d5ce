/*
 * Fills one row of the song list and plays its song on a touch. The row keeps just the song's
 * number and finds its place in the player's list anew at each touch, so a list that has changed
 * can't start the wrong song.
 */
#include "client/lobby/BgmPlayerScrollItem.h"

#include "client/lobby/BGMPlayer.h"
#include "client/lobby/BgmPlayerScrollController.h"
#include "client/rhythm/MusicUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(BgmPlayerScrollItem, _titleText, _musicPlayTimeText, _bg, _playIcon, _changBgSprite, OnClickBgm)

void BgmPlayerScrollItem::UpdateContent(int musicIndex) {
    _currentSlotIndex = musicIndex;
    if (TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(musicIndex)) {
        _titleText->SetText(Format("{0} - {1}", music->MusicName(), music->ArtistName()));
        _musicPlayTimeText->SetText(music->MusicTimeToString());
    }
    ShowSelected();
}

void BgmPlayerScrollItem::ShowSelected() {
    const BGMPlayer& player = *BGMPlayer::Instance();
    const std::vector<int>& songs = player.BgmMusicIndexList();
    // A negative index turns into a huge number here, so the one check against size() also turns
    // away -1, as it does any index into an empty list.
    const auto current = static_cast<size_t>(player.GetSelectIndex());
    const bool isSelected = current < songs.size() && songs[current] == _currentSlotIndex;
    _playIcon->SetActive(isSelected);
    _bg->SetSprite(_changBgSprite.at(isSelected ? 1 : 0));
}

void BgmPlayerScrollItem::OnClickBgm() {
    BGMPlayer& player = *BGMPlayer::Instance();
    const std::vector<int>& songs = player.BgmMusicIndexList();
    auto found = std::ranges::find(songs, _currentSlotIndex);
    // A song that is no longer in the player's list isn't played, and the current one stays.
    if (found == songs.end()) return;
    player.SelectIndex(static_cast<int>(found - songs.begin()));
    player.OnClickPlay();
    GetComponentInParent<BgmPlayerScrollController>()->SetPlayUI(_currentSlotIndex);
}
