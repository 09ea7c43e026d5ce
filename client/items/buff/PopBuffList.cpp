/*
 * Shows the running buffs at once from what BuffNetData already holds, and again after the servers
 * have answered. ShowBuffs builds the rows from the current list on every call, which lets the
 * countdowns of the rows call it too.
 */
#include "client/items/buff/PopBuffList.h"

#include "client/items/buff/BuffNetData.h"
#include "client/items/buff/PopBuffList_BuffInfoItem.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerPacket.h"

DESCRIBE(PopBuffList, _buffInfoItemOrigin, _emptyObject)

Ref<PopBuffList> PopBuffList::CreatePop() { return CreateFrom<PopBuffList>("Popup/BuffList/PopBuffList"); }

void PopBuffList::OpenPop() {
    PopUpBase::OpenPop();
    ShowBuffs();
    StartTask(AskForNews());
}

// Some begin by the clock, for everybody.
Task<> PopBuffList::AskForNews() {
    // After a failed request the rows from the first drawing stay.
    if (co_await PacketManager::GetPacketProc<PlayerPacket>().RequestGetUserBuffInfo().Succeeds()) ShowBuffs();
}

void PopBuffList::ShowBuffs() {
    std::vector<BuffInfoData> active = NetDataManager::BuffNetData().ActiveBuffInfoList();
    _emptyObject->SetActive(active.empty());
    std::span items = _items.Take(_buffInfoItemOrigin, active.size());
    for (size_t i = 0; i < active.size(); ++i) items[i]->SetData(active[i]);
}
