/*
 * Connects to the prepared server and decides whether an open connection can be used again.
 * `_connectedTo` carries that decision: it is set before connecting and emptied by a failure, a
 * disconnect or a new key. PveConnectProcess must therefore run before each game.
 */
#include "client/stages/story/session/PVENetData.h"

#include "client/app/scenes/LoadingBlock.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/AccountInfoNetData.h"
#include "client/ui/messages/MessageBoxUtility.h"

// Whether the connection that is there leads to the prepared server, and still has the key with which a game begins.
bool PVENetData::CanGoOn() const {
    // The caller must have checked PveConnectInfo, which is read here unasked.
    return _connectedTo && _connectedTo->Host == PveConnectInfo->Host && _connectedTo->Port == PveConnectInfo->Port;
}

Task<bool> PVENetData::PveConnectProcess() {
    if (!PveConnectInfo) co_return false;
    const LoadingBlock block;
    if (!CanGoOn()) PveDisConnectProcess();
    _connectedTo = PveConnectInfo;
    NetworkUtility::AddService(NetServiceType::Pve, ProtocolType::Tcp, PveConnectInfo->Host, PveConnectInfo->Port,
                               NetDataManager::AccountInfoNetData().TCPDefaultEncryptKey);
    const auto connection = co_await NetworkUtility::Connect(NetServiceType::Pve);
    if (connection.IsConnected) co_return true;
    // Forgets the failed attempt, so that the next one starts with a new service.
    PveDisConnectProcess();
    MessageBoxUtility::MessageBoxConfirm(connection.ErrorMsg);
    co_return false;
}

void PVENetData::PveDisConnectProcess() {
    _connectedTo.reset();
    NetworkUtility::RemoveAndDisConnectService(NetServiceType::Pve, ProtocolType::Tcp);
}

void PVENetData::SetEncryptKey(const std::string& encryptKey) {
    // The key no longer fits a new start, so CanGoOn becomes false even for the same host and
    // port.
    _connectedTo.reset();
    NetworkUtility::SetEncryptKey(NetServiceType::Pve, encryptKey);
}
