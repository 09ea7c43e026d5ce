/*
 * Draws a row of the room list and answers its clicks. The cell keeps ids, not room data, and
 * looks the room up whenever it draws or joins, because the room may be gone by then. A selected
 * row shows its details as well; the controller decides which one that is, and SelectContent
 * redraws a row just when its own state flips. Joining is left to the hall scene.
 */
#include "client/rooms/hall/RoomListScrollItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneBase.h"
#include "client/net/NetDataManager.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rhythm/GameModeUtility.h"
#include "client/rhythm/MusicUtility.h"
#include "client/rooms/RoomListNetData.h"
#include "client/rooms/hall/RoomListScrollController.h"
#include "client/rooms/hall/RoomListUserInfoUI.h"
#include "client/rooms/hall/VizErodEvazUzidScene.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/widgets/ImageUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"
#include "protocol/GameCategories.h"
#include "protocol/Limits.h"

DESCRIBE(RoomListScrollItem, _roomNumberText, _roomTitleText, _gameCategoryIcon, _roomStateImage, _roomStateWaitSprite,
         _roomStatePlaySprite, _roomStateFullSprite, _roomUserImage, _roomUserNoneSprite, _roomUserMaleSprite,
         _roomUserFeMaleSprite, _joinButtonDescription, _joinButtonLock, _detailUIGroup, _detailInfoGroup,
         _detailLockGroup, _userInfoUIList, _playerInfoText, _observerInfoText, _gameCategoryInfoText,
         _difficultyInfoText, _bpmInfoText, _battleTypeInfoText, _roomListScrollController, OnClickRoomInfo,
         OnClickJoinRoom)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

// The pointer leads into the store and is null for an unknown id; use it at once and don't keep
// it.
static const Messages::RoomSimpleInfo* FindRoom(int id) { return NetDataManager::RoomListNetData().GetRoomInfo(id); }

static bool IsPrivate(const Messages::RoomSimpleInfo& room) {
    return room.SettingsInfo.AccessLevel == RoomAccessLevel::Private;
}

static std::string Tempo(const Messages::RoomSimpleOptions& options) {
    // A chosen tempo band goes before the tempo of the music. With neither a band nor a known
    // piece of music the text stays empty.
    if (const BpmType band = options.BpmType; band != BpmType::None)
        return GameModeUtility::GetBPMTypeDescriptionInBPM(band);
    TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(options.MusicIndex);
    return music ? Format("{0} {1}", music->BPMString(), GetDescription("music_bpm")) : "";
}

void RoomListScrollItem::UpdateContent(int roomID) {
    _currentRoomID = roomID;
    // Comes before the lookup, so that the details fold or unfold even if the room no longer
    // exists.
    _detailUIGroup->SetActive(IsSelect());
    const Messages::RoomSimpleInfo* room = FindRoom(roomID);
    if (!room) return; // it has just been closed
    // Short numbers are filled up to three digits: room 7 reads 007.
    _roomNumberText->SetText(Format("{0:000}", room->RoomId));
    _roomTitleText->SetText(room->SettingsInfo.RoomTitle);
    ImageUtility::ShowSprite(_gameCategoryIcon,
                             GameModeResourceUtility::GetGameCategoryDefaultIcon(room->SettingsInfo.Category));
    // The order has to match the values of ChannelRoomState, which serve as the index: 0 waits, 1
    // plays, 2 is full. A value outside of these gives no sprite instead of reading past the end.
    const auto& states = {_roomStateWaitSprite, _roomStatePlaySprite, _roomStateFullSprite};
    const auto state = static_cast<size_t>(room->ChannelRoomState);
    ImageUtility::ShowSprite(_roomStateImage, state < states.size() ? states.begin()[state] : nullptr);
    // The size comes from the sprite, so this follows its assignment.
    _roomStateImage->SetNativeSize();
    _joinButtonDescription->SetActive(!IsPrivate(*room));
    _joinButtonLock->SetActive(IsPrivate(*room));
    ShowDancers(*room);
    if (IsSelect()) ShowDetail(*room);
}

void RoomListScrollItem::ShowDancers(const Messages::RoomSimpleInfo& room) {
    // The category decides how many places are shown. With two places and one dancer, the first
    // image shows the dancer, the second an empty place, and the others are hidden.
    const size_t places = TraitsOf(room.SettingsInfo.Category).MostDancers;
    for (size_t i = 0; i < _roomUserImage.size(); ++i) {
        _roomUserImage[i]->GetObject().SetActive(i < places);
        const bool isTaken = i < room.Dancers.size();
        // The test for isTaken has to come first, since there is no dancer at an index beyond the
        // list.
        const bool isMale = isTaken && room.Dancers[i].UserInfo.AvatarGender == GenderType::M;
        _roomUserImage[i]->SetSprite(isMale    ? _roomUserMaleSprite
                                     : isTaken ? _roomUserFeMaleSprite
                                               : _roomUserNoneSprite);
    }
}

void RoomListScrollItem::ShowDetail(const Messages::RoomSimpleInfo& room) {
    _detailInfoGroup->SetActive(!IsPrivate(room));
    _detailLockGroup->SetActive(IsPrivate(room));
    // Goes through the entries, not the dancers, so that those left over from a fuller room are
    // switched off. Dancers beyond the last entry aren't shown here.
    for (size_t i = 0; i < _userInfoUIList.size(); ++i) {
        const bool isTaken = i < room.Dancers.size();
        _userInfoUIList[i]->SetEnableUI(isTaken);
        if (isTaken) _userInfoUIList[i]->SetUserInfo(room.Dancers[i].UserInfo);
    }
    const Messages::RoomSimpleOptions& options = room.SettingsInfo;
    const bool isTeam = options.TeamSetting == TeamSetting::Team;
    _playerInfoText->SetText(
        GetDescriptionFormat("room_player_count", room.Dancers.size(), TraitsOf(options.Category).MostDancers));
    _observerInfoText->SetText(GetDescriptionFormat("room_observer_count", room.ObserverCount, Limits::RoomObservers));
    const Gamemode mode = options.GameMode;
    _gameCategoryInfoText->SetText(GameModeResourceUtility::GetGameModeGroupName(options.Category, mode));
    _difficultyInfoText->SetText(
        GameModeResourceUtility::GetGameModeNoteTypeDifficultyDescription(options.Category, mode));
    _bpmInfoText->SetText(Tempo(options));
    _battleTypeInfoText->SetText(GetDescription(isTeam ? "battletype_team" : "battletype_single"));
}

void RoomListScrollItem::SelectContent(int roomID) {
    // The state before and after is compared: when the selection goes from room 4 to room 7, the
    // rows of these two are drawn again and the others stay as they are.
    const bool wasSelected = IsSelect();
    _selectRoomID = roomID;
    if (IsSelect() != wasSelected) UpdateContent(_currentRoomID);
}

void RoomListScrollItem::RefreshContent() {
    RoomListNetData& rooms = NetDataManager::RoomListNetData();
    // Rows whose room hasn't changed cost nothing here; the store is told about the others after
    // they have been drawn.
    if (!rooms.IsUpdateRoom(_currentRoomID)) return;
    UpdateContent(_currentRoomID);
    rooms.UpdatedRoomInfo(_currentRoomID);
}

void RoomListScrollItem::OnClickRoomInfo() {
    // A touch on the unfolded row folds it again; -1 is the id that stands for no room.
    if (IsSelect())
        _roomListScrollController->SelectRoomInfo(-1);
    else
        _roomListScrollController->UnfoldRoom(_currentRoomID);
}

// While the question is open, the list may give this row to another room.
void RoomListScrollItem::OnClickJoinRoom() {
    const Messages::RoomSimpleInfo* room = FindRoom(_currentRoomID);
    auto hall = SceneBase::Current().As<VizErodEvazUzidScene>();
    if (!room || !hall) return;
    // The id is copied and the action bound to the hall, so the answer still means the room that
    // was asked about, whatever the row shows by then. The empty password makes GameRoomJoin ask
    // for the code if the room is private.
    const Action<void()> join(&*hall, [hall, id = _currentRoomID] { hall->GameRoomJoin(id, ""); });
    // A full room calls for a confirmation first; any other is joined at once.
    if (room->ChannelRoomState != ChannelRoomState::Full) return join();
    MessageBoxUtility::MessageBoxConfirmCancel(GetDescription("riduvev_pop_observer"), join);
}
