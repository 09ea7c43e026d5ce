#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/net/messages/Enums.h"
#include "engine/core/Action.h"
#include "engine/task/Task.h"

// The player sees the number when a login fails.
enum class LoginErrorType {
    None = 0,
    GateAuth = 1,
    GateAuthCheck = 2,
    ValidateWaitQueueTicket = 3,
    GetData = 4,
    SetPlayerOptions = 5,
    UnregisterUserCancel = 6,
    PushService = 7,
    SocialNet = 8,
    ServerList = 10,
    LoginFail = 11,
    BundleError = 12,
    PacketError = 13, // anything else that a server says or doesn't say
    PreferenceData = 14
};

// Brings the player from the title into the game: it signs in, chooses a server, downloads the content, connects the
// session and shows the screen that waits for a touch. The title starts it each time it is shown. Whatever goes wrong
// ends it and offers to start over.
class LoginProcess : public Object, public IPacketCallbackBase {
public:
    static LoginProcess& Instance();

    void StartLoginProcess(bool isTitleSceneLogin);
    void StopLoginProcess(); // with all that it is waiting for
    // The application is too old: the player is sent to the shop, and the game quits.
    void MarketProcess(std::string marketURL);

    // Joins the queue before the chosen server. When the task is over, ServerQueueNetData knows whether it was passed.
    TaskHandle WaitServerQueue();
    void StopCheckValidte(); // leaves the queue

    // The download of the content, while the player may be doing something else.
    Event<> OnDownloadStart, OnDownloadCompleted;
    Event<int, int, float, std::string> OnProgress; // the package, how many there are, how much of it is here, its name
    Event<> OnDownloadError;

    inline static bool isAllDone = false; // the player is in the game
    bool IsTitleSceneLogin = false;       // the title's screens follow the login
    bool IsWaitDownLoad = false;          // the player has agreed to the download
    bool IsWaitCreateAvatar = false;      // there is an avatar; who creates one sets it

    std::vector<PacketHeader> WantedPackets() const override;
    void PacketResultCallback(PacketHeader header, int result) override;
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override;

private:
    // Sends a request and gives the result of its answer, when the login can go on with it.
    Task<int> Ask(PacketHeader message, std::function<void()> request);

    Task<> Run();
    Task<> StartLogin();
    void Reset();
    Task<> ShowKickReason();
    Task<> PushServiceInitialize();
    Task<> SocialNetInitialize();
    Task<> RequestCheckVersion();
    Task<> Login();
    Task<Provider> ChooseProvider();
    Task<> RequestAuthProcess(Provider provider, std::string id);
    Task<> SelectServerListUI();
    Task<> EnterOnlyServer();
    Task<> CheckAuthResignation();
    void CheckAuthBlackList();
    Task<> WaitProvisionUI();
    Task<> LoadTables();
    std::vector<std::string> DownloadCheckBundle() const;
    Task<> DownloadContent();
    Task<> DownloadBundle(std::vector<std::string> downLoadBundleList);
    Task<> CheckAvatar();
    Task<bool> Connect(NetServiceType service, PacketHeader message, std::function<void()> request);
    Task<> EnterGameServer();

    Task<> RunQueue();
    Task<> JoinQueue();
    Task<> CheckValidateWaitQueue();
    void LoginErrorProcess(LoginErrorType errorType);
    Task<> OpenMarket(std::string marketURL);

    TaskHandle _login, _queue;
    bool _openMessageBox = false; // the one that offers to start over
    int64_t _errorCount = 0;      // since the last login that worked
    int _authCheckResultValue = 0;
    std::string _pushToken;
    Provider _loginProvider = Provider::None;
    std::string _loginID;

    // The answer that it waits for.
    PacketHeader _awaited;
    std::optional<int> _result;
    bool _isRequestLost = false;
};
