/*
 * Lets the player choose a song or a BPM band to draw one from. The two exclude each other: taking
 * a band sets the song to 0, and taking a song sets the band to None. LoadList rebuilds the list
 * from the sorting, the category and the search field whenever sorting or search changes. SetData
 * stores the choice that EnableUI then shows, so it has to come first.
 */
#include "client/rooms/settings/RoomMusicSettingUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/rhythm/touch/MaxBeatMusicUtility.h"
#include "client/rhythm/touch/PopStarMusicUtility.h"
#include "client/rooms/settings/RoomMusicSelectScrollController.h"
#include "engine/core/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"

DESCRIBE(RandomBPMUIInfo, BpmType, Button)
DESCRIBE(RoomMusicSettingUI, _musicSearchInputField, _searchInitializeButton, _musicSortingDropdown,
         _ascendingDescendingImage, _ascendingSprite, _descendingSprite, _randomBPMUIInfoList,
         _musicSelectScrollController, SetRandomBPMUI, OnEndEditMusicSearchInputField, OnClickSearchInitialize,
         OnClickAscendingDescending, OnClickChangedSortingType)

// The sorting types in the order of the drop-down.
static int GetDropdownIndex(MusicSortingType type) { return static_cast<int>(type) - 1; }

void RoomMusicSettingUI::Wake() {
    CommonBehaviour::Wake();
    std::vector<std::string> names;
    // The order must follow MusicSortingType from value 1 on, because the position in the
    // drop-down is the value less one.
    for (const char* key : {"music_sorting_new", "music_sorting_hot", "music_bpm", "music_sorting_play_time"})
        names.push_back(LanguageUtility::GetDescription(key));
    _musicSortingDropdown->SetTexts(names);
}

void RoomMusicSettingUI::SetData(int selectMusicIndex, BpmType randomBPMType, GameCategory gameCategory) {
    _selectMusicIndex = selectMusicIndex;
    _randomBPMType = randomBPMType;
    _gameCategory = gameCategory;
}

// A song that the new category does not offer is given up for the band from 100 to 120. An index
// of 0 is no song, so a band chosen earlier stays.
void RoomMusicSettingUI::SetCategory(GameCategory gameCategory) {
    _gameCategory = gameCategory;
    const std::vector<int> songs = GetMusicIndexList();
    if (_selectMusicIndex != 0 && std::ranges::find(songs, _selectMusicIndex) == songs.end())
        SetRandomBPMUI(BpmType::_100_TO_120);
}

void RoomMusicSettingUI::EnableUI(bool enable, MusicSortingType defaultMusicSortingType, bool isAscending) {
    GetObject().SetActive(enable);
    if (!enable) return;
    // Emptied before LoadList, which takes its search words from this field.
    _musicSearchInputField->SetTextWithoutNotify("");
    _searchInitializeButton->SetInteractable(false);
    _musicSortingType = defaultMusicSortingType;
    _isAscending = isAscending;
    _musicSortingDropdown->SetValueWithoutNotify(GetDropdownIndex(_musicSortingType));
    LoadList();
    // Comes after the list is loaded, so that a stored band also clears the mark in the list.
    SetRandomBPMUI(_randomBPMType);
}

// What is looked for stays so in another order.
void RoomMusicSettingUI::LoadList() {
    _ascendingDescendingImage->SetSprite(_isAscending ? _ascendingSprite : _descendingSprite);
    std::vector<int> songs = GetMusicIndexList();
    std::erase_if(songs, [&words = _musicSearchInputField->Text()](int song) {
        TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(song);
        // A song goes when the words are in neither its artist nor its title; a match in one of
        // them is enough.
        return Text::IndexOfIgnoreCase(music->ArtistName(), words) < 0 &&
               Text::IndexOfIgnoreCase(music->MusicName(), words) < 0;
    });
    _musicSelectScrollController->LoadMusic(std::move(songs), _selectMusicIndex);
}

// The touch modes dance only to songs that have a chart for them.
std::vector<int> RoomMusicSettingUI::GetMusicIndexList() const {
    std::vector<int> songs = MusicUtility::GetSortingMsuicIndexList(_musicSortingType, _isAscending);
    // Removes what has no chart and leaves the rest in its sorted order.
    auto keep = [&songs](const std::vector<int>& charted) {
        std::erase_if(songs, [&charted](int song) { return std::ranges::find(charted, song) == charted.end(); });
    };
    if (_gameCategory == GameCategory::Popstar) keep(PopStarMusicUtility::GetPopStarMusicIndexList());
    if (_gameCategory == GameCategory::MaxBeat) keep(MaxBeatMusicUtility::GetMaxBeatMusicIndexList());
    return songs;
}

void RoomMusicSettingUI::OnEndEditMusicSearchInputField(const std::string& msg) {
    // There is something to clear only while words are entered.
    _searchInitializeButton->SetInteractable(!msg.empty());
    LoadList();
}

void RoomMusicSettingUI::OnClickSearchInitialize() {
    _musicSearchInputField->SetTextWithoutNotify("");
    // The field was emptied without notification, so the handler is called by hand to load the
    // full list again.
    OnEndEditMusicSearchInputField("");
}

void RoomMusicSettingUI::OnClickAscendingDescending() {
    _isAscending = !_isAscending;
    LoadList();
}

void RoomMusicSettingUI::OnClickChangedSortingType(int selectIndex) {
    // The reverse of GetDropdownIndex: the first entry, 0, is the sorting type with value 1.
    _musicSortingType = static_cast<MusicSortingType>(selectIndex + 1);
    LoadList();
}

void RoomMusicSettingUI::SetRandomBPMUI(BpmType randomBPMType) {
    _randomBPMType = randomBPMType;
    // None means that a song was chosen, so the song and its mark are left as they are.
    if (_randomBPMType != BpmType::None) {
        _selectMusicIndex = 0;
        _musicSelectScrollController->SelectContent(0);
    }
    for (const RandomBPMUIInfo& band : _randomBPMUIInfoList)
        band.Button->SetInteractable(band.BpmType != _randomBPMType);
}

void RoomMusicSettingUI::SelectMusic(int musicIndex) {
    _selectMusicIndex = musicIndex;
    _musicSelectScrollController->SelectContent(musicIndex);
    // Frees the button of the band that was chosen. With None the song stored above is not
    // touched.
    if (_randomBPMType != BpmType::None) SetRandomBPMUI(BpmType::None);
}
