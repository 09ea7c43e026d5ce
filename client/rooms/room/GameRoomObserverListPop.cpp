#include "client/rooms/room/GameRoomObserverListPop.h"

#include "client/net/PacketManager.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/rooms/GameRoomUtility.h"
#include "client/social/voice/VoiceChatManager.h"

DESCRIBE(GameRoomObserverList)
DESCRIBE(GameRoomObserverListPop, _observerList, _emptyobserverTextobject, _observerJoinButtonObject,
         _confirmButtonObject, _cancelButtonObject, OnClickJoinObserver)

void GameRoomObserverListPop::OpenPop(bool isMaster, bool isPlayer, GameCategory gameCategory,
                                      const ObserverList& observerList) {
    if (_isOpen) return;
    _isOpen = true;
    PopUpBase::OpenPop();
    VoiceChatManager::Instance().OnMuteChangeEvent.Add(this, &GameRoomObserverListPop::VoiceChatMuteCallback);
    RefreshUI(isMaster, isPlayer, gameCategory, observerList);
}

void GameRoomObserverListPop::RefreshUI(bool, bool isPlayer, GameCategory gameCategory,
                                        const ObserverList& observerList) {
    if (!_isOpen) return;
    _confirmButtonObject->SetActive(!isPlayer);
    _cancelButtonObject->SetActive(isPlayer);
    _observerJoinButtonObject->SetActive(isPlayer && !GameRoomUtility::IsCoupleParty(gameCategory));
    _emptyobserverTextobject->SetActive(observerList.Count() == 0);
    std::vector<int64_t> users;
    for (const auto& [userSeq, observer] : observerList) users.push_back(userSeq);
    _observerList->LoadData(std::move(users));
}

void GameRoomObserverListPop::UpdateObserverUI(int64_t userSeq) {
    if (_isOpen) _observerList->RefreshContent(userSeq);
}

void GameRoomObserverListPop::ClosePop() {
    if (!_isOpen) return;
    _isOpen = false;
    VoiceChatManager::Instance().OnMuteChangeEvent.Remove(this, &GameRoomObserverListPop::VoiceChatMuteCallback);
    PopUpBase::ClosePop();
}

void GameRoomObserverListPop::OnClickJoinObserver() {
    ClosePop();
    PacketManager::GetPacketProc<GameRoomPacket>().RequestGameRoomDancerToObserver();
}

void GameRoomObserverListPop::VoiceChatMuteCallback(std::string, std::string, bool) {
    for (int64_t userSeq : _observerList->TableData()) UpdateObserverUI(userSeq);
}
