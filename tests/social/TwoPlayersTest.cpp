/*
 * Lets two clients meet on servers that the test starts itself: the newcomer asks for friendship
 * and writes, the veteran accepts and answers. Their scripts run side by side and keep in step
 * through their "wait for" lines, which hold one back until the other has done his part.
 */
#include "server/Accounts.h"
#include "server/GameServers.h"
#include "tests/OtherPlayer.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

TEST(TwoPlayers, BecomeFriendsAndTalk) {
    OtherPlayer newcomer(R"(
        given Newcomer
        open PopChatRoom
        tap RoomList
        tap Rooms/Friends
        tap Taps/Found
        tap Found/Field
        type Veteran
        press Return
        tap Found/Search
        tap Ask in FriendRow/"Veteran"
        tap Taps/Friends
        wait for "Friends 1 / 50"
        tap Talk in FriendRow/"Veteran"
        tap Write
        type Shall we dance?
        press Return
        wait for "With you? Always!"
        picture TwoPlayersNewcomer)");
    GameServers servers({.contentFolder = KIVENDO_DOWNLOADS});
    // So that he can be found before he has come.
    servers.Act(0, [](Caller& caller) { Accounts::SignIn(caller, Provider::Guest, "Veteran"); });
    // The newcomer has to be on his way before the veteran's script runs, since that one waits for
    // his request.
    newcomer.Begin(servers.GateAddress());
    Player veteran(servers.GateAddress());
    veteran.Do(R"(
        given Veteran
        open PopChatRoom
        tap RoomList
        tap Rooms/Friends
        tap Taps/Requests
        wait for FriendRow/"Newcomer"
        tap Accept in FriendRow/"Newcomer"
        wait for Rooms/"Newcomer"
        tap Rooms/"Newcomer"
        see "Shall we dance?"
        tap Write
        type With you? Always!
        press Return
        picture TwoPlayersVeteran)");
    // The veteran can be finished before his answer has reached the newcomer, so the newcomer's
    // result is asked for last.
    EXPECT_TRUE(newcomer.Succeeds());
}

} // namespace
