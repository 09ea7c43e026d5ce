/*
 * Takes the player from the title into the game in one long coroutine. StartLogin runs the steps
 * in a fixed order: records and phone services, sign-in, server and queue, downloads, avatar,
 * sessions, and last the player's data. A step ends the login by throwing: LoginError leads to a
 * message that offers another try, LoginEnd ends it silently. Run catches both, for the login and
 * for the queue, which is a task of its own. Steps share their results through NetDataManager, the
 * local user record and a few members, and poll flags while they wait for the player.
 */
#include "client/login/LoginProcess.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/language/LocalizationConstUtility.h"
#include "client/app/options/OptionDataManager.h"
#include "client/app/phone/AttributionUtility.h"
#include "client/app/scenes/LoadingBlock.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/app/sound/SoundManager.h"
#include "client/avatar/AvatarPacket.h"
#include "client/avatar/growth/CollectionPacket.h"
#include "client/community/mail/MailBoxPacket.h"
#include "client/data/PreferenceDataUtility.h"
#include "client/events/EventPacket.h"
#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamPacket.h"
#include "client/lobby/BGMPlayer.h"
#include "client/lobby/MainBannerUtility.h"
#include "client/login/LoginContent.h"
#include "client/login/account/AccountPacket.h"
#include "client/login/account/LoginUtility.h"
#include "client/login/account/ProvisionPopup.h"
#include "client/login/servers/GatePacket.h"
#include "client/login/servers/ServerInfoNetData.h"
#include "client/login/servers/ServerQueueNetData.h"
#include "client/login/servers/ServerQueueWaitMsgPop.h"
#include "client/login/servers/ServerSelectUI.h"
#include "client/login/session/FrontEndPacket.h"
#include "client/login/title/TitleSceneUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/AccountInfoNetData.h"
#include "client/player/LocalNotificationUtility.h"
#include "client/player/LocalUserData.h"
#include "client/player/PlayerChanges.h"
#include "client/player/PlayerInfo.h"
#include "client/player/PlayerPacket.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/shop/PurchasePacket.h"
#include "client/shop/StoreProductUtility.h"
#include "client/social/chat/MacroChatData.h"
#include "client/social/friends/FriendshipsPacket.h"
#include "client/social/voice/VoiceChatManager.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/storage/local/OffLineDataUtility.h"
#include "client/storage/packages/AssetBundleManager.h"
#include "client/storage/packages/AssetBundleUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/app/AskWorker.h"
#include "engine/app/Engine.h"
#include "engine/content/Files.h"
#include "engine/content/NewFile.h"
#include "engine/core/Clock.h"
#include "engine/device/AskDevice.h"
#include "engine/device/Device.h"
#include "engine/device/IdentityProviders.h"
#include "engine/device/OperatingSystem.h"
#include "engine/device/PushMessages.h"
#include "engine/task/TaskCancelled.h"
#include "engine/task/TaskRunner.h"
#include "protocol/Player.h"

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;
using LoginRequest::Answer;
using LoginRequest::Fail;
using LoginRequest::Refusals;
using LoginRequest::Succeed;
using Messages::AuthCheckResult;
using Messages::AuthResult;
using Messages::PlayerDataResult;
using Messages::PlayerOptionsResult;
using Messages::WaitQueueTicketResult;

namespace {

constexpr float PhoneTimeout = 10; // seconds
constexpr float QueueCheckTime = 3;

// Turns named results into plain numbers, so that lists for different result enums share the one
// type Refusals.
Refusals RefusalsOf(LoginErrorType error, ResultName auto... results) { return {error, {ResultNumber(results)...}}; }
const Refusals AuthCheckRefusals = RefusalsOf(LoginErrorType::GateAuthCheck, AuthCheckResult::Refused,
                                              AuthCheckResult::BoundToAnother, AuthCheckResult::BlockedForGood);
const Refusals TicketRefusals =
    RefusalsOf(LoginErrorType::ValidateWaitQueueTicket, WaitQueueTicketResult::Refused, WaitQueueTicketResult::Unknown);
const Refusals AuthRefusals = RefusalsOf(LoginErrorType::GateAuth, AuthResult::Refused1, AuthResult::Refused2);
const Refusals PlayerDataRefusals = RefusalsOf(LoginErrorType::GetData, PlayerDataResult::Refused1,
                                               PlayerDataResult::Refused2, PlayerDataResult::Refused3);
const Refusals OptionsRefusals = RefusalsOf(LoginErrorType::SetPlayerOptions, PlayerOptionsResult::Refused);

// Ends the login without a word: whatever the player needs to know has been said.
struct LoginEnd {};

template <class Service> Service& To() { return PacketManager::GetPacketProc<Service>(); }
ServerInfoNetData& Servers() { return NetDataManager::ServerInfoData(); }
ServerQueueNetData& Queue() { return NetDataManager::ServerQueueNetData(); }
LocalUserData& User() { return OffLineDataManager::LocalUserData; }
LanguageType Language() { return OptionDataManager::Instance().LanguageType(); }

// A developer's scene may sign in without the title. Nobody can be asked there: the last account enters the first
// server, and who has none yet is refused.
bool IsAtTitle() { return bool(TitleSceneUI::Instance()); }
// Throws instead of returning null, so a step that can't do without the title ends the login with
// LoginFail. Where a step can do without it, IsAtTitle has to be asked first.
TitleSceneUI& Title() {
    if (!IsAtTitle()) throw LoginError{LoginErrorType::LoginFail};
    return *TitleSceneUI::Instance();
}

// While one lives the login waits for the player, not he for it.
class PlayersTurn {
public:
    PlayersTurn() { ++_count; }
    ~PlayersTurn() { --_count; }
    // A copy would lower the count at its end without ever having raised it.
    PlayersTurn(const PlayersTurn&) = delete;
    static bool IsNow() { return _count > 0; }

private:
    // A count and not a flag, so that turns may overlap: when the first of two ends, 1 is left and
    // IsNow stays true.
    inline static int _count = 0;
};

// The turn lives as long as this coroutine, so it also ends when the wait is abandoned by an
// exception.
Task<> WaitForPlayer(std::function<bool()> hasDecided) {
    PlayersTurn turn;
    co_await Wait::Until(std::move(hasDecided));
}

// Callers get a real answer or none at all: a box that was cleared away ends the login here,
// without an error message.
Task<MessageBoxAnswer> AskPlayer(Task<MessageBoxAnswer> box) {
    PlayersTurn turn;
    MessageBoxAnswer answer = co_await std::move(box);
    if (answer == MessageBoxAnswer::Cleared) throw LoginEnd(); // the title is being left
    co_return answer;
}

} // namespace

LoginProcess& LoginProcess::Instance() {
    static LoginProcess instance;
    return instance;
}

// The old login is stopped first, so that two don't run side by side. The message after a failure
// and ConnectSession come back in through here as well.
void LoginProcess::StartLoginProcess() {
    StopLoginProcess();
    _login = StartGlobalTask(Run(StartLogin()));
}

void LoginProcess::StopLoginProcess() {
    _login.Stop();
    // The queue runs as its own task and would go on asking the gate if only the login were
    // stopped.
    StopCheckValidte();
    if (const auto& popup = ServerQueueWaitMsgPop::Instance(); popup && popup->IsOpen()) popup->Close();
    // True means that the player is done with a step: DownloadContent waits for the first flag and
    // CheckAvatar for the second. Left true, the first would let the next login download without
    // asking him.
    IsWaitBundleDownLoad = IsWaitCreateAvatar = false;
}

// False while the player is being waited for, although the login's task is still running then.
bool LoginProcess::IsBusy() const { return _login.IsRunning() && !PlayersTurn::IsNow(); }

// Ends a part of the login in one place. A LoginError keeps its type and reason, a cancelled or
// unforeseen end becomes PacketError, and LoginEnd leaves the type at None, so that no message
// appears.
Task<> LoginProcess::Run(Task<> part) {
    LoginError error{LoginErrorType::None};
    try {
        co_await std::move(part);
    } catch (const LoginError& failure) {
        error = failure;
    } catch (const LoginEnd&) {
    } catch (const TaskCancelled&) { // it counts as a login that failed
        error.type = LoginErrorType::PacketError;
    } catch (const std::exception&) { // nobody has foreseen it; the player can try again all the same
        Errors::Report(std::current_exception(), "the login");
        error.type = LoginErrorType::PacketError;
    }
    if (error.type != LoginErrorType::None) LoginErrorProcess(error);
}

void LoginProcess::LoginErrorProcess(LoginError error) {
    // ChooseProvider looks at this count: after a failure it offers the choice of provider again.
    // EnterGameServer sets it back to 0.
    ++_errorCount;
    StopLoginProcess();
    const bool isLeaving = SceneLoader::IsSceneLoad() || SceneLoader::LeadingTo() != SceneType::None;
    if (isLeaving) return; // the title starts anew
    const bool isOffline = Device::System().Reachability() == NetworkReachability::NotReachable;
    // Being offline goes before the reason of the error itself, which would then be a mere
    // consequence.
    const std::string reason = isOffline ? GetDescription("OFFLINE_MSG_02") : error.reason;
    std::string text = GetDescriptionFormat("title_msg_login_retry", static_cast<int>(error.type));
    // The reason stands above the retry text, with an empty line between. Without a reason only
    // the retry text with its error number is shown.
    if (!reason.empty()) text = reason + "\n\n" + text;
    MessageBoxUtility::MessageBoxConfirm(text, {this, &LoginProcess::StartLoginProcess}, &Engine::Quit);
}

Task<> LoginProcess::StartLogin() {
    Reset();
    co_await ShowKickReason();
    co_await TellOfRecords();
    co_await PushServiceInitialize();
    co_await SocialNetInitialize();
    co_await RequestCheckVersion();
    if (Servers().IsQcServers) co_await RequestCheckVersion(); // now at the gate of the testers
    co_await Login();
    // Cleared before RequestGateLogin and not after it, because SelectServerListUI reads the list
    // next and ends the login when it is empty.
    Servers().Clear();
    co_await Succeed(To<AccountPacket>().RequestGateLogin());
    co_await SelectServerListUI();
    co_await CheckAuthResignation();
    CheckAuthBlackList();
    co_await WaitProvisionUI();
    co_await Succeed(To<AccountPacket>().RequestFrontLogin(OSType::Android));
    co_await PreferenceDataUtility::PreferenceDataLoad({});
    // Has to come before DownloadContent, which needs the manifest and the music table to find out
    // what is missing.
    co_await LoginContent::LoadTables();
    co_await DownloadContent();
    co_await CheckAvatar();
    co_await ConnectSession();
    co_await EnterGameServer();
}

void LoginProcess::Reset() {
    NetworkUtility::ClearAllService();
    VoiceChatManager::Instance().Logout();
    // Until EnterGameServer sets it again, LoadPlayerAnew has nothing to do and returns true at
    // once.
    isAllDone = false;
    // In a developer's scene there are no title windows to reset, and Title() would throw.
    if (IsAtTitle()) {
        ServerSelectUI::Instance()->Close();
        Title().ClearTitle();
    }
    AssetBundleManager::Instance().ClearAssetBundleAll();
    NetDataManager::Clear();
    LocalNotificationUtility::ClearAllLocalNotification();
}

// Signed in again unasked, he would throw out whoever plays with his account elsewhere. Who has signed out is asked
// anyway.
Task<> LoginProcess::ShowKickReason() {
    GameRoomKickReason& fromRoom = NetDataManager::GameRoomNetData().KickReason;
    if (fromRoom == GameRoomKickReason::InvalidUser) {
        // The reference reaches the stored reason, so taking it back here keeps the same kick from
        // being told again at the next login.
        fromRoom = GameRoomKickReason::None;
        UnreadKickMessage = "msg_kick_impossible_score";
    }
    const bool hasSignedOut = User().LastLoginProviderType == Provider::None;
    if (!UnreadKickMessage.empty() && !hasSignedOut)
        co_await AskPlayer(MessageBoxUtility::AskConfirm(GetDescription(UnreadKickMessage)));
    // Cleared after the box and not before: if the box is swept away unanswered, AskPlayer throws
    // and the message stays unread for the next login.
    UnreadKickMessage.clear();
}

// The error of a device without room. The servers that come with the game keep their world in the same folder, and it
// needs more than any record.
static std::string TryRoom(const std::string& folder) {
    constexpr size_t Room = 2'000'000; // bytes
    try {
        // Room is found out by writing two million bytes for real. The text of the failure is
        // handed on as it is, because Explain searches it for the sign of a full device.
        NewFile(folder).Write(std::string(Room, '?'));
        return "";
    } catch (const std::exception& error) {
        return error.what();
    }
}

// An empty error stays empty, which callers take as "all is well". Otherwise a full device gets
// its own text, and any other failure names the folder that can't be written to.
static std::string Explain(const std::string& error) {
    if (error.empty()) return "";
    return LoginContent::IsDeviceFull(error) ? GetDescription("title_msg_device_full")
                                             : GetDescriptionFormat("title_msg_device_locked", Files::DataFolder());
}

// Why nothing can be kept on this device; empty when it can.
static std::string WhyNothingLasts() {
    // The small record is saved first, and the large trial follows only if that worked. Calling
    // this therefore also saves the user's record.
    const std::string error = OffLineDataUtility::SaveData(User());
    return Explain(error.empty() ? TryRoom(Files::DataFolder()) : error);
}

// He can play, but what was only on this device may be gone, or won't last.
Task<> LoginProcess::TellOfRecords() {
    std::string folders;
    // Each folder gets a line of its own: for "a" and "b" the text ends in "\na\nb".
    for (const std::string& folder : OffLineDataUtility::TakeDamagedFolders()) folders += "\n" + folder;
    if (!folders.empty())
        co_await AskPlayer(MessageBoxUtility::AskConfirm(GetDescriptionFormat("title_msg_records_damaged", folders)));
    const std::string reason = WhyNothingLasts();
    if (!reason.empty()) co_await AskPlayer(MessageBoxUtility::AskConfirm(reason));
    // Remembered so that TellWhenNothingLasts doesn't repeat during play what was said here.
    _knowsThatNothingLasts = !reason.empty();
}

Task<> LoginProcess::TellWhenNothingLasts() {
    // The folder is looked up before the work leaves this thread, and the worker's function holds
    // its own copy of it.
    auto tryRoom = [folder = Files::DataFolder()] { return TryRoom(folder); };
    const std::string reason = Explain(co_await AskWorker<std::string>(tryRoom)); // a slow disk holds no frame
    // Once there is room again the player counts as not told, so a later shortage is reported
    // anew.
    if (reason.empty()) _knowsThatNothingLasts = false;
    if (reason.empty() || _knowsThatNothingLasts) co_return;
    // If the box is cleared without an answer the flag stays false, and the next check tells him
    // again.
    _knowsThatNothingLasts = co_await MessageBoxUtility::AskConfirm(reason) != MessageBoxAnswer::Cleared;
}

// ---- The phone

Task<> LoginProcess::PushServiceInitialize() {
    // The time limit holds for each question by itself, so start and token together may take up to
    // 20 seconds.
    auto [isReady] = co_await AskDevice<>([](auto done) { Device::PushMessages().Start(done); }, PhoneTimeout);
    if (!isReady) throw LoginError{LoginErrorType::PushService};
    auto [hasToken, token] =
        co_await AskDevice<std::string>([](auto done) { Device::PushMessages().RequestToken(done); }, PhoneTimeout);
    if (!hasToken) throw LoginError{LoginErrorType::PushService};
    // Kept because RequestAuthProcess sends it along with the sign-in, so this step must be done
    // before Login.
    _pushToken = token;
    AttributionUtility::SetDeviceToken(_pushToken);
}

Task<> LoginProcess::SocialNetInitialize() {
    // Started whatever account the player has, since the provider is chosen only later, in Login.
    auto [isReady] = co_await AskDevice<>(
        [](auto done) { Device::IdentityProviders().Start(IdentityProvider::SocialNet, "", done); }, PhoneTimeout);
    if (!isReady) throw LoginError{LoginErrorType::SocialNet};
}

// ---- Who plays

Task<> LoginProcess::RequestCheckVersion() {
    co_await Succeed(To<GatePacket>().RequestGetServers(OSType::Android, Device::System().ApplicationVersion()));
}

// Who has signed in before goes straight on, unless that went wrong the last time.
Task<Provider> LoginProcess::ChooseProvider() {
    const Provider last = User().LastLoginProviderType;
    // A provider left here by a conflict goes before the last one. It steers a single attempt:
    // RequestAuthProcess sets it back to None, and so does SignIn when the provider doesn't let
    // him in.
    if (User().ConflictTargetLoginProviderType != Provider::None) co_return User().ConflictTargetLoginProviderType;
    // With _errorCount at 1, a guest still goes straight on, while a player of another provider
    // gets the popup.
    if (last == Provider::Guest || (last != Provider::None && _errorCount == 0)) co_return last;
    // In a developer's scene this throws, which is how a player without an earlier account is
    // refused there.
    Title().LoginPopupActive(true);
    co_await WaitForPlayer([] { return !Title().IsOpenLoginPop(); });
    co_return Title().LoginProvider();
}

// Only this device knows the id of a guest. A new one has none yet, and gets none that would be lost at once.
static std::string GuestId() {
    // For a known guest the stored id is enough. The check of the device below concerns new guests
    // alone.
    if (User().LastLoginProviderType == Provider::Guest) return User().LastLoginID;
    const std::string reason = WhyNothingLasts();
    if (!reason.empty()) throw LoginError{LoginErrorType::LoginFail, reason};
    return "";
}

// The id under which the provider knows the player.
static Task<std::string> SignIn(Provider provider) {
    // A guest needs no provider, so no window opens and it isn't the player's turn.
    if (provider == Provider::Guest) co_return GuestId();
    PlayersTurn turn;
    auto id = std::make_shared<std::optional<std::string>>(); // the answer may outlive this login
    // A refusal leaves the optional unset, which is what the check after the wait looks for.
    auto callback = [id](bool result, const std::string& newId, const std::string&) {
        if (result) *id = newId;
    };
    co_await LoginUtility::ProviderLogin(provider, ProviderLoginCallback::WithoutOwner(callback));
    if (!*id) {
        User().ConflictTargetLoginProviderType = Provider::None; // the player may want another one now
        throw LoginError{LoginErrorType::LoginFail};
    }
    co_return **id;
}

Task<> LoginProcess::Login() {
    _loginProvider = co_await ChooseProvider();
    _loginID = co_await SignIn(_loginProvider);
    co_await RequestAuthProcess(_loginProvider, _loginID);
    // Comes after the sign-in, because the records are taken over for the account that has just
    // been let in.
    OffLineDataManager::Instance().TakeOver(NetDataManager::AccountInfoNetData().UserSeq);
}

Task<> LoginProcess::RequestAuthProcess(Provider provider, std::string id) {
    const BuildType build = LocalizationConstUtility::GetBuildType();
    // The request names the last account next to the new one, so it must be built before the user
    // record changes further down.
    PendingRequest request =
        To<AccountPacket>().RequestGateAuthCheck(User().LastLoginProviderType, User().LastLoginID, provider, id, build);
    User().ConflictTargetLoginProviderType = Provider::None;
    const RequestResult check = co_await Answer(std::move(request));
    // Withdrawn and Blocked are let through besides success. The player is signed in all the same,
    // and CheckAuthResignation and CheckAuthBlackList deal with him later.
    if (!check.IsSuccess() && !check.Is(AuthCheckResult::Withdrawn) && !check.Is(AuthCheckResult::Blocked)) {
        const bool isNew = provider != User().LastLoginProviderType;
        if (isNew) LoginUtility::ProviderLogOut(provider); // or he would come back with the same account, unasked
        Fail(check, AuthCheckRefusals);
    }
    // Kept in a member, because the two checks that need it run only after a server has been
    // chosen.
    _authCheckResultValue = static_cast<AuthCheckResult>(*check.Code());
    co_await Succeed(To<AccountPacket>().RequestGateAuth(provider, id, Language(), _pushToken, build), AuthRefusals);
    // A successful answer isn't enough: without the key the login counts as failed, before
    // anything is remembered.
    bool isSignedIn = !NetDataManager::AccountInfoNetData().HTTPEncryptKey.empty();
    if (!isSignedIn) throw LoginError{LoginErrorType::PacketError};
    // Written only now, so a failed attempt leaves the provider of the last good login in place.
    User().LastLoginProviderType = provider;
    User().Save();
}

Task<> LoginProcess::CheckAuthResignation() {
    if (_authCheckResultValue != AuthCheckResult::Withdrawn) co_return;
    const MessageBoxAnswer answer =
        co_await AskPlayer(MessageBoxUtility::AskConfirmCancel(GetDescription("msg_text_resignation_time")));
    // Confirm takes the withdrawal back by the request below. Any other answer lets it stand and
    // gives up the account on this device.
    if (answer != MessageBoxAnswer::Confirm) {
        LoginUtility::ForgetAccount();
        // The way to the title is started before LoginEnd is thrown, which then closes this login
        // without a message.
        SceneLoader::SceneLoad(SceneType::Title);
        throw LoginEnd();
    }
    co_await Succeed(To<PlayerPacket>().RequestUnregisterUserCancel(_loginProvider, _loginID));
}

void LoginProcess::CheckAuthBlackList() {
    if (_authCheckResultValue != AuthCheckResult::Blocked) return;
    DateTime end = NetDataManager::PlayerData().BlackListDeleteTime.ToLocalTime();
    // However the box is closed, the game quits. LoginEnd keeps the retry message from appearing
    // on top of it.
    MessageBoxUtility::MessageBoxConfirm(GetDescriptionFormat("msg_kick_black_user_day", end), &Engine::Quit,
                                         &Engine::Quit);
    throw LoginEnd();
}

Task<> LoginProcess::WaitProvisionUI() {
    // Who has agreed before isn't asked again. For the others this same flag is polled below until
    // it turns true.
    if (User().IsCheckProvision) co_return;
    Title().ProvisionPopupActive(true);
    co_await WaitForPlayer([] { return User().IsCheckProvision; });
}

// ---- Where

Task<> LoginProcess::SelectServerListUI() {
    if (Servers().ServerList.empty()) throw LoginEnd(); // nothing to say: the title stays, and the back key quits
    // At the testers' gate the first server is taken without asking. It isn't checked for
    // maintenance, and this path doesn't remember it.
    if (Servers().IsQcServers) {
        // Must be set before the queue starts, since JoinQueue sends this id to the gate.
        Servers().CurrentConnectServerId = Servers().ServerList.front().ServerGroupInfo.ServerGroupId;
        co_await WaitServerQueue();
    } else if (Servers().IsOneServer() || !IsAtTitle()) {
        co_await EnterFirstServer();
    } else {
        ServerSelectUI::Instance()->Open();
        co_await WaitForPlayer([] { return !ServerSelectUI::Instance()->IsOpen(); });
    }
    co_await Succeed(To<GatePacket>().RequestServerTime());
}

Task<> LoginProcess::EnterFirstServer() {
    const Messages::ServerGroupInfo& server = Servers().ServerList.front().ServerGroupInfo;
    // A closed server ends the login here, before the queue. The end of the maintenance is shown
    // in the player's own time zone.
    if (server.IsMaintenance) {
        DateTime end = NetworkUtility::ToDateTime(server.MaintenanceEndTicks).ToLocalTime();
        MessageBoxUtility::MessageBoxConfirm(GetDescriptionFormat("error_msg_inspection", end), &Engine::Quit,
                                             &Engine::Quit);
        throw LoginEnd();
    }
    Servers().SetServerGroupInfo(server);
    co_await WaitServerQueue();
    // Remembered only when the queue is behind him, so a server that didn't let him in isn't kept.
    Servers().RememberServerGroup();
}

// A task of its own, so the queue can be left without ending the login. A failure in it still ends
// both, because Run leads to LoginErrorProcess, which stops the login too.
TaskHandle LoginProcess::WaitServerQueue() {
    StopCheckValidte();
    return _queue = StartGlobalTask(Run(JoinQueue()));
}

void LoginProcess::StopCheckValidte() { _queue.Stop(); }

Task<> LoginProcess::JoinQueue() {
    // Must come before the request: when nobody is waiting, the answer itself sets this to true,
    // and the polling below is skipped.
    Queue().QueueComplete = false;
    co_await Succeed(To<GatePacket>().RequestJoinWaitQueueTicket(Servers().CurrentConnectServerId));
    if (!Queue().QueueComplete) co_await CheckValidateWaitQueue();
}

Task<> LoginProcess::CheckValidateWaitQueue() {
    const Ref<ServerQueueWaitMsgPop>& popup = ServerQueueWaitMsgPop::Instance();
    while (!Queue().QueueComplete) {
        if (popup) popup->Open(GetDescriptionFormat("error_msg_waiting_number", Queue().CurrentWaitCount));
        // Measured by the server's time, since the phone's clock may be wrong. It is looked at
        // before every pause, so an expired ticket isn't waited on further.
        if (Queue().ExpiryTime < NetDataManager::ServerTime())
            throw LoginError{LoginErrorType::ValidateWaitQueueTicket};
        co_await Wait::Seconds(QueueCheckTime);
        // The loop goes on until QueueComplete turns true, so the answers have to bring the count
        // and the flag up to date.
        const RequestResult result = co_await Answer(To<GatePacket>().RequestValidateWaitQueueTicket());
        // StillWaiting is the normal answer in a queue, though it isn't a success; other failures
        // end the login.
        if (!result.IsSuccess() && !result.Is(WaitQueueTicketResult::StillWaiting)) Fail(result, TicketRefusals);
    }
    if (popup) popup->Close();
}

// ---- The content

// The player may dance or make an avatar meanwhile.
Task<> LoginProcess::DownloadContent() {
    std::vector<std::string> missing = LoginContent::DownloadCheckBundle();
    const bool hasAvatar = NetDataManager::AccountInfoNetData().HaveAvatar;
    // Without the title nobody can agree to the size, so the download starts unasked.
    if (!missing.empty() && IsAtTitle()) {
        Title().BundlePopupActive(/*active=*/true, AssetBundleUtility::BundleFileSizeToLong(missing));
        co_await WaitForPlayer([this] { return IsWaitBundleDownLoad; });
        if (hasAvatar) Title().StartRehearsal();
    }
    // An avatar he already has counts as made, so CheckAvatar won't wait. Set before the creation
    // opens, or this line could wipe out the sign that he has finished.
    IsWaitCreateAvatar = hasAvatar;
    // Throws in a developer's scene, so an account without an avatar can't enter from there.
    if (!hasAvatar) Title().CreateAvatarSetActive(true);
    if (!missing.empty()) {
        OnDownloadStart();
        auto tell = [this](int current, int max, float rate, const std::string& name) {
            OnProgress(current, max, rate, name);
        };
        co_await LoginContent::DownloadBundle(std::move(missing), {this, tell});
        OnDownloadCompleted();
    }
    // These two steps run even when nothing was missing.
    AssetBundleManager::Instance().HashCachingDataDelete();
    SoundManager::Instance().LoadBundleSound();
}

Task<> LoginProcess::CheckAvatar() {
    co_await WaitForPlayer([this] { return IsWaitCreateAvatar; });
    AccountInfoNetData& account = NetDataManager::AccountInfoNetData();
    const RequestResult result = co_await Answer(To<AvatarPacket>().RequestGetCurretAvatar(account.UserSeq));
    // Having no avatar is a valid answer and no failure: HaveAvatar just becomes false.
    if (!result.IsSuccess() && !result.Is(Messages::CurrentAvatarResult::NoAvatar)) Fail(result);
    account.HaveAvatar = result.IsSuccess();
}

// ---- The session

Task<> LoginProcess::ConnectSession() {
    bool isConnected = co_await ConnectFrontEnd();
    // The mail server is tried only when the front end is connected; a failure of either starts
    // the whole login again.
    if (isConnected) isConnected = co_await ConnectMailServer();
    if (isConnected) co_return;
    co_await WaitForPlayer(&MessageBoxUtility::IsEmpty); // he reads why
    // The new login takes the place of this one, so this one must not go on. LoginEnd ends it
    // without a second message.
    StartLoginProcess();
    throw LoginEnd();
}

// False when there is no connection. The player is told why.
static Task<bool> Connect(NetServiceType service) {
    const NetworkUtility::ConnectResult result = co_await NetworkUtility::Connect(service);
    if (!result.IsConnected) MessageBoxUtility::MessageBoxConfirm(result.ErrorMsg);
    co_return result.IsConnected;
}

Task<bool> LoginProcess::ConnectFrontEnd() {
    if (!co_await Connect(NetServiceType::FrontEnd)) co_return false;
    // The connection alone isn't a session yet. This answer brings the encryption key, which
    // FrontEndPacket hands to the connection.
    const RequestResult result = co_await Answer(
        To<FrontEndPacket>().RequestConnectSession(NetDataManager::AccountInfoNetData().UserSeq, Language(),
                                                   OSType::Android, Device::System().ApplicationVersion()));
    co_return result.IsSuccess();
}

Task<bool> LoginProcess::ConnectMailServer() {
    if (!co_await Connect(NetServiceType::Mail)) co_return false;
    const RequestResult result = co_await Answer(
        To<MailBoxPacket>().RequestConnectSession(NetDataManager::AccountInfoNetData().UserSeq, Language()));
    co_return result.IsSuccess();
}

Task<> LoginProcess::LoadPlayer() {
    // Comes first, because the options and the membership in a Fam that are looked at below belong
    // to the player's data.
    co_await Succeed(To<PlayerPacket>().RequestGetData(), PlayerDataRefusals);
    // With isAllDone true this is a reload in the middle of the game, and the options aren't sent
    // again.
    if (ProvisionPopup::IsOpenProvision() && !isAllDone) {
        const Messages::PlayerOptions& options = NetDataManager::PlayerOption(); // he may have chosen on another phone
        co_await Succeed(To<PlayerPacket>().RequestSetPlayerOptions(options.Language, options.ChatInvite, options.Mail),
                         OptionsRefusals);
    }
    co_await Succeed(To<FriendshipsPacket>().RequestFriendsList());
    co_await Succeed(To<FriendshipsPacket>().RequestFriendRequestSendList());
    co_await Succeed(To<FriendshipsPacket>().RequestFriendRequestReceiveList());
    // Answer is used here in place of Succeed and its result is dropped, so a refusal doesn't stop
    // the login.
    if (NetDataManager::FamJoinNetData().IsJoinedFam())
        co_await Answer(To<FamPacket>().RequestFamUserInfo()); // whatever it is
    co_await Succeed(To<PurchasePacket>().RequestEnterStore());
    co_await Succeed(To<EventPacket>().RequestGetEvents());
    co_await Succeed(To<CollectionPacket>().RequestGetAllCollection());
    co_await Succeed(To<EventPacket>().RequestGetSeasonPassInfos());
}

// A short hole in the network is bridged. On the way to the title he needs nothing: there he signs in again.
Task<bool> LoginProcess::LoadPlayerAnew() {
    // Attempts that fail at once start at about 0, 2, 4, 6, 8 and 10 seconds, and then false is
    // returned. The limit is looked at only after a failure, so a slow attempt may run past it.
    constexpr double Patience = 10;
    constexpr float Pause = 2;
    const double latest = Clock::RealTime() + Patience;
    // Noted before loading, because the player's data may bring another language.
    const LanguageType language = Language();
    // Looked at again after each pause: if a new login has begun or the title is next, there is
    // nothing left to load and the result is true.
    while (isAllDone && SceneLoader::LeadingTo() != SceneType::Title) {
        // Lives for one round of the loop, so it covers the pause after a failed attempt as well.
        const LoadingBlock block;
        try {
            co_await LoadPlayer();
            StatusBarUI::Instance()->RefreshAll(/*request=*/true);
            PlayerChanges::Count(&PlayerChanges::Everything);
            if (Language() != language) SceneLoader::SceneLoad(SceneType::Title); // its texts come with the login
            break;
        } catch (const LoginError&) {
        } catch (const TaskCancelled&) { // he is being led somewhere else, and needs them there
        }
        if (Clock::RealTime() > latest) co_return false;
        co_await Wait::RealSeconds(Pause);
    }
    co_return true;
}

Task<> LoginProcess::EnterGameServer() {
    // Must run while isAllDone is still false, or LoadPlayer would leave out sending the options.
    co_await LoadPlayer();
    isAllDone = true;
    // A complete login wipes out earlier failures, so the next one may go straight on with the
    // same provider.
    _errorCount = 0;
    if (IsAtTitle()) Title().TouchToScreen();
    MainBannerUtility::LoadData();
    GameModeResourceUtility::LoadData();
    StoreProductUtility::LoadData();
    if (BGMPlayer::Instance()) BGMPlayer::Instance()->BGMPlayerSetData();
    OffLineDataManager::MacroChatData.SetDefaultMacroChat();
    OffLineDataManager::Instance().CheckIngameEmoticonData();
}

// ---- An old client

void LoginProcess::MarketProcess(std::string marketURL) {
    StopLoginProcess();
    // Started as a task of its own, since the login has just been stopped and could no longer
    // carry it.
    StartGlobalTask(OpenMarket(std::move(marketURL)));
}

Task<> LoginProcess::OpenMarket(std::string marketURL) {
    // At the title the player reads first why he has to leave. In other scenes the market opens at
    // once.
    if (GameManager::SceneCtr().CurrentScene() == SceneType::Title) {
        MessageBoxUtility::MessageBoxConfirm(GetDescription("error_msg_last_version"));
        co_await Wait::Until(&MessageBoxUtility::IsEmpty);
    }
    // Comes before Quit, as the game has to be running to hand the address to the system.
    Device::System().OpenAddress(marketURL);
    Engine::Quit();
}
