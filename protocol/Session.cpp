/*
 * Lists the fields of the session messages and says where each request and notification goes:
 * keep-alive, closing, sign-in, the wait queue, the session itself and some test tools. The field
 * lists come first and the table of routes after them. A route joins a number, a message type and
 * a service, and has a path as well where the message goes over HTTP. Changing a message therefore
 * means keeping the header, its list and its row in step.
 */
#include "protocol/Session.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// Each list names the type's own fields in the order of the header. The ping and close requests of
// the single services have empty lists because neither they nor their bases declare a field; they
// exist to be told apart by type. ServerGroupInfo is listed before UserServerGroupInfo, which
// holds one. Enums whose values are listed by name, such as the label of a server group, use
// DESCRIBE_ENUM, and their enumerators have to be kept in step with the header in the same way.
DESCRIBE(PingCheckNtf, NetServiceType)
DESCRIBE(PingReq)
DESCRIBE(PingRes)
DESCRIBE(BattlePingReq)
DESCRIBE(ChattingPingReq)
DESCRIBE(FrontEndPingReq)
DESCRIBE(MailPingReq)
DESCRIBE(PvePingReq)
DESCRIBE(SponsorshipPingReq)
DESCRIBE(KickNtf, NetServiceType, KickReason)
DESCRIBE(CloseReq)
DESCRIBE(CloseRes, NetServiceType)
DESCRIBE(BattleCloseReq)
DESCRIBE(ChattingCloseReq)
DESCRIBE(FrontEndCloseReq)
DESCRIBE(MailCloseReq)
DESCRIBE(PveCloseReq)
DESCRIBE(SponsorshipCloseReq)
DESCRIBE(AccountAuthCheckReq, BeforeProvider, BeforeId, Provider, Id)
DESCRIBE(AccountAuthCheckRes, UnregisterDt)
DESCRIBE(GateAccountAuthCheckReq, BeforeProvider, BeforeId, BuildType, Provider, Id)
DESCRIBE(GateAccountAuthCheckRes, UnregisterDt)
DESCRIBE(GateAccountAuthReq, Provider, Id, Language, BuildType, PushToken)
DESCRIBE(GateAccountAuthRes, HttpToken, GatewayEncryptKey, CreatedId, UserSeq, ProviderFlags, Provider)
DESCRIBE(ServerGroupInfo, LabelFlags, State, ServerGroupId, FriendlyName, IsEnableNewAvatar, IsMaintenance,
         MaintenanceStartTicks, MaintenanceEndTicks)
DESCRIBE(UserServerGroupInfo, ServerGroupInfo, AvatarGender)
DESCRIBE(GateLoginReq)
DESCRIBE(GateLoginRes, RecommendServerGroupId, ServerGroups, LastConnectedServerGroupId, IsBeginner)
DESCRIBE(AccountLoginReq, OsType, WaitQueueTicket)
DESCRIBE(AccountLoginRes, HasAvatar)
DESCRIBE(ServerTimeReq)
DESCRIBE(ServerTimeRes, ServerTime)
DESCRIBE(ServiceServerInfo, AppId, protocolType, type, status, host, port)
DESCRIBE(GetServerInfosReq, OsType, AppVer)
DESCRIBE(GetServerInfosRes, IsInvalidAppVersion, BundleVersion, BundleUrl, IsQcServers, ServiceServers, MarketUrl)
DESCRIBE(JoinWaitQueueTicketReq, AppGroupId)
DESCRIBE(JoinWaitQueueTicketRes, WaitQueueTicket, TicketExpireTicks, WaitCount, ServiceServers)
DESCRIBE(ValidateWaitQueueTicketReq, WaitQueueTicket)
DESCRIBE(ValidateWaitQueueTicketRes, WaitQueueTicket, TicketExpireTicks, WaitCount, ServiceServers)
DESCRIBE(ConnectSessionReq, UserSeq, Language, OsType, AppVer)
DESCRIBE(ConnectSessionRes, IsInvalidAppVersion, BundleVersion, MarketUrl, EncryptKey)
DESCRIBE(ChangedApUpdateFrequencySecNtf, UpdateFrequencySec)
DESCRIBE(MessageNotificationNtf, SceneLocationFlags, Message)
DESCRIBE(AppUpdateRequiredNtf, MarketUrl)
DESCRIBE(BundleVersionChangedNtf, BundleVersion)
DESCRIBE(UserConnectInfo, UserSeq, Session, ConnectTime)
DESCRIBE(GetUserLocationsReq, Users)
DESCRIBE(GetUserLocationsRes, Connects)
DESCRIBE(KickAllNtf, KickReason, ChannelId)
DESCRIBE(EditorDeleteAllInventoryReq)
DESCRIBE(EditorDeleteAllInventoryRes)
DESCRIBE(TestObtainItemReq, ObtainType, ItemId, UniqueKey, ItemQty, Period)
DESCRIBE(TestObtainItemRes, ItemInfo)
DESCRIBE(TestUseMonetaryMoneyReq, MonetaryMoneyType, Amount)
DESCRIBE(TestUseMonetaryMoneyRes)
DESCRIBE(TestRidUvevIngameEndReq)
DESCRIBE(TestRidUvevIngameEndRes)
DESCRIBE_ENUM(ServerGroupInfo::Label, None, New, Recommend)

using enum NetServiceType;
// A number alone doesn't identify a message: Ping and Close each stand here seven times, once with
// None and once for each of six services, so number and service have to be taken together. A
// further socket service needs its own request types and rows for both. Rows for Auth, Gate and
// Api have a path, and the others have none. Responses aren't listed, as they belong to their
// request. The two account checks differ in number, service and path, though their fields are
// nearly alike, so neither row can stand in for the other.
static const MessageList messages{
    {COMMON_MINOR::NTFPingCheck, PingCheckNtf::StaticType, None},
    {COMMON_MINOR::Ping, PingReq::StaticType, None},
    {COMMON_MINOR::Ping, BattlePingReq::StaticType, Battle},
    {COMMON_MINOR::Ping, ChattingPingReq::StaticType, Chatting},
    {COMMON_MINOR::Ping, FrontEndPingReq::StaticType, FrontEnd},
    {COMMON_MINOR::Ping, MailPingReq::StaticType, Mail},
    {COMMON_MINOR::Ping, PvePingReq::StaticType, Pve},
    {COMMON_MINOR::Ping, SponsorshipPingReq::StaticType, Sponsorship},
    {COMMON_MINOR::NTFKick, KickNtf::StaticType, None},
    {COMMON_MINOR::Close, CloseReq::StaticType, None},
    {COMMON_MINOR::Close, BattleCloseReq::StaticType, Battle},
    {COMMON_MINOR::Close, ChattingCloseReq::StaticType, Chatting},
    {COMMON_MINOR::Close, FrontEndCloseReq::StaticType, FrontEnd},
    {COMMON_MINOR::Close, MailCloseReq::StaticType, Mail},
    {COMMON_MINOR::Close, PveCloseReq::StaticType, Pve},
    {COMMON_MINOR::Close, SponsorshipCloseReq::StaticType, Sponsorship},
    {ACCOUNT_MINOR::AuthCheck, AccountAuthCheckReq::StaticType, Auth, "/api/auth/auth-check"},
    {ACCOUNT_MINOR::GateAuthCheck, GateAccountAuthCheckReq::StaticType, Gate, "/auth/auth-check"},
    {ACCOUNT_MINOR::GateAuth, GateAccountAuthReq::StaticType, Gate, "/auth/auth"},
    {ACCOUNT_MINOR::GateLogin, GateLoginReq::StaticType, Gate, "/auth/login"},
    {ACCOUNT_MINOR::FrontLogin, AccountLoginReq::StaticType, Auth, "/api/auth/login"},
    {GATEWAY_MINOR::Time, ServerTimeReq::StaticType, Api, "/api/server/time"},
    {GATEWAY_MINOR::GetServers, GetServerInfosReq::StaticType, Gate, "/gate/get-servers"},
    {GATEWAY_MINOR::JoinWaitQueueTicket, JoinWaitQueueTicketReq::StaticType, Gate, "/gate/wait-queue/join"},
    {GATEWAY_MINOR::ValidateWaitQueueTicket, ValidateWaitQueueTicketReq::StaticType, Gate,
     "/gate/wait-queue/validate-ticket"},
    {FRONTEND_MINOR::ConnectSession, ConnectSessionReq::StaticType, FrontEnd},
    {FRONTEND_MINOR::NTFChangedApUpdateFrequencySec, ChangedApUpdateFrequencySecNtf::StaticType, FrontEnd},
    {FRONTEND_MINOR::NTFMessageNotification, MessageNotificationNtf::StaticType, FrontEnd},
    {FRONTEND_MINOR::NTFAppVersionChanged, AppUpdateRequiredNtf::StaticType, FrontEnd},
    {FRONTEND_MINOR::NTFBundleVersionChanged, BundleVersionChangedNtf::StaticType, FrontEnd},
    {FRONTEND_MINOR::GetUserLocations, GetUserLocationsReq::StaticType, FrontEnd},
    {INTERNAL_MINOR::NTFKickAll, KickAllNtf::StaticType, None},
    {TEST_MINOR::EditorDeleteAllInventory, EditorDeleteAllInventoryReq::StaticType, Api,
     "/api/shoppingmall/item/delete-all"},
    {TEST_MINOR::ObtainItem, TestObtainItemReq::StaticType, Api, "/api/test/store/obtain-item"},
    {TEST_MINOR::UseMonetaryMoney, TestUseMonetaryMoneyReq::StaticType, Api, "/api/test/store/use-monetary-money"},
    {TEST_MINOR::RidUvevIngameEnd, TestRidUvevIngameEndReq::StaticType, Battle},
};

} // namespace Messages
