#include "client/login/session/CommonPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetHeader.h"
#include "client/net/NetworkUtility.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/task/TaskRunner.h"

using namespace Messages;

CommonPacket::CommonPacket() : BasePacket(MAJOR::Common) {
    Receive(&CommonPacket::RecvNTFPingCheck);
    Receive(&CommonPacket::RecvPing);
    Receive(&CommonPacket::RecvNTFKick);
}

void CommonPacket::RecvNTFPingCheck(int, const PingCheckNtf& data) {
    RequestPing(static_cast<NetServiceType>(data.NetServiceType));
}

void CommonPacket::RequestPing(NetServiceType serviceType) {
    switch (serviceType) {
    case NetServiceType::Mail: return RequestPacket(MailPingReq(), false);
    case NetServiceType::FrontEnd: return RequestPacket(FrontEndPingReq(), false);
    case NetServiceType::Battle: return RequestPacket(BattlePingReq(), false);
    case NetServiceType::Chatting: return RequestPacket(ChattingPingReq(), false);
    case NetServiceType::Sponsorship: return RequestPacket(SponsorshipPingReq(), false);
    case NetServiceType::Pve: return RequestPacket(PvePingReq(), false);
    default: return; // the others don't ask
    }
}

void CommonPacket::RecvNTFKick(const KickNtf& data) {
    StartGlobalTask(KickProcess(static_cast<KickReasonResult>(data.KickReason)));
}

static const char* MessageKey(KickReasonResult reason) {
    switch (reason) {
    case KickReasonResult::KickedByTimeout: return "SERVER_KICK_MSG_1";
    case KickReasonResult::KickedByInvalidRequest: return "SERVER_KICK_MSG_2";
    case KickReasonResult::KickedByNewSession: return "SERVER_KICK_MSG_3";
    case KickReasonResult::KickedByMaintainance: return "msg_server_maintenance";
    case KickReasonResult::KickedByAppVersionNotMatch: return "msg_app_version_change";
    case KickReasonResult::KickedByBlockUser: return "msg_kick_black_user_0";
    case KickReasonResult::KickedByChannelClose: return "msg_kick_channel_close";
    default: return "";
    }
}

Task<> CommonPacket::KickProcess(KickReasonResult reason) {
    bool isOnlyChannel = reason == KickReasonResult::KickedByChannelClose;
    SceneType target = isOnlyChannel ? SceneType::Main : SceneType::Title;
    if (reason == KickReasonResult::KickedByInvalidUser) // the next login tells the player
        NetDataManager::GameRoomNetData().KickReason = GameRoomKickReason::InvalidUser;
    if (!isOnlyChannel) {
        NetHeader::WebHttpDefaultHeader.RemoveHeader(ExtHeader::Auth);
        NetworkUtility::DisConnectAll();
    }

    // Only a player who sees a scene gets a message.
    bool useFadeOut = true;
    if (SceneLoader::IsSceneLoad()) {
        co_await Wait::Until([] { return !SceneLoader::IsSceneLoad(); });
    } else if (!FadeInOut::Instance()->IsFadeIn()) {
        useFadeOut = false;
    } else if (std::string key = MessageKey(reason); !key.empty()) {
        MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription(key));
        co_await Wait::Until(&MessageBoxUtility::IsEmpty);
    }
    SceneLoader::SceneLoad(target, useFadeOut);
}
