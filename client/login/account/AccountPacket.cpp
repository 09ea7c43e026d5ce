/*
 * Sends the sign-in requests to the gate and front server and stores what their answers bring.
 * Each request returns a PendingRequest for the login to await, while the matching Recv method
 * writes the shared state: the player's dates, the local user record, the account keys and the
 * server list. The order matters: the authentication supplies the keys and the web header, and the
 * front login sends the queue ticket held at that moment. Results that the login reports itself
 * are passed over in silence here.
 */
#include "client/login/account/AccountPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/login/servers/ServerInfoNetData.h"
#include "client/login/servers/ServerQueueNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetHeader.h"
#include "client/net/NetworkUtility.h"
#include "client/player/AccountInfoNetData.h"
#include "client/player/LocalUserData.h"
#include "client/player/PlayerInfo.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/app/Engine.h"

using namespace Messages;

// Each answer handler must be registered here to be reached; its parameter types tell the result
// enum and the message it takes.
AccountPacket::AccountPacket() : BasePacket(MAJOR::Account) {
    Receive(&AccountPacket::RecvAuthCheck, &AccountPacket::RecvAuth, &AccountPacket::RecvGateLogin,
            &AccountPacket::RecvFrontLogin);
}

PendingRequest AccountPacket::RequestGateAuthCheck(::Provider lastProvider, const std::string& lastID,
                                                   ::Provider currentProvider, const std::string& currentID,
                                                   ::BuildType buildType) {
    return RequestPacket(GateAccountAuthCheckReq{.BeforeProvider = lastProvider,
                                                 .BeforeId = lastID,
                                                 .BuildType = buildType,
                                                 .Provider = currentProvider,
                                                 .Id = currentID});
}

PendingRequest AccountPacket::RequestGateAuth(::Provider type, const std::string& id, LanguageType languageType,
                                              const std::string& pushToken, ::BuildType buildType) {
    GateAccountAuthReq request{
        .Provider = type, .Id = id, .Language = languageType, .BuildType = buildType, .PushToken = pushToken};
    // This is the one request here that passes options of its own: no loading display, and not the
    // default extra header.
    return RequestPacket(request, {.useLoading = false, .isDefaultExtHeader = false});
}

PendingRequest AccountPacket::RequestGateLogin() { return RequestPacket(GateLoginReq()); }

// The ticket is read when the request is built, so the queue must have stored it in
// ServerQueueNetData before this call.
PendingRequest AccountPacket::RequestFrontLogin(OSType oSType) {
    return RequestPacket(
        AccountLoginReq{.OsType = oSType, .WaitQueueTicket = NetDataManager::ServerQueueNetData().WaitQueueTicket});
}

// The login goes on or ends with the result; here the player only hears what it can't tell.
void AccountPacket::RecvAuthCheck(AuthCheckResult result, const GateAccountAuthCheckRes& data) {
    using enum AuthCheckResult;
    auto show = [](const char* key) { MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription(key)); };
    PlayerInfo& player = NetDataManager::PlayerData();
    switch (result) {
    case InOrder: return;
    // Withdrawn and Blocked share the field UnregisterDt; the result alone decides which of the
    // player's dates it becomes. No message is shown for either.
    case Withdrawn: player.AccountDeleteTime = NetworkUtility::ToDateTime(data.UnregisterDt); return;
    case Blocked: player.BlackListDeleteTime = NetworkUtility::ToDateTime(data.UnregisterDt); return;
    case BoundToAnother:
    case Bound: return show("msg_account_already_exist");
    case BlockedForGood: return show("msg_kick_black_user_infinite");
    case ForeignAddress: return show("msg_block_foreign_ip");
    default: NetworkUtility::RecvPacketResultError(ACCOUNT_MINOR::GateAuthCheck, result);
    }
}

// The login tells of a failure.
void AccountPacket::RecvAuth(AuthResult result, const GateAccountAuthRes& data) {
    // An empty CreatedId returns before anything is written, so the id already stored on the
    // device isn't replaced by an empty one.
    if (result != AuthResult::Success || data.CreatedId.empty()) return; // only this device knows the id of a guest
    LocalUserData& user = OffLineDataManager::LocalUserData;
    user.LastLoginProviderType = data.Provider;
    user.LastLoginID = data.CreatedId;
    // Saved straight away, so that the next start finds the provider and id even if the login
    // fails at a later step.
    user.Save();

    AccountInfoNetData& account = NetDataManager::AccountInfoNetData();
    account.UserSeq = data.UserSeq;
    account.HTTPEncryptKey = data.HttpToken;
    account.TCPDefaultEncryptKey = data.GatewayEncryptKey;
    // Goes into the shared default headers, so web requests that depend on it must come after a
    // successful authentication.
    NetHeader::WebHttpDefaultHeader.AddHeader(ExtHeader::Auth, "Bearer " + data.HttpToken);
}

void AccountPacket::RecvGateLogin(ResultCode result, const GateLoginRes& data) {
    // Both callbacks of the box quit, so neither way out of it leads on into the login.
    if (result == ResultCode::NotWhiteIp) // closed for all but some addresses
        return MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("error_msg_inspection_whitelist"),
                                                    &Engine::Quit, &Engine::Quit);
    if (result != ResultCode::Success) return NetworkUtility::RecvPacketResultError(ACCOUNT_MINOR::GateLogin, result);
    // Filled on success only; ServerQueueWaitMsgPop later asks this data whether there is just one
    // server.
    NetDataManager::ServerInfoData().SetServerInfo(data.RecommendServerGroupId, data.LastConnectedServerGroupId,
                                                   data.ServerGroups, data.IsBeginner);
}

void AccountPacket::RecvFrontLogin(FrontLoginResult result, const AccountLoginRes& data) {
    using enum FrontLoginResult;
    // A range check: it holds only while Refused1 to Refused4 stay adjacent in the enum, with no
    // other result between them.
    if (result >= Refused1 && result <= Refused4) return; // the login tells of these
    if (result != Success) return NetworkUtility::RecvPacketResultError(ACCOUNT_MINOR::FrontLogin, result);
    NetDataManager::AccountInfoNetData().HaveAvatar = data.HasAvatar;
}
