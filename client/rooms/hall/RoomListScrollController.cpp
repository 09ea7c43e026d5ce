/*
 * Keeps a list of room ids in step with the store while packets come in. Changes within a room
 * refresh the cells at once; a room that is created, removed or given other options just marks the
 * list as outdated, and FollowStore merges the difference in when no finger touches the screen.
 * LoadData takes the list from the store anew, on request or when the player pulls beyond an end.
 * The unfolded room is remembered by id, so it stays the same one when rows move.
 */
#include "client/rooms/hall/RoomListScrollController.h"

#include "client/net/NetDataManager.h"
#include "client/rooms/RoomListNetData.h"
#include "engine/input/Input.h"
#include "engine/tween/Tween.h"
#include "engine/ui/ScrollView.h"

#include <unordered_set>

DESCRIBE(RoomListScrollController, _baseheight, _selectBaseheight, _emptyUIGroup, _notFoundUIGroup,
         _notConnectedChannelUIGroup, OnChangeScroll)

static RoomListNetData& Rooms() { return NetDataManager::RoomListNetData(); }

void RoomListScrollController::OnEnabled() {
    TableViewController::OnEnabled();
    AddPacketBaseCallback();
}

void RoomListScrollController::OnDisabled() {
    TableViewController::OnDisabled();
    RemovePacketBaseCallback();
    // If _isWait stayed set, no later pull would be answered, since nothing else would reset it.
    _isWait = _isDragging = false; // the task that waits ends here, too
}

float RoomListScrollController::CellHeightAtIndex(int index) {
    return _tableData[index] == _selectRoomID ? _selectBaseheight : _baseheight;
}

void RoomListScrollController::LoadData(bool isSorting, bool scrollInit) {
    if (scrollInit) ResetScrollPosition();
    _isOutdated = false;
    _tableData = Rooms().GetRoomIDList(isSorting, Rooms().FilterGameCategoryList);
    ShowEmptyUI();
    // A list that starts from the top has all its rows folded; otherwise the unfolded room stays
    // as it was.
    SelectRoomInfo(scrollInit ? Nothing : _selectRoomID);
}

void RoomListScrollController::ShowEmptyUI() {
    // Without a channel neither of the two hints below is shown, as that state has a group of its
    // own.
    const bool isEmpty = _tableData.empty() && !_notConnectedChannelUIGroup->IsActiveSelf();
    const bool hasOthers = Rooms().RoomListData.Count() > 0; // which the player has filtered out
    CachedScrollRect().Content()->GetObject().SetActive(!_tableData.empty());
    _emptyUIGroup->SetActive(isEmpty && !hasOthers);
    _notFoundUIGroup->SetActive(isEmpty && hasOthers);
}

void RoomListScrollController::SetChannelConnectedUI(bool isConnectedChannel) {
    _notConnectedChannelUIGroup->SetActive(!isConnectedChannel);
    // ShowEmptyUI reads the state from the group that was just switched, so it has to come second.
    ShowEmptyUI();
}

void RoomListScrollController::SelectRoomInfo(int selectRoomID) {
    _selectRoomID = selectRoomID;
    SelectContent(selectRoomID);
    UpdateContents();
}

void RoomListScrollController::UnfoldRoom(int roomID) {
    SelectRoomInfo(roomID);
    const auto row = std::ranges::find(_tableData, roomID);
    if (row == _tableData.end()) return;
    // The room is selected by now, so CellHeightAtIndex already answers with the unfolded height.
    const float way = WayToSee(static_cast<int>(row - _tableData.begin()));
    // The tween gives the whole way gone so far, but MoveContent gets the step since the last
    // call: values of 30, 70 and 90 become moves of 30, 40 and 20.
    const auto move = [this, gone = 0.0f](float now) mutable { MoveContent(now - std::exchange(gone, now)); };
    if (way != 0) Tween::Value(this, {0, way}, 0.2f, move, {.ease = TweenEaseType::easeOutCubic});
}

void RoomListScrollController::PacketResultCallback(PacketHeader header, int result) {
    if (!Succeeded(result)) return;
    if (header == CHANNEL_MINOR::NTFCreateGameRoom || header == CHANNEL_MINOR::NTFGameRoomRemoved ||
        header == CHANNEL_MINOR::NTFChangeGameRoomOption) // it may dance what isn't looked for
        _isOutdated = true;
    else
        RefreshContentList();
    // Has to stay behind the refresh: a cell's RefreshContent asks the store whether its room has
    // changed.
    Rooms().UpdateRoomClear();
    // With a finger down the mark stays, and Update catches up after it is lifted.
    if (_isOutdated && Input::Touches().empty()) FollowStore();
}

void RoomListScrollController::Update() {
    TableViewController::Update();
    if (_isOutdated && Input::Touches().empty()) FollowStore();
}

// The rooms that are shown keep their order, and new ones follow in that of the store.
void RoomListScrollController::FollowStore() {
    _isOutdated = false;
    std::vector<int> listed = Rooms().GetRoomIDList(/*isSorting=*/false, Rooms().FilterGameCategoryList);
    const std::unordered_set<int> there(listed.begin(), listed.end());
    const std::unordered_set<int> shown(_tableData.begin(), _tableData.end());
    // If 9, 3, 7 are shown and the store lists 3, 9, 12, then 9 and 3 are kept in that order, 7
    // drops out and 12 is added: 9, 3, 12.
    std::vector<int> rooms;
    rooms.reserve(listed.size());
    std::ranges::copy_if(_tableData, std::back_inserter(rooms), [&](int room) { return there.contains(room); });
    std::ranges::copy_if(listed, std::back_inserter(rooms), [&](int room) { return !shown.contains(room); });
    LoadDataInPlace(std::move(rooms));
    ShowEmptyUI();
}

// ---- Pulling the list over one of its ends brings it up to date

void RoomListScrollController::OnChangeScroll() {
    const float position = CachedScrollRect().VerticalNormalizedPosition();
    // Within the content the position runs from 0 to 1; beyond that the list is being pulled over
    // an end.
    const bool isBeyondEnd = position > 1 || position < 0;
    // A list that swings past its end after the finger has let go doesn't count as a pull, and
    // _isWait holds back the next one for a second.
    if (_isDragging && isBeyondEnd && !_isWait) UpdateScrollDestroyCell();
}

void RoomListScrollController::UpdateScrollDestroyCell() {
    DestroyCell();
    LoadData(/*isSorting=*/false, /*scrollInit=*/false);
    _isWait = true;
    StartTask(WaitForNextPull());
}

Task<> RoomListScrollController::WaitForNextPull() {
    co_await Wait::Seconds(1);
    _isWait = false;
}
