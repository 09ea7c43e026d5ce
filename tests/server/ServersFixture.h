#pragma once

#include "server/GameServers.h"

#include <gtest/gtest.h>

// The local servers without a client, to test a family's half:
//
//     int64_t user = SignIn("Veteran");
//     EXPECT_EQ(Send(user, ChargeApReq()), ConditionIsFull);
//     Act(user, [](Caller& caller) { EXPECT_EQ(Bag(caller).Count(MonetaryType::Ruby), 51'000); });
class ServersFixture : public testing::Test {
protected:
    ServersFixture() { Restart(); }
    void Restart(); // on the same world file
    static std::string WorldFile();

    int64_t SignIn(const std::string& guestId);
    void Act(int64_t userSeq, const std::function<void(Caller&)>& work); // as one request, which must succeed
    void Pass(float seconds);                                            // in the steps of frames
    template <class Req> int Send(int64_t userSeq, const Req& request) { // the result
        return Send(userSeq, AnyValue::Of(request));
    }

    static constexpr int64_t Mina = World::FirstUserSeq, Jun = Mina + 1;
    std::optional<GameServers> servers;

private:
    int Send(int64_t userSeq, const AnyValue& request);
};
