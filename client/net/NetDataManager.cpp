/*
 * Derives the servers' present time from the last one set plus the local uptime passed since.
 */
#include "client/net/NetDataManager.h"

#include "engine/core/Clock.h"

static DateTime serverTime;
static double updateServerTime = 0;

DateTime NetDataManager::ServerTime() { return serverTime.AddSeconds(Clock::Uptime() - updateServerTime); }

void NetDataManager::SetServerTime(DateTime time) {
    serverTime = time;
    updateServerTime = Clock::Uptime();
}
