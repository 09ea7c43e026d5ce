/*
 * Opens the session with the front-end server and handles what that server reports while the
 * player is connected. The answer to the connect request can stop the login twice over: for an app
 * version that is too old to go on, or for content that differs from what the gate announced.
 * Later notices update the shared data in NetDataManager, and the status bar or banner where one
 * exists. The version stored at connect is the measure for later content notices.
 */
#include "client/login/session/FrontEndPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/login/LoginProcess.h"
#include "client/login/session/FrontEndNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/NotificationMessage.h"

using namespace Messages;

FrontEndPacket::FrontEndPacket() : BasePacket(MAJOR::Frontend) {
    Receive(&FrontEndPacket::RecvConnectSession, &FrontEndPacket::RecvNTFChangedApUpdateFrequencySec,
            &FrontEndPacket::RecvNTFMessageNotification, &FrontEndPacket::RecvNTFBundleVersionChanged,
            &FrontEndPacket::RecvGetUserLocations);
}

PendingRequest FrontEndPacket::RequestConnectSession(int64_t userSeq, LanguageType languageType, OSType osType,
                                                     const std::string& appVersion) {
    return RequestPacket(
        ConnectSessionReq{.UserSeq = userSeq, .Language = languageType, .OsType = osType, .AppVer = appVersion});
}

// The list goes out as it is, without being split, and the server refuses one that is too long.
// Callers have to keep it short enough.
PendingRequest FrontEndPacket::RequestGetUserLocations(const std::vector<int64_t>& userList) {
    return RequestPacket(GetUserLocationsReq{.Users = userList});
}

void FrontEndPacket::RecvConnectSession(const ConnectSessionRes& data) {
    // The key is set before the early returns below, so the connection has it however the checks
    // turn out.
    NetworkUtility::SetEncryptKey(NetServiceType::FrontEnd, data.EncryptKey);
    FrontEndNetData& frontEnd = NetDataManager::FrontEndNetData();
    frontEnd.IsInValidAppVersion = data.IsInvalidAppVersion;
    frontEnd.MarketURL = data.MarketUrl;
    // An invalid app goes to the market and no further. The content version isn't stored or
    // compared in this case.
    if (data.IsInvalidAppVersion) return LoginProcess::Instance().MarketProcess(data.MarketUrl);
    frontEnd.RecvFrontEndBundleVersion = data.BundleVersion;
    // Any difference counts, not just a higher number. With 12 from the gate, 12 here lets the
    // login go on, while 13 or 11 stops it and sends the player back to the title.
    if (data.BundleVersion == frontEnd.RecvGateBundleVersion) return;
    // The servers have newer content than this login has fetched.
    LoginProcess::Instance().StopLoginProcess();
    MessageBoxUtility::SceneChangeMessageBoxConfirm(LanguageUtility::GetDescription("notice_data_change"),
                                                    SceneType::Title);
}

void FrontEndPacket::RecvNTFChangedApUpdateFrequencySec(const ChangedApUpdateFrequencySecNtf& data) {
    NetDataManager::PlayerData().ApUpdateFrequencySec = data.UpdateFrequencySec;
    // The new interval is stored in any case; the status bar recalculates only if it exists in the
    // current scene.
    if (StatusBarUI::Instance()) StatusBarUI::Instance()->SetApCalculateProcess();
}

void FrontEndPacket::RecvNTFMessageNotification(const MessageNotificationNtf& data) {
    // Without a banner to show it, the message is dropped and not kept for later.
    if (const auto& banner = NotificationMessage::Instance())
        banner->AddNotificationMessage(data.SceneLocationFlags, data.Message);
}

// The lobby sends the player to the title when it has time.
void FrontEndPacket::RecvNTFBundleVersionChanged(const BundleVersionChangedNtf& data) {
    FrontEndNetData& frontEnd = NetDataManager::FrontEndNetData();
    // The flag is only ever raised here. A later notice with the old version doesn't take it back;
    // FrontEndNetData::Clear does.
    if (data.BundleVersion != frontEnd.RecvFrontEndBundleVersion) frontEnd.IsChangeBundleVersion = true;
}

void FrontEndPacket::RecvGetUserLocations(UserLocationsResult result, const GetUserLocationsRes& data) {
    using enum UserLocationsResult;
    // Too long a list gets its own box, which names the limit of 100. Other failures go to the
    // common error handling, and in both cases the previous locations stay.
    if (result == TooManyUsers)
        return MessageBoxUtility::MessageBoxConfirm("너무 많은 유저리스트를 요청함 (100개 초과시)");
    if (result != Success) return NetworkUtility::RecvPacketResultError(FRONTEND_MINOR::GetUserLocations, result);
    // Replaces the whole list, so players from an earlier request who weren't asked for again are
    // no longer known.
    NetDataManager::FrontEndNetData().userConnectInfos = data.Connects;
}
