#include "client/net/NetDataManager.h"

// The phone's date rather than the game's clock, which stands still in the background.
static DateTime serverTime, updateServerTime = DateTime::UtcNow();

PlayerInfo& NetDataManager::PlayerData() {
    static PlayerInfo player;
    return player;
}

DateTime NetDataManager::ServerTime() { return serverTime + (DateTime::UtcNow() - updateServerTime); }

void NetDataManager::SetServerTime(DateTime time) {
    serverTime = time;
    updateServerTime = DateTime::UtcNow();
}
