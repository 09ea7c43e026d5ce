/*
 * Runs the whole login against the local servers, from the logo to the title or the lobby, and
 * disturbs it at one point after another: refused, dropped or senseless answers, missing services,
 * damaged or unwritable files. Most tests call Login, which starts a fresh game and plays until
 * the login is done or a message box appears. They then look for the expected text with Hears,
 * remove the trouble, confirm, and let GoOn play to the end. The saved records, the phone's
 * settings and the isAllDone flag outlast a single Player, so the order of these steps matters.
 */
#include "client/login/LoginProcess.h"
#include "client/player/LocalUserData.h"
#include "client/social/chat/MacroChatData.h"

#include "client/app/language/LanguageUtility.h"
#include "client/login/servers/ServerInfoNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/storage/local/OffLineDataUtility.h"
#include "client/storage/packages/AssetBundleManager.h"
#include "engine/content/Files.h"
#include "engine/device/OperatingSystem.h"
#include "engine/device/local/LocalDevice.h"
#include "tests/Player.h"
#include "tests/ReportedErrors.h"

#include <csignal>
#include <filesystem>
#include <gtest/gtest.h>
#include <sys/resource.h>

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

// Somebody who was here before as a guest signs in at the local servers.
class LoginProcessTest : public testing::Test {
protected:
    // Writes the guest's record before any Player exists, so that the first login already finds
    // it.
    LoginProcessTest() { Player::WasHereBefore(); }
    // The settings belong to a singleton, so trouble set up by one test would otherwise reach the
    // next.
    ~LoginProcessTest() override { Phone() = {}; }
    static LocalSettings& Phone() { return LocalDevice::Instance().settings; }

    // Plays until the login is done or the game says something.
    void Login(const std::string& servers = "") {
        // Ends the old game before the new one is built. Assigning directly would construct the
        // second Player while the first is still alive.
        player = nullptr;
        player = std::make_unique<Player>();
        // The flag is static and still true after an earlier login. Left that way, GoOn would stop
        // before its first frame.
        LoginProcess::isAllDone = false;
        player->Do(servers + "\nstart Logo");
        GoOn();
    }
    void GoOn() {
        // The limit of 3000 frames ends the loop where neither success nor a message ever comes,
        // as when there are no server groups. Callers therefore have to check isAllDone
        // themselves.
        for (int i = 0; i < 3000 && !LoginProcess::isAllDone && !player->Sees("MessageBox/Box"); ++i) {
            LoginProcess::Instance().IsWaitBundleDownLoad = true; // agrees at once
            player->Frame();
        }
        player->WaitForRest();
    }
    void Confirm() {
        player->Tap("Buttons/Confirm");
        player->WaitForRest();
    }
    // Confirms what else is said until it comes to the text.
    bool Hears(const std::string& text) {
        // Looks three times and confirms after each miss, so the text may be the first, second or
        // third message. On success its box stays open, and the caller has to confirm it.
        for (int i = 0; i < 3; ++i) {
            if (player->Sees('"' + text + '"')) return true;
            Confirm();
        }
        return false;
    }

    std::unique_ptr<Player> player;
};

TEST_F(LoginProcessTest, BringsAGuestIntoTheGame) {
    Login();
    EXPECT_TRUE(LoginProcess::isAllDone);
    player->Do("see TouchToScreen/Text");
    EXPECT_EQ(OffLineDataManager::LocalUserData.LastLoginID, "guest");
    EXPECT_TRUE(AssetBundleManager::Instance().IsCached("TableData"));
    EXPECT_EQ(OffLineDataManager::MacroChatData.MacroChatList().size(), 10u);
}

TEST_F(LoginProcessTest, TellsTheNumberOfEveryErrorAndTriesAgain) {
    using enum LoginErrorType;
    // The trouble is a server command with {0} for the message name. The error is the number the
    // player must be told. Doubled braces in a trouble come out of Format as single ones, which
    // leaves valid JSON.
    struct Case {
        const char *trouble, *message;
        LoginErrorType error;
    };
    for (const Case& c : {Case{"refuse {0} 2", "Account.GateAuthCheck", GateAuthCheck},
                          {"refuse {0} 1", "Account.GateAuth", GateAuth},
                          {"refuse {0} 3", "Player.GetData", GetData},
                          {"refuse {0} 9", "Gateway.GetServers", PacketError},
                          {"refuse {0} 5", "Gateway.JoinWaitQueueTicket", PacketError},
                          {"refuse {0} 9", "Purchase.EnterStore", PacketError},
                          {"say {0} nonsense", "Account.GateLogin", PacketError}, // silence would look like no server
                          {R"(say {0} {{"ServiceServers": []}})", "Gateway.JoinWaitQueueTicket", PacketError},
                          {"drop {0}", "Event.GetEvents", PacketError}}) {
        Login("server " + Format(c.trouble, c.message));
        EXPECT_TRUE(Hears(GetDescriptionFormat("title_msg_login_retry", static_cast<int>(c.error)))) << c.message;
        // Makes the server answer normally again before the confirm starts the next try, which
        // then has to succeed.
        player->Do(Format("server answer {0}", c.message));
        Confirm();
        GoOn();
        EXPECT_TRUE(LoginProcess::isAllDone) << c.message;
    }
}

TEST_F(LoginProcessTest, ASpoiledSuccessCostsNothingThatIsKept) {
    Login();
    // Remembers the server group of a good login, to compare with it after each spoiled one.
    const int group = OffLineDataManager::LocalUserData.LastConnectserverId;
    for (const char* spoiled :
         {R"(Account.GateAuth {"CreatedId": ""})",
          R"(Account.GateLogin {"ServerGroups": [{"ServerGroupInfo": {"ServerGroupId": "1"}}]})"}) {
        Login(std::string("server say ") + spoiled);
        EXPECT_TRUE(
            Hears(GetDescriptionFormat("title_msg_login_retry", static_cast<int>(LoginErrorType::PacketError))));
        // Reads the records from disk again, so that the checks see what was saved and not just
        // what is in memory.
        OffLineDataManager::Instance().LoadOffLineData();
        EXPECT_EQ(OffLineDataManager::LocalUserData.LastLoginID, "guest") << spoiled;
        EXPECT_EQ(OffLineDataManager::LocalUserData.LastConnectserverId, group) << spoiled;
        EXPECT_EQ(OffLineDataManager::MacroChatData.MacroChatList().size(), 10u) << spoiled;
    }
}

TEST_F(LoginProcessTest, NeedsThePhoneAndTheContent) {
    auto hears = [&](LoginErrorType error) {
        return Hears(GetDescriptionFormat("title_msg_login_retry", static_cast<int>(error)));
    };
    Phone().pushToken.delay = 60; // ten seconds are enough
    Login();
    EXPECT_TRUE(hears(LoginErrorType::PushService));
    // Clears the push delay, so that the next message can only come from the provider.
    Phone() = {};
    Phone().startProvider.fail = "no network";
    Login();
    EXPECT_TRUE(hears(LoginErrorType::SocialNet));
    // A provider that stays silent must end in the same error as one that fails.
    Phone().startProvider = {.delay = 60};
    Login();
    EXPECT_TRUE(hears(LoginErrorType::SocialNet));
    Phone() = {};
    Login("server set IsContentGone true");
    EXPECT_TRUE(hears(LoginErrorType::BundleError));
    EXPECT_TRUE(player->Sees("\"The server answered with an error: 503\"")) << "why, as far as it is known";
    // The server refuses as before, but without a network the player is told that he is offline
    // instead of getting an error number.
    Phone().reachability = NetworkReachability::NotReachable;
    Login("server refuse Gateway.GetServers 9");
    EXPECT_TRUE(Hears(GetDescription("OFFLINE_MSG_02")));
    player->Do("picture LoginOffline");
}

// Nothing that lasts only here may begin there: a new guest's id is the only key to his account.
TEST_F(LoginProcessTest, TellsWhereNothingCanBeKeptAndMakesNoGuestThere) {
    Login();
    const std::string locked = GetDescriptionFormat("title_msg_device_locked", Files::DataFolder());
    ReportedErrors reported;
    // A folder lies where the file has to go.
    const std::string record = OffLineDataUtility::OfflineDataFolder() + "/UserData";
    // The good record is moved aside and put back at the end, where the guest must still be known.
    Files::Move(record, record + ".away");
    Files::Write(record + "/file", "?");
    player->Do("tap Choice/Return\ntap Account\ntap Confirm");
    player->Do("see $title_msg_device_locked\npicture LoginDeviceLocked\ntap Confirm\ntap Guest/Button\ntap Confirm");
    GoOn();
    // Both texts must stand in one message: why nothing can be kept, and that the login failed.
    EXPECT_TRUE(Hears(locked + "\n\n" +
                      GetDescriptionFormat("title_msg_login_retry", static_cast<int>(LoginErrorType::LoginFail))));
    Files::Delete(record);
    Files::Move(record + ".away", record);
    Login();
    EXPECT_EQ(OffLineDataManager::LocalUserData.LastLoginID, "guest");
}

// Small files still fit, but not the servers' world.
class FullDevice {
public:
    // Limits the size of a single file to 1,000,000 bytes for the whole process, so larger writes
    // fail while small ones succeed.
    FullDevice() {
        // By default this signal ends the process when a write passes the limit. Ignored, the
        // write just returns an error.
        std::signal(SIGXFSZ, SIG_IGN); // a write fails without it
        getrlimit(RLIMIT_FSIZE, &_before);
        // Only the soft limit is lowered. The hard one stays as it was, so the destructor can
        // raise the soft limit again without special rights.
        const rlimit full{.rlim_cur = 1'000'000, .rlim_max = _before.rlim_max};
        setrlimit(RLIMIT_FSIZE, &full);
    }
    ~FullDevice() { setrlimit(RLIMIT_FSIZE, &_before); }
    // A copy would lift the limit as soon as it was destroyed, while the original still counts on
    // it.
    FullDevice(const FullDevice&) = delete;

private:
    rlimit _before{};
};

// A disk fills up while he plays, and what he earns from then on would be gone at the next start.
TEST_F(LoginProcessTest, TellsInTheLobbyAsWellThatNothingLastsAnyMore) {
    const char* const told = "see $title_msg_device_locked\ntap Confirm\nnot see MessageBox/Box";
    const char* const untold = "see Doors\nwait 2\nnot see MessageBox/Box";
    Login();
    player->Do("tap TouchToScreen");
    player->Do(untold);
    auto device = std::make_unique<FullDevice>();
    // The first visit to the lobby must tell it, and the second in the same session must stay
    // silent.
    for (const char* hears : {told, untold}) {
        player->Do("start Main");
        player->Do(hears);
    }
    player->Do("start Title"); // a new session, in which he reads it before he comes to the lobby
    player->Do(told);
    GoOn();
    player->Do("tap TouchToScreen");
    player->Do(untold);

    // Destroying the object restores the old limit. The visit without trouble that follows
    // matters: after it, the next full disk is told anew, although the session is the same.
    device = nullptr; // there is room again, until the disk is full once more
    player->Do("start Main");
    player->Do(untold);
    device = std::make_unique<FullDevice>();
    player->Do("start Main");
    player->Do(told);
}

// What phones do to files when their battery ends or their memory ages.
TEST_F(LoginProcessTest, NoDamagedFileCostsAGuestHisAccount) {
    const std::string id = "a-guest-whose-id-is-longer-than-any-part-of-the-cipher";
    Player::WasHereBefore(Provider::Guest, id);
    Login();
    const std::string record = OffLineDataUtility::OfflineDataFolder() + "/UserData";
    const std::string key = Files::DataFolder() + "/FileKey";
    using Damage = std::string (*)(std::string);
    // The hole is 16 zero bytes at offset 32, or at offset 8 if the file has at most 48 bytes. The
    // others are half a file, zeros alone, an empty file, and the content of a different record.
    const Damage damages[] = {
        [](std::string bytes) { return bytes.substr(0, bytes.size() / 2); },                       // cut short
        [](std::string bytes) { return bytes.replace(bytes.size() > 48 ? 32 : 8, 16, 16, '\0'); }, // a hole
        [](std::string bytes) { return std::string(bytes.size(), '\0'); },
        [](std::string) { return std::string(); },
        [](std::string) {
            return *Files::Read(OffLineDataUtility::OfflineDataFolder() + "/MacroChatData");
        }, // mixed up
    };
    // Damages one of four files at a time: the record, its key and a copy of each. With five
    // damages that makes 20 logins. Nothing is restored in between, so each login has to leave
    // files from which the next one can still recover.
    for (const std::string& path : {record, key, record + ".copy", key + ".copy"})
        for (Damage damage : damages) {
            Files::Write(path, damage(*Files::Read(path)));
            Login();
            EXPECT_TRUE(LoginProcess::isAllDone);
            EXPECT_EQ(OffLineDataManager::LocalUserData.LastLoginID, id) << path;
        }

    for (const std::string& path : {record, key}) {
        ReportedErrors reported;
        Files::Delete(path);
        // A link that points to itself exists as a name, but opening it fails. That differs from
        // both a missing file and a damaged one.
        std::filesystem::create_symlink(path, path); // can't be read
        Login();
        EXPECT_TRUE(LoginProcess::isAllDone);
        EXPECT_EQ(OffLineDataManager::LocalUserData.LastLoginID, id) << path;
    }
}

TEST_F(LoginProcessTest, TellsWhoHasLostHisRecords) {
    Login();
    const std::string record = OffLineDataUtility::OfflineDataFolder() + "/UserData";
    // Spoils the record and its copy together, so there is nothing left to fall back on.
    for (const char* end : {"", ".copy"}) Files::Write(record + end, "damaged");
    ReportedErrors reported;
    Login();
    player->Do(
        "see $title_msg_records_damaged\npicture LoginRecordsDamaged\nsee \"/Damaged1\"\ntap Confirm\nsee Guest");
}

TEST_F(LoginProcessTest, FetchesDamagedTablesAnew) {
    Login();
    const std::string file = Files::DataFolder() + "/Bundle/tabledata.ad";
    std::string bytes = *Files::Read(file);
    // Flips the lowest bit of every byte in the second quarter of the file. The size stays the
    // same, so only a look at the content can reveal it: of 1000 bytes, those from 250 to 499
    // change.
    for (size_t at = bytes.size() / 4; at < bytes.size() / 2; ++at) bytes[at] ^= 1;
    Files::Write(file, bytes);
    ReportedErrors reported;
    Login();
    EXPECT_TRUE(reported.Mention("is damaged"));
    EXPECT_TRUE(LoginProcess::isAllDone) << "nobody has to try again for it";
}

TEST_F(LoginProcessTest, StaysOnTheTitleWhileThereIsNoServer) {
    // Without any group neither success nor a message comes, so this plays until the frame limit.
    Login("server set Groups 0");
    EXPECT_FALSE(player->Sees("MessageBox/Box"));
    player->Do("back\ntap Confirm\nsee the end");
}

// He changed his mind about signing in with something else.
TEST_F(LoginProcessTest, GoesBackToTheLastAccount) {
    // The fixture has already written this record, so there is something to load and dereference.
    LocalUserData user = *OffLineDataUtility::LoadData<LocalUserData>(LocalUserData().SavePath());
    user.ConflictTargetLoginProviderType = Provider::SocialNet;
    user.Save();
    Phone().askProvider.cancel = true;
    Login();
    EXPECT_TRUE(Hears(GetDescriptionFormat("title_msg_login_retry", static_cast<int>(LoginErrorType::LoginFail))));
    // The first try asked the other provider and was cancelled. After the confirm the login must
    // use the guest's account again.
    Confirm();
    GoOn();
    EXPECT_TRUE(LoginProcess::isAllDone);
    EXPECT_EQ(OffLineDataManager::LocalUserData.LastLoginID, "guest");
}

TEST_F(LoginProcessTest, ANewGuestIsNobodyElse) {
    // Replaces the guest from the fixture, so that the last account belongs to a provider whose
    // sign-in is then cancelled.
    Player::WasHereBefore(Provider::SocialNet, "mina");
    Phone().askProvider.cancel = true;
    Login();
    player->Do("tap Confirm\ntap Guest/Button");
    Confirm();
    player->Do("tap Download\ntap Nickname\ntype Nova\npress Return\ntap Create\ntap Confirm");
    GoOn();
    EXPECT_TRUE(LoginProcess::isAllDone);
    EXPECT_NE(OffLineDataManager::LocalUserData.LastLoginID, "mina");
}

TEST_F(LoginProcessTest, AsksTheGateOfTheTesters) {
    player = std::make_unique<Player>();
    LoginProcess::isAllDone = false;
    // The inner Format builds one server entry, which the outer one inserts as an argument. Its
    // braces are not read as placeholders again, so only the outer text needs doubled ones.
    player->Do(
        Format(R"(server say Gateway.GetServers {{"IsQcServers": true, "ServiceServers": [{0}]}})",
               Format(R"({{"type": {0}, "protocolType": {1}, "host": "{2}"}})", static_cast<int>(NetServiceType::Gate),
                      static_cast<int>(ProtocolType::Http), NetworkUtility::GateURI())) +
        "\nserver set Groups 3\nstart Logo");
    GoOn();
    EXPECT_TRUE(LoginProcess::isAllDone);
    EXPECT_EQ(NetDataManager::ServerInfoData().CurrentConnectServerId, 1) << "without being asked";
}

TEST_F(LoginProcessTest, TellsWhyThereIsNoSessionAndStartsOver) {
    Login("server refuse Frontend.ConnectSession 9");
    // The message must still be there after five seconds. The server is put right before the
    // confirm, because that starts the next try.
    player->Do("see \"[3.1.9]\"\nwait 5\nsee \"[3.1.9]\"\nserver answer Frontend.ConnectSession");
    Confirm();
    GoOn();
    EXPECT_TRUE(LoginProcess::isAllDone);
}

TEST_F(LoginProcessTest, TellsOnceThatThereIsNoServer) {
    // Login isn't used here, since it would play on to the end, and this test has to step in
    // halfway.
    player = std::make_unique<Player>();
    LoginProcess::isAllDone = false;
    // The delayed answer keeps the login busy long enough to remove the service once it is known.
    player->Do("server delay Avatar.CurrentInfo 5\nstart Logo");
    auto isKnown = [] { return NetworkUtility::GetService(NetServiceType::FrontEnd, ProtocolType::Tcp) != nullptr; };
    while (!isKnown()) player->Frame();
    // As if the gate hadn't named it.
    NetworkUtility::RemoveAndDisConnectService(NetServiceType::FrontEnd, ProtocolType::Tcp);
    GoOn();
    player->Do("see \"Connect Failed.\"\nwait 5\nsee \"Connect Failed.\"");
    Confirm();
    GoOn();
    EXPECT_TRUE(LoginProcess::isAllDone);
}

TEST_F(LoginProcessTest, StartsAnewWhenTheSessionIsLostMeanwhile) {
    player = std::make_unique<Player>();
    player->Do("server delay Event.GetEvents 20\nstart Logo");
    // Plays until the mail service is connected, while the delayed events keep the login from
    // finishing. The cut then hits a login that already has its session.
    for (int i = 0; i < 3000 && !NetworkUtility::IsConnectedService(NetServiceType::Mail, ProtocolType::Tcp); ++i) {
        LoginProcess::Instance().IsWaitBundleDownLoad = true;
        player->Frame();
    }
    player->Do("wait 1\nserver cut FrontEnd\nserver answer Event.GetEvents");
    GoOn();
    EXPECT_TRUE(Hears(GetDescription("error_msg_tcpip")));
    Confirm();
    GoOn();
    EXPECT_TRUE(LoginProcess::isAllDone);
}

TEST_F(LoginProcessTest, SendsAnOldClientToTheShop) {
    Login("server set IsClientTooOld true");
    EXPECT_TRUE(Hears(GetDescription("error_msg_last_version")));
    player->Do("tap Confirm\nsee the end");
}

TEST_F(LoginProcessTest, EndsWhereTheOnlyServerIsBeingRepaired) {
    Login("server set IsMaintenance true");
    // Going back from this message ends the game, with no further question to confirm.
    player->Do("see $error_msg_inspection\nback\nsee the end");
}

TEST_F(LoginProcessTest, FetchesNewContentFromTheTitle) {
    Login("server set HasNewContent true");
    EXPECT_TRUE(Hears(GetDescription("notice_data_change")));
    // Cleared before the confirm, so that the login after the reload doesn't find new content once
    // more.
    player->Do("server set HasNewContent false\ntap Confirm\nsee Loading\nwait until gone Loading");
    GoOn();
    EXPECT_TRUE(LoginProcess::isAllDone);
}

TEST_F(LoginProcessTest, WaitsInTheQueue) {
    // Waiting must show no message box, since GoOn would stop at one before the login is done.
    Login("server set WaitCount 3");
    EXPECT_TRUE(LoginProcess::isAllDone);
}
