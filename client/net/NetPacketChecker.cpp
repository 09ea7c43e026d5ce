#include "client/net/NetPacketChecker.h"

NetPacketChecker& NetPacketChecker::Instance() {
    static NetPacketChecker instance;
    return instance;
}

void NetPacketChecker::StartCheckTimeout() {} // no request can be sent yet, so none can time out
