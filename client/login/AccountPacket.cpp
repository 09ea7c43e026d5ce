/*
 * Sends the requests of a login and spreads the answers over the shared data. The authentication
 * answer brings the keys and the token, the gate login brings the server groups, and the front
 * login tells whether an avatar exists. Each answer goes to the handler registered in the
 * constructor, and other code reads the results from NetDataManager.
 */
#include "client/login/AccountPacket.h"

#include "client/login/AccountInfoNetData.h"
#include "client/login/OffLineDataManager.h"
#include "client/login/ServerInfoNetData.h"
#include "client/login/ServerQueueNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetHeader.h"

using namespace Messages;

AccountPacket::AccountPacket() : BasePacket(MAJOR::Account) {
    Receive(&AccountPacket::RecvAuth);
    Receive(&AccountPacket::RecvGateLogin);
    Receive(&AccountPacket::RecvFrontLogin);
}

void AccountPacket::RequestGateAuth(::Provider type, const std::string& id, LanguageType languageType,
                                    const std::string& pushToken, ::BuildType buildType) {
    GateAccountAuthReq request{.Provider = type,
                               .Id = id,
                               .Language = static_cast<uint8_t>(languageType),
                               .BuildType = static_cast<uint8_t>(buildType),
                               .PushToken = pushToken};
    RequestPacket(request, false, false);
}

void AccountPacket::RequestGateLogin() { RequestPacket(GateLoginReq()); }

void AccountPacket::RequestFrontLogin(OSType oSType) {
    // The ticket is read at the moment of the call, so it must already be in ServerQueueNetData.
    RequestPacket(AccountLoginReq{.OsType = static_cast<uint8_t>(oSType),
                                  .WaitQueueTicket = NetDataManager::ServerQueueNetData().WaitQueueTicket});
}

// The login tells of a failure.
void AccountPacket::RecvAuth(int result, const GateAccountAuthRes& data) {
    // Returns before anything is stored, so a failed attempt leaves the last login and the keys as
    // they were.
    if (result != 0) return;
    LocalUserData& user = OffLineDataManager::LocalUserData;
    user.LastLoginProviderType = data.Provider;
    // The id comes from the answer, not from the request. It is saved on the phone with the
    // provider, which the account page reads later.
    user.LastLoginID = data.CreatedId;
    user.Save();

    AccountInfoNetData& account = NetDataManager::AccountInfoNetData();
    account.UserSeq = data.UserSeq;
    account.HTTPEncryptKey = data.HttpToken;
    account.TCPDefaultEncryptKey = data.GatewayEncryptKey;
    // Web requests that use the default header carry the token from here on, so this must follow a
    // successful authentication.
    NetHeader::WebHttpDefaultHeader.AddHeader(ExtHeader::Auth, "Bearer " + data.HttpToken);
}

void AccountPacket::RecvGateLogin(const GateLoginRes& data) {
    NetDataManager::ServerInfoData().SetServerInfo(data.RecommendServerGroupId, data.LastConnectedServerGroupId,
                                                   data.ServerGroups, data.IsBeginner);
}

void AccountPacket::RecvFrontLogin(const AccountLoginRes& data) {
    // Only noted here; what follows from a missing avatar is decided by whoever reads it.
    NetDataManager::AccountInfoNetData().HaveAvatar = data.HasAvatar;
}
