#pragma once

#include "client/ui/PopUpBase.h"
#include "client/ui/lists/TableViewController.h"
#include "engine/core/OrderedMap.h"
#include "protocol/Room.h"

// The observers by their numbers; a row shows what the room now knows of one.
class GameRoomObserverList : public TableViewController<int64_t> {
    COMPONENT(GameRoomObserverList, TableViewController<int64_t>)
};

// Who watches a room. The master can send them away, and a dancer can join them.
class GameRoomObserverListPop : public PopUpBase {
    COMPONENT(GameRoomObserverListPop, PopUpBase)
public:
    using ObserverList = OrderedMap<int64_t, Messages::RoomUserObserver>;

    bool IsOpen() const { return _isOpen; }
    void OpenPop(bool isMaster, bool isPlayer, GameCategory gameCategory, const ObserverList& observerList);
    // What an open list shows; a closed one stays as it is.
    void RefreshUI(bool isMaster, bool isPlayer, GameCategory gameCategory, const ObserverList& observerList);
    void UpdateObserverUI(int64_t userSeq);

protected:
    void ClosePop() override;

private:
    void VoiceChatMuteCallback(std::string accountName, std::string channel, bool value);
    void OnClickJoinObserver();

    Ref<GameRoomObserverList> _observerList;
    Ref<SceneObject> _emptyobserverTextobject, _observerJoinButtonObject;
    Ref<SceneObject> _confirmButtonObject, _cancelButtonObject; // closes it for an observer, and for a dancer
    bool _isOpen = false;
};
