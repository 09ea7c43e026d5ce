/*
 * Checks the small chat outside a dance: which lines it shows, where it goes when its room is
 * gone, and how its voice buttons connect and mute. The fixture signs a Player in and waits until
 * the chat is open; the tests then push lines or tap buttons and look at the screen. Those about
 * voice first call EnterRoom, which writes a game room into the client's data, because the
 * channel's name and the player's voice account are taken from there.
 */
#include "client/login/servers/ServerInfoNetData.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/minichat/MiniChatUI_OutGame.h"
#include "client/social/voice/VoiceChatManager.h"
#include "engine/device/local/LocalDevice.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

class MiniChat : public testing::Test {
protected:
    void SetUp() override {
        player.Do("signed in\nserver set IsQuiet true");
        player.WaitUntil([] { return Chat().IsOpen(); }, "the lobby has no chat");
    }
    static MiniChatUI_OutGame& Chat() { return *ChatManager::Instance()->MiniChatOutGame(); }
    static void Push(int64_t room, const std::string& text) { Chat().PushChat(room, text, 0); }
    static int64_t World() { return NetDataManager::ChatNetData().WorldChatRoomSeq(); }

    // As if he had entered a room.
    static void EnterRoom() {
        const int64_t me = NetDataManager::PlayerData().UserSeq;
        GameRoomNetData& room = NetDataManager::GameRoomNetData();
        // The first slot becomes the player's own because it carries his UserSeq. Its voice key
        // "me" is the account under which he is later found in the channel.
        Messages::RoomUserDancer& dancer = room.PlaySlotData[0];
        dancer.HasUserValue = true;
        dancer.UserInfo.UserSeq = me;
        dancer.UserVioceData.UserVoiceChatKey = "me";
        // Both the number and the guid return in the name of the voice channel, for example
        // Live_a1b2_3_0_45 on server 3.
        room.ConnectRoomID = 45;
        room.SetVoiceChatRoomGuid("a1b2");
    }
    static std::string Server() { return std::to_string(NetDataManager::ServerInfoData().CurrentConnectServerId); }
    Player player;
};

TEST_F(MiniChat, ShowsTheLastLinesOfItsRoom) {
    for (const char* text : {"one", "two", "three", "four", "five"}) Push(World(), text);
    Push(World() + 1, "elsewhere");
    player.Frame();
    EXPECT_FALSE(player.Sees("\"two\"")) << "one line in each frame";
    // By now all the lines have come out, and "two" is missing for another reason than before: the
    // older lines have made way for the last three.
    player.Wait(0.3f);
    EXPECT_FALSE(player.Sees("\"two\""));
    for (const char* shown : {"\"three\"", "\"four\"", "\"five\""}) EXPECT_TRUE(player.Sees(shown)) << shown;
    EXPECT_FALSE(player.Sees("\"elsewhere\""));

    // What is said in the room while the chat is closed isn't made up for when it opens again.
    Chat().CloseUI();
    Push(World(), "unheard");
    Chat().OpenUI(World());
    player.Wait(0.1f);
    EXPECT_FALSE(player.Sees("\"unheard\""));
}

TEST_F(MiniChat, GoesToTheWorldWhenItsRoomIsGone) {
    const Messages::UserChatRoom room{{.ChatRoomSeq = 77, .Type = ChatRoomType::FamChat}};
    // The room has to be in the data before the chat opens, since OpenUI gets nothing but its
    // number.
    NetDataManager::ChatNetData().InitializeChatRoom(room, {}, /*isTempChatRoom=*/false);
    Chat().OpenUI(77);
    EXPECT_TRUE(player.Sees("$chat_pop_roomlist_fam"));
    // The chat itself isn't touched between the two looks at its title; it has to notice the
    // removal by itself.
    NetDataManager::ChatNetData().RemoveChatRoom(77, /*isSendRemoveEvent=*/true);
    EXPECT_TRUE(player.Sees("$chat_pop_roomlist_title_world"));
}

TEST_F(MiniChat, TalkingBeginsWithOneTouch) {
    EnterRoom();
    player.Do("open MiniChatOutGame GameRoom\npicture MiniChatRoom\ntap Voice/Connect\nsee Voice/Microphone");
    EXPECT_TRUE(VoiceChatManager::Instance().IsParticipant("Live_a1b2_" + Server() + "_0_45", "me"));
    // Each row starts from the state the row before has left, so their order can't be changed. The
    // two mutes are tied together: turning the speaker off mutes the microphone too (fourth row),
    // turning it on again leaves the microphone muted (second row), and turning the microphone on
    // brings the speaker back (fifth row).
    struct {
        const char* button;
        bool isSpeakerMute, isMicrophoneMute;
    } steps[] = {{"Speaker", true, true}, {"Speaker", false, true},     {"Microphone", false, false},
                 {"Speaker", true, true}, {"Microphone", false, false}, {"Microphone", false, true}};
    for (const auto& step : steps) {
        player.Tap(std::string("Voice/") + step.button);
        player.Wait(0.5f);
        EXPECT_EQ(VoiceChatManager::Instance().IsOutputDeviceMute(), step.isSpeakerMute);
        EXPECT_EQ(VoiceChatManager::Instance().IsInputDeviceMute(), step.isMicrophoneMute);
    }
}

TEST_F(MiniChat, AFailedConnectionCanBeTriedAgain) {
    EnterRoom();
    // The setting stays on the shared device until it is changed, so it is put back before the
    // second tap; otherwise that one would fail as well. The second of waiting lets the first
    // failure arrive.
    LocalDevice::Instance().settings.voiceJoin.fail = "No channel";
    player.Do("open MiniChatOutGame GameRoom\ntap Voice/Connect\nwait 1");
    LocalDevice::Instance().settings.voiceJoin = {};
    player.Do("tap Voice/Connect\nsee Voice/Microphone");
}

} // namespace
