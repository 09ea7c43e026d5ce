/*
 * Shows the buff button as long as BuffNetData has a running buff. Waking, the event of
 * BuffNetData, a successful answer and a repeated check all lead to UpdateUI_BuffIcon, which alone
 * decides.
 */
#include "client/items/buff/StatusBarBuffInfoUI.h"

#include "client/items/buff/BuffNetData.h"
#include "client/items/buff/PopBuffList.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerPacket.h"
#include "engine/tween/Tween.h"

DESCRIBE(StatusBarBuffInfoUI, _buffButtonGroup, OnClickBuffList)

void StatusBarBuffInfoUI::Wake() {
    PacketCallbackBase::Wake();
    NetDataManager::BuffNetData().Event_ActiveBuffIcon = {this, &StatusBarBuffInfoUI::UpdateUI_BuffIcon};
    UpdateUI_BuffIcon();
}

void StatusBarBuffInfoUI::SetBuffInfo() { PacketManager::GetPacketProc<PlayerPacket>().RequestGetUserBuffInfo(); }

void StatusBarBuffInfoUI::PacketResultCallback(PacketHeader, int result) {
    if (Succeeded(result)) UpdateUI_BuffIcon();
}

void StatusBarBuffInfoUI::PacketErrorCallback(PacketHeader header, const std::string& errorMsg) {
    NetworkUtility::RecvPacketError(header, errorMsg);
}

void StatusBarBuffInfoUI::UpdateUI_BuffIcon() {
    bool isActive = NetDataManager::BuffNetData().IsActiveBuff();
    _buffButtonGroup->SetActive(isActive);
    // Several callers come here, so the pending check is dropped first; otherwise each call would
    // start a chain of its own. Without a running buff the chain ends until another caller comes.
    _nextCheck.Cancel();
    if (isActive)
        _nextCheck = Tween::DelayedCall(this, 1, &StatusBarBuffInfoUI::UpdateUI_BuffIcon, /*isRealTime=*/true);
}

void StatusBarBuffInfoUI::OnClickBuffList() {
    // The last buff may have run out since the latest check; then the button goes away instead of
    // opening an empty list.
    if (!NetDataManager::BuffNetData().IsActiveBuff()) return UpdateUI_BuffIcon();
    if (Ref<PopBuffList> popup = PopBuffList::CreatePop()) popup->OpenPop();
}
