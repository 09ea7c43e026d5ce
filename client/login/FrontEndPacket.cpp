/*
 * Opens the player's session on the front-end server and stores what it answers. The constructor
 * registers the receiver, so an answer finds its way to RecvConnectSession without the caller's
 * help. From there the key goes to the connection and the version data to FrontEndNetData, where
 * others can read it.
 */
#include "client/login/FrontEndPacket.h"

#include "client/login/FrontEndNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"

using namespace Messages;

FrontEndPacket::FrontEndPacket() : BasePacket(MAJOR::Frontend) { Receive(&FrontEndPacket::RecvConnectSession); }

void FrontEndPacket::RequestConnectSession(int64_t userSeq, LanguageType languageType, OSType osType,
                                           const std::string& appVersion) {
    RequestPacket(ConnectSessionReq{.UserSeq = userSeq,
                                    .Language = static_cast<uint8_t>(languageType),
                                    .OsType = static_cast<uint8_t>(osType),
                                    .AppVer = appVersion});
}

void FrontEndPacket::RecvConnectSession(const ConnectSessionRes& data) {
    // Without a Tcp service the key has nowhere to go, but the version fields below are stored all
    // the same.
    if (INetService* service = NetworkUtility::GetService(NetServiceType::FrontEnd, ProtocolType::Tcp))
        service->SetEncryptKey(data.EncryptKey);
    FrontEndNetData& frontEnd = NetDataManager::FrontEndNetData();
    frontEnd.IsInValidAppVersion = data.IsInvalidAppVersion;
    frontEnd.MarketURL = data.MarketUrl;
    frontEnd.RecvFrontEndBundleVersion = data.BundleVersion;
}
