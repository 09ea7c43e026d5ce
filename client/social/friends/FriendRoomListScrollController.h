#pragma once

#include "client/ui/lists/TableViewController.h"

class Image;
class Selectable;
class TextLabel;
class UserProfileUI;

// A friend who is in the dance hall, by his number.
class FriendRoomListScrollItem : public TableViewCell<int64_t> {
    COMPONENT(FriendRoomListScrollItem, TableViewCell<int64_t>)
public:
    void UpdateContent(int64_t friendUserID) override;
    void RefreshContent() override { UpdateContent(_currentFriendUSerID); }

private:
    void OnClickFriendJoin();

    Ref<Image> _gradeImage;
    Ref<TextLabel> _nickNameText;
    Ref<UserProfileUI> _userProfileUI;
    Ref<SceneObject> _onObject, _offObject; // in a room, or beside them
    Ref<TextLabel> _stateText, _channelText;
    Ref<Selectable> _joinButton;
    int64_t _currentFriendUSerID = 0;
};

// The player's friends who are in the dance hall. Before it is loaded, the room list asks where they are.
class FriendRoomListScrollController : public TableViewController<int64_t> {
    COMPONENT(FriendRoomListScrollController, TableViewController<int64_t>)
public:
    void LoadData();

private:
    Ref<SceneObject> _emptyUIGroup;
};
