#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rooms/settings/RoomDifficultyGameModeGroupUI.h"
#include "client/rooms/settings/RoomDifficultyGameModeUI.h"
#include "client/rooms/settings/ViewCopies.h"

// What a mode looks like with that many keys.
struct DefaultGameModeBGInfo {
    RECORD(DefaultGameModeBGInfo)
    ::KeyNoteType KeyNoteType{};
    Shared<Sprite> Sprite;
};

// What one looks like that is played without arrow keys.
struct NotSupportKeyTypeGameModeBGInfo {
    RECORD(NotSupportKeyTypeGameModeBGInfo)
    ::KeyNoteDifficulty KeyNoteDifficulty{};
    Shared<Sprite> Sprite;
};

// The mode of a room within its kind of dance, in two steps, and whether it is danced in teams.
class RoomDifficultySettingUI : public CommonBehaviour {
    COMPONENT(RoomDifficultySettingUI, CommonBehaviour)
public:
    void SetData(GameCategory gameCategory, Gamemode gamemode, ::TeamSetting teamSetting);
    void EnableUI(bool enable);

    ::TeamSetting TeamSetting() const { return _teamSetting; }
    Gamemode SelectGameMode() const { return _selectGameMode; }
    void SetSelectGameModeGroup(int gameModeGroupIndex); // and its usual mode
    void SetSelectGameMode(Gamemode gameMode);

private:
    void SetGameModeUI(int gameModeGroupIndex);
    void OnClickTeamSetting(::TeamSetting teamSetting);

    Ref<Button> _teamButton, _privateButton;
    Ref<RoomDifficultyGameModeGroupUI> _gameModeGroupUI; // the first of its kind, like the next two
    Ref<RoomDifficultyDefaultGameModeUI> _defaultGameModeUI;
    Ref<RoomDifficultyNotSupportKeyTypeGameModeUI> _notSupportKeyTypeGameModeUI;
    Color _key2Color, _key3Color, _key4Color, _otherKeyColor;
    std::vector<DefaultGameModeBGInfo> _defaultGameModeBGInfoList;
    std::vector<NotSupportKeyTypeGameModeBGInfo> _notSupportKeyTypeGameModeBGInfoList;

    ViewCopies<RoomDifficultyGameModeGroupUI> _groups;
    ViewCopies<RoomDifficultyDefaultGameModeUI> _keyModes;
    ViewCopies<RoomDifficultyNotSupportKeyTypeGameModeUI> _keylessModes;
    GameCategory _gameCategory{};
    ::TeamSetting _teamSetting{};
    Gamemode _selectGameMode{};
};
