#pragma once

#include "engine/task/Task.h"
#include "protocol/PacketHeader.h"

// The player sees the number when a login fails.
enum class LoginErrorType {
    None = 0,
    GateAuth = 1,
    GateAuthCheck = 2,
    ValidateWaitQueueTicket = 3,
    GetData = 4,
    SetPlayerOptions = 5,
    UnregisterUserCancel = 6,
    PushService = 7,
    SocialNet = 8,
    ServerList = 10,
    LoginFail = 11,
    BundleError = 12,
    PacketError = 13, // anything else that a server says or doesn't say
    PreferenceData = 14
};

// Ends the login and offers to start over.
struct LoginError {
    LoginErrorType type;
};

namespace LoginRequest {

// Sends a request and gives the result of its answer. A LoginError when the login can't go on with it, or when there
// is none.
Task<int> Ask(PacketHeader message, std::function<void()> request);

} // namespace LoginRequest
