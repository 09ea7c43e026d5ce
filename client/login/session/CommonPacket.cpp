/*
 * Answers the servers' checks on whether the client is alive, and carries out a kick. A check
 * names its service, and the ping goes back to that same service. A kick ends in KickProcess,
 * which cleans up the login where needed and then leads the player to another scene. The reason
 * travels as a language key: LeadAway tells it on the spot if the player can see it, and otherwise
 * UnreadKickMessage holds it for the login.
 */
#include "client/login/session/CommonPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/login/LoginProcess.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetHeader.h"
#include "client/net/NetworkUtility.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/ui/messages/MessageBoxUtility.h"

using namespace Messages;

CommonPacket::CommonPacket() : BasePacket(MAJOR::Common) {
    Receive(&CommonPacket::RecvNTFPingCheck, &CommonPacket::RecvPing, &CommonPacket::RecvNTFKick);
}

void CommonPacket::RecvNTFPingCheck(int, const PingCheckNtf& data) {
    RequestPing(static_cast<NetServiceType>(data.NetServiceType));
}

// Pings answer a server and not the player, so they go out with useLoading off. A new service that
// sends checks needs its own case here, or its check stays unanswered.
PendingRequest CommonPacket::RequestPing(NetServiceType serviceType) {
    switch (serviceType) {
    case NetServiceType::Mail: return RequestPacket(MailPingReq(), {.useLoading = false});
    case NetServiceType::FrontEnd: return RequestPacket(FrontEndPingReq(), {.useLoading = false});
    case NetServiceType::Battle: return RequestPacket(BattlePingReq(), {.useLoading = false});
    case NetServiceType::Chatting: return RequestPacket(ChattingPingReq(), {.useLoading = false});
    case NetServiceType::Sponsorship: return RequestPacket(SponsorshipPingReq(), {.useLoading = false});
    case NetServiceType::Pve: return RequestPacket(PvePingReq(), {.useLoading = false});
    default: return PendingRequest::NotSent(); // the others don't ask
    }
}

void CommonPacket::RecvNTFKick(const KickNtf& data) { KickProcess(data.KickReason); }

// An empty key means that there is nothing to tell at this point. KickedByInvalidUser is such a
// reason: KickProcess leaves it in GameRoomNetData instead.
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

static Task<> FinishSceneChange() {
    // Holds the kick back until the running scene change is over, so that two changes don't
    // overlap.
    co_await Wait::Until([] { return !SceneLoader::IsSceneLoad(); });
}

// A box can't be answered in the dark.
static Task<> TellWhy(std::string key) {
    // Once the player has answered, the login must not tell him again, so the stored key is
    // cleared. It stays if the scene goes dark before the answer.
    const auto hasRead = Action<void()>::WithoutOwner([] { LoginProcess::Instance().UnreadKickMessage.clear(); });
    MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription(key), hasRead, hasRead);
    // The second condition keeps the wait from hanging when the scene goes dark with the box still
    // open.
    co_await Wait::Until([] { return MessageBoxUtility::IsEmpty() || !SceneLoader::IsSceneLit(); });
}

// Between two scenes the player gets no message. In one that he doesn't see yet, he reads it where he arrives: at the
// title the login tells him.
static void LeadAway(SceneType target, const std::string& key) {
    // A running scene change is waited out first. In a lit scene the player reads the reason
    // before he leaves. Otherwise he leaves at once, and a box follows if LeadAway succeeds and
    // the target isn't the title. An empty key comes only with the title as target, so no empty
    // box appears: KickedByInvalidUser goes down the last branch and stops at the target check.
    if (SceneLoader::IsOnTheWay())
        SceneLoader::LeadAway(target, FinishSceneChange());
    else if (SceneLoader::IsSceneLit() && !key.empty())
        SceneLoader::LeadAway(target, TellWhy(key));
    else if (SceneLoader::LeadAway(target) && target != SceneType::Title)
        MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription(key));
}

void CommonPacket::KickProcess(KickReasonResult reason) {
    // A closed channel costs the player just the channel: he goes to Main with his login and
    // connections intact. Other reasons end the session and lead to the title.
    bool isOnlyChannel = reason == KickReasonResult::KickedByChannelClose;
    if (reason == KickReasonResult::KickedByInvalidUser) // the next login tells the player
        NetDataManager::GameRoomNetData().KickReason = GameRoomKickReason::InvalidUser;
    if (!isOnlyChannel) {
        // Store the key before LeadAway starts, because TellWhy clears it once it has been read.
        // The other way round, a message already read could come up again at the title.
        LoginProcess::Instance().UnreadKickMessage = MessageKey(reason);
        // The login's authorization must not go along with web requests made after the kick.
        NetHeader::WebHttpDefaultHeader.RemoveHeader(ExtHeader::Auth);
        NetworkUtility::DisConnectAll();
    }
    LeadAway(isOnlyChannel ? SceneType::Main : SceneType::Title, MessageKey(reason));
}
