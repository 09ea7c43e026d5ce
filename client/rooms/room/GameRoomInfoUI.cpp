/*
 * Draws the room's panel from the room data and turns the player's clicks into requests.
 * SetGameRoomInfoUI reads the current room and sets every part anew, so it has to be called again
 * after the room changes. The click handlers don't touch the panel: they look at the room data
 * again, and most of them send a request if the state allows it. What a click changes is therefore
 * seen at the next redraw.
 */
#include "client/rooms/room/GameRoomInfoUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rhythm/MusicUtility.h"
#include "client/rooms/ChannelNetData.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/rooms/GameRoomUtility.h"
#include "client/rooms/room/GameRoomPlayerSlot.h"
#include "client/rooms/room/GameRoomPlayerSlotController.h"
#include "client/rooms/room/GameRoomSideSlideUI.h"
#include "client/rooms/settings/RoomSettingChangePop.h"
#include "client/rooms/skin/GameRoomInteractiveObject.h"
#include "client/rooms/skin/GameRoomInteractiveObjectController.h"
#include "client/rooms/skin/GameRoomSkinObject.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/widgets/ImageUtility.h"
#include "client/ui/widgets/TextScrollAnimation.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"
#include "protocol/GameCategories.h"

DESCRIBE(TeamSelectButton, TeamColor, Button, OnObject, OffObject, Text)
DESCRIBE(GameRoomInfoUI, _roomSettingChangePop, _privateRoomImage, _channelRoomNumberText, _roomTitleText,
         _teamSelectUIGroup, _teamButtons, _teamTextInteractableColor, _teamTextNotInteractableColor,
         _gameCategoryIconImage, _titleartistText, _bpmText, _gameModeGroupText, _keySettingText, _titleScroll,
         _readyButtonGroup, _nonReadyButtonGroup, _playButtonGroup, _roomSettingChangeButton, _playerJoinButtonGroup,
         _playerJoinImpossibilityGroup, _observerEntranceInGameButtonGroup, _gameRoomSideUI, OnClickReady, OnClickStart,
         OnClickJoinPlayer, OnClickObserverEntranceInGame, OnClickTeamChange, OnClickMasterChangeRoom,
         OnClickInteractiveUI, OnClickInteractiveCancel)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;
using Messages::RoomSimpleOptions;
using Messages::RoomUserDancer;

// Asked for anew at each use, so a handler sees the room as it is at the click and not as it was
// when drawn.
static const GameRoomNetData& Room() { return NetDataManager::GameRoomNetData(); }
static GameRoomPacket& Service() { return PacketManager::GetPacketProc<GameRoomPacket>(); }

void GameRoomInfoUI::SetGameRoomInfoUI() {
    const RoomSimpleOptions& options = Room().RoomSimpleOptions;
    // These two come first, because SetActionButtons reads them to choose the groups.
    _isPlayerUI = Room().IsPlayer();
    _isMasterUI = Room().IsMaster();
    SetActionButtons(options);
    SetTeamSelectUI(options);
    const auto& channel = NetDataManager::ChannelNetData().ConnectChannelInfo;
    // Without a connected channel the number is shown as 0.
    SetChannelRoomNumberTitleUI(channel ? channel->Number : 0, Room().ConnectRoomID, options.AccessLevel,
                                options.RoomTitle);
    SetGameModeMusicUI(options.Category, options.GameMode, options.BpmType, options.MusicIndex);
    _gameRoomSideUI->UpdateSideUIInfo(options.Category);
}

// One of them at most: what the player can do next.
void GameRoomInfoUI::SetActionButtons(const RoomSimpleOptions& options) {
    const RoomUserDancer* me = Room().GetMyPlayUserInfo();
    // Masters and observers count as None, which hides both ready groups. A master gets the play
    // group in their place.
    const ReadyState ready = me && !_isMasterUI ? me->UserSlotData.ReadyState : ReadyState::None;
    _readyButtonGroup->SetActive(ready == ReadyState::Ready);
    _nonReadyButtonGroup->SetActive(ready == ReadyState::Non_Ready);
    _playButtonGroup->SetActive(_isMasterUI);
    // The settings button is only disabled for the others, not hidden.
    _roomSettingChangeButton->SetInteractable(_isMasterUI);

    // What an observer can do falls into three cases that exclude each other, since joining needs
    // a room that isn't playing and entering needs one that is. A waiting room with a free slot
    // offers joining, and a full one says it is impossible. A playing room offers entrance even
    // when it is full. A couple party allows neither, so its observers always see the impossible
    // group.
    const bool isPlaying = Room().RoomState == RoomState::Playing;
    const bool isParty = TraitsOf(options.Category).IsCoupleParty;
    const bool canJoin = !isParty && !isPlaying && Room().IsEmptySlot();
    const bool canEnterGame = !isParty && isPlaying;
    _playerJoinButtonGroup->SetActive(!_isPlayerUI && canJoin);
    _observerEntranceInGameButtonGroup->SetActive(!_isPlayerUI && canEnterGame);
    _playerJoinImpossibilityGroup->SetActive(!_isPlayerUI && !canJoin && !canEnterGame);
}

// ---- Teams

void GameRoomInfoUI::SetTeamSelectUI(const RoomSimpleOptions& options) {
    const RoomUserDancer* me = Room().GetMyPlayUserInfo();
    // Observers have no dancer data, so they never choose a team. This test also guards the use of
    // me below.
    const bool isTeam = me && options.TeamSetting == TeamSetting::Team;
    _teamSelectUIGroup->SetActive(isTeam && !TraitsOf(options.Category).IsCoupleParty &&
                                  !TraitsOf(options.Category).IsLegendCrew);
    // The buttons are filled in even where the group stays hidden for a couple party or a legend
    // crew.
    if (isTeam) SetTeamButtonUI(me->UserSlotData.TeamColor, me->UserSlotData.ReadyState == ReadyState::Ready);
}

void GameRoomInfoUI::SetTeamButtonUI(TeamColor teamColor, bool isReady) {
    for (const TeamSelectButton& entry : _teamButtons) {
        const bool isOwn = entry.TeamColor == teamColor;
        // His own team can't be pressed again, and once he is ready no team can. If he is on one
        // team and not ready, just the other buttons work.
        entry.Button->SetInteractable(!isOwn && !isReady);
        entry.OnObject->SetActive(isOwn);
        entry.OffObject->SetActive(!isOwn);
        entry.Text->SetColor(isOwn ? _teamTextNotInteractableColor : _teamTextInteractableColor);
    }
}

void GameRoomInfoUI::OnClickTeamChange(TeamColor teamColor) {
    const RoomUserDancer* me = Room().GetMyPlayUserInfo();
    // The state is checked again here, because the buttons show it only as of the last redraw. Any
    // state but Non_Ready sends nothing.
    if (me && me->UserSlotData.ReadyState == ReadyState::Non_Ready) Service().RequestSetGameRoomTeamColor(teamColor);
}

// ---- What the room is about

void GameRoomInfoUI::SetChannelRoomNumberTitleUI(int channelNumber, int64_t roomNumber, RoomAccessLevel accessLevel,
                                                 const std::string& roomTitle) {
    _channelRoomNumberText->SetText(GetDescriptionFormat("game_room_channel", channelNumber, roomNumber));
    _privateRoomImage->SetActive(accessLevel == RoomAccessLevel::Private);
    _roomTitleText->SetText(roomTitle);
}

void GameRoomInfoUI::SetGameModeMusicUI(GameCategory category, Gamemode gameMode, BpmType randomBPMType,
                                        int musicIndex) {
    ImageUtility::ShowSprite(_gameCategoryIconImage, GameModeResourceUtility::GetGameCategoryDefaultIcon(category));
    _keySettingText->SetText(
        GetDescriptionFormat("riduvev_stage_under_key",
                             GameModeResourceUtility::GetGameModeNoteTypeDifficultyDescription(category, gameMode)));
    _gameModeGroupText->SetText(GetDescriptionFormat(
        "riduvev_stage_under_game", GameModeResourceUtility::GetGameModeGroupName(category, gameMode)));

    // Any tempo type but None means a random song. Its title is then hidden behind the word for
    // random, even if musicIndex finds a row.
    const bool isRandom = randomBPMType != BpmType::None;
    const TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(musicIndex);
    // The lookup may find no row. The title is then empty, unless the song is random.
    _titleartistText->SetText(isRandom ? GetDescription("random")
                              : music  ? music->MusicName() + " - " + music->ArtistName()
                                       : "");
    // A random song still shows its tempo, which needs no music row here. Only a fixed song that
    // isn't found leaves this empty.
    _bpmText->SetText(isRandom || music ? GetDescription("riduvev_stage_under_bpm") + " " +
                                              GameRoomUtility::GetTempo(randomBPMType, musicIndex)
                                        : "");
    // The scroll goes back to its start, or a new title could first appear in the middle.
    _titleScroll->ResetPosition();
}

// ---- What the player does

void GameRoomInfoUI::OnClickReady() {
    // Sends the opposite of the current state: Ready becomes Non_Ready, and anything else becomes
    // Ready. Nothing is sent for an observer.
    if (const RoomUserDancer* me = Room().GetMyPlayUserInfo())
        Service().RequestChangeGameReadyState(me->UserSlotData.ReadyState == ReadyState::Ready ? ReadyState::Non_Ready
                                                                                               : ReadyState::Ready);
}

void GameRoomInfoUI::OnClickStart() {
    // Checked again although only a master is shown the button. If somebody isn't ready yet, a
    // message appears and no request goes out.
    if (!Room().IsMaster()) return;
    if (Room().IsAllReadyPlayUser())
        Service().RequestPreStartGameRoom();
    else
        MessageBoxUtility::MessageBoxConfirm(GetDescription("gameroom_not_all_ready"));
}

void GameRoomInfoUI::OnClickJoinPlayer() { Service().RequestGameRoomObserverToDancer(); }
void GameRoomInfoUI::OnClickObserverEntranceInGame() { Service().RequestPreStartInterrupt(); }

void GameRoomInfoUI::OnClickMasterChangeRoom() {
    // The popup gets the options and the code as they are at the click.
    _roomSettingChangePop->OpenPop(RoomSettingUIType::Default, Room().RoomSimpleOptions, Room().AccessSecurityCode);
}

void GameRoomInfoUI::OnClickInteractiveUI() {
    // The room's scene may not be there, or may not have its slot controller yet. The click then
    // does nothing.
    const Ref<GameRoomSkinObject> room = GameRoomSkinObject::Instance();
    if (!room || !room->PlayerSlotController()) return;
    // Zero means that no object is near, so an object with index 0 could never be used.
    const int64_t near = room->InteractiveObjectController()->InsideInteractiveObjectIndex();
    const auto slot = room->PlayerSlotController()->GetRoomUserDancer(Room().MySlotIndex());
    // A dancer in the middle of a motion has to finish it before he can start with an object.
    if (near && slot && !slot->IsPlayMotion())
        Service().RequestSendGameRoomObjectInteractStart(Room().GetMyPlayUserInfo()->GetUserSeq(), near);
}

void GameRoomInfoUI::OnClickInteractiveCancel() {
    const Ref<GameRoomSkinObject> room = GameRoomSkinObject::Instance();
    const RoomUserDancer* me = Room().GetMyPlayUserInfo();
    // Only who is interacting can stop. The same player data also names the object he is using, so
    // nearness plays no part here.
    if (!room || !me || me->UserState != DancerSlotUserState::Interacting) return;
    const auto object = room->InteractiveObjectController()->GetInteractiveObjectByIndex(me->ObjectIndex);
    if (!object) return;
    // The request carries the place where the object lets go of its user: x, z and the turn about
    // y. The height isn't sent. The object has to be found first, because these numbers come from
    // it and not from the dancer.
    const Transform& end = *object->EndTransform();
    Service().RequestSendGameRoomObjectInteractEnd(me->GetUserSeq(), me->ObjectIndex, end.Position().x,
                                                   end.Position().z, end.Rotation().ToEuler().y);
}
