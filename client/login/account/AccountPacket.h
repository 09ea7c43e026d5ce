/*
 * Declares the requests that sign the player in and the private handlers for their answers. The
 * caller awaits the PendingRequest for the outcome, while the handlers put the data where the rest
 * of the game reads it.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Session.h"

// Signing in at the gate.
class AccountPacket : public BasePacket {
public:
    AccountPacket();
    PendingRequest RequestGateAuthCheck(Provider lastProvider, const std::string& lastID, Provider currentProvider,
                                        const std::string& currentID, BuildType buildType);
    PendingRequest RequestGateAuth(Provider type, const std::string& id, LanguageType languageType,
                                   const std::string& pushToken, BuildType buildType);
    PendingRequest RequestGateLogin();
    // Needs the ticket from the queue, so it comes after the wait there.
    PendingRequest RequestFrontLogin(OSType oSType);

private:
    void RecvAuthCheck(Messages::AuthCheckResult result, const Messages::GateAccountAuthCheckRes& data);
    void RecvAuth(Messages::AuthResult result, const Messages::GateAccountAuthRes& data);
    void RecvGateLogin(ResultCode result, const Messages::GateLoginRes& data);
    void RecvFrontLogin(Messages::FrontLoginResult result, const Messages::AccountLoginRes& data);
};
