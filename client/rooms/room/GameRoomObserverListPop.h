#pragma once

#include "client/ui/PopUpBase.h"
#include "client/ui/lists/TableViewController.h"

// The observers by their numbers; a row shows what the room now knows of one.
class GameRoomObserverList : public TableViewController<int64_t> {
    COMPONENT(GameRoomObserverList, TableViewController<int64_t>)
};

// Who watches a room. The master can send them away, and a dancer can join them.
class GameRoomObserverListPop : public PopUpBase {
    COMPONENT(GameRoomObserverListPop, PopUpBase)
public:
    bool IsOpen() const { return _isOpen; }
    void OpenPop();
    void RefreshUI(); // as the room now is; nothing while it is closed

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
