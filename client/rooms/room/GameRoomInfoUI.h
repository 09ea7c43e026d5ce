#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Room.h"

class Button;
class GameRoomSideSlideUI;
class Image;
class RoomSettingChangePop;
class Sprite;
class TextLabel;
class TextScrollAnimation;

// A team that the player can choose.
struct TeamSelectButton {
    RECORD(TeamSelectButton)
    ::TeamColor TeamColor{};
    Ref<Button> Button;
    Ref<SceneObject> OnObject, OffObject; // his own team, and another one
    Ref<TextLabel> Text;
};

// What a room is about, and what the player can do next: get ready, start, choose a team, join in.
class GameRoomInfoUI : public CommonBehaviour {
    COMPONENT(GameRoomInfoUI, CommonBehaviour)
public:
    void SetGameRoomInfoUI(); // all of it, as the room now is
    // The part that the player had when it was last drawn.
    bool IsPlayerUI() const { return _isPlayerUI; }
    bool IsMasterUI() const { return _isMasterUI; }

private:
    void SetActionButtons(const Messages::RoomSimpleOptions& options);
    void SetTeamSelectUI(const Messages::RoomSimpleOptions& options);
    void SetTeamButtonUI(TeamColor teamColor, bool isReady);
    void SetChannelRoomNumberTitleUI(int channelNumber, int64_t roomNumber, RoomAccessLevel accessLevel,
                                     const std::string& roomTitle);
    void SetGameModeMusicUI(GameCategory category, Gamemode gameMode, BpmType randomBPMType, int musicIndex);

    void OnClickReady();
    void OnClickStart();
    void OnClickJoinPlayer();
    void OnClickObserverEntranceInGame();
    void OnClickTeamChange(TeamColor teamColor);
    void OnClickMasterChangeRoom();
    // What stands in a room in three dimensions.
    void OnClickInteractiveUI();
    void OnClickInteractiveCancel();

    Ref<RoomSettingChangePop> _roomSettingChangePop;
    Ref<SceneObject> _privateRoomImage;
    Ref<TextLabel> _channelRoomNumberText, _roomTitleText;
    Ref<SceneObject> _teamSelectUIGroup;
    std::vector<TeamSelectButton> _teamButtons;
    Color _teamTextInteractableColor, _teamTextNotInteractableColor;
    Ref<Image> _gameCategoryIconImage;
    Ref<TextLabel> _titleartistText, _bpmText, _gameModeGroupText, _keySettingText;
    Ref<TextScrollAnimation> _titleScroll;
    Ref<SceneObject> _readyButtonGroup, _nonReadyButtonGroup, _playButtonGroup; // he is ready; he isn't yet; he starts
    Ref<Button> _roomSettingChangeButton;
    Ref<SceneObject> _playerJoinButtonGroup, _playerJoinImpossibilityGroup, _observerEntranceInGameButtonGroup;
    Ref<GameRoomSideSlideUI> _gameRoomSideUI;
    bool _isPlayerUI = false, _isMasterUI = false;
};
