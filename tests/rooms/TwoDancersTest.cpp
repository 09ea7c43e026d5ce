/*
 * Lets two clients meet on a real server: one creates a room, the other joins, and both dance the
 * same song. Their scripts run side by side and wait for each other by what they see on the
 * screen.
 */
#include "server/GameServers.h"
#include "tests/OtherPlayer.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

// Two real clients, each with a connection of its own, from the hall into one song.
TEST(TwoDancers, ShareARoomAndASong) {
    OtherPlayer newcomer(R"(
        given Newcomer
        signed in
        tap Broadcast
        tap Cards/Rooms
        wait for Room/"004"
        tap Join in Room/"004"
        see GameRoom
        see "Veteran"
        tap Ready
        wait for $ingame_waiting
        wait until gone $ingame_waiting
        see "Veteran"
        picture TwoDancersNewcomer now)");
    GameServers servers({.contentFolder = KIVENDO_DOWNLOADS});
    servers.Tell("set IsQuiet true");
    // The newcomer has to be under way before the veteran's script starts, for that one waits for
    // him in the room.
    newcomer.Begin(servers.GateAddress());
    Player veteran(servers.GateAddress());
    veteran.Do(R"(
        given Veteran
        signed in
        tap Broadcast
        tap Cards/Rooms
        tap $roomlist_create
        tap CreateRoomPopUp/Create
        see GameRoom
        wait for "Newcomer"
        wait for $gameroom_mark_ready
        tap Start
        wait for $ingame_waiting
        wait until gone $ingame_waiting
        picture TwoDancersVeteran now)");
    // The newcomer's outcome is asked for last, when the veteran's script is through.
    EXPECT_TRUE(newcomer.Succeeds());
}
