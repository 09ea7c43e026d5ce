/*
 * Lets Ann and Bob chat through requests and checks what they get back: pages of messages,
 * refusals, invitations, notices and read counts. SetUp signs both in and connects them; Create
 * opens a room in ann's name, and Write sends a text and returns the result number, 0 for success.
 * Some tests restart the servers to see what is kept and what is tidied up. Those about the other
 * people in the world also need the clock to move, since they leave rooms in their own time.
 */
#include "protocol/Chat.h"

#include "protocol/Friendships.h"
#include "protocol/Limits.h"
#include "protocol/Player.h"
#include "server/ChatRooms.h"
#include "server/Couples.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

namespace {

using namespace Messages;
using testing::IsEmpty;
using testing::SizeIs;

class ServerChat : public ServersFixture {
protected:
    void SetUp() override {
        // Keeps the others quiet before anybody signs in, so that the counted messages are those
        // of the test. Act gets 0 as the user because only the world is changed.
        Act(0, [](Caller& caller) { caller.World.Operation.IsQuiet = true; });
        ann = SignIn("Ann");
        bob = SignIn("Bob");
        for (int64_t user : {ann, bob}) Ask<ConnectChatRes>(user, ConnectChatReq{.UserSeq = user});
    }
    // The room begins with the message "hi", which counts: a test that writes 70 messages finds
    // 71.
    int64_t Create(std::vector<int64_t> users) {
        return Ask<CreateUserChatRoomRes>(
                   ann, CreateUserChatRoomReq{.InviteUsers = std::move(users), .MessageData = Text("hi")})
            .CreatedChatRoom.ChatRoomSeq;
    }
    static SendChatMessageData Text(const std::string& text) { return SendChatMessageData::CreateTextData(text); }
    // The nick has to exist, as the result of the search is used without a check.
    int64_t SeqOf(const std::string& nick) {
        int64_t user = 0;
        Act(0, [&](Caller& caller) { user = caller.World.FindByNick(nick)->UserSeq(); });
        return user;
    }
    int Write(int64_t user, int64_t room, const std::string& text = "hello") {
        return Send(user, SendChatMessageReq{.RoomSeq = room, .MessageData = Text(text)});
    }
    int64_t ann = 0, bob = 0;
    static constexpr int64_t WorldRoom = 1;
};

TEST_F(ServerChat, PagesGoBackFromTheNewestMessage) {
    const int64_t room = Create({bob});
    for (int i = 1; i <= 70; ++i) Write(bob, room, std::to_string(i));
    auto page = [&](int64_t before) {
        return Ask<GetChatMessagesRes>(ann, GetChatMessagesReq{.RoomSeq = room, .LastMessageSeq = before, .Count = 50});
    };
    // Before 0 means from the newest. Of the 71 messages this page has 70 down to 21, with the
    // newest in front.
    const GetChatMessagesRes newest = page(0);
    ASSERT_THAT(newest.Messages, SizeIs(50));
    EXPECT_TRUE(newest.Messages.front().Data.Data.ends_with("|70"));
    EXPECT_TRUE(newest.IsAvailableNext);
    // The last message of a page is its oldest, and the next page starts below it: 71 - 50 leaves
    // 21, the first "hi" among them.
    const GetChatMessagesRes rest = page(newest.Messages.back().MessageSeq);
    EXPECT_THAT(rest.Messages, SizeIs(21));
    EXPECT_FALSE(rest.IsAvailableNext);
}

TEST_F(ServerChat, TheWorldHearsEachPlayerOnceInAWhile) {
    EXPECT_EQ(Write(ann, WorldRoom), 0);
    EXPECT_EQ(Write(ann, WorldRoom), ResultNumber(SendChatMessageResult::TooSoon));
    // The writer hears her own message too. One notice each shows that the refused second message
    // went to nobody.
    for (int64_t user : {ann, bob}) {
        auto heard = TakeNotices<ChatMessageReceivedNtf>(user);
        ASSERT_THAT(heard, SizeIs(1));
        EXPECT_TRUE(heard[0].Message.Data.IsIncludeProfile);
    }
    Pass(10);
    EXPECT_EQ(Write(ann, WorldRoom), 0);
}

TEST_F(ServerChat, RefusesWhatNobodyCouldRead) {
    using enum SendChatMessageResult;
    const int64_t room = Create({bob});
    EXPECT_EQ(Write(Mina, room), ResultNumber(NoRoom));
    EXPECT_EQ(Write(ann, room, std::string(41, 'x')), ResultNumber(TooLong));
    EXPECT_EQ(Write(ann, room, ""), ResultNumber(InvalidData));
    EXPECT_EQ(Send(ann, SendChatMessageReq{.RoomSeq = room, .MessageData = SendChatMessageData::CreateEmoticonData(1)}),
              ResultNumber(EmoticonNotAvailable));
    // Has to come last: once bob has left, ann is alone and the room takes no more messages.
    EXPECT_EQ(Send(bob, LeaveChatRoomReq{.RoomSeq = room}), 0);
    EXPECT_EQ(Write(ann, room), ResultNumber(EmptyRoom));
}

TEST_F(ServerChat, OnlyARoomOfTwoSaysWhomToInviteBack) {
    auto typeAfterLeaving = [&](int64_t room) {
        Send(bob, LeaveChatRoomReq{.RoomSeq = room});
        return TakeNotices<ChatMessageReceivedNtf>(ann).back().Message.Data.Type;
    };
    EXPECT_EQ(typeAfterLeaving(Create({bob})), ChatMessageType::SystemLeavePrivateChat);
    // With Mina still in the room there is no single person to invite back, so the message about
    // bob leaving is of the general type.
    EXPECT_EQ(typeAfterLeaving(Create({bob, Mina})), ChatMessageType::SystemTextKeyValue);
}

// Each chat takes one of the ten places that they have, too.
TEST_F(ServerChat, TheOtherPeopleLeaveAChatAfterItsLastPlayer) {
    auto roomsOfMina = [&] {
        std::vector<int64_t> rooms;
        for (const UserChatRoom& room : Ask<ConnectChatRes>(Mina, ConnectChatReq{.UserSeq = Mina}).UserChatRooms)
            rooms.push_back(room.ChatRoomSeq);
        return rooms;
    };
    servers->Tell("set IsQuiet false");
    Pass(1);
    // Created in this order because the lists below are compared in order. Once ann has left,
    // shared still has bob, a player, while deserted has none.
    const int64_t deserted = Create({Mina, Jun, SeqOf("Olive")}), shared = Create({Mina, bob});
    for (int64_t room : {deserted, shared}) Send(ann, LeaveChatRoomReq{.RoomSeq = room});
    // The others don't leave at once: after 50 both rooms are still there, and after 65 the
    // deserted one is gone.
    Pass(50);
    EXPECT_THAT(roomsOfMina(), testing::ElementsAre(deserted, shared));
    Pass(15);
    EXPECT_THAT(roomsOfMina(), testing::ElementsAre(shared));
    Send(bob, LeaveChatRoomReq{.RoomSeq = shared});
    // The last player left just before the restart, so Mina must still find her way out of the
    // room afterwards.
    Restart();
    Pass(5);
    EXPECT_THAT(roomsOfMina(), IsEmpty());
}

// Somebody of a fam who is never here can't leave.
TEST_F(ServerChat, NoChatKeepsThePlaceOfWhoIsNeverHere) {
    const int64_t olive = SeqOf("Olive");
    // Each round takes one of olive's places and gives it back when ann leaves. If one were kept,
    // the room after the loop would be one too many.
    for (int i = 0; i < Limits::ChatRooms; ++i) EXPECT_EQ(Send(ann, LeaveChatRoomReq{.RoomSeq = Create({olive})}), 0);
    EXPECT_NE(Create({olive}), 0);
    Act(olive, [&](Caller& caller) { // as older worlds have kept them
        // Ends because each open room takes a place. With none left, the Create below can succeed
        // only if the restart has cleared these rooms.
        while (ChatRooms::HasPlaceForPrivate(caller.World, olive))
            ChatRooms::Open(caller, ChatRoomType::UserChat, {olive});
    });
    Restart();
    EXPECT_NE(Create({olive}), 0);
}

TEST_F(ServerChat, InvitesOnlyThoseWhoWantThat) {
    using enum SharedDefine_Option::GameReceiveOptionType;
    const int64_t room = Create({bob}), zoe = SignIn("Zoe");
    // Tries a new room and the existing one, which must agree on whether zoe can be invited. She
    // leaves the existing room again after a success, or the next call would find her already in
    // it.
    auto invite = [&](SharedDefine_Option::GameReceiveOptionType setting) {
        Send(zoe, SetPlayerOptionsReq{.Options = {.ChatInvite = setting}});
        const int created = Send(ann, CreateUserChatRoomReq{.InviteUsers = {zoe}, .MessageData = Text("hi")});
        const int invited = Send(ann, InviteUserChatRoomReq{.RoomSeq = room, .InviteUsers = {zoe}});
        EXPECT_EQ(created == 0, invited == 0);
        if (invited == 0) Send(zoe, LeaveChatRoomReq{.RoomSeq = room});
        return created;
    };
    EXPECT_EQ(invite(Denied), ResultNumber(CreateUserChatRoomResult::UserNotAvailable));
    EXPECT_EQ(invite(FamFriend), ResultNumber(CreateUserChatRoomResult::UserNotAvailable));
    EXPECT_EQ(invite(All), 0);
    EXPECT_EQ(Send(zoe, AddFriendRequestReq{.UserSeq = ann}), 0);
    EXPECT_EQ(Send(ann, AcceptFriendRequestReq{.UserSeq = zoe}), 0);
    EXPECT_EQ(invite(FamFriend), 0);
    EXPECT_EQ(Send(zoe, DeleteFriendReq{.Users = {ann}}), 0);
    EXPECT_NE(invite(FamFriend), 0);
    // They are no longer friends at this point, so being a couple is the one thing that can let
    // the next invitation through.
    Act(zoe, [&](Caller& caller) { Couples::Join(caller, ann, {}); });
    EXPECT_EQ(invite(FamFriend), 0) << "to his partner";
    EXPECT_EQ(invite(Denied), ResultNumber(CreateUserChatRoomResult::UserNotAvailable));
}

TEST_F(ServerChat, ShowsANewFaceToTheOthers) {
    constexpr auto DefaultImage = SharedDefine_Store::ProfileChangeType::DefaultImage;
    const int64_t room = Create({bob});
    EXPECT_EQ(Send(ann, SetProfileImageReq{.ChangeType = DefaultImage, .ImageIndex = 3}), 0);
    const auto notices = TakeNotices<ChatUserChangedNtf>(bob);
    ASSERT_THAT(notices, SizeIs(1));
    EXPECT_EQ(notices[0].RoomSeq, room);
    EXPECT_EQ(notices[0].ChatUser.Data.Profile.ImageIndex, 3);
}

TEST_F(ServerChat, CountsWhatEachHasRead) {
    const int64_t room = Create({bob});
    Write(bob, room);
    auto read = [&](std::vector<ChatRoomReadInfo> infos) {
        std::vector<ChatRoomReadResult> results;
        // The answer lists failures only, so an empty result means that everything was accepted.
        for (const auto& failed :
             Ask<SetChatRoomReadInfoRes>(ann, SetChatRoomReadInfoReq{.ReadInfos = infos}).FailedResults)
            results.push_back(failed.Result);
        return results;
    };
    EXPECT_THAT(read({{room, 2}}), IsEmpty());
    using enum ChatRoomReadResult;
    // The room has two messages, "hi" and bob's. Reading up to 2 again is nothing new, naming the
    // room twice in one request is an overlap, and 9 is more than there is, which counts before
    // the overlap.
    EXPECT_THAT(read({{room, 2}, {room, 2}, {room, 9}}), testing::ElementsAre(AlreadyRead, Overlap, InvalidData));
    Restart();
    const ConnectChatRes rooms = Ask<ConnectChatRes>(ann, ConnectChatReq{.UserSeq = ann});
    EXPECT_EQ(rooms.UserChatRooms.at(0).MessageCount, 2);
    EXPECT_EQ(rooms.UserChatRooms.at(0).Users.back().ReadMessageCount, 2);
}

} // namespace
