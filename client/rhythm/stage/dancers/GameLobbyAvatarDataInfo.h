#pragma once

#include "client/player/UserInfo.h"

// Who takes part in a game, as one of its dancers.
struct GameLobbyAvatarDataInfo {
    int slotIndex = 0; // from 1 on
    ::TeamColor TeamColor{};
    bool isRoomMaster = false, isNpc = false;
    UserInfo userData;
};
