/*
 * Shows the room's observers in a popup that can be redrawn from the room's data while it is open.
 * Opening subscribes to changes of voice mute and closing unsubscribes, and _isOpen keeps the two
 * in pairs. RefreshUI reads the room anew each time and gives the list nothing but user numbers.
 */
#include "client/rooms/room/GameRoomObserverListPop.h"

#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/social/voice/VoiceChatManager.h"
#include "protocol/GameCategories.h"

DESCRIBE(GameRoomObserverList)
DESCRIBE(GameRoomObserverListPop, _observerList, _emptyobserverTextobject, _observerJoinButtonObject,
         _confirmButtonObject, _cancelButtonObject, OnClickJoinObserver)

void GameRoomObserverListPop::OpenPop() {
    // A second opening without a closing between would add the mute callback twice.
    if (_isOpen) return;
    // Has to be set before RefreshUI is called below, which returns at once while this is false.
    _isOpen = true;
    PopUpBase::OpenPop();
    VoiceChatManager::Instance().OnMuteChangeEvent.Add(this, &GameRoomObserverListPop::VoiceChatMuteCallback);
    RefreshUI();
}

void GameRoomObserverListPop::RefreshUI() {
    if (!_isOpen) return;
    const GameRoomNetData& room = NetDataManager::GameRoomNetData();
    _confirmButtonObject->SetActive(!room.IsPlayer());
    _cancelButtonObject->SetActive(room.IsPlayer());
    // Changing over to watching is offered to dancers only, and not in a couple party.
    _observerJoinButtonObject->SetActive(room.IsPlayer() && !TraitsOf(room.RoomSimpleOptions.Category).IsCoupleParty);
    std::vector<int64_t> users;
    for (const auto& [userSeq, observer] : room.ObserverUserData) users.push_back(userSeq);
    _emptyobserverTextobject->SetActive(users.empty());
    _observerList->LoadData(std::move(users));
}

void GameRoomObserverListPop::ClosePop() {
    if (!_isOpen) return;
    _isOpen = false;
    VoiceChatManager::Instance().OnMuteChangeEvent.Remove(this, &GameRoomObserverListPop::VoiceChatMuteCallback);
    PopUpBase::ClosePop();
}

void GameRoomObserverListPop::OnClickJoinObserver() {
    // The popup is closed without waiting for the server's answer to the request.
    ClosePop();
    PacketManager::GetPacketProc<GameRoomPacket>().RequestGameRoomDancerToObserver();
}

void GameRoomObserverListPop::VoiceChatMuteCallback(std::string, std::string, bool) {
    // The arguments aren't used: the shown rows are all refreshed in place, without loading the
    // list anew.
    for (int64_t userSeq : _observerList->TableData()) _observerList->RefreshContent(userSeq);
}
