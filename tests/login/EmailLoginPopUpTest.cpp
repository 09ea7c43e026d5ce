/*
 * Plays through the e-mail login pop-up: making an account, signing in, refusals, and mails for
 * confirmation or a new password. The fixture opens the pop-up once for each test and collects
 * what its callback reports in a string, so a test can check both the outcome and how often it was
 * reported. The local device stands in for the mail service, and its settings decide whether mails
 * are read.
 */
#include "client/login/account/EmailLoginPopUp.h"
#include "client/app/language/LanguageUtility.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "engine/device/local/LocalDevice.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

using LanguageUtility::GetDescription;

class EmailLoginPopUpTest : public testing::Test {
protected:
    EmailLoginPopUpTest() {
        player.Do("start Examples\nsee \"Mail\"");
        auto note = [this](bool result, const std::string& id, const std::string& errorMsg) {
            // Counts as "in" only with a success, an ID and no error text together; any other mix
            // is "out".
            answers += result && !id.empty() && errorMsg.empty() ? "in " : "out ";
        };
        EmailLoginPopUp::CreatePopup()->OpenPop(ProviderLoginCallback::WithoutOwner(note));
    }
    bool Shows(const std::string& key) { return player.Sees('"' + GetDescription(key) + '"'); }
    static LocalSettings& Phone() { return LocalDevice::Instance().settings; }

    Player player;
    std::string answers;
};

constexpr const char* TypeAccount = "tap Account/Email\ntype mina@home.th\ntap Account/Password\ntype secret\n";
// Ends on the confirmation page, so a test has to leave that page before it can sign in.
const std::string MakeAccount = std::string("tap New\n") + TypeAccount + "tap Join\nsee Confirmation\n";

TEST_F(EmailLoginPopUpTest, MakesAnAccountAndSignsIn) {
    player.Do(MakeAccount + "see \"mina@home.th\"\npicture EmailConfirmation\ntap Confirmation/SignIn\n" + TypeAccount +
              "tap Account/Login/SignIn\nnot see EmailLoginPopUp");
    EXPECT_EQ(answers, "in ");
    EXPECT_EQ(OffLineDataManager::LocalUserData.EmailLoginID, "mina@home.th");
}

TEST_F(EmailLoginPopUpTest, SaysWhyItDoesNotWorkAndStays) {
    player.Do("tap Account/Login/SignIn\nnot see MessageBox/Box"); // nothing is typed yet
    player.Do(std::string(TypeAccount) + "tap Account/Login/SignIn\nsee \"The address or the password is "
                                         "wrong.\"\npicture EmailRefused\ntap Confirm\nsee \"mina@home.th\"");
    player.Do("language Thai\ntap Account/Login/SignIn\nsee MessageBox/Box");
    EXPECT_TRUE(player.Sees("\"ที่อยู่อีเมลหรือรหัสผ่านไม่ถูกต้อง\""));
    player.Do("tap Confirm\nback");
    // Two refused attempts and one back give a single answer, so a refusal alone doesn't end the
    // login.
    EXPECT_EQ(answers, "out ");
}

TEST_F(EmailLoginPopUpTest, AsksAgainForAMailOnceAMinute) {
    // The confirmation mail stays unread, so the address isn't verified and signing in must fail.
    Phone().readsMails = false;
    player.Do(MakeAccount + "tap Back\n" + TypeAccount + "tap Account/Login/SignIn");
    player.Do("see $title_pop_email_account_fail_msg_04");
    // After 30 seconds the button does nothing and the countdown still runs. Another 31 make 61,
    // just past the minute, and the button offers to send again.
    player.Do("tap Confirm\nwait 30\ntap Confirmation/Send\nnot see Group/Strip\nsee \"0:\"\nwait 31");
    EXPECT_TRUE(Shows("title_btn_email_account_mail_resend"));
    player.Do("tap Confirmation/Send\nsee Group/Strip\nsee \"0:58\"");
}

TEST_F(EmailLoginPopUpTest, SendsAMailForANewPassword) {
    // The local device prints its mails to the terminal, so the output is captured before the
    // first one is sent.
    testing::internal::CaptureStdout();
    // The first Send has no address and must send nothing.
    player.Do(MakeAccount + "tap Back\ntap Forgotten\ntap Reset/Send\nnot see Sent\n"
                            "tap Reset/Email\ntype mina@home.th\ntap Reset/Send\nsee Sent\nwait 61");
    const std::string terminal = testing::internal::GetCapturedStdout();
    EXPECT_NE(terminal.find("E-mail to mina@home.th: Your address is confirmed"), terminal.npos);
    EXPECT_NE(terminal.find("E-mail to mina@home.th: Sign in with a new password"), terminal.npos);
    EXPECT_TRUE(Shows("title_btn_email_account_mail_resend"));
    // Opening the page again must start it empty, without the earlier address or the sent notice.
    player.Do("tap Back\ntap Forgotten\nnot see Sent\nnot see \"mina@home.th\"");
}

} // namespace
