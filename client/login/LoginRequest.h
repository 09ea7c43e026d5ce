#pragma once

#include "client/net/PendingRequest.h"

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
    std::string reason = {}; // for the player, if anybody knows it
};

namespace LoginRequest {

// The refusals of a request that have an error of their own; any other is a PacketError.
struct Refusals {
    LoginErrorType error = LoginErrorType::PacketError;
    std::vector<int> results;
};

Task<RequestResult> Answer(PendingRequest request); // a LoginError when there is none
[[noreturn]] void Fail(const RequestResult& refusal, const Refusals& known = {});
Task<> Succeed(PendingRequest request, Refusals known = {}); // a LoginError for all but a success

} // namespace LoginRequest
