#include "client/login/LoginRequest.h"

#include "client/net/IPacketCallbackBase.h"
#include "client/net/NetworkUtility.h"
#include "protocol/PacketHeaderTable.h"

namespace {

// With which results the login goes on, and which others have an error of their own.
struct Expected {
    PacketHeader message;
    std::vector<int> goOn = {0}; // empty: with any
    std::vector<int> known = {};
    LoginErrorType error = LoginErrorType::PacketError;
};

Expected ExpectedOf(PacketHeader message) {
    using enum LoginErrorType;
    static const std::vector<Expected> special = {
        {ACCOUNT_MINOR::GateAuthCheck, {0, 1, 4}, {2, 3, 5}, GateAuthCheck},
        {ACCOUNT_MINOR::GateAuth, {0}, {1, 2}, GateAuth},
        {GATEWAY_MINOR::ValidateWaitQueueTicket, {0, 3}, {1, 2}, ValidateWaitQueueTicket},
        {AVATAR_MINOR::CurrentInfo, {0, 2}},
        {FRONTEND_MINOR::ConnectSession, {}},
        {MAILBOX_MINOR::ConnectSession, {}},
        {PLAYER_MINOR::GetData, {0}, {1, 2, 3}, GetData},
        {PLAYER_MINOR::SetPlayerOptions, {0}, {1}, SetPlayerOptions},
        {FAM_MINOR::FamUserInfo, {}},
    };
    auto found = std::ranges::find(special, message, &Expected::message);
    return found == special.end() ? Expected{message} : *found;
}

bool Contains(const std::vector<int>& results, int result) {
    return std::ranges::find(results, result) != results.end();
}

// Nothing would be sent, and nobody told, without it.
bool HasServer(PacketHeader message) {
    const PacketHeaderData* request = PacketHeaderTable::GetHeaderData(*PacketHeaderTable::GetReqType(message));
    return NetworkUtility::IsConnectedService(request->ServiceType, request->Protocol());
}

// Listens as long as it lives.
class Answer final : public Object, public IPacketCallbackBase {
public:
    explicit Answer(PacketHeader message) : _message(message) { AddPacketBaseCallback(); }
    ~Answer() override { RemovePacketBaseCallback(); }
    std::vector<PacketHeader> WantedPackets() const override { return {_message}; }
    void PacketResultCallback(PacketHeader, int result) override { _result = result; }
    void PacketErrorCallback(PacketHeader, const std::string&) override { _isLost = true; }

    bool IsDecided() const { return _result || _isLost; }
    std::optional<int> Result() const { return _result; }

private:
    PacketHeader _message;
    std::optional<int> _result;
    bool _isLost = false; // there will be none
};

} // namespace

Task<int> LoginRequest::Ask(PacketHeader message, std::function<void()> request) {
    if (!HasServer(message)) throw LoginError{LoginErrorType::PacketError};
    Answer answer(message);
    request();
    co_await Wait::Until([&answer] { return answer.IsDecided(); });
    if (!answer.Result()) throw LoginError{LoginErrorType::PacketError};

    const int result = *answer.Result();
    const Expected expected = ExpectedOf(message);
    if (expected.goOn.empty() || Contains(expected.goOn, result)) co_return result;
    throw LoginError{Contains(expected.known, result) ? expected.error : LoginErrorType::PacketError};
}
