/*
 * Declares the messages that carry a player from sign-in to a running session and keep its sockets
 * alive. GateAccountAuthRes hands out the HTTP token, the first socket key and the UserSeq. The
 * wait queue hands out a ticket, which AccountLoginReq has a field for. ConnectSessionReq then
 * names the player by UserSeq, and its answer brings a new key for that socket. Pings, kicks and
 * closing are common to the services, and the last parts serve servers and tools.
 */
#pragma once

#include "protocol/Message.h"
#include "protocol/Models.h"

namespace Messages {

// Common: on every socket

// A server asks whether the client is still there; the client answers with the ping request of that service.
struct PingCheckNtf : NtfBase {
    // The field has the name of the enum NetServiceType and hides it inside this struct; it is a
    // plain byte, so comparing it with the enum needs a cast.
    RECORD(PingCheckNtf, NtfBase)
    uint8_t NetServiceType = 0;
};

struct PingReq : RequestBase {
    RECORD(PingReq, RequestBase)
};
struct PingRes : ResponseBase {
    RECORD(PingRes, ResponseBase)
};

// Adds no fields. The type alone tells the service, which lets the same ping number have one row
// for each service.
struct BattlePingReq : PingReq {
    RECORD(BattlePingReq, PingReq)
};
struct ChattingPingReq : PingReq {
    RECORD(ChattingPingReq, PingReq)
};
struct FrontEndPingReq : PingReq {
    RECORD(FrontEndPingReq, PingReq)
};
struct MailPingReq : PingReq {
    RECORD(MailPingReq, PingReq)
};
struct PvePingReq : PingReq {
    RECORD(PvePingReq, PingReq)
};
struct SponsorshipPingReq : PingReq {
    RECORD(SponsorshipPingReq, PingReq)
};

struct KickNtf : NtfBase {
    // Names one service, while KickAllNtf further down has a channel instead.
    RECORD(KickNtf, NtfBase)
    uint8_t NetServiceType = 0;
    KickReasonResult KickReason{};
};

struct CloseReq : RequestBase {
    RECORD(CloseReq, RequestBase)
};
struct CloseRes : ResponseBase {
    // The close requests of all services have this one answer type, so the service is given as a
    // field.
    RECORD(CloseRes, ResponseBase)
    uint8_t NetServiceType = 0;
};

struct BattleCloseReq : CloseReq {
    RECORD(BattleCloseReq, CloseReq)
};
struct ChattingCloseReq : CloseReq {
    RECORD(ChattingCloseReq, CloseReq)
};
struct FrontEndCloseReq : CloseReq {
    RECORD(FrontEndCloseReq, CloseReq)
};
struct MailCloseReq : CloseReq {
    RECORD(MailCloseReq, CloseReq)
};
struct PveCloseReq : CloseReq {
    RECORD(PveCloseReq, CloseReq)
};
struct SponsorshipCloseReq : CloseReq {
    RECORD(SponsorshipCloseReq, CloseReq)
};

// Account: the player signs in

struct AccountAuthCheckReq : RequestBase {
    // The leading :: is needed: the struct has a member called Provider, which would otherwise
    // hide the type of that name.
    RECORD(AccountAuthCheckReq, RequestBase)
    ::Provider BeforeProvider{};
    std::string BeforeId;
    ::Provider Provider{};
    std::string Id;
};
struct AccountAuthCheckRes : ResponseBase {
    RECORD(AccountAuthCheckRes, ResponseBase)
    int64_t UnregisterDt = 0;
};

struct GateAccountAuthCheckReq : RequestBase {
    // Here the build type stands between the old and the new account; AccountAuthCheckReq has no
    // such field.
    RECORD(GateAccountAuthCheckReq, RequestBase)
    ::Provider BeforeProvider{};
    std::string BeforeId; // the account that the player has now
    ::BuildType BuildType{};
    ::Provider Provider{};
    std::string Id;
};
enum class AuthCheckResult : int {
    // The unnumbered values run from 0 here to 6 at ForeignAddress.
    InOrder,
    Withdrawn, // for a while that can be taken back
    Refused,
    BoundToAnother,
    Blocked, // for a time
    BlockedForGood,
    ForeignAddress,
    // Leaves 7 and 8 without a name, so the values aren't contiguous and can't serve as an index
    // into a table of seven or eight entries.
    Bound = 9
};
struct GateAccountAuthCheckRes : ResponseBase {
    // The one field has two meanings, so it can be read only together with the result.
    RECORD(GateAccountAuthCheckRes, ResponseBase)
    int64_t UnregisterDt = 0; // Withdrawn: when the withdrawal completes; Blocked: when the block ends
};

struct GateAccountAuthReq : RequestBase {
    RECORD(GateAccountAuthReq, RequestBase)
    ::Provider Provider{};
    std::string Id; // as the sign-in provider names the player
    LanguageType Language{};
    ::BuildType BuildType{};
    std::string PushToken;
};
enum class AuthResult : int { Success, Refused1, Refused2 }; // the servers don't say why
struct GateAccountAuthRes : ResponseBase {
    RECORD(GateAccountAuthRes, ResponseBase)
    std::string HttpToken;         // goes with every HTTP request from now on
    std::string GatewayEncryptKey; // the first key of every socket
    std::string CreatedId;
    // The same 64-bit number goes into ConnectSessionReq, so it must not be narrowed on the way.
    int64_t UserSeq = 0;
    int ProviderFlags = 0;
    ::Provider Provider{};
};

struct ServerGroupInfo {
    // The values are single bits and can be combined: a group that is both new and recommended has
    // 1 | 2 = 3, which is no enumerator. Test with flags and not with ==.
    enum class Label : uint8_t { None = 0, New = 1, Recommend = 2 };
    RECORD(ServerGroupInfo)
    Label LabelFlags{};
    AppGroupOpenState State = AppGroupOpenState::Step0;
    int ServerGroupId = 0;
    std::string FriendlyName;
    bool IsEnableNewAvatar = false;
    bool IsMaintenance = false;
    int64_t MaintenanceStartTicks = 0;
    int64_t MaintenanceEndTicks = 0;
};
DESCRIBED_ENUM(ServerGroupInfo::Label)

struct UserServerGroupInfo {
    // The member has the name of its type, so the type has to be written with its namespace.
    RECORD(UserServerGroupInfo)
    Messages::ServerGroupInfo ServerGroupInfo;
    GenderType AvatarGender{};
};

struct GateLoginReq : RequestBase {
    RECORD(GateLoginReq, RequestBase)
};
struct GateLoginRes : ResponseBase {
    RECORD(GateLoginRes, ResponseBase)
    int RecommendServerGroupId = 0;
    std::vector<UserServerGroupInfo> ServerGroups;
    // Holds 0 unless the server sets it, as does the recommended group.
    int LastConnectedServerGroupId = 0;
    bool IsBeginner = false;
};

struct AccountLoginReq : RequestBase {
    RECORD(AccountLoginReq, RequestBase)
    OSType OsType{};
    // The ticket from the wait queue; the queue messages below use the same field name.
    std::string WaitQueueTicket;
};
enum class FrontLoginResult : int { Success, Refused1, Refused2, Refused3, Refused4 }; // the servers don't say why
struct AccountLoginRes : ResponseBase {
    RECORD(AccountLoginRes, ResponseBase)
    bool HasAvatar = false;
};

// Gateway: the servers, and the queue before them

struct ServerTimeReq : RequestBase {
    RECORD(ServerTimeReq, RequestBase)
};
struct ServerTimeRes : ResponseBase {
    RECORD(ServerTimeRes, ResponseBase)
    int64_t ServerTime = 0;
};

struct ServiceServerInfo {
    // Lower-case member names leave ProtocolType and NetServiceType usable as types inside the
    // struct. The .cpp lists them in this same spelling.
    RECORD(ServiceServerInfo)
    int AppId = 0;
    ProtocolType protocolType{};
    NetServiceType type{};
    uint8_t status = 0;
    std::string host;
    int port = 0;
};

struct GetServerInfosReq : RequestBase {
    RECORD(GetServerInfosReq, RequestBase)
    OSType OsType{};
    std::string AppVer;
};
struct GetServerInfosRes : ResponseBase {
    // The app version is judged here and again in ConnectSessionRes, as both requests send OsType
    // and AppVer. Code that handles an outdated app has to look at both answers.
    RECORD(GetServerInfosRes, ResponseBase)
    bool IsInvalidAppVersion = false;
    int64_t BundleVersion = 0;
    std::string BundleUrl;
    bool IsQcServers = false;
    std::vector<ServiceServerInfo> ServiceServers;
    std::string MarketUrl;
};

struct JoinWaitQueueTicketReq : RequestBase {
    RECORD(JoinWaitQueueTicketReq, RequestBase)
    int AppGroupId = 0;
};
struct JoinWaitQueueTicketRes : ResponseBase {
    // Brings a ticket and a list of servers in one answer; validating the ticket returns the same
    // set of fields.
    RECORD(JoinWaitQueueTicketRes, ResponseBase)
    std::string WaitQueueTicket;
    int64_t TicketExpireTicks = 0;
    int WaitCount = 0;
    std::vector<ServiceServerInfo> ServiceServers;
};

struct ValidateWaitQueueTicketReq : RequestBase {
    RECORD(ValidateWaitQueueTicketReq, RequestBase)
    std::string WaitQueueTicket;
};
// A value other than 0 is not always a refusal: StillWaiting, 3, means that the ticket has to be
// validated again later.
enum class WaitQueueTicketResult : int { Passed, Refused, Unknown, StillWaiting };
struct ValidateWaitQueueTicketRes : ResponseBase {
    RECORD(ValidateWaitQueueTicketRes, ResponseBase)
    std::string WaitQueueTicket;
    int64_t TicketExpireTicks = 0;
    // 64 bits wide, while the count in JoinWaitQueueTicketRes is an int. A variable shared by both
    // needs the wider type.
    int64_t WaitCount = 0;
    std::vector<ServiceServerInfo> ServiceServers;
};

// Frontend: the session of a signed-in player

struct ConnectSessionReq : RequestBase {
    RECORD(ConnectSessionReq, RequestBase)
    int64_t UserSeq = 0;
    LanguageType Language{};
    OSType OsType{};
    std::string AppVer;
};
struct ConnectSessionRes : ResponseBase {
    // EncryptKey takes the place of GatewayEncryptKey on this socket only; other sockets still
    // begin with the gateway's key.
    RECORD(ConnectSessionRes, ResponseBase)
    bool IsInvalidAppVersion = false;
    int64_t BundleVersion = 0;
    std::string MarketUrl;  // where to get the version that is asked for
    std::string EncryptKey; // from now on, on this socket
};

struct ChangedApUpdateFrequencySecNtf : NtfBase {
    RECORD(ChangedApUpdateFrequencySecNtf, NtfBase)
    int UpdateFrequencySec = 0; // how long a condition point takes to come back
};

struct MessageNotificationNtf : NtfBase {
    RECORD(MessageNotificationNtf, NtfBase)
    SceneLocationType SceneLocationFlags{};
    std::string Message;
};

struct AppUpdateRequiredNtf : NtfBase {
    RECORD(AppUpdateRequiredNtf, NtfBase)
    std::string MarketUrl;
};

struct BundleVersionChangedNtf : NtfBase {
    // Same type as the bundle version in GetServerInfosRes and ConnectSessionRes, so the values
    // can be compared directly. It has no URL; that one is in GetServerInfosRes.
    RECORD(BundleVersionChangedNtf, NtfBase)
    int64_t BundleVersion = 0;
};

struct UserConnectInfo {
    // Carries the UserSeq, so an entry can be matched to a user asked for without relying on its
    // place in the list.
    RECORD(UserConnectInfo)
    int64_t UserSeq = 0;
    SessionLocation Session;
    int64_t ConnectTime = 0;
};

struct GetUserLocationsReq : RequestBase {
    RECORD(GetUserLocationsReq, RequestBase)
    std::vector<int64_t> Users;
};
// The number of users in one request is limited, so a long list may have to be split.
enum class UserLocationsResult : int { Success, TooManyUsers };
struct GetUserLocationsRes : ResponseBase {
    RECORD(GetUserLocationsRes, ResponseBase)
    std::vector<UserConnectInfo> Connects;
};

// Internal: between servers; one of them reaches the client

struct KickAllNtf : NtfBase {
    RECORD(KickAllNtf, NtfBase)
    KickReasonResult KickReason{};
    int ChannelId = 0;
};

// Test: for tools

struct EditorDeleteAllInventoryReq : RequestBase {
    RECORD(EditorDeleteAllInventoryReq, RequestBase)
};
struct EditorDeleteAllInventoryRes : ResponseBase {
    RECORD(EditorDeleteAllInventoryRes, ResponseBase)
};

struct TestObtainItemReq : RequestBase {
    RECORD(TestObtainItemReq, RequestBase)
    ::ObtainType ObtainType{};
    int64_t ItemId = 0;
    std::string UniqueKey;
    int ItemQty = 0;
    int Period = 0;
};
struct TestObtainItemRes : ResponseBase {
    // The answer holds a single item, even where ItemQty asks for more than one.
    RECORD(TestObtainItemRes, ResponseBase)
    Messages::ItemInfo ItemInfo;
};

struct TestUseMonetaryMoneyReq : RequestBase {
    RECORD(TestUseMonetaryMoneyReq, RequestBase)
    MonetaryType MonetaryMoneyType{};
    int Amount = 0;
};
struct TestUseMonetaryMoneyRes : ResponseBase {
    RECORD(TestUseMonetaryMoneyRes, ResponseBase)
};

struct TestRidUvevIngameEndReq : RequestBase {
    RECORD(TestRidUvevIngameEndReq, RequestBase)
};
struct TestRidUvevIngameEndRes : ResponseBase {
    RECORD(TestRidUvevIngameEndRes, ResponseBase)
};

} // namespace Messages

// Stands outside the namespace because a specialization has to be in the scope of its template,
// and after the struct because Label must be known. It has to be seen before any use that would
// instantiate the general template, so it belongs in this header.
template <> inline constexpr bool IsFlagSet<Messages::ServerGroupInfo::Label> = true;
