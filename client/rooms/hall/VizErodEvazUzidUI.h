#pragma once

#include "client/base/CommonBehaviour.h"

class ChannelListPopUp;
class CreateRoomPopUp;
class FriendRoomListScrollController;
class RoomFilterPopUp;
class RoomListScrollController;
class RoomSearchPopUp;
class Selectable;
class TextLabel;

enum class RoomListSceneUIType : int { None, RoomList, FriendRoomList };

// What the player sees of the dance hall: the rooms of his channel, or the friends who dance somewhere, and the buttons
// that lead on.
class VizErodEvazUzidUI : public CommonBehaviour {
    COMPONENT(VizErodEvazUzidUI, CommonBehaviour)
public:
    void Initialize();
    void SetEnableUI(RoomListSceneUIType uiType);

private:
    void OnClickChannelSelect();
    void OnClickRoomList() { SetEnableUI(RoomListSceneUIType::RoomList); }
    void OnClickFindFriend();
    void OnClickFilterRoom();
    void OnClickRoomSearch();
    void OnClickCreateRoom();
    void OnClickRefreshRoomList();
    Task<> OpenChannels();
    Task<> FindFriends();
    Task<> RefreshRooms();

    Ref<SceneObject> _titleUIGroup, _friendtitleUIGroup;
    Ref<TextLabel> _channelButtonText;
    std::vector<Ref<Selectable>> _channelConnectedValidButtonList; // those that need a channel
    Ref<RoomListScrollController> _roomListScrollController;
    Ref<FriendRoomListScrollController> _friendroomListScrollController;
    Ref<SceneObject> _roomListUIGroup, _friendRoomListUIGroup;
    Ref<SceneObject> _roomListButtonObject, _friendRoomListButtonObject; // each leads to the other list
    Ref<ChannelListPopUp> _channelListPop;
    Ref<CreateRoomPopUp> _createRoomPopUp;
    Ref<RoomFilterPopUp> _roomFilterPopUp;
    Ref<RoomSearchPopUp> _roomSearchPopUp;
    Ref<RectTransform> _tutorial_createRoombtnObject;

    TaskHandle _openingChannels, _findingFriends, _refreshing;
};
