/*
 * Signs a guest in with a social identity from the title, once refused by the server and once
 * accepted, and compares the account number and a locally saved macro sentence afterwards. Both
 * attempts go through the same helper, so they differ in what the server has been told to answer
 * and in what the first one leaves behind. The steps build on each other: the sign-out at the end
 * needs the token that the accepted attempt has left.
 */
#include "client/login/account/ProviderComponent.h"
#include "client/login/title/TitleSceneUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/AccountInfoNetData.h"
#include "client/player/LocalUserData.h"
#include "client/social/chat/MacroChatData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "engine/device/Device.h"
#include "engine/device/IdentityProviders.h"
#include "engine/scene/Scenes.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

// As the options do it: the player goes back to the title and is signed in there with the other identity.
static void ChangeToSocialNet(Player& player) {
    TitleSceneUI::Instance()->LoginPopupActive(true);
    Scenes::FindAny<ProviderComponent>()->SetProvider(Provider::SocialNet, /*isOption=*/true);
    player.Do("tap SocialNet/Button\nsee $msg_account_socialnet\ntap Confirm\nsee Loading");
}

static std::string SocialNetToken() { return Device::IdentityProviders().Token(IdentityProvider::SocialNet); }

TEST(ProviderComponent, AGuestKeepsHisAccountWhateverHeSignsInWith) {
    Player::WasHereBefore(Provider::Guest, "Veteran");
    Player player;
    player.Do("start Logo\ntap Download\ntap Choice/Return\nsee TouchToScreen/Text");
    const int64_t userSeq = NetDataManager::AccountInfoNetData().UserSeq;
    // A reference, so that the checks further down read the live data and not a copy from before
    // the change.
    MacroChatData& macros = OffLineDataManager::MacroChatData;
    const int macro = macros.MacroChatList().front().MacroIndex;
    macros.ChangeMacroChatData(macro, "Dance with me!");
    macros.MacroConfirm();
    macros.Save();

    player.Do("server refuse Account.GateAuthCheck 3"); // it is somebody else's
    ChangeToSocialNet(player);
    // The server answers again before the second Confirm, or the way back to the touch screen
    // would be refused too.
    player.Do("see $msg_account_already_exist\ntap Confirm\nserver answer Account.GateAuthCheck\ntap Confirm\n"
              "see TouchToScreen/Text");
    EXPECT_EQ(OffLineDataManager::LocalUserData.LastLoginProviderType, Provider::Guest);
    EXPECT_EQ(SocialNetToken(), "") << "the next time he may want another one";
    EXPECT_EQ(macros.GetMacroChatInfo(macro)->MacroText, "Dance with me!");

    ChangeToSocialNet(player);
    player.Do("see TouchToScreen/Text");
    EXPECT_EQ(OffLineDataManager::LocalUserData.LastLoginProviderType, Provider::SocialNet);
    // The guest's number is still in use: the identity has been joined to his account and hasn't
    // opened a new one.
    EXPECT_EQ(NetDataManager::AccountInfoNetData().UserSeq, userSeq);
    EXPECT_EQ(macros.GetMacroChatInfo(macro)->MacroText, "Dance with me!");

    // It would sign him in again, unasked, when he wants another account.
    EXPECT_NE(SocialNetToken(), "");
    player.Do("tap Account\ntap Confirm\nsee LoginPop");
    EXPECT_EQ(SocialNetToken(), "");
}
