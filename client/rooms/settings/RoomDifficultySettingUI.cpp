/*
 * Lets the player choose a group of modes, then a mode in it, and whether teams are danced.
 * SetData stores the choice and EnableUI builds the entries from the category's resource asset, so
 * SetData has to come first. Clicks on entries come back through SetSelectGameModeGroup and
 * SetSelectGameMode. _selectGameMode is the one source for what is marked, and it is set before
 * entries are filled or marked.
 */
#include "client/rooms/settings/RoomDifficultySettingUI.h"

#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rhythm/GameModeUtility.h"
#include "engine/ui/Button.h"

DESCRIBE(DefaultGameModeBGInfo, KeyNoteType, Sprite)
DESCRIBE(NotSupportKeyTypeGameModeBGInfo, KeyNoteDifficulty, Sprite)
DESCRIBE(RoomDifficultySettingUI, _teamButton, _privateButton, _gameModeGroupUI, _defaultGameModeUI,
         _notSupportKeyTypeGameModeUI, _key2Color, _key3Color, _key4Color, _otherKeyColor, _defaultGameModeBGInfoList,
         _notSupportKeyTypeGameModeBGInfoList, OnClickTeamSetting)

void RoomDifficultySettingUI::SetData(GameCategory gameCategory, Gamemode gamemode, ::TeamSetting teamSetting) {
    _gameCategory = gameCategory;
    _selectGameMode = gamemode;
    _teamSetting = teamSetting;
}

void RoomDifficultySettingUI::EnableUI(bool enable) {
    GetObject().SetActive(enable);
    if (!enable) return;
    // Runs the click handler with the stored value, so that the two buttons match it.
    OnClickTeamSetting(_teamSetting);
    // Null for a category without an asset. Then the private button is hidden, there are no
    // groups, and -1 below empties the lists of modes.
    const GameCategoryResourceAsset* category = GameModeResourceUtility::GetGameCategoryInfo(_gameCategory);
    _privateButton->GetObject().SetActive(category && !category->IsOnlyTeam);
    _groups.SetCount(_gameModeGroupUI, category ? category->GameGroupList.size() : 0);
    for (size_t i = 0; category && i < category->GameGroupList.size(); ++i) {
        const GameModeGroup& group = category->GameGroupList[i];
        // The group that holds the stored mode is marked.
        _groups[i].SetGameModeGroupInfo(static_cast<int>(i), group.GameModeGroupDescription(),
                                        group.GameModeGroupSprite, group.IsContainGameMode(_selectGameMode));
    }
    SetGameModeUI(category ? category->GetGameModeGroupIndex(_selectGameMode) : -1);
}

template <class Info, class Key>
static Shared<Sprite> FindSprite(const std::vector<Info>& infos, Key Info::* key, Key value) {
    // The member pointer says which field is compared, so one search serves both kinds of record.
    // The first match counts; without one the result is a null sprite.
    auto found = std::ranges::find(infos, value, key);
    return found == infos.end() ? nullptr : found->Sprite;
}

// Splits the group's modes into those with keys and those without, keeping their order within each
// kind, and fills a list of entries for both. A negative index leaves both empty; one past the
// last group makes at() throw.
void RoomDifficultySettingUI::SetGameModeUI(int gameModeGroupIndex) {
    const GameCategoryResourceAsset* category = GameModeResourceUtility::GetGameCategoryInfo(_gameCategory);
    std::vector<GameModeInfo> keyModes, keylessModes;
    if (category && gameModeGroupIndex >= 0)
        for (const GameModeInfo& mode : category->GameGroupList.at(gameModeGroupIndex).GameModeList)
            (mode.NoteType() == KeyNoteType::None ? keylessModes : keyModes).push_back(mode);

    // Set for an empty list as well, so that entries of the group shown before do not stay.
    _keyModes.SetCount(_defaultGameModeUI, keyModes.size());
    for (size_t i = 0; i < keyModes.size(); ++i) {
        const GameModeInfo& mode = keyModes[i];
        // Key counts other than 2, 3 and 4 share one colour.
        const Color keyColor = mode.NoteType() == KeyNoteType::Key_2   ? _key2Color
                               : mode.NoteType() == KeyNoteType::Key_3 ? _key3Color
                               : mode.NoteType() == KeyNoteType::Key_4 ? _key4Color
                                                                       : _otherKeyColor;
        _keyModes[i].SetGameModeInfo(
            mode.GameMode, FindSprite(_defaultGameModeBGInfoList, &DefaultGameModeBGInfo::KeyNoteType, mode.NoteType()),
            mode.NoteType(), keyColor, GameModeUtility::GetKeyNoteDifficulty(mode.NoteDifficulty()),
            mode.GameMode == _selectGameMode);
    }
    _keylessModes.SetCount(_notSupportKeyTypeGameModeUI, keylessModes.size());
    for (size_t i = 0; i < keylessModes.size(); ++i) {
        const GameModeInfo& mode = keylessModes[i];
        _keylessModes[i].SetGameModeInfo(
            mode.GameMode,
            FindSprite(_notSupportKeyTypeGameModeBGInfoList, &NotSupportKeyTypeGameModeBGInfo::KeyNoteDifficulty,
                       mode.NoteDifficulty()),
            GameModeUtility::GetKeyNoteDifficulty(mode.NoteDifficulty()), mode.GameMode == _selectGameMode);
    }
}

// A new group also changes the mode, to the group's default. That has to be stored before
// SetGameModeUI runs, which marks the entry equal to _selectGameMode.
void RoomDifficultySettingUI::SetSelectGameModeGroup(int gameModeGroupIndex) {
    _selectGameMode = GameModeResourceUtility::GetGameCategoryByDefaultGameMode(_gameCategory, gameModeGroupIndex);
    for (const auto& group : _groups) group->SetSelected(group->CurrentGameModeGroupIndex() == gameModeGroupIndex);
    SetGameModeUI(gameModeGroupIndex);
}

void RoomDifficultySettingUI::SetSelectGameMode(Gamemode gameMode) {
    _selectGameMode = gameMode;
    // Both lists are gone through, because the mode chosen before may be of the other kind and has
    // to lose its mark.
    for (const auto& mode : _keyModes) mode->SetSelectGameMode(mode->CurrentGameMode() == gameMode);
    for (const auto& mode : _keylessModes) mode->SetSelectGameMode(mode->CurrentGameMode() == gameMode);
}

void RoomDifficultySettingUI::OnClickTeamSetting(::TeamSetting teamSetting) {
    _teamSetting = teamSetting;
    // The setting in force is the button that cannot be pressed. Whatever is not Team counts as
    // private here.
    _privateButton->SetInteractable(teamSetting == ::TeamSetting::Team);
    _teamButton->SetInteractable(teamSetting != ::TeamSetting::Team);
}
