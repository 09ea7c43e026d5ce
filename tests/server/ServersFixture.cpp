/*
 * Drives the game servers by direct calls. A request is written as JSON and answered inside an Act
 * for its player, and its body comes back beside the result number. Whatever the servers send
 * meanwhile is filed by player and type until TakeNotices fetches it.
 */
#include "tests/server/ServersFixture.h"

#include "engine/content/Files.h"
#include "engine/core/Clock.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "tests/Noon.h"

std::string ServersFixture::WorldFile() { return Files::DataFolder() + "/LocalServers.json"; }

void ServersFixture::Restart() {
    Clock::SetDate(Noon.ticks);
    auto keep = [this](int64_t userSeq, const AnyValue& notice) {
        _notices[{userSeq, notice.Type()}].push_back(notice);
    };
    // On a restart, emplace destroys the old servers before it builds the new ones, so the two
    // never share the world file.
    servers.emplace(GameServers::Settings{.worldFile = WorldFile(), .isStepped = true, .overhear = keep});
}

int64_t ServersFixture::SignIn(const std::string& guestId) {
    int64_t userSeq = 0;
    Act(0, [&](Caller& caller) { userSeq = Accounts::SignIn(caller, Provider::Guest, guestId).UserSeq(); });
    return userSeq;
}

void ServersFixture::Act(int64_t userSeq, const std::function<void(Caller&)>& work) {
    EXPECT_EQ(servers->Act(userSeq, work), 0);
}

void ServersFixture::Pass(float seconds) {
    constexpr float Step = 0.05f;
    // Rounded, as the float quotient may fall just short of a whole number: one second gives 20
    // steps.
    for (long steps = std::lround(seconds / Step); steps > 0; --steps) servers->PassTime(Step);
}

Realm::Reply ServersFixture::Send(int64_t userSeq, const AnyValue& request) {
    std::string body = Json::Write(*request.Type(), request.Data());
    Realm::Reply reply;
    reply.result =
        servers->Act(userSeq, [&](Caller& caller) { reply.body = Answers::Give(*request.Type(), body, caller); });
    return reply;
}
