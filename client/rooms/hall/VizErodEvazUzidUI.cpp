/*
 * Runs the screen of the hall: it shows either the room list or the friend list and turns clicks
 * into pop-ups or server requests. SetEnableUI is the one place that brings titles, lists, switch
 * buttons and channel caption into line. Clicks that may have to wait for the server start a task
 * whose handle is kept, so a repeated click is dropped while it runs.
 */
#include "client/rooms/hall/VizErodEvazUzidUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/rooms/ChannelNetData.h"
#include "client/rooms/ChannelPacket.h"
#include "client/rooms/MainLobbyPacket.h"
#include "client/rooms/RoomListNetData.h"
#include "client/rooms/hall/ChannelListPopUp.h"
#include "client/rooms/hall/CreateRoomPopUp.h"
#include "client/rooms/hall/RoomFilterPopUp.h"
#include "client/rooms/hall/RoomListScrollController.h"
#include "client/rooms/hall/RoomSearchPopUp.h"
#include "client/social/friends/FriendRoomListScrollController.h"
#include "client/social/friends/FriendshipsPacket.h"
#include "client/tutorial/TutorialSenario_Dancinghall.h"
#include "client/tutorial/TutorialUtility.h"
#include "engine/ui/Selectable.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(VizErodEvazUzidUI, _titleUIGroup, _friendtitleUIGroup, _channelButtonText, _channelConnectedValidButtonList,
         _roomListScrollController, _friendroomListScrollController, _roomListUIGroup, _friendRoomListUIGroup,
         _roomListButtonObject, _friendRoomListButtonObject, _channelListPop, _createRoomPopUp, _roomFilterPopUp,
         _roomSearchPopUp, _tutorial_createRoombtnObject, OnClickChannelSelect, OnClickRoomList, OnClickFindFriend,
         OnClickFilterRoom, OnClickRoomSearch, OnClickCreateRoom, OnClickRefreshRoomList)

void VizErodEvazUzidUI::Initialize() {
    if (!TutorialUtility::HasTutorial(TutorialType::Dancinghall, /*checkPlay=*/true)) return;
    // The tutorial step gets the same handler as the create button, so both ways lead to the same
    // pop-up.
    TutorialUtility::AddTargetObject({TutorialType::Dancinghall,
                                      TutorialSenario_Dancinghall::PhaseType::ChannelCreateGameRoomBtn,
                                      _tutorial_createRoombtnObject,
                                      {this, &VizErodEvazUzidUI::OnClickCreateRoom}});
}

// With None both flags are false: both lists and both switch buttons vanish and nothing is loaded,
// but the channel part below is still refreshed.
void VizErodEvazUzidUI::SetEnableUI(RoomListSceneUIType uiType) {
    const bool isRooms = uiType == RoomListSceneUIType::RoomList;
    const bool isFriends = uiType == RoomListSceneUIType::FriendRoomList;
    _titleUIGroup->SetActive(isRooms);
    _friendtitleUIGroup->SetActive(isFriends);
    _roomListUIGroup->SetActive(isRooms);
    _friendRoomListUIGroup->SetActive(isFriends);
    // These two are crossed: while the rooms show, only the button to the friends is active, and
    // the reverse.
    _friendRoomListButtonObject->SetActive(isRooms);
    _roomListButtonObject->SetActive(isFriends);
    if (isRooms) _roomListScrollController->LoadData(/*isSorting=*/true, /*scrollInit=*/true);
    if (isFriends) _friendroomListScrollController->LoadData();

    // ConnectChannelInfo is empty while no channel is connected. Then the caption asks for a
    // choice and the buttons that need a channel are disabled. This class sets them nowhere else,
    // so SetEnableUI must run again after the channel changes.
    const auto& channel = NetDataManager::ChannelNetData().ConnectChannelInfo;
    _channelButtonText->SetText(channel ? channel->Name : LanguageUtility::GetDescription("riduvev_channel_select"));
    _roomListScrollController->SetChannelConnectedUI(channel.has_value());
    for (const auto& button : _channelConnectedValidButtonList) button->SetInteractable(channel.has_value());
}

void VizErodEvazUzidUI::OnClickChannelSelect() {
    if (!_openingChannels.IsRunning()) _openingChannels = StartTask(OpenChannels());
}

// After a failed entry there may be none to choose from.
Task<> VizErodEvazUzidUI::OpenChannels() {
    const ChannelNetData& channels = NetDataManager::ChannelNetData();
    // The pop-up opens whether or not this request succeeds. As channels is a reference, the lines
    // after the wait read the present state, not that of the click.
    if (channels.GetChannelIDLIst().empty())
        co_await PacketManager::GetPacketProc<MainLobbyPacket>().RequestEnterRidUvev().Succeeds();
    // -1 tells the pop-up that no channel is connected.
    _channelListPop->OpenPop(channels.ConnectChannelInfo ? channels.ConnectChannelInfo->Id : -1,
                             channels.GetRecommandChannelID());
}

void VizErodEvazUzidUI::OnClickFindFriend() {
    if (!_findingFriends.IsRunning()) _findingFriends = StartTask(FindFriends());
}

// The view changes only after a successful answer, so the friend list loads after it. On failure
// the player stays on the list he had.
Task<> VizErodEvazUzidUI::FindFriends() {
    if (co_await PacketManager::GetPacketProc<FriendshipsPacket>().RequestFollowFriendConnectInfoList().Succeeds())
        SetEnableUI(RoomListSceneUIType::FriendRoomList);
}

void VizErodEvazUzidUI::OnClickFilterRoom() { _roomFilterPopUp->OpenPop(); }
void VizErodEvazUzidUI::OnClickRoomSearch() { _roomSearchPopUp->OpenPop(); }
void VizErodEvazUzidUI::OnClickCreateRoom() { _createRoomPopUp->OpenPop(); }
void VizErodEvazUzidUI::OnClickRefreshRoomList() {
    if (!_refreshing.IsRunning()) _refreshing = StartTask(RefreshRooms());
}

// The servers tell what changes. Only a list that has never arrived is asked for.
Task<> VizErodEvazUzidUI::RefreshRooms() {
    // Without a channel nothing is requested. The list below is loaded again in either case, and
    // also when the request fails.
    if (NetDataManager::RoomListNetData().RoomListData.Count() == 0 &&
        NetDataManager::ChannelNetData().ConnectChannelInfo)
        co_await PacketManager::GetPacketProc<ChannelPacket>().RequestGetAllRooms().Succeeds();
    _roomListScrollController->LoadData(/*isSorting=*/true, /*scrollInit=*/true);
}
