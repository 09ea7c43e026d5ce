#include "client/login/LoginProcess.h"

#include "client/app/AttributionUtility.h"
#include "client/app/GameManager.h"
#include "client/app/LanguageUtility.h"
#include "client/app/LocalNotificationUtility.h"
#include "client/app/LocalizationConstUtility.h"
#include "client/app/OptionDataManager.h"
#include "client/app/SceneBase.h"
#include "client/app/SceneLoader.h"
#include "client/app/SoundManager.h"
#include "client/avatar/AvatarPacket.h"
#include "client/avatar/growth/CollectionPacket.h"
#include "client/community/MailBoxPacket.h"
#include "client/data/CSVDataManager.h"
#include "client/data/MusicTables.h"
#include "client/data/PreferenceDataUtility.h"
#include "client/events/EventPacket.h"
#include "client/guild/FamJoinNetData.h"
#include "client/guild/FamPacket.h"
#include "client/lobby/BGMPlayer.h"
#include "client/lobby/PlayerInfo.h"
#include "client/lobby/PlayerPacket.h"
#include "client/login/AccountInfoNetData.h"
#include "client/login/AccountPacket.h"
#include "client/login/AssetBundleManager.h"
#include "client/login/AssetBundleUtility.h"
#include "client/login/FrontEndPacket.h"
#include "client/login/GatePacket.h"
#include "client/login/LoginUtility.h"
#include "client/login/OffLineDataManager.h"
#include "client/login/ProvisionPopup.h"
#include "client/login/ServerInfoNetData.h"
#include "client/login/ServerQueueNetData.h"
#include "client/login/ServerQueueWaitMsgPop.h"
#include "client/login/ServerSelectUI.h"
#include "client/login/TitleSceneUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/net/messages/PacketHeaderTable.h"
#include "client/net/messages/Player.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/shop/PurchasePacket.h"
#include "client/social/FriendshipsPacket.h"
#include "client/social/VoiceChatManager.h"
#include "client/ui/MessageBoxUtility.h"
#include "engine/app/Engine.h"
#include "engine/core/Clock.h"
#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "engine/device/IdentityProviders.h"
#include "engine/device/OperatingSystem.h"
#include "engine/device/PushMessages.h"
#include "engine/task/TaskRunner.h"

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

namespace {

constexpr float PushServiceTimeout = 10; // seconds
constexpr float QueueCheckTime = 3;
constexpr const char* MusicFolder = "Music/"; // songs are fetched when they are played

// Ends the login and offers to start over.
struct LoginError {
    LoginErrorType type;
};
// Ends it without a word: whatever the player needs to know has been said.
struct LoginEnd {};

// With which results the login goes on, and which others have an error of their own.
struct ExpectedAnswer {
    PacketHeader message;
    std::vector<int> goOn = {0}; // empty: with any
    std::vector<int> known = {};
    LoginErrorType error = LoginErrorType::PacketError;
};

const std::vector<ExpectedAnswer>& ExpectedAnswers() {
    using enum LoginErrorType;
    static const std::vector<ExpectedAnswer> answers = {
        {ACCOUNT_MINOR::GateAuthCheck, {0, 1, 4}, {2, 3, 5}, GateAuthCheck},
        {ACCOUNT_MINOR::GateAuth, {0}, {1, 2}, GateAuth},
        {ACCOUNT_MINOR::GateLogin},
        {ACCOUNT_MINOR::FrontLogin},
        {GATEWAY_MINOR::Time},
        {GATEWAY_MINOR::GetServers},
        {GATEWAY_MINOR::JoinWaitQueueTicket},
        {GATEWAY_MINOR::ValidateWaitQueueTicket, {0, 3}, {1, 2}, ValidateWaitQueueTicket},
        {AVATAR_MINOR::CurrentInfo, {0, 2}},
        {FRONTEND_MINOR::ConnectSession, {}},
        {MAILBOX_MINOR::ConnectSession, {}},
        {PLAYER_MINOR::GetData, {0}, {1, 2, 3}, GetData},
        {PLAYER_MINOR::SetPlayerOptions, {0}, {1}, SetPlayerOptions},
        {PLAYER_MINOR::UnregisterUserCancel},
        {FRIENDSHIPS_MINOR::FriendList},
        {FRIENDSHIPS_MINOR::FriendRequestSendList},
        {FRIENDSHIPS_MINOR::FriendRequestReceiveList},
        {FAM_MINOR::FamUserInfo, {}},
        {PURCHASE_MINOR::EnterStore},
        {EVENT_MINOR::GetEvents},
        {EVENT_MINOR::GetSeasonPassInfos},
        {COLLECTION_MINOR::GetAllCollection},
    };
    return answers;
}

bool Contains(const std::vector<int>& results, int result) {
    return std::ranges::find(results, result) != results.end();
}

void CheckResult(PacketHeader message, int result) {
    const ExpectedAnswer& expected = *std::ranges::find(ExpectedAnswers(), message, &ExpectedAnswer::message);
    if (expected.goOn.empty() || Contains(expected.goOn, result)) return;
    throw LoginError{Contains(expected.known, result) ? expected.error : LoginErrorType::PacketError};
}

// Nothing would be sent, and nobody told, without it.
bool HasServer(PacketHeader message) {
    const PacketHeaderData* request = PacketHeaderTable::GetHeaderData(*PacketHeaderTable::GetReqType(message));
    return NetworkUtility::IsConnectedService(request->ServiceType, request->Protocol());
}

template <class Service> Service& To() { return PacketManager::GetPacketProc<Service>(); }
ServerInfoNetData& Servers() { return NetDataManager::ServerInfoData(); }
ServerQueueNetData& Queue() { return NetDataManager::ServerQueueNetData(); }
LocalUserData& User() { return OffLineDataManager::LocalUserData; }
LanguageType Language() { return OptionDataManager::Instance().LanguageType(); }
std::string LocalTime(int64_t ticks, const char* key) {
    return GetDescriptionFormat(key, NetworkUtility::ToDateTime(ticks).ToLocalTime());
}

// What somebody will answer once. Whoever answers may outlive the login that asked.
template <class T> using Answer = std::shared_ptr<std::optional<T>>;
template <class T> Answer<T> MakeAnswer() { return std::make_shared<std::optional<T>>(); }

std::string TableBundle() { return AssetBundleManager::CheckBundleNameExtension("TableData"); }

// Any version that opens will do; without one there is no game.
void ReadTables() {
    if (!AssetBundleManager::Instance().Load(TableBundle())) throw LoginError{LoginErrorType::BundleError};
    try {
        CSVDataManager::LoadCSVData();
    } catch (const DataParserException&) {
        Errors::Report(std::current_exception(), "the game tables");
        throw LoginError{LoginErrorType::BundleError};
    }
}

// An error callback that only notes that there was one.
Action<void(std::string)> Note(const Answer<std::string>& error) {
    return Action<void(std::string)>::WithoutOwner([error](const std::string& text) { *error = text; });
}

} // namespace

LoginProcess& LoginProcess::Instance() {
    static LoginProcess instance;
    return instance;
}

void LoginProcess::StartLoginProcess(bool isTitleSceneLogin) {
    StopLoginProcess();
    _openMessageBox = false; // it has gone with the scene that it belonged to
    IsTitleSceneLogin = isTitleSceneLogin;
    _login = StartGlobalTask(Run());
}

void LoginProcess::StopLoginProcess() {
    _login.Stop();
    StopCheckValidte();
    if (const auto& popup = ServerQueueWaitMsgPop::Instance(); popup && popup->IsOpen()) popup->Close();
    IsWaitDownLoad = IsWaitCreateAvatar = false;
}

Task<> LoginProcess::Run() {
    LoginErrorType error = LoginErrorType::None;
    try {
        co_await StartLogin();
    } catch (const LoginError& failure) {
        error = failure.type;
    } catch (const LoginEnd&) {
    }
    if (error != LoginErrorType::None) LoginErrorProcess(error);
}

Task<> LoginProcess::StartLogin() {
    Reset();
    co_await ShowKickReason();
    co_await PushServiceInitialize();
    co_await SocialNetInitialize();
    co_await RequestCheckVersion();
    if (Servers().IsQcServers) co_await RequestCheckVersion(); // now at the gate of the testers
    co_await Login();
    Servers().Clear();
    co_await Ask(ACCOUNT_MINOR::GateLogin, [] { To<AccountPacket>().RequestGateLogin(); });
    co_await SelectServerListUI();
    co_await CheckAuthResignation();
    CheckAuthBlackList();
    co_await WaitProvisionUI();
    co_await Ask(ACCOUNT_MINOR::FrontLogin, [] { To<AccountPacket>().RequestFrontLogin(OSType::Android); });
    co_await PreferenceDataUtility::PreferenceDataLoad({});
    co_await LoadTables();
    co_await DownloadContent();
    co_await CheckAvatar();

    const int64_t userSeq = NetDataManager::AccountInfoNetData().UserSeq;
    bool isConnected = co_await Connect(NetServiceType::FrontEnd, FRONTEND_MINOR::ConnectSession, [=] {
        To<FrontEndPacket>().RequestConnectSession(userSeq, Language(), OSType::Android,
                                                   Device::System().ApplicationVersion());
    });
    isConnected &= co_await Connect(NetServiceType::Mail, MAILBOX_MINOR::ConnectSession,
                                    [=] { To<MailBoxPacket>().RequestConnectSession(userSeq, Language()); });
    if (!isConnected) { // the player has been told why
        co_await Wait::Until(&MessageBoxUtility::IsEmpty);
        StartLoginProcess(IsTitleSceneLogin);
        throw LoginEnd();
    }
    co_await EnterGameServer();
}

void LoginProcess::Reset() {
    NetworkUtility::ClearAllService();
    VoiceChatManager::Logout();
    isAllDone = false;
    if (IsTitleSceneLogin) {
        if (ServerSelectUI::Instance()) ServerSelectUI::Instance()->Close();
        TitleSceneUI::Instance()->ClearTitle();
    }
    AddPacketBaseCallback();
    AssetBundleManager::Instance().ClearAssetBundleAll();
    NetDataManager::Clear();
    LocalNotificationUtility::ClearAllLocalNotification();
}

Task<> LoginProcess::ShowKickReason() {
    GameRoomKickReason& reason = NetDataManager::GameRoomNetData().KickReason;
    if (reason != GameRoomKickReason::InvalidUser) co_return;
    Action<void()> forget(this, [] { NetDataManager::GameRoomNetData().KickReason = GameRoomKickReason::None; });
    MessageBoxUtility::MessageBoxConfirm(GetDescription("msg_kick_impossible_score"), forget, forget);
    co_await Wait::Until([&reason] { return reason == GameRoomKickReason::None; });
}

// ---- The phone

Task<> LoginProcess::PushServiceInitialize() {
    auto isReady = MakeAnswer<bool>();
    auto token = MakeAnswer<DeviceResult>();
    auto passed = std::make_shared<float>(0.f); // both waits share the time
    auto hasFailed = [passed] { return (*passed += Clock::DeltaTime()) > PushServiceTimeout; };

    Device::PushMessages().Start(DeviceAnswer<>::WithoutOwner([isReady](const DeviceResult& result) {
        if (result) *isReady = true;
    }));
    co_await Wait::Until([=] { return *isReady || hasFailed(); });
    if (!*isReady) throw LoginError{LoginErrorType::PushService};

    Device::PushMessages().RequestToken({this, [this, token](const DeviceResult& result, const std::string& text) {
                                             *token = result;
                                             _pushToken = text;
                                         }});
    co_await Wait::Until([=] { return *token || hasFailed(); });
    if (!*token || !**token) throw LoginError{LoginErrorType::PushService};
    AttributionUtility::SetDeviceToken(_pushToken);
}

Task<> LoginProcess::SocialNetInitialize() {
    auto answer = MakeAnswer<DeviceResult>();
    auto done = DeviceAnswer<>::WithoutOwner([answer](const DeviceResult& result) { *answer = result; });
    Device::IdentityProviders().Start(IdentityProvider::SocialNet, "", done);
    co_await Wait::Until([answer] { return answer->has_value(); });
    if (!**answer) throw LoginError{LoginErrorType::SocialNet};
}

// ---- Who plays

Task<> LoginProcess::RequestCheckVersion() {
    co_await Ask(GATEWAY_MINOR::GetServers,
                 [] { To<GatePacket>().RequestGetServers(OSType::Android, Device::System().ApplicationVersion()); });
}

// Who has signed in before goes straight on, unless that went wrong the last time.
Task<Provider> LoginProcess::ChooseProvider() {
    const Provider last = User().LastLoginProviderType;
    if (User().ConflictTargetLoginProviderType != Provider::None) co_return User().ConflictTargetLoginProviderType;
    if (last == Provider::Guest || (last != Provider::None && _errorCount == 0)) co_return last;
    if (!IsTitleSceneLogin) co_return last;
    TitleSceneUI::Instance()->LoginPopupActive(true);
    co_await Wait::Until([] { return !TitleSceneUI::Instance()->IsOpenLoginPop(); });
    co_return TitleSceneUI::Instance()->LoginProvider();
}

Task<> LoginProcess::Login() {
    _loginProvider = co_await ChooseProvider();
    _loginID = "";
    if (_loginProvider == Provider::Guest) {
        _loginID = User().LastLoginID;
    } else {
        auto id = MakeAnswer<std::string>();
        auto callback = [id](bool result, const std::string& newId, const std::string&) {
            if (result) *id = newId;
        };
        co_await LoginUtility::ProviderLogin(_loginProvider, ProviderLoginCallback::WithoutOwner(callback));
        if (!*id) throw LoginError{LoginErrorType::LoginFail};
        _loginID = **id;
    }
    if (_loginProvider != User().LastLoginProviderType || _loginID != User().LastLoginID) {
        OffLineDataManager::MacroChatData.Claer();
        OffLineDataManager::MacroChatData.Save();
        OffLineDataManager::Instance().ClearIngameEmoticonData();
    }
    co_await RequestAuthProcess(_loginProvider, _loginID);
}

Task<> LoginProcess::RequestAuthProcess(Provider provider, std::string id) {
    const BuildType build = LocalizationConstUtility::GetBuildType();
    _authCheckResultValue = co_await Ask(ACCOUNT_MINOR::GateAuthCheck, [&] {
        To<AccountPacket>().RequestGateAuthCheck(User().LastLoginProviderType, User().LastLoginID, provider, id, build);
        User().ConflictTargetLoginProviderType = Provider::None;
    });
    co_await Ask(ACCOUNT_MINOR::GateAuth,
                 [&] { To<AccountPacket>().RequestGateAuth(provider, id, Language(), _pushToken, build); });
    User().LastLoginProviderType = provider;
    User().Save();
}

Task<> LoginProcess::CheckAuthResignation() {
    if (_authCheckResultValue != 1) co_return;
    auto goesOn = MakeAnswer<bool>();
    auto choose = [&goesOn](bool value) { return Action<void()>::WithoutOwner([goesOn, value] { *goesOn = value; }); };
    MessageBoxUtility::MessageBoxConfirmCancel(GetDescription("msg_text_resignation_time"), choose(true), choose(false),
                                               choose(false));
    co_await Wait::Until([goesOn] { return goesOn->has_value(); });
    if (!**goesOn) {
        User().Claer();
        User().Save();
        SceneLoader::SceneLoad(SceneType::Title);
        throw LoginEnd();
    }
    co_await Ask(PLAYER_MINOR::UnregisterUserCancel,
                 [this] { To<PlayerPacket>().RequestUnregisterUserCancel(_loginProvider, _loginID); });
}

void LoginProcess::CheckAuthBlackList() {
    if (_authCheckResultValue != 4) return;
    MessageBoxUtility::MessageBoxConfirm(
        LocalTime(NetDataManager::PlayerData().BlackListDeleteTime.ticks, "msg_kick_black_user_day"), &Engine::Quit,
        &Engine::Quit);
    throw LoginEnd();
}

Task<> LoginProcess::WaitProvisionUI() {
    if (User().IsCheckProvision) co_return;
    TitleSceneUI::Instance()->ProvisionPopupActive(true);
    co_await Wait::Until([] { return User().IsCheckProvision; });
}

// ---- Where

Task<> LoginProcess::SelectServerListUI() {
    if (Servers().ServerList.empty()) throw LoginError{LoginErrorType::ServerList};
    if (Servers().IsQcServers) {
        Servers().CurrentConnectServerId = Servers().ServerList.front().ServerGroupInfo.ServerGroupId;
        co_await WaitServerQueue();
    } else if (IsTitleSceneLogin && Servers().IsOneServer()) {
        co_await EnterOnlyServer();
    } else if (IsTitleSceneLogin) {
        ServerSelectUI::Instance()->Open();
        co_await Wait::Until([] { return !ServerSelectUI::Instance()->IsOpen(); });
    }
    co_await Ask(GATEWAY_MINOR::Time, [] { To<GatePacket>().RequestServerTime(); });
}

Task<> LoginProcess::EnterOnlyServer() {
    const Messages::ServerGroupInfo& server = Servers().ServerList.front().ServerGroupInfo;
    if (server.IsMaintenance) {
        MessageBoxUtility::MessageBoxConfirm(LocalTime(server.MaintenanceEndTicks, "error_msg_inspection"),
                                             &Engine::Quit);
        throw LoginEnd();
    }
    Servers().SetServerGroupInfo(server);
    co_await WaitServerQueue();
}

TaskHandle LoginProcess::WaitServerQueue() {
    StopCheckValidte();
    return _queue = StartGlobalTask(RunQueue());
}

void LoginProcess::StopCheckValidte() { _queue.Stop(); }

Task<> LoginProcess::RunQueue() {
    LoginErrorType error = LoginErrorType::None;
    try {
        co_await JoinQueue();
    } catch (const LoginError& failure) {
        error = failure.type;
    }
    if (error != LoginErrorType::None) LoginErrorProcess(error);
}

Task<> LoginProcess::JoinQueue() {
    Queue().QueueComplete = false;
    co_await Ask(GATEWAY_MINOR::JoinWaitQueueTicket,
                 [] { To<GatePacket>().RequestJoinWaitQueueTicket(Servers().CurrentConnectServerId); });
    if (!Queue().QueueComplete) co_await CheckValidateWaitQueue();
}

static void ShowWaitCount(ServerQueueWaitMsgPop& popup) {
    std::string text = GetDescriptionFormat("error_msg_waiting_number", Queue().CurrentWaitCount);
    if (popup.IsOpen())
        popup.RefreshText(text);
    else
        popup.Open(text);
}

Task<> LoginProcess::CheckValidateWaitQueue() {
    const Ref<ServerQueueWaitMsgPop>& popup = ServerQueueWaitMsgPop::Instance();
    if (popup) popup->Initialized();
    while (!Queue().QueueComplete) {
        if (popup) ShowWaitCount(*popup);
        if (Queue().ExpiryTime < NetDataManager::ServerTime())
            throw LoginError{LoginErrorType::ValidateWaitQueueTicket};
        co_await Wait::Seconds(QueueCheckTime);
        co_await Ask(GATEWAY_MINOR::ValidateWaitQueueTicket, [] { To<GatePacket>().RequestValidateWaitQueueTicket(); });
    }
    if (popup) popup->Close();
}

// ---- The content

Task<> LoginProcess::LoadTables() {
    AssetBundleManager& bundles = AssetBundleManager::Instance();
    auto error = MakeAnswer<std::string>();
    co_await bundles.ManifestFileInfoDownLoad(Note(error));
    if (*error) throw LoginError{LoginErrorType::BundleError};
    // When that fails, those of the last login will do.
    co_await bundles.BundleDownLoad(TableBundle(), {}, {}, {});
    ReadTables();
}

std::vector<std::string> LoginProcess::DownloadCheckBundle() const {
    const AssetBundleManager& bundles = AssetBundleManager::Instance();
    std::vector<std::string> missing;
    for (const std::string& name : bundles.Manifest()->GetAllAssetBundles())
        if (Text::IndexOfIgnoreCase(name, MusicFolder) != 0 && !bundles.IsCached(name)) missing.push_back(name);
    for (TableRow<MusicCSVData> music : CSVDataManager::MUSIC) {
        std::string name = MusicFolder + music->MusicFileName + AssetBundleUtility::Bundle_Extension;
        if (music->IsBGM && !music->IsDefaultResource && !bundles.IsCached(name)) missing.push_back(name);
    }
    return missing;
}

// The player may dance or make an avatar meanwhile.
Task<> LoginProcess::DownloadContent() {
    std::vector<std::string> missing = DownloadCheckBundle();
    const bool hasAvatar = NetDataManager::AccountInfoNetData().HaveAvatar;
    if (!missing.empty() && IsTitleSceneLogin) {
        const int64_t size = AssetBundleUtility::BundleFileSizeToLong(missing);
        TitleSceneUI::Instance()->BundlePopupActive(true, size);
        co_await Wait::Until([this] { return IsWaitDownLoad; });
        if (hasAvatar) TitleSceneUI::Instance()->StartRehearsal();
    }
    IsWaitCreateAvatar = hasAvatar;
    if (!hasAvatar && IsTitleSceneLogin) TitleSceneUI::Instance()->CreateAvatarSetActive(true);
    if (!missing.empty()) co_await DownloadBundle(std::move(missing));
    AssetBundleManager::Instance().HashCachingDataDelete();
    SoundManager::Instance().LoadBundleSound();
}

Task<> LoginProcess::DownloadBundle(std::vector<std::string> downLoadBundleList) {
    AssetBundleManager& bundles = AssetBundleManager::Instance();
    const int count = static_cast<int>(downLoadBundleList.size());
    const bool hasNewTables = std::ranges::find(downLoadBundleList, TableBundle()) != downLoadBundleList.end();
    auto error = MakeAnswer<std::string>();
    OnDownloadStart();
    co_await bundles.BundleDownLoad(std::move(downLoadBundleList),
                                    {this, [this](int current, int max, float rate,
                                                  const std::string& name) { OnProgress(current, max, rate, name); }},
                                    Note(error), {});
    if (*error) throw LoginError{LoginErrorType::BundleError};
    OnProgress(count, count, 1, "");
    OnDownloadCompleted();
    if (!hasNewTables) co_return;
    bundles.ClearAssetBundle(TableBundle());
    ReadTables();
}

Task<> LoginProcess::CheckAvatar() {
    co_await Wait::Until([this] { return IsWaitCreateAvatar; });
    AccountInfoNetData& account = NetDataManager::AccountInfoNetData();
    int result =
        co_await Ask(AVATAR_MINOR::CurrentInfo, [&] { To<AvatarPacket>().RequestGetCurretAvatar(account.UserSeq); });
    account.HaveAvatar = result == 0;
}

// ---- The session

// False when there is no session. The player is told why.
Task<bool> LoginProcess::Connect(NetServiceType service, PacketHeader message, std::function<void()> request) {
    auto error = MakeAnswer<std::string>();
    auto done = [error](bool isConnected, const std::string& text) { *error = isConnected ? "" : text; };
    NetworkUtility::ConnectServiceAsync(service, ProtocolType::Tcp, INetService::ConnectCallback::WithoutOwner(done));
    co_await Wait::Until([error] { return error->has_value(); });
    if (!NetworkUtility::IsConnectedService(service, ProtocolType::Tcp)) {
        MessageBoxUtility::MessageBoxConfirm(**error);
        co_return false;
    }
    co_return co_await Ask(message, std::move(request)) == 0;
}

Task<> LoginProcess::EnterGameServer() {
    co_await Ask(PLAYER_MINOR::GetData, [] { To<PlayerPacket>().RequestGetData(); });
    if (ProvisionPopup::IsOpenProvision()) {
        co_await Ask(PLAYER_MINOR::SetPlayerOptions, [] {
            using enum SharedDefine_Option::GameReceiveOptionType;
            To<PlayerPacket>().RequestSetPlayerOptions(NetDataManager::PlayerOption().Language, All, All);
        });
    }
    co_await Ask(FRIENDSHIPS_MINOR::FriendList, [] { To<FriendshipsPacket>().RequestFriendsList(); });
    co_await Ask(FRIENDSHIPS_MINOR::FriendRequestSendList,
                 [] { To<FriendshipsPacket>().RequestFriendRequestSendList(); });
    co_await Ask(FRIENDSHIPS_MINOR::FriendRequestReceiveList,
                 [] { To<FriendshipsPacket>().RequestFriendRequestReceiveList(); });
    if (NetDataManager::FamJoinNetData().IsJoinedFam())
        co_await Ask(FAM_MINOR::FamUserInfo, [] { To<FamPacket>().RequestFamUserInfo(); });
    co_await Ask(PURCHASE_MINOR::EnterStore, [] { To<PurchasePacket>().RequestEnterStore(); });
    co_await Ask(EVENT_MINOR::GetEvents, [] { To<EventPacket>().RequestGetEvents(); });
    co_await Ask(COLLECTION_MINOR::GetAllCollection, [] { To<CollectionPacket>().RequestGetAllCollection(); });
    co_await Ask(EVENT_MINOR::GetSeasonPassInfos, [] { To<EventPacket>().RequestGetSeasonPassInfos(); });

    isAllDone = true;
    _errorCount = 0;
    if (IsTitleSceneLogin) TitleSceneUI::Instance()->TouchToScreen();
    if (BGMPlayer::Instance()) BGMPlayer::Instance()->BGMPlayerSetData();
    OffLineDataManager::MacroChatData.SetDefaultMacroChat();
    OffLineDataManager::Instance().CheckIngameEmoticonData();
    RemovePacketBaseCallback();
}

// ---- Answers and errors

std::vector<PacketHeader> LoginProcess::WantedPackets() const {
    std::vector<PacketHeader> wanted;
    for (const ExpectedAnswer& answer : ExpectedAnswers()) wanted.push_back(answer.message);
    return wanted;
}

Task<int> LoginProcess::Ask(PacketHeader message, std::function<void()> request) {
    _awaited = message;
    _result.reset();
    _isRequestLost = !HasServer(message);
    if (!_isRequestLost) request();
    co_await Wait::Until([this] { return _result || _isRequestLost; });
    if (!_result) throw LoginError{LoginErrorType::PacketError};
    CheckResult(message, *_result);
    co_return *_result;
}

void LoginProcess::PacketResultCallback(PacketHeader header, int result) {
    if (header == _awaited) _result = result;
}

void LoginProcess::PacketErrorCallback(PacketHeader header, const std::string&) {
    if (header == _awaited) _isRequestLost = true;
}

void LoginProcess::LoginErrorProcess(LoginErrorType errorType) {
    ++_errorCount;
    StopLoginProcess();
    if (SceneLoader::IsSceneLoad()) return; // on the way to a title that starts anew
    if (std::exchange(_openMessageBox, true)) return;
    MessageBoxUtility::MessageBoxConfirm(GetDescriptionFormat("title_msg_login_retry", static_cast<int>(errorType)),
                                         {this, [this] { StartLoginProcess(IsTitleSceneLogin); }}, &Engine::Quit);
}

void LoginProcess::MarketProcess(std::string marketURL) {
    StopLoginProcess();
    StartGlobalTask(OpenMarket(std::move(marketURL)));
}

Task<> LoginProcess::OpenMarket(std::string marketURL) {
    if (GameManager::SceneCtr().CurrentScene() == SceneType::Title) {
        MessageBoxUtility::MessageBoxConfirm(GetDescription("error_msg_last_version"));
        co_await Wait::Until(&MessageBoxUtility::IsEmpty);
    }
    Device::System().OpenAddress(marketURL);
    Engine::Quit();
}
