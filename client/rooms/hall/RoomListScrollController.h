#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/lists/TableViewController.h"

// The rooms of the player's channel, by their ids. They come and go while he reads: what he sees keeps its place, and
// nothing moves while his finger is down.
class RoomListScrollController : public TableViewController<int>, public IPacketCallbackBase {
    COMPONENT(RoomListScrollController, TableViewController<int>)
    PACKET_CALLBACK(CHANNEL_MINOR::NTFCreateGameRoom, CHANNEL_MINOR::NTFEnterGameRoomDancer,
                    CHANNEL_MINOR::NTFEnterGameRoomObserver, CHANNEL_MINOR::NTFLeaveGameRoomDancer,
                    CHANNEL_MINOR::NTFLeaveGameRoomObserver, CHANNEL_MINOR::NTFKickGameRoomDancer,
                    CHANNEL_MINOR::NTFKickGameRoomObserver, CHANNEL_MINOR::NTFChangeGameRoomOption,
                    CHANNEL_MINOR::NTFGameRoomDancerToObserver, CHANNEL_MINOR::NTFGameRoomObserverToDancer,
                    CHANNEL_MINOR::NTFSetGameRoomDancerSlotState, CHANNEL_MINOR::NTFGameRoomRemoved,
                    CHANNEL_MINOR::NTFGameRoomPlayStart, CHANNEL_MINOR::NTFGameRoomPlayEnd)
public:
    void LoadData(bool isSorting, bool scrollInit); // sorted: those that wait for dancers come first
    void SetChannelConnectedUI(bool isConnectedChannel);

    int SelectRoomID() const { return _selectRoomID; } // the one that is unfolded
    void SelectRoomInfo(int selectRoomID);
    void UnfoldRoom(int roomID); // the same for a touch: all of the row comes into sight

    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    void Update() override;
    float CellHeightAtIndex(int index) override;
    void OnScroll_BeginDrag(PointerEventData&) override { _isDragging = true; }
    void OnScroll_EndDrag(PointerEventData&) override { _isDragging = false; }

private:
    static constexpr int Nothing = -1;

    void OnChangeScroll();
    void UpdateScrollDestroyCell();
    void FollowStore();
    void ShowEmptyUI();
    Task<> WaitForNextPull();

    float _baseheight = 100, _selectBaseheight = 305;
    Ref<SceneObject> _emptyUIGroup, _notFoundUIGroup, _notConnectedChannelUIGroup;
    bool _isWait = false; // after a pull
    int _selectRoomID = Nothing;
    bool _isDragging = false, _isOutdated = false;
};
