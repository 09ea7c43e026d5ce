/*
 * Checks what the sign-in functions call back for each provider when the local phone agrees,
 * fails, cancels or stays silent. Each test sets the phone's answers, starts a task, and lets
 * Finish advance the clock and the task runner until the callback has written a short text. The
 * phone, the saved user data and the task runner are singletons, so a signed-in provider or a
 * remembered address carries over between calls within a test.
 */
#include "client/login/account/LoginUtility.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "engine/core/Clock.h"
#include "engine/device/local/LocalDevice.h"
#include "engine/task/TaskRunner.h"

#include <gtest/gtest.h>

namespace {

class LoginUtilityTest : public testing::Test {
protected:
    void TearDown() override {
        OffLineDataManager::LocalUserData.Claer();
        TaskRunner::Instance().Clear(); // a message box that waits for a scene
    }
    static LocalSettings& Phone() { return LocalDevice::Instance().settings; }

    // What is called back: "1 id", "0 why".
    std::string Finish(Task<> task, double frameTime = 0.1) {
        StartGlobalTask(std::move(task));
        for (int i = 0; i < 10; ++i) {
            Clock::Advance(frameTime);
            TaskRunner::Instance().StepFrame();
        }
        // Resets the text as it is returned, so an old answer can't pass for the next one.
        return std::exchange(heard, "nothing");
    }
    std::string SignIn(Provider provider) { return Finish(LoginUtility::ProviderLogin(provider, Note())); }
    ProviderLoginCallback Note() {
        return ProviderLoginCallback::WithoutOwner([this](bool result, const std::string& id, const std::string& why) {
            // Notes only whether there is an ID, not which one, so the tests don't depend on
            // generated values.
            heard = std::to_string(result) + (id.empty() ? "" : " id") + (why.empty() ? "" : " " + why);
        });
    }
    EmailAccountCallback NoteAccount() {
        return EmailAccountCallback::WithoutOwner(
            [this](bool result, const std::string& why) { heard = std::to_string(result) + " " + why; });
    }
    std::string heard = "nothing";
};

TEST_F(LoginUtilityTest, EveryProviderEndsInOneAnswer) {
    const LocalAnswer works, fails{.fail = "no net"}, isCancelled{.cancel = true};
    struct Case {
        Provider provider;
        LocalAnswer askProvider, signIn;
        const char* heard;
    };
    // Each case gives the answer to asking the provider, the answer to signing in, and the text
    // expected back. A guest has nothing to ask, so his callback is never called. A failed
    // GoogleEmail sign-in gives no reason, which leaves just "0".
    const Case cases[] = {
        {Provider::Guest, works, works, "nothing"},
        {Provider::Google, works, works, "1 id"},
        {Provider::Google, fails, works, "0 no net"},
        {Provider::Google, works, isCancelled, "0 SignInWithCredentialAsync was canceled."},
        {Provider::IOS, works, works, "1 id"},
        {Provider::IOS, isCancelled, works, "0 GetCredentialAsync was canceled."},
        {Provider::Apple, works, works, "1 id"},
        {Provider::Apple, isCancelled, works, "0 SignInWithProviderAsync was canceled."},
        {Provider::Apple, works, fails, "0 SignInWithProviderAsync encountered an error: no net"},
        {Provider::SocialNet, fails, works, "0 no net"},
        {Provider::SocialNet, works, fails, "0 SignInWithCredentialAsync encountered an error: no net"},
        {Provider::GoogleEmail, works, works, "1 id"},
        {Provider::GoogleEmail, isCancelled, works, "0 User Cancel"},
        {Provider::GoogleEmail, works, fails, "0"},
    };
    for (const Case& c : cases) {
        Phone().askProvider = c.askProvider;
        Phone().signIn = c.signIn;
        EXPECT_EQ(SignIn(c.provider), c.heard) << EnumName(c.provider);
    }
}

TEST_F(LoginUtilityTest, DoesNotWaitForASilentService) {
    Phone().signIn.delay = 1e6f;
    auto signIn = [&] { return LoginUtility::ProviderLogin(Provider::SocialNet, Note()); };
    // Ten frames of one second are too short for the time limit. Ten frames of ten seconds, 100 in
    // all, must bring an answer, though the service would take a million.
    EXPECT_EQ(Finish(signIn(), 1), "nothing");
    EXPECT_NE(Finish(signIn(), 10), "nothing");
}

TEST_F(LoginUtilityTest, TheSocialNetworkAsksOnlyOnce) {
    EXPECT_EQ(SignIn(Provider::SocialNet), "1 id");
    // Asking would now fail with this text, so each later "1 id" proves that nobody was asked.
    Phone().askProvider.fail = "asked again";
    EXPECT_EQ(SignIn(Provider::SocialNet), "1 id");
    LoginUtility::ProviderLogOut(Provider::Google);
    EXPECT_EQ(SignIn(Provider::SocialNet), "1 id");
    LoginUtility::ProviderLogOut(Provider::SocialNet);
    EXPECT_EQ(SignIn(Provider::SocialNet), "0 asked again");
}

TEST_F(LoginUtilityTest, AnAddressSignsInByItselfOnceItIsVerified) {
    LocalUserData& user = OffLineDataManager::LocalUserData;
    // Set again before the second round, because a failed sign-in clears the address. Its capital
    // letter differs from the created account, and signing in must still find it.
    auto remember = [&] {
        user.LastLoginProviderType = Provider::Email;
        user.EmailLoginID = "Mina@home.th";
    };
    remember();
    Phone().readsMails = false;
    EXPECT_EQ(Finish(LoginUtility::EmailAccountCreate("mina@home.th", "secret", NoteAccount())), "1 ");
    EXPECT_EQ(SignIn(Provider::Email), "0 isEmailVerified Fail");
    EXPECT_EQ(user.EmailLoginID, "");

    remember();
    Phone().readsMails = true;
    // Requests the confirmation again. Now the phone reads its mails, so the address becomes
    // verified and the same sign-in succeeds.
    EXPECT_EQ(Finish(LoginUtility::EmailLoginVerification("mina@home.th", "secret", NoteAccount())), "1 ");
    EXPECT_EQ(SignIn(Provider::Email), "1 id");

    // Even a verified address is forgotten when the account can't be restored.
    Phone().restoreAccount.fail = "This account was closed.";
    EXPECT_EQ(SignIn(Provider::Email), "0 This account was closed.");
    EXPECT_EQ(user.EmailLoginID, "");
}

} // namespace
