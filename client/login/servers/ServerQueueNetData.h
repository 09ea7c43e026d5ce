#pragma once

#include "engine/core/DateTime.h"

// The player's place in the queue before full servers.
struct ServerQueueNetData {
    std::string WaitQueueTicket;
    int64_t StartWaitCount = 0, CurrentWaitCount = 0; // players ahead
    DateTime ExpiryTime;                              // of the ticket
    bool QueueComplete = false;

    void Clear() { *this = {}; }
};
