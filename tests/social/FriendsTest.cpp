/*
 * Checks the lists of friends and followers: how they are sorted, who is left out, what is said
 * when a limit is reached, and which icon goes with a number of followers. Some tests put friends
 * straight into the client's data with Befriend and ask the sorting functions; others let a Player
 * follow a script and look at the screen. Befriend writes only to the shared client data, so the
 * server doesn't hear of these friends.
 */
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/social/friends/FollowerUtility.h"
#include "client/social/friends/FriendNetData.h"
#include "client/social/friends/FriendRoomListScrollController.h"
#include "client/social/friends/FriendUtility.h"
#include "engine/scene/ObjectTemplate.h"
#include "protocol/Limits.h"
#include "tests/Player.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// The tests fill this by position, so the order of the fields matters: {1, "b", Lobby, 2, 5, 30}
// is somebody of grade 2 and level 5, seen at 30.
struct Somebody {
    int64_t seq;
    const char* nick;
    SessionLocationType place;
    int grade = 1, level = 1;
    int64_t seen = 0;
};

// Adds to the friends already there and overwrites the one with the same seq, so a test can call
// it several times to build up its list.
void Befriend(const std::vector<Somebody>& people) {
    for (const Somebody& one : people) {
        Messages::UserFriendInfo& user = NetDataManager::FriendNetData().FrienduserList[one.seq];
        user.UserSeq = one.seq;
        user.UserNick = one.nick;
        user.UserGrade = one.grade;
        user.Level = one.level;
        user.ConnectTime = one.seen;
        user.Session.Type = one.place;
        // Everybody gets the same place name; the dance hall test looks for it in the text about a
        // channel.
        user.Session.ValueString = "Neon 3";
    }
}

std::vector<int64_t> Seqs(const FriendUtility::UserList& users) {
    std::vector<int64_t> seqs;
    for (const Messages::UserSimpleInfo& user : users) seqs.push_back(user.UserSeq);
    return seqs;
}

using enum SessionLocationType;

TEST(Friends, WhoCanBeFollowedComesFirst) {
    Befriend(
        {{1, "b", Channel, 2}, {2, "c", GameRoom, 3}, {3, "a", GameRoom, 3}, {4, "d", GameRoom, 1}, {5, "e", Lobby}});
    const FriendNetData& friends = NetDataManager::FriendNetData();
    // The places come in the order in which they are asked for, so both game rooms and their
    // friends stand before the channel, and 5 in the lobby is left out. Within the game rooms, 4
    // with grade 1 stands before 3 and 2 with grade 3, and of these "a" stands before "c".
    EXPECT_THAT(friends.GetSortFollowFriendSeqList({GameRoom, Channel}), ElementsAre(4, 3, 2, 1));
    EXPECT_THAT(friends.GetSortFollowFriendSeqList({}), IsEmpty());
}

TEST(Friends, ListsAreSortedAndLeaveOutTheBlocked) {
    Befriend(
        {{1, "b", Lobby, 2, 5, 30}, {2, "a", Lobby, 2, 9, 10}, {3, "c", Lobby, 7, 1, 20}, {4, "x", Lobby, 9, 9, 99}});
    // 4 has the highest grade and the latest date, so he would lead two of the three lists if the
    // block weren't heeded.
    NetDataManager::PlayerData().AddBlockUser({.UserSimple = NetDataManager::FriendNetData().FrienduserList[4]});
    auto listed = [](FriendUISortType order) {
        return Seqs(FriendUtility::Listed(NetDataManager::FriendNetData().FrienduserList, order));
    };
    EXPECT_THAT(listed(FriendUISortType::NameSort), ElementsAre(2, 1, 3));
    // Grade 7 leads. 2 and 1 share grade 2, and 2, who has the higher level (9 against 5) and the
    // earlier name, goes first.
    EXPECT_THAT(listed(FriendUISortType::GradeSort), ElementsAre(3, 2, 1));
    // The latest comes first: 30, 20, 10.
    EXPECT_THAT(listed(FriendUISortType::AccessDateSort), ElementsAre(1, 3, 2));

    NetDataManager::FriendNetData().FriendResponseList[4].UserSeq = 4;
    EXPECT_FALSE(FriendUtility::HasOpenRequest()) << "from somebody who is blocked";
}

TEST(Friends, AnEleventhFavouriteIsRefusedInWords) {
    Player player;
    player.Do("signed in");
    // These ten fill the limit before the script starts, so it already sees 10 of 10 and Sora
    // would be the eleventh.
    for (int64_t seq = 1; seq <= 10; ++seq) {
        Befriend({{seq, "Favourite", Lobby}});
        NetDataManager::FriendNetData().FrienduserList[seq].Flags = FriendFlags::IsFavorite;
    }
    Befriend({{1009, "Sora", Lobby}});
    player.Do(
        "open PopChatRoom\ntap RoomList\ntap Rooms/Friends\nsee $friend_favorite_count(10, 10)\n"
        "tap Taps/Found\ntap Found/Field\ntype Sora\npress Return\ntap Found/Search\n"
        "tap Favorite in FriendRow/\"Sora\"\nsee SnackMessage/$friend_favorite_count(10, 10)\npicture FavouritesFull");
}

// The servers take as many as there is room for.
TEST(Friends, WhoCantBecomeOneStaysAmongTheRequests) {
    constexpr int64_t Theo = 1004;
    Player player;
    // The answer is put into the server's mouth and names only Theo as accepted. Whoever it
    // doesn't name counts as not taken, so two requests stay in the list while Theo's row goes.
    player.Do("given Veteran\nopen PopChatRoom\ntap RoomList\ntap Rooms/Friends\ntap Taps/Requests\n"
              "server drop Friendships.NTFAcceptFriendRequest\n"
              "server say Friendships.AcceptAllFriendRequest {\"AcceptUsers\": [" +
              std::to_string(Theo) +
              "]}\ntap AcceptAll\nsee $friend_fail_slot_opponent\ntap MessageBox/$msg_btn_confirm\n"
              "see \"Requests 2 / 30\"\nnot see FriendRow/\"Theo\"");
    const int friends = NetDataManager::FriendNetData().FrienduserList.Count();
    // Leaves exactly one place free, provided none of these seqs is taken yet: with a limit of 50
    // and 4 friends, seqs 1 to 45 make 49. Two requests are still waiting, so accepting all must
    // fail for one of them.
    for (int64_t seq = 1; seq < Limits::Friends - friends; ++seq) Befriend({{seq, "Friend", Lobby}});
    player.Do("tap AcceptAll\nsee $friend_fail_slot_me\npicture FriendsFull");
}

TEST(Friends, InTheDanceHallAreListedWithAWayToThem) {
    Player player;
    player.Do("signed in");
    auto list = Instantiate(*ObjectTemplate::Load("Showcase/Friends"))
                    .GetComponentsInChildren<FriendRoomListScrollController>()
                    .front();
    list->LoadData();
    player.Do("see $friend_room_none");
    Befriend({{1002, "Jun", Channel, 3, 21}, {1005, "Zuri", GameRoom, 4, 27}, {1006, "Kai", GameRoom, 5, 30}});
    // The list is loaded again because the friends were added behind its back.
    list->LoadData();
    player.Do("see $friend_room_connect_channel(Neon 3)\nsee $friend_room_nonconnect_channel\npicture FriendRooms");
}

TEST(Followers, TheIconFollowsTheirNumber) {
    Player player;
    player.Do("signed in");
    auto iconOf = [](int64_t count) {
        return FollowerUtility::GetFollowerTableData_FollowerCount(count)->IconFileName;
    };
    // 999 and 1000 lie on the two sides of a step in the table. A negative number belongs to no
    // row and gives an empty result, so callers have to check before they use it.
    EXPECT_EQ(iconOf(0), "follower_1");
    EXPECT_EQ(iconOf(999), "follower_3");
    EXPECT_EQ(iconOf(1000), "follower_4");
    EXPECT_FALSE(FollowerUtility::GetFollowerTableData_FollowerCount(-1));
}

} // namespace
