#include "protocol/Channel.h"
#include "server/GameRooms.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

using namespace Messages;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

struct RoomsTest : ServersFixture {
    // Somebody in the first channel.
    int64_t Come(const std::string& name) {
        const int64_t user = SignIn(name);
        EXPECT_EQ(Send(user, EnterGameChannelReq{.UserSeq = user, .ChannelId = 1}), 0);
        return user;
    }
    int64_t CreateRoom(int64_t user, RoomSettingOptions options, const std::string& code = "") {
        return Ask<CreateGameRoomRes>(user, CreateGameRoomReq{.Option = options, .AccessCode = code}).RoomDetail.RoomId;
    }
    int Enter(int64_t user, int64_t room, const std::string& code = "") {
        return Send(user, EnterGameRoomReq{.RoomId = static_cast<int>(room), .AccessCode = code});
    }
    GameRoom Room(int64_t id) {
        GameRoom room;
        Act(0, [&](Caller& caller) { room = *GameRooms::Find(caller, static_cast<int>(id)); });
        return room;
    }
    static RoomSettingOptions Solo() {
        return {.GameMode = static_cast<uint8_t>(Gamemode::A_dancebattle_4key_easy),
                .RoomTitle = "Come in",
                .TeamSetting = static_cast<uint8_t>(TeamSetting::Private)};
    }
    static RoomSettingOptions Team() {
        RoomSettingOptions options = Solo();
        options.TeamSetting = static_cast<uint8_t>(TeamSetting::Team);
        return options;
    }
};

} // namespace

TEST_F(RoomsTest, TellsEverybodyInTheRoomAndInTheChannelWhatChanges) {
    const int64_t ann = Come("Ann"), ben = Come("Ben"), cat = Come("Cat");
    const int64_t room = CreateRoom(ann, Solo());
    EXPECT_THAT(TakeNotices<CreateGameRoomNtf>(cat), SizeIs(1));
    EXPECT_EQ(Enter(ben, room), 0);
    EXPECT_THAT(TakeNotices<EnterGameRoomDancerNtf>(ann), SizeIs(1));
    EXPECT_THAT(TakeNotices<EnterGameRoomDancerNtf>(ben), SizeIs(1));
    EXPECT_THAT(TakeNotices<EnterGameRoomDancerNtf>(cat), IsEmpty());
    EXPECT_THAT(TakeNotices<ChannelEnterGameRoomDancerNtf>(cat), SizeIs(1));
}
