#pragma once

#include "engine/core/OrderedMap.h"
#include "protocol/Room.h"

#include <unordered_set>

// The rooms of the channel. Only its service changes them; whoever has drawn a room again takes it off the
// UpdateRoomList.
struct RoomListNetData {
    OrderedMap<int, Messages::RoomSimpleInfo> RoomListData; // by their ids, which players see as their numbers
    std::unordered_set<int> UpdateRoomList;                 // changed since they were last drawn
    std::vector<GameCategory> FilterGameCategoryList;       // what the player wants to see

    void Clear() { *this = {.FilterGameCategoryList = std::move(FilterGameCategoryList)}; }
    void ClearRoomInfo() { Clear(); }
    void AddRoomInfo(const Messages::RoomSimpleInfo& room); // one that is there stays as it is
    void ChangeRoomSimpleOptions(int roomID, const Messages::RoomSimpleOptions& options);
    void ChangeRoomChannelState(int roomID, ChannelRoomState channelRoomState);
    void AddRoomDancer(int roomID, const Messages::RoomUserSimple& dancer);
    void RemoveRoomDancer(int roomID, int64_t userSeq);
    void ChangeObserverCount(int roomID, int observerCount);
    void RemoveRoomInfo(int roomID);

    const Messages::RoomSimpleInfo* GetRoomInfo(int roomID) const { return RoomListData.Find(roomID); }
    bool IsUpdateRoom(int roomID) const { return UpdateRoomList.contains(roomID); }
    void UpdatedRoomInfo(int roomID) { UpdateRoomList.erase(roomID); }
    void UpdateRoomClear() { UpdateRoomList.clear(); }

    // Those of the categories, the waiting ones first; unsorted as they came.
    std::vector<int> GetRoomIDList(bool isSorting, const std::vector<GameCategory>& gameCategoryList) const;
    void InitializeFilterInfo(); // to all that there are

private:
    Messages::RoomSimpleInfo* Change(int roomID); // none when it isn't there
};
