/*
 * Walks a player through giving up his account: a mistyped phrase, a refusal, a lost answer and
 * finally success. The pop-up and the remembered login must survive the failures, and only the
 * accepted request may wipe the login and the provider's token. The steps build on each other,
 * since the text typed into the phrase field carries over to the next attempt.
 */
#include "client/login/account/AccountWithDrawPopUp.h"
#include "client/app/language/LanguageUtility.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "engine/device/Device.h"
#include "engine/device/IdentityProviders.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

using LanguageUtility::GetDescription;

TEST(AccountWithDrawPopUp, ForgetsThePlayerAndLetsHimComeBack) {
    Player::WasHereBefore(Provider::Guest, "mina");
    Player player;
    player.Do("start Logo\ntap Download\nsee TouchToScreen/Text");

    AccountWithDrawPopUp::CreatePopup()->OpenPop();
    const std::string phrase = GetDescription("msg_text_resignation_3");
    // The extra exclamation mark makes the phrase wrong by one character, so Confirm must leave
    // the pop-up open.
    player.Do("picture AccountWithDraw\ntap Phrase\ntype " + phrase + "!\ntap Buttons/Confirm");
    player.WaitForRest();
    EXPECT_TRUE(player.Sees("AccountWithDrawPopUp"));

    // Backspace removes just that mark, so this time the request goes out and is refused.
    player.Do(
        "server refuse Player.UnregisterUserReserve 5\ntap Phrase\npress Backspace\npicture AccountWithDrawReady\n"
        "tap Buttons/Confirm\nback");
    player.WaitForRest();
    EXPECT_TRUE(player.Sees("AccountWithDrawPopUp"));
    EXPECT_EQ(OffLineDataManager::LocalUserData.LastLoginID, "mina");

    // Done, but the answer got lost: he learns at once that his account is about to go.
    player.Do(
        "server drop Player.UnregisterUserReserve\ntap Buttons/Confirm\nwait 62\nsee \"[Recv 6.13]\"\ntap Confirm\n"
        "see $msg_text_resignation_time\ntap Confirm\nsee TouchToScreen/Text");
    EXPECT_EQ(OffLineDataManager::LocalUserData.LastLoginID, "mina");

    OffLineDataManager::LocalUserData.LastLoginProviderType = Provider::SocialNet;
    // Signs in first, so that the empty token at the end proves that withdrawing signed him out.
    Device::IdentityProviders().SignIn(IdentityProvider::SocialNet, {}, {});
    player.WaitForRest();
    EXPECT_NE(Device::IdentityProviders().Token(IdentityProvider::SocialNet), "");
    AccountWithDrawPopUp::CreatePopup()->OpenPop();
    player.Do("server answer Player.UnregisterUserReserve\ntap Phrase\ntype " + phrase +
              "\ntap Buttons/Confirm\nsee LoginPop");
    EXPECT_EQ(OffLineDataManager::LocalUserData.LastLoginID, "");
    EXPECT_FALSE(OffLineDataManager::LocalUserData.IsCheckProvision);
    EXPECT_EQ(Device::IdentityProviders().Token(IdentityProvider::SocialNet), "");
}
