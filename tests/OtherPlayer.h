#pragma once

#include <string>
#include <sys/types.h>

// Somebody else with a phone of his own, and so in a process of his own. He begins when he hears of the gate:
//
//     OtherPlayer newcomer("given Newcomer\nopen PopChatRoom"); // first: no thread must run yet
//     GameServers servers({.contentFolder = KIVENDO_DOWNLOADS});
//     newcomer.Begin(servers.GateAddress());
//     Player veteran(servers.GateAddress());
//     …
//     EXPECT_TRUE(newcomer.Succeeds());
class OtherPlayer {
public:
    explicit OtherPlayer(const char* script);
    void Begin(const std::string& gate);
    bool Succeeds(); // waits for his end

private:
    int _gate[2];
    pid_t _process;
};
