/*
 * Keeps the rooms of the channel together with the set of ids that have to be drawn again. A
 * change to a known room goes through Change, which finds the room and marks it in one step; a
 * change for an unknown id is dropped without a mark. Screens then ask for the ids, filtered and
 * sorted.
 */
#include "client/rooms/RoomListNetData.h"

#include "client/rhythm/GameModeResourceUtility.h"

using namespace Messages;

// A room that is already known is marked all the same, so it is drawn again.
void RoomListNetData::AddRoomInfo(const RoomSimpleInfo& room) {
    if (!RoomListData.Contains(room.RoomId)) RoomListData[room.RoomId] = room;
    UpdateRoomList.insert(room.RoomId);
}

// The pointer leads into RoomListData itself, so what the caller writes through it is stored at
// once.
RoomSimpleInfo* RoomListNetData::Change(int roomID) {
    RoomSimpleInfo* room = RoomListData.Find(roomID);
    if (room) UpdateRoomList.insert(roomID);
    return room;
}

void RoomListNetData::ChangeRoomSimpleOptions(int roomID, const RoomSimpleOptions& options) {
    if (RoomSimpleInfo* room = Change(roomID)) room->SettingsInfo = options;
}
void RoomListNetData::ChangeRoomChannelState(int roomID, ChannelRoomState channelRoomState) {
    if (RoomSimpleInfo* room = Change(roomID)) room->ChannelRoomState = channelRoomState;
}
void RoomListNetData::AddRoomDancer(int roomID, const RoomUserSimple& dancer) {
    if (RoomSimpleInfo* room = Change(roomID)) room->Dancers.push_back(dancer);
}
void RoomListNetData::RemoveRoomDancer(int roomID, int64_t userSeq) {
    RoomSimpleInfo* room = Change(roomID);
    if (!room) return;
    auto dancer =
        std::ranges::find(room->Dancers, userSeq, [](const RoomUserSimple& user) { return user.UserInfo.UserSeq; });
    // For a dancer who isn't in the room the search gives end(), which must not be passed to
    // erase.
    if (dancer != room->Dancers.end()) room->Dancers.erase(dancer);
}
void RoomListNetData::ChangeObserverCount(int roomID, int observerCount) {
    if (RoomSimpleInfo* room = Change(roomID)) room->ObserverCount = observerCount;
}

void RoomListNetData::RemoveRoomInfo(int roomID) {
    RoomListData.Remove(roomID);
    // Otherwise IsUpdateRoom would still say yes for a room that is gone.
    UpdateRoomList.erase(roomID);
}

std::vector<int> RoomListNetData::GetRoomIDList(bool isSorting,
                                                const std::vector<GameCategory>& gameCategoryList) const {
    std::vector<const RoomSimpleInfo*> rooms;
    for (const auto& [id, room] : RoomListData)
        if (std::ranges::find(gameCategoryList, room.SettingsInfo.Category) != gameCategoryList.end())
            rooms.push_back(&room);
    // Pairs compare by state first and by id within the same state: (0, 7) comes before (0, 9),
    // and both before (1, 2).
    if (isSorting)
        std::ranges::sort(rooms, {},
                          [](const RoomSimpleInfo* room) { return std::pair(room->ChannelRoomState, room->RoomId); });
    std::vector<int> ids;
    for (const RoomSimpleInfo* room : rooms) ids.push_back(room->RoomId);
    return ids;
}

void RoomListNetData::InitializeFilterInfo() {
    // Without this a second call would list the categories twice.
    FilterGameCategoryList.clear();
    for (const auto& category : GameModeResourceUtility::GameCategoryList())
        if (category->GameCategory != GameCategory::None) FilterGameCategoryList.push_back(category->GameCategory);
}
