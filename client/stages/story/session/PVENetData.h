#pragma once

#include "engine/task/Task.h"
#include "protocol/PveWaiting.h"

#include <optional>

// The single-player server of the stage that was prepared, and the connection to it. That lives for one game.
struct PVENetData {
    std::optional<Messages::PveConnectInfo> PveConnectInfo;

    void SetPVEConnectInfo(const Messages::PveConnectInfo& connectInfo) { PveConnectInfo = connectInfo; }
    Task<bool> PveConnectProcess(); // false: he has been told, unless nothing was prepared
    void PveDisConnectProcess();
    void SetEncryptKey(const std::string& encryptKey); // for the game that begins
    void Clear() { *this = {}; }

private:
    bool CanGoOn() const;

    std::optional<Messages::PveConnectInfo> _connectedTo; // none once a game has begun there: the next one begins anew
};
