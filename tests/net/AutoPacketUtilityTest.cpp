/*
 * Checks that a request with a prepared answer shows the loading block first, then brings its
 * packet notice and account data, with no server behind it.
 */
#include "client/net/AutoPacketUtility.h"

#include "client/app/scenes/LoadingBlockUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/AccountInfoNetData.h"
#include "protocol/Session.h"
#include "tests/net/NetFixture.h"

using AutoPacketUtilityTest = FrameFixture;

TEST_F(AutoPacketUtilityTest, AnswersAsAServerWould) {
    PacketLog log({ACCOUNT_MINOR::FrontLogin});
    AutoPacketUtility::Request(Messages::AccountLoginReq(), Messages::AccountLoginRes{.HasAvatar = true},
                               /*useLoading=*/true);
    // The answer has to come after 0.3 and by 1 second; the 0 behind the header is its result.
    Pass(0.3f);
    EXPECT_TRUE(LoadingBlockUtility::IsLoading());
    EXPECT_EQ(log.Take(), "");
    Pass(0.7f);
    EXPECT_EQ(log.Take(), PacketHeader(ACCOUNT_MINOR::FrontLogin).ToString() + " 0");
    EXPECT_TRUE(NetDataManager::AccountInfoNetData().HaveAvatar);
    EXPECT_FALSE(LoadingBlockUtility::IsLoading());
}
