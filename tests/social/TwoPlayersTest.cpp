#include "engine/content/Files.h"
#include "server/Accounts.h"
#include "server/GameServers.h"
#include "tests/Player.h"

#include <csignal>
#include <gtest/gtest.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

// Somebody else with a phone of his own, and so in a process of his own. He begins when he hears of the gate.
class OtherPlayer {
public:
    explicit OtherPlayer(const char* script) {
        if (pipe(_gate) != 0) throw std::runtime_error("no pipe");
        _process = fork();
        if (_process != 0) return;
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        std::string gate(200, '\0');
        gate.resize(static_cast<size_t>(std::max<ssize_t>(read(_gate[0], gate.data(), gate.size()), 0)));
        Files::SetDataFolder(Files::DataFolder() + "/other");
        Player(gate).Do(script);
        std::exit(testing::Test::HasFailure() ? EXIT_FAILURE : EXIT_SUCCESS);
    }
    void Begin(const std::string& gate) { ASSERT_EQ(write(_gate[1], gate.data(), gate.size()), std::ssize(gate)); }
    bool Succeeds() {
        int status = 0;
        return waitpid(_process, &status, 0) == _process && status == 0;
    }

private:
    int _gate[2];
    pid_t _process;
};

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
    EXPECT_TRUE(newcomer.Succeeds());
}

} // namespace
