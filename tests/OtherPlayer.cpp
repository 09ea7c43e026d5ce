/*
 * Plays a script in a forked child, which waits in read until Begin writes the gate into the pipe.
 * Succeeds then collects the child's exit status.
 */
#include "tests/OtherPlayer.h"

#include "engine/content/Files.h"
#include "tests/Player.h"

#include <csignal>
#include <gtest/gtest.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

OtherPlayer::OtherPlayer(const char* script) {
    if (pipe(_gate) != 0) throw std::runtime_error("no pipe");
    _process = fork();
    if (_process != 0) return;
    prctl(PR_SET_PDEATHSIG, SIGKILL);
    std::string gate(200, '\0');
    gate.resize(static_cast<size_t>(std::max<ssize_t>(read(_gate[0], gate.data(), gate.size()), 0)));
    Files::SetDataFolder(Files::DataFolder() + "/other");
    Player(gate).Do(script);
    // The child must not return into the test's own code, and its failures reach the parent only
    // through this status.
    std::exit(testing::Test::HasFailure() ? EXIT_FAILURE : EXIT_SUCCESS);
}

void OtherPlayer::Begin(const std::string& gate) {
    ASSERT_EQ(write(_gate[1], gate.data(), gate.size()), std::ssize(gate));
}

bool OtherPlayer::Succeeds() {
    int status = 0;
    return waitpid(_process, &status, 0) == _process && status == 0;
}
