#include "client/login/account/ProviderComponent.h"
#include "client/login/title/TitleSceneUI.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "engine/scene/Scenes.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

// As the options do it: the player goes back to the title and is signed in there with the other account.
TEST(ProviderComponent, ChangesToAnotherAccount) {
    Player::WasHereBefore(Provider::Guest, "mina");
    Player player;
    player.Do("start Logo\ntap Download\ntap Choice/Return\nsee TouchToScreen/Text");

    TitleSceneUI::Instance()->LoginPopupActive(true);
    Scenes::FindAny<ProviderComponent>()->SetProvider(Provider::SocialNet, /*isOption=*/true);
    player.Do("tap SocialNet/Button\nsee $msg_account_socialnet");
    player.Do("tap Confirm\nsee Loading\nsee CreateAvatar"); // nobody is known by that one yet
    EXPECT_EQ(OffLineDataManager::LocalUserData.LastLoginProviderType, Provider::SocialNet);
}
