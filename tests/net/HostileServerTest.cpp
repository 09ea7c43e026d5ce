#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/LoadingBlockUtility.h"
#include "client/login/LoginProcess.h"
#include "client/net/NetPacketChecker.h"
#include "engine/core/Json.h"
#include "protocol/PacketHeaderTable.h"
#include "server/GameServers.h"
#include "tests/Player.h"
#include "tests/playing/Pace.h"
#include "tests/troubles/Malice.h"

#include <gtest/gtest.h>
#include <random>

namespace {

std::vector<PacketHeader> AllThatArrive() {
    std::vector<PacketHeader> headers;
    for (int major = 0; major < 256; ++major)
        for (int minor = 0; minor < 256; ++minor) {
            PacketHeader header(static_cast<uint8_t>(major), static_cast<uint8_t>(minor));
            if (PacketHeaderTable::GetTotalResType(header)) headers.push_back(header);
        }
    return headers;
}

// Every answer and notice there is, unasked, to a player in the lobby and wherever it sends him. What throws, reads
// beyond a list or computes with a number that has no room fails here.
TEST(HostileServer, CannotBreakTheClient) {
    Player player;
    player.Do("signed in");
    Malice malice;
    Errors::SetListener([](const std::string& message) { // a change that isn't even JSON is passed over with a report
        if (message.find("JSON for ") == message.npos) ADD_FAILURE() << "reported: " << message;
    });
    for (int result : {0, 0, 0, 1, -5})
        for (PacketHeader header : AllThatArrive()) {
            const AnyValue record = malice.Make(*PacketHeaderTable::GetTotalResType(header));
            SCOPED_TRACE(header.ToString() + " " + Json::Write(*record.Type(), record.Data()).substr(0, 500));
            NetPacketChecker::Instance().RecvPacket({header, result, record});
            player.Frame();
            EXPECT_NE(LanguageUtility::GetDescription("msg_btn_confirm"), "") << "no language that there is";
        }
}

// All that is asked on the way into the game, with a queue before it.
std::vector<std::string> MessagesOfLogin() {
    Player::WasHereBefore();
    Player player;
    player.Do("server set WaitCount 1\nsigned in");
    return player.GetPace().Servers().TakeAsked();
}

// Somebody who was here before signs in while servers refuse, hang, break off and throw him out at any moment. As soon
// as they work again, he gets into the game: all that he does is to confirm what he is told.
TEST(UnreliableServers, KeepNobodyOutForLong) {
    const std::vector<std::string> messages = MessagesOfLogin();
    for (unsigned seed : {1, 2, 3, 4}) {
        std::mt19937 random(seed);
        auto below = [&](size_t count) { return random() % count; };
        Player::WasHereBefore();
        Player player;
        auto play = [&](float seconds) {
            for (float passed = 0; passed < seconds; passed += 0.7f) {
                LoginProcess::Instance().IsWaitBundleDownLoad = true; // agrees at once
                player.Wait(0.7f);
                if (player.Sees("Confirm") && !LoadingBlockUtility::IsLoading()) player.Tap("Confirm");
            }
        };

        player.Do("start Logo");
        std::string troubles;
        for (int i = 0; i < 10; ++i) {
            play(static_cast<float>(below(6)));
            const std::string& message = messages[below(messages.size())];
            const std::string commands[] = {Format("cut {0}", below(2) ? "FrontEnd" : "Mail"),
                                            Format("kick {0}", below(8) + 1), Format("drop {0}", message),
                                            Format("refuse {0} {1}", message, static_cast<int>(below(20)) - 12),
                                            Format("delay {0} {1}", message, below(70))};
            const std::string& command = commands[below(std::size(commands))];
            player.Do("server " + command);
            troubles += command + "\n";
        }
        for (const std::string& message : messages) player.Do(Format("server answer {0}", message));
        for (int i = 0; i < 20 && !player.Sees("TouchToScreen/Text"); ++i) play(7);
        EXPECT_TRUE(player.Sees("TouchToScreen/Text")) << troubles;
    }
}

} // namespace
