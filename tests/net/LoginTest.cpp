/*
 * Plays a whole session against local game servers: sign-in at the gate, the front-end connection,
 * pings, and kicks with different numbers. ConnectFrontEnd sends the user number that SignIn
 * received, so the two must run in that order. Each kick is judged by the message shown, the
 * connection, the default web headers and whether a scene load begins.
 */
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/login/account/AccountPacket.h"
#include "client/login/servers/ServerInfoNetData.h"
#include "client/login/session/FrontEndNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetHeader.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/AccountInfoNetData.h"
#include "client/rooms/GameRoomNetData.h"
#include "tests/net/NetFixture.h"

using LoginTest = NetFixture;

static bool IsFrontEndConnected() {
    return NetworkUtility::IsConnectedService(NetServiceType::FrontEnd, ProtocolType::Tcp);
}

// From the gate to the end of the session, as players go through it.
TEST_F(LoginTest, SignsInChangesKeysAnswersPingsAndIsKicked) {
    SignIn();
    // The sign-in leaves exactly one default web header behind; after the kick further down the
    // list has to be empty again.
    ASSERT_EQ(NetHeader::WebHttpDefaultHeader.HeaderList().size(), 1u);
    PacketManager::GetPacketProc<AccountPacket>().RequestGateLogin(); // with the token
    ASSERT_TRUE(Until([] { return !NetDataManager::ServerInfoData().ServerList.empty(); }));

    ConnectFrontEnd();
    EXPECT_EQ(NetDataManager::FrontEndNetData().RecvFrontEndBundleVersion, GameServers::ContentVersion);

    PacketLog log({COMMON_MINOR::Ping});
    std::string heard;
    // Take empties the log, so the second round can't pass on the text of the first.
    for (int i = 0; i < 2; ++i) { // from now on with the session's key
        servers.Tell("ping");
        ASSERT_TRUE(Until([&] { return !(heard = log.Take()).empty(); }));
        EXPECT_EQ(heard, "Common.Ping 0");
    }

    servers.Tell("kick 3");
    ASSERT_TRUE(Until([] { return !ShownMessage().empty(); }));
    EXPECT_EQ(ShownMessage(), LanguageUtility::GetDescription("SERVER_KICK_MSG_3"));
    EXPECT_FALSE(IsFrontEndConnected());
    EXPECT_TRUE(NetHeader::WebHttpDefaultHeader.HeaderList().empty());
    // The message holds the player here; the scene load begins only when PressBack closes it.
    EXPECT_FALSE(SceneLoader::IsSceneLoad());
    PressBack();
    EXPECT_TRUE(SceneLoader::IsSceneLoad()) << "back to the title";
}

TEST_F(LoginTest, LosesOnlyTheChannelWhenThatCloses) {
    SignIn();
    ConnectFrontEnd();
    servers.Tell("kick 7");
    ASSERT_TRUE(Until([] { return !ShownMessage().empty(); }));
    EXPECT_EQ(ShownMessage(), LanguageUtility::GetDescription("msg_kick_channel_close"));
    // Unlike kick 3, this one leaves both the front-end connection and the web header in place.
    EXPECT_TRUE(IsFrontEndConnected());
    EXPECT_FALSE(NetHeader::WebHttpDefaultHeader.HeaderList().empty());
}

// The next login tells why.
TEST_F(LoginTest, LeavesWithoutAMessageAfterAnImpossibleScore) {
    SignIn();
    ConnectFrontEnd();
    servers.Tell("kick 8");
    ASSERT_TRUE(Until(&SceneLoader::IsSceneLoad));
    // Nothing is shown at this point; the reason is kept in GameRoomNetData, where it outlasts the
    // scene change.
    EXPECT_EQ(ShownMessage(), "");
    EXPECT_EQ(NetDataManager::GameRoomNetData().KickReason, GameRoomKickReason::InvalidUser);
}
