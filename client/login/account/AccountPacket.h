#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Session.h"

enum class LanguageType : uint8_t;

// Signing in at the gate.
class AccountPacket : public BasePacket {
public:
    // What the gate can say of a sign-in that it checks.
    enum AuthCheck { InOrder, Withdrawn, BoundToAnother = 3, Blocked, BlockedForGood, ForeignAddress, Bound = 9 };

    AccountPacket();
    void RequestGateAuthCheck(Provider lastProvider, const std::string& lastID, Provider currentProvider,
                              const std::string& currentID, BuildType buildType);
    void RequestGateAuth(Provider type, const std::string& id, LanguageType languageType, const std::string& pushToken,
                         BuildType buildType);
    void RequestGateLogin();
    void RequestFrontLogin(OSType oSType);

private:
    void RecvAuthCheck(int result, const Messages::GateAccountAuthCheckRes& data);
    void RecvAuth(int result, const Messages::GateAccountAuthRes& data);
    void RecvGateLogin(int result, const Messages::GateLoginRes& data);
    void RecvFrontLogin(int result, const Messages::AccountLoginRes& data);
};
