/*
 * Tests the chat at two levels. The ChatStore tests feed rooms and messages straight into
 * ChatNetData and look at the counts and lists that come out. The Chat tests drive the real
 * windows with scripts for a Player, and step in through the store or ChatManager where a script
 * would be clumsy. Both levels use the same store, so a message that is added there can appear in
 * a window. The scripts run line by line, and their waits matter wherever time limits or repeated
 * attempts are tested.
 */
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatRoomData.h"
#include "client/social/chat/ChatUserMessageInfo.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/chatroom/ChattingScrollController.h"
#include "client/social/chatroom/PopChatRoom.h"
#include "client/social/chatroom/PopChatRoom_Window.h"
#include "client/social/friends/InviteUserData.h"
#include "client/social/friends/PopChatRoom_FriendUI.h"
#include "client/social/minichat/MiniChatUI_OutGame.h"
#include "client/storage/local/OffLineDataManager.h"
#include "engine/task/TaskRunner.h"
#include "engine/ui/ScrollView.h"
#include "protocol/Limits.h"
#include "tests/Player.h"

#include <gmock/gmock.h>

namespace {

using namespace Messages;

// The store that the client's own windows read too.
ChatNetData& Store() { return NetDataManager::ChatNetData(); }

// The time of 100 lies after the BlockTime of 50 in the test of blocked people, so these messages
// fall into the time of the block.
ChatMessage Said(int64_t seq, const std::string& data, ChatMessageType type = ChatMessageType::Text) {
    return {.MessageSeq = seq, .Data = {.Type = type, .Data = data}, .CreateTime = 100};
}

// Leaves the message count at its default; who needs another count or type sets it on the result.
UserChatRoom PrivateRoom(int64_t seq, std::vector<ChatUser> users = {}) {
    UserChatRoom room;
    room.ChatRoomSeq = seq;
    room.Type = ChatRoomType::UserChat;
    room.Users = std::move(users);
    return room;
}

// Joins the messages that are shown, in the order of the list, with a blank after each. An empty
// result means that none is shown.
std::string Texts(const ChatRoomInfo& room) {
    std::string texts;
    for (const ChatMessageInfoPtr& message : room.ChatMessageInfoList()) texts += message->TapMessage() + " ";
    return texts;
}

class ChatStore : public testing::Test {
protected:
    void SetUp() override {
        // Set before the room comes in, so that user 7 in it is known to be the player.
        NetDataManager::PlayerData().UserSeq = 7;
        Connect(/*messageCount=*/30);
    }
    // Delivers room 50 as a new connection would. The player has read 25 messages, so a count of
    // 30 leaves 5 unread. A second call meets the room that is already there.
    void Connect(int messageCount) {
        UserChatRoom room =
            PrivateRoom(50, {{.Data = {.UserSeq = 5, .Name = "Ann", .Gender = GenderType::F, .Level = 9}},
                             {.Data = {.UserSeq = 7}, .Flags = ChatUserFlags::IsFavorite, .ReadMessageCount = 25}});
        room.MessageCount = messageCount;
        Store().InitializeChatRoom(std::vector{room});
    }
    // Looks the room up anew at each call and expects it to exist.
    UserChatRoomInfo& room() { return *Store().FindUserChatRoomInfo(50); }
};

TEST_F(ChatStore, CountsWhatThePlayerHasNotSeen) {
    EXPECT_EQ(room().UnreadCount(), 5);
    EXPECT_TRUE(room().IsFavorite());
    // The total leaves out rooms whose alert is off, though this one has 5 unread.
    EXPECT_EQ(Store().TotalUnReadCount(), 0) << "it doesn't call the player";
    room().SetAlert(/*isAlert=*/true, /*isOffLineDataSave=*/false);
    Store().AddChatRoomMessage(50, Said(31, "5|Ann|hi"));
    // Now the alert is on, and 31 messages less 25 read make 6.
    EXPECT_EQ(Store().TotalUnReadCount(), 6);
    EXPECT_EQ(room().TotalChatCount(), 31);
}

TEST_F(ChatStore, AMessageThatCannotBeReadIsMissingAlone) {
    // The text has no bars, so no message can be made of it and the result is null.
    EXPECT_FALSE(Store().AddChatRoomMessage(50, Said(31, "damaged")));
    Store().AddChatRoomMessage(50, Said(32, "5|Ann|new"));
    // The page comes newest first. Message 32 is in the room already, 29 lacks its text and 28 has
    // an unknown type, which leaves 30 and 27.
    const std::vector<ChatMessage> page = {Said(32, "5|Ann|new"), Said(30, "5|Ann|c"), Said(29, "5|"),
                                           Said(28, "5|Ann|b", ChatMessageType{72}), Said(27, "5|Ann|a")};
    Store().AddPreviousChatRoomMessage(50, page, /*isAvailableNext=*/true);
    // The list runs from old to new, and the message that came twice stands there once.
    EXPECT_EQ(Texts(room()), "a c new ");
}

TEST_F(ChatStore, WhatWasSaidWithoutAConnectionComesWithTheNextOne) {
    Store().AddChatRoomMessage(50, Said(31, "5|Ann|hi"));
    room().SetChatDoneHistory("half a thought");
    // The count matches what the store has, so its messages stay.
    Connect(/*messageCount=*/31);
    EXPECT_EQ(Texts(room()), "hi ");
    // Three messages more than the store knows: its list has a gap and has to be loaded again. Of
    // 34 messages 25 are read, which leaves 9, and the line that was being typed survives.
    Connect(/*messageCount=*/34);
    EXPECT_TRUE(room().IsFirstLoadChatRoom()) << "the next visit asks for them";
    EXPECT_EQ(room().UnreadCount(), 9);
    EXPECT_EQ(room().ChatDoneHistory(), "half a thought");
}

TEST_F(ChatStore, SendersHaveTheFaceOfTheirRoom) {
    auto said = std::dynamic_pointer_cast<ChatUserMessageInfo>(Store().AddChatRoomMessage(50, Said(31, "5|Ann|hi")));
    // The payload has only an id and a name; the level comes from the user in the room.
    EXPECT_EQ(said->Level(), 9);
    room().ChangeUserDataAndMessageUserData({.UserSeq = 5, .Level = 10});
    // The change reaches a message that was handed out before it.
    EXPECT_EQ(said->Level(), 10);
}

TEST_F(ChatStore, WhatBlockedPeopleSayIsKeptButNotShown) {
    UserBlock block;
    // Earlier than the message, which has the time 100.
    block.BlockTime = 50;
    block.UserSimple.UserSeq = 5;
    NetDataManager::PlayerData().AddBlockUser(block);
    Store().AddChatRoomMessage(50, Said(31, "5|Ann|hi"));
    EXPECT_EQ(Texts(room()), "");
    EXPECT_EQ(room().OriginalChatMessageInfoList().size(), 1u);
    // The hidden message still counts: 31 less 25.
    EXPECT_EQ(room().UnreadCount(), 6);
}

TEST_F(ChatStore, SettingsLastAsLongAsTheirRoom) {
    OffLineDataManager::Instance().LoadOffLineData();
    ChatRoomData& settings = OffLineDataManager::ChatRoomData;
    settings.SetAlert(50, /*isAlert=*/true);
    settings.SetChatRoomTitle(51, "left on another phone");
    settings.SetAlert(ChatUtility::TEMP_CHAT_ROOM_SEQ, /*isAlert=*/true);
    // The temporary room never gets settings of its own.
    EXPECT_FALSE(settings.GetRoomData(ChatUtility::TEMP_CHAT_ROOM_SEQ));
    // Brings settings and rooms together: the alert reaches room 50, and the entry for 51 goes,
    // since the store has no such room.
    settings.UpdateRoomData(Store());
    EXPECT_TRUE(room().IsAlert());
    EXPECT_FALSE(settings.GetRoomData(51));
}

TEST_F(ChatStore, TheRoomOfADanceIsOnlyEmptied) {
    UserChatRoom dance = PrivateRoom(ChatUtility::GAME_CHAT_ROOM_SEQ, {{.Data = {.UserSeq = 5}}});
    dance.Type = ChatRoomType::GameRoom;
    Store().InitializeChatRoom(dance, {}, /*isTempChatRoom=*/false);
    // For this room, removing takes out the users and leaves the room itself in place.
    Store().RemoveChatRoom(ChatUtility::GAME_CHAT_ROOM_SEQ, /*isSendRemoveEvent=*/true);
    // Ends the test here if the room is gone, since the next line uses it.
    ASSERT_TRUE(Store().HasChatRoom(ChatUtility::GAME_CHAT_ROOM_SEQ));
    EXPECT_TRUE(Store().FindUserChatRoomInfo(ChatUtility::GAME_CHAT_ROOM_SEQ)->GetUserList().empty());
}

TEST(Chat, ANewRoomBeginsWithItsFirstMessage) {
    Player player;
    player.Do("given Veteran\nopen PopChatRoom");
    // Counts without the temporary room, so that opening one changes nothing and only the sent
    // message adds to it.
    const int count = Store().GetUserChatRoomCountIgnoreTemp();
    ChatManager::Instance()->PopChatRoom()->ChatRoomWindow().OpenTempChatRoom({{.UserSeq = 1004, .NickName = "Theo"}});
    player.Do("see $chat_system_send_chat(Theo)\ntap Write\ntype Two left feet?\npicture ChatNew\ntap Send\n"
              "not see $chat_system_send_chat(Theo)\nsee \"Two left feet?\"");
    // Sending has turned the temporary room into a real one, so there is one room more and no
    // temporary one.
    EXPECT_EQ(Store().GetUserChatRoomCountIgnoreTemp(), count + 1);
    EXPECT_FALSE(Store().GetTempChatRoomInfo());

    // Fills up to the limit. If the limit were 10 and the count 3, there would be 4 rooms by now
    // and the loop would add 6.
    for (int i = count + 1; i < Limits::ChatRooms; ++i)
        Store().InitializeChatRoom(PrivateRoom(5000 + i), {}, /*isTempChatRoom=*/false);
    ChatManager::Instance()->PopChatRoom()->ChatRoomWindow().OpenTempChatRoom({{.UserSeq = 1005, .NickName = "Zuri"}});
    // With all places taken the window still opens; the refusal comes when the first line is sent.
    player.Do("see $chat_system_send_chat(Zuri)\ntap Write\ntype Hi\ntap Send\nsee $chat_room_max");
}

TEST(Chat, SaysThatThereAreTooManyBeforeTheFirstLineIsTyped) {
    Player player;
    player.Do("given Veteran\nopen PopChatRoom\ntap RoomList\ntap Rooms/Create\nsee FriendRow/\"Jun\"");
    auto& friends = *ChatManager::Instance()->PopChatRoom()->GetComponentInChildren<PopChatRoom_FriendUI>();
    // Picks ten friends directly, without tapping each row.
    for (int64_t user = 1001; user <= 1010; ++user) friends.SelectInvite({.UserSeq = user});
    // Ten are too many. The tap on Jun's check takes one away, and with nine the invitation goes
    // through to the field for writing.
    player.Do("tap Buttons/Invite\nsee $chat_room_people_max\ntap $msg_btn_confirm\ntap Check in FriendRow/\"Jun\"\n"
              "tap Buttons/Invite\nsee Write");
}

// From there he can look into other rooms and come back.
TEST(Chat, TheRoomOfADanceIsListedWhileThePlayerIsThere) {
    Player player;
    player.Do("given Chatter\nserver set IsQuiet true\nopen PopChatRoom\ntap RoomList\nnot see Rooms/Dance");
    // The room exists before this, but it is listed only when somebody is in it.
    Store().FindUserChatRoomInfo(ChatUtility::GAME_CHAT_ROOM_SEQ)->AddUser({.Data = {.UserSeq = 1001, .Name = "Mina"}});
    player.Do("tap Rooms/Fam\ntap Rooms/Dance\nsee Head/$chat_pop_talk_title_pvp\ntap Rooms/World\nsee Rooms/Dance");
    // Empties the room, which is enough to take it off the list.
    Store().RemoveChatRoom(ChatUtility::GAME_CHAT_ROOM_SEQ, /*isSendRemoveEvent=*/true);
    player.Do("not see Rooms/Dance");
}

// Mina calls for dancers.
static void CallForDancers() {
    const ChatGameRoomInviteData dance{
        .SessionLocation = {.Type = SessionLocationType::Frontend, .Value = 100, .Value2 = 3},
        .Category = GameCategory::OneSide,
        .GameMode = Gamemode::O_dancebattle_3key_hard,
        .TeamSetting = TeamSetting::Private,
        .BpmType = BpmType::UNDER_100};
    // Goes through the same writer as a real call, so the window has to read the payload back.
    const ChatMessageData said = ChatMessageData::CreateGameRoomPromotionChatData(
        {.UserSeq = 1001, .Name = "Mina", .Gender = GenderType::F, .Level = 18}, dance, "One more for a fast one!");
    // The message is first stored and then pushed to the windows. It gets the current server time,
    // from which its half minute runs.
    ChatManager::Instance()->PushChat(Store().AddChatRoomMessage(
        Store().PromotionChatRoomSeq(),
        {.MessageSeq = 9000, .Data = said, .CreateTime = NetDataManager::ServerTime().ticks}));
}

// Later the dance has begun, and its door does nothing any more.
TEST(Chat, AnInvitationToADanceStandsForHalfAMinute) {
    Player player;
    player.Do("given Chatter\nserver set IsQuiet true\nopen PopChatRoom\ntap RoomList\ntap Rooms/Promotion\n"
              "see $chat_pop_talk_pitch_notice");
    CallForDancers();
    // After 31 seconds the 30 are over. Enter then leads nowhere, and the title is still that of
    // the promotion room.
    player.Do(
        "see \"One more for a fast one!\"\npicture ChatInvitation\nwait 31\npicture ChatInvitationOver\ntap Enter\n"
        "wait 1\nsee Head/$chat_pop_talk_title_pitch");
}

// Who is dressing is asked before he goes there, and can still change his mind.
TEST(Chat, AnInvitationToADanceWaitsForWhoIsDressing) {
    Player player;
    // Trying on a hairstyle first is what makes the invitation ask.
    player.Do(
        "given Veteran\nserver set IsQuiet true\nscene Dressroom\ntap \"Bob cut\"\nopen PopChatRoom\ntap RoomList\n"
        "tap Rooms/Promotion\nsee $chat_pop_talk_pitch_notice");
    CallForDancers();
    // Closing the box leaves him in the room. Confirming goes on to the channel of the invitation,
    // and the message that there is none shows that he really tried.
    player.Do("tap Enter\npicture ChatInvitationDressing\ntap MessageBox/Close\nsee $chat_pop_talk_pitch_notice\n"
              "tap Enter\ntap MessageBox/$msg_btn_confirm\nsee $not_exist_channel");
}

// Gives each waiter a task of its own, so that several can ask for the connection at once.
static Task<> WantToChat() { co_await ChatUtility::Connect(); }

// All wait for the same connection. After a refusal the large chat stays closed and tells why; the small one tries
// again, less and less often.
TEST(Chat, ARefusedConnectionCanBeTriedAgain) {
    Player player;
    // The refusal is set up before the cut, so the attempts that follow it already fail.
    player.Do("signed in\nwait 1\nserver refuse Chat.Connect 7\nserver cut Chatting\nwait 1");
    ChatManager::Instance()->OpenMiniChatUI(MiniChatFormat::OutGame, ChatRoomType::World);
    // The small chat fails again within 6 seconds, but after the second failure 7 seconds pass
    // without a third: the pauses grow.
    player.Do("see $fail_connect_chatting(7)\ntap $msg_btn_confirm\nwait 6\nsee $fail_connect_chatting(7)\n"
              "tap $msg_btn_confirm\nwait 7\nnot see $fail_connect_chatting(7)");
    // Closed, so that its own attempts don't mix with those below.
    ChatManager::Instance()->CloseMiniChatUI();
    // Three tasks wait, but one confirmation clears the message, so they shared a single attempt.
    for (int i = 0; i < 3; ++i) StartGlobalTask(WantToChat());
    player.Do("see $fail_connect_chatting(7)\ntap $msg_btn_confirm\nnot see $fail_connect_chatting(7)");

    ChatManager::Instance()->PopChatRoom()->OpenPop(1);
    // The large chat announces the login, then the refusal, and stays closed. From here on the
    // server answers again.
    player.Do("see $chat_error_chatsever_login\ntap $msg_btn_confirm\nsee $fail_connect_chatting(7)\n"
              "tap $msg_btn_confirm\nnot see PopChatRoom/Group\nserver answer Chat.Connect");
    ChatManager::Instance()->PopChatRoom()->OpenPop(1);
    player.Do("see $chat_error_chatsever_login\ntap $msg_btn_confirm\nsee PopChatRoom/$chat_system_entrance_world");
}

// What was said meanwhile stands in the chat that is open, above what the player is typing there, and in the small one.
TEST(Chat, CatchesUpWhenTheConnectionIsBack) {
    Player player;
    player.Do("given Chatter\nserver set IsQuiet true\nsigned in");
    // Runs once for a private chat and once for a group room.
    for (const std::string room : {"\"Mina\"", "Rooms/Fam"}) {
        player.Do("tap MiniChatOutGame/Strip\ntap RoomList\ntap " + room +
                  "\ntap Write\ntype By the way\nserver cut Chatting\nwait 1");
        // Read from the open window, as the server needs the number of the room for the message
        // below.
        const int64_t seq = ChatManager::Instance()->PopChatRoom()->ChatRoomWindow().CurrentChatRoomSeq();
        // Doubled braces come out of Format as single ones. The other person speaks while the
        // player is cut off, so the message can reach him only by catching up; his own Send then
        // meets the lost connection.
        player.Do(Format("server as {0} Chat.SendChatMessage {{\"RoomSeq\": {1}, \"MessageData\": "
                         "{{\"Type\": 1, \"Data\": \"Did you see that?\"}}}}\ntap Send\ntap $msg_btn_confirm",
                         room == "Rooms/Fam" ? "Jun" : "Mina", seq));
        // The first Send didn't go out, so the text must still be in the field. The second one
        // sends it, and both messages then stand in the large chat and the small one.
        player.Do("see Messages/\"Did you see that?\"\nsee Write/\"By the way\"\nsee " + room +
                  "\ntap Send\n"
                  "see Messages/\"By the way\"\nsee Messages/\"Did you see that?\"\nback\n"
                  "see MiniChatOutGame/Strip/\"By the way\"\nsee MiniChatOutGame/Strip/\"Did you see that?\"");
    }
}

// Before its first connection the client knows no room, and in a scene without the small chat none is left behind.
TEST(Chat, OpensFromAProfileWhereverThePlayerIs) {
    Player player;
    player.Do("given Veteran\nsigned in\nserver set IsQuiet true\nscene ShoppingMall\nserver cut Chatting\nwait 1");
    // Empties the store, as it is before a first connection.
    Store().Clear();
    // The chat has to connect and learn its rooms before it can show the one with Mina and her
    // earlier message.
    player.Do("open PopCharacterInfo 1001\ntap Buttons/Chat\nsee $chat_error_chatsever_login\n"
              "tap $msg_btn_confirm\nsee \"Shall I keep a place for you?\"\ntap RoomList\ntap Rooms/World\nwait 1\n"
              "back\nnot see PopChatRoom/Group");
    EXPECT_FALSE(ChatManager::Instance()->MiniChatOutGame()->IsOpen());
}

// A page that doesn't come keeps nobody from asking again.
TEST(Chat, OlderMessagesComeWhenTheListIsPulled) {
    Player player;
    player.Do("given Veteran\nopen PopChatRoom\ntap RoomList\ntap \"Mina\"\nsee \"Shall I keep a place\"\nwait 2");
    auto& list = *ChatManager::Instance()->PopChatRoom()->GetComponentInChildren<ChattingScrollController>();
    // Goes to the top of the list first, where 1 is the top, and then drags it to ask for older
    // messages.
    auto pull = [&] {
        list.CachedScrollRect().SetVerticalNormalizedPosition(1);
        player.Do("drag Messages by 0 -400\nwait 1");
    };
    EXPECT_EQ(list.TableData().size(), 50u);
    player.Do("server refuse Chat.GetChatMessages 1");
    pull();
    // The server answers again, yet the list stays at 50: nothing is loaded until the next pull.
    player.Do("see $chat_room_error1\ntap $msg_btn_confirm\nserver answer Chat.GetChatMessages\nwait 1");
    EXPECT_EQ(list.TableData().size(), 50u);
    // Kept as a pointer, to find the very same message after the next page.
    const ChatMessageInfoPtr oldest = list.TableData().front();
    pull();
    ASSERT_EQ(list.TableData().size(), 100u);
    // The 50 older messages stand before it, so it has moved from place 0 to 50.
    EXPECT_EQ(list.TableData()[50], oldest);
    EXPECT_LT(list.CachedScrollRect().VerticalNormalizedPosition(), 0.7f) << "the reader stays where he was";

    // A message that arrives together with a page is listed once.
    const ChatMessageInfoPtr arrived = Store().AddChatRoomMessage(oldest->ChatRoomSeq(), Said(9000, "1001|Mina|Hey"));
    // Pushing the message and refreshing the list can both bring it in, so this counts the same
    // pointer.
    ChatManager::Instance()->PushChat(arrived);
    list.UpdateChattingScroll(/*isInitContentPos=*/false);
    player.Wait(1);
    EXPECT_EQ(std::ranges::count(list.TableData(), arrived), 1);
}

// Where all messages are of somebody whom the player has blocked, each page is asked for once.
TEST(Chat, ARoomOfBlockedPeopleEnds) {
    Player player;
    player.Do(
        "given Veteran\nserver set IsQuiet true\nopen PopChatRoom\ntap RoomList\ntap \"Mina\"\nsee \"Shall I keep\"");
    // Blocks the player's own id as well, or his own messages would still be shown.
    for (int64_t user : {int64_t{1001}, NetDataManager::PlayerData().UserSeq}) {
        UserBlock block;
        block.UserSimple.UserSeq = user;
        NetDataManager::PlayerData().AddBlockUser(block);
    }
    // Leaves the room and comes back, so that its list is built with the blocks in force.
    player.Do("tap Rooms/World\nwait 1\ntap \"Mina\"\nwait 3");
    auto& list = *ChatManager::Instance()->PopChatRoom()->GetComponentInChildren<ChattingScrollController>();
    EXPECT_TRUE(list.TableData().empty());
    // Expects the room with Mina to be the first one.
    const ChatRoomInfoPtr room = Store().GetUserChatRoomInfo().front();
    EXPECT_FALSE(room->IsAvailableNext()) << "it has come to the beginning";
    // The original list also holds blocked messages, so it would grow if a page were added again.
    const size_t count = room->OriginalChatMessageInfoList().size();
    player.Wait(3);
    EXPECT_EQ(room->OriginalChatMessageInfoList().size(), count);
}

} // namespace
