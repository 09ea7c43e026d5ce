/*
 * Gives the servers' date one second late, so 00:00:00 still counts as yesterday, and waits for it
 * to change.
 */
#include "client/net/ServerDay.h"

#include "client/net/NetDataManager.h"

DateTime ServerDay::Today() { return NetDataManager::ServerTime().AddSeconds(-1).Date(); }

Task<> ServerDay::Next() {
    co_await Wait::Until([shown = Today()] { return Today() != shown; });
}
