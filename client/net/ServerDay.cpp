#include "client/net/ServerDay.h"

#include "client/net/NetDataManager.h"

Task<> ServerDay::Next() {
    auto today = [] { return NetDataManager::ServerTime().AddSeconds(-1).Date(); }; // theirs may begin a little later
    co_await Wait::Until([today, shown = today()] { return today() != shown; });
}
