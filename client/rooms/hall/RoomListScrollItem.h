/*
 * Declares the cell that shows a room. It is given two ids, its own room through UpdateContent and
 * the selected one through SelectContent, and draws itself unfolded while they are equal.
 */
#pragma once

#include "client/ui/lists/TableViewCell.h"
#include "protocol/Room.h"

class Image;
class RoomListScrollController;
class RoomListUserInfoUI;
class Sprite;
class TextLabel;

// A room in the list. A touch unfolds it, and shows who dances there and what.
class RoomListScrollItem : public TableViewCell<int> {
    COMPONENT(RoomListScrollItem, TableViewCell<int>)
public:
    void UpdateContent(int roomID) override;
    void SelectContent(int roomID) override;
    void RefreshContent() override; // when something has changed there
    // Comparing ids rather than keeping a flag means that a cell which is given another room is
    // right at once.
    bool IsSelect() const { return _currentRoomID == _selectRoomID; }

private:
    void OnClickRoomInfo();
    void OnClickJoinRoom();
    void ShowDancers(const Messages::RoomSimpleInfo& room);
    // Called for the selected row alone, after the rest has been drawn.
    void ShowDetail(const Messages::RoomSimpleInfo& room);

    Ref<TextLabel> _roomNumberText, _roomTitleText;
    Ref<Image> _gameCategoryIcon, _roomStateImage;
    Shared<Sprite> _roomStateWaitSprite, _roomStatePlaySprite, _roomStateFullSprite;
    std::vector<Ref<Image>> _roomUserImage; // one for each place
    Shared<Sprite> _roomUserNoneSprite, _roomUserMaleSprite, _roomUserFeMaleSprite;
    Ref<SceneObject> _joinButtonDescription, _joinButtonLock;
    Ref<SceneObject> _detailUIGroup, _detailInfoGroup, _detailLockGroup;
    // May hold more entries than the room has dancers; those without one are disabled.
    std::vector<Ref<RoomListUserInfoUI>> _userInfoUIList;
    Ref<TextLabel> _playerInfoText, _observerInfoText, _gameCategoryInfoText, _difficultyInfoText, _bpmInfoText,
        _battleTypeInfoText;
    Ref<RoomListScrollController> _roomListScrollController;
    // The two start with different values, so a new cell counts as folded until it is given its
    // ids.
    int _currentRoomID = 0, _selectRoomID = -1;
};
