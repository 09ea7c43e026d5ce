/*
 * Declares the login requests and the private handlers that take in their answers.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "client/net/messages/Session.h"

// With its underlying type given, the enum can be passed by value without including its
// definition.
enum class LanguageType : uint8_t;

// Signing in at the gate.
class AccountPacket : public BasePacket {
public:
    AccountPacket();
    void RequestGateAuth(Provider type, const std::string& id, LanguageType languageType, const std::string& pushToken,
                         BuildType buildType);
    void RequestGateLogin();
    void RequestFrontLogin(OSType oSType);

private:
    // Takes the result too, so it also handles failures itself.
    void RecvAuth(int result, const Messages::GateAccountAuthRes& data);
    void RecvGateLogin(const Messages::GateLoginRes& data);
    void RecvFrontLogin(const Messages::AccountLoginRes& data);
};
