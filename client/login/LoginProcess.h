#pragma once

#include "client/login/LoginRequest.h"
#include "engine/core/Action.h"
#include "protocol/Enums.h"
#include "protocol/Session.h"

// Brings the player from the title into the game: it signs in, chooses a server, downloads the content, connects the
// session and shows the screen that waits for a touch. The title starts it each time it is shown. Whatever goes wrong
// ends it and offers to start over.
class LoginProcess : public Object {
public:
    static LoginProcess& Instance();

    void StartLoginProcess(); // stops one that is still running
    void StopLoginProcess();  // with all that it is waiting for
    bool IsBusy() const;      // the player can only wait
    // The application is too old: the player is sent to the shop, and the game quits.
    void MarketProcess(std::string marketURL);

    // What the servers know of the player: whoever signs in asks for it.
    Task<> LoadPlayer();
    // So does who may have missed something. False when the servers can't be reached.
    Task<bool> LoadPlayerAnew();

    // The device may fill up while he plays. Who has heard of it, here or at the login, hears it again only when there
    // was room meanwhile.
    Task<> TellWhenNothingLasts();

    // Joins the queue before the chosen server. When the task is over, ServerQueueNetData knows whether it was passed.
    TaskHandle WaitServerQueue();
    void StopCheckValidte(); // leaves the queue

    // The download of the content, while the player may be doing something else.
    Event<> OnDownloadStart, OnDownloadCompleted;
    Event<> OnDownloadError;                        // never raised: a download that fails ends the login with its error
    Event<int, int, float, std::string> OnProgress; // the package, how many there are, how much of it is here, its name

    // The key of what tells the player why his session has ended, until he has read it: the next login waits for that.
    std::string UnreadKickMessage;

    inline static bool isAllDone = false; // the player is in the game
    bool IsWaitBundleDownLoad = false;    // the player has agreed to the download
    bool IsWaitCreateAvatar = false;      // there is an avatar; who creates one sets it

private:
    Task<> Run(Task<> part); // tells the player what goes wrong in it
    void LoginErrorProcess(LoginError error);

    Task<> StartLogin();
    void Reset();
    Task<> ShowKickReason();
    Task<> TellOfRecords();
    Task<> PushServiceInitialize();
    Task<> SocialNetInitialize();
    Task<> RequestCheckVersion();
    Task<> Login();
    Task<Provider> ChooseProvider();
    Task<> RequestAuthProcess(Provider provider, std::string id);
    Task<> SelectServerListUI();
    Task<> EnterFirstServer();
    Task<> CheckAuthResignation();
    void CheckAuthBlackList();
    Task<> WaitProvisionUI();
    Task<> DownloadContent();
    Task<> CheckAvatar();
    Task<> ConnectSession();
    Task<bool> ConnectFrontEnd();
    Task<bool> ConnectMailServer();
    Task<> EnterGameServer();

    Task<> JoinQueue();
    Task<> CheckValidateWaitQueue();
    Task<> OpenMarket(std::string marketURL);

    TaskHandle _login, _queue;
    bool _knowsThatNothingLasts = false;
    int64_t _errorCount = 0; // since the last login that worked
    Messages::AuthCheckResult _authCheckResultValue = Messages::AuthCheckResult::InOrder;
    std::string _pushToken;
    Provider _loginProvider = Provider::None;
    std::string _loginID;
};
