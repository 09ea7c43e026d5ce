/*
 * Shows one song of the list and reports a click on it to RoomMusicSettingUI. A cell keeps its own
 * song and the chosen one side by side, and is marked by comparing them.
 */
#include "client/rooms/settings/RoomMusicSelectScrollItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/rhythm/MusicUtility.h"
#include "client/rooms/settings/RoomMusicSettingUI.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(RoomMusicSelectScrollItem, _bgButton, _newTag, _hotTag, _titleArtistText, _timeText, _bpmText, OnClickMusic)

void RoomMusicSelectScrollItem::UpdateContent(int musicIndex) {
    // Stored first, as IsSelect reads it on the next line.
    _musicIndex = musicIndex;
    _bgButton->SetInteractable(!IsSelect());
    TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(musicIndex);
    if (!music) return;
    _titleArtistText->SetText(Format("{0} - {1}", music->MusicName(), music->ArtistName()));
    _timeText->SetText(Format("({0})", music->MusicTimeToString()));
    // Whole beats without decimals: a BPM of 128 gives "128", followed directly by the unit.
    _bpmText->SetText(Format("{0:F0}{1}", music->BPM, LanguageUtility::GetDescription("music_bpm")));
    _newTag->SetActive(music->Tag == MusicTag::New);
    _hotTag->SetActive(music->Tag == MusicTag::Hot);
}

void RoomMusicSelectScrollItem::SelectContent(int musicIndex) {
    _selectMusicIndex = musicIndex;
    // Needed after a change of either number.
    _bgButton->SetInteractable(!IsSelect());
}

void RoomMusicSelectScrollItem::OnClickMusic() { GetComponentInParent<RoomMusicSettingUI>()->SelectMusic(_musicIndex); }
