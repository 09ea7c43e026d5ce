#pragma once

#include "engine/core/Json.h"
#include "server/Bag.h"
#include "server/GameServers.h"

#include <gtest/gtest.h>

// The local servers without a client, to test a family's half:
//
//     int64_t user = SignIn("Veteran");
//     EXPECT_EQ(Send(user, ChargeApReq()), ConditionIsFull);
//     EXPECT_EQ(Ask<GetPlayerDataRes>(user, GetPlayerDataReq()).ap, 100);
//     EXPECT_THAT(TakeNotices<ChangedItemInfoNtf>(user), IsEmpty());
//     EXPECT_EQ(Count(user, MonetaryType::Ruby), 51'000);
//     Act(user, [](Caller& caller) { Bag(caller).Pay(MonetaryType::Ruby, 1'000); });
class ServersFixture : public testing::Test {
protected:
    ServersFixture() { Restart(); }
    ~ServersFixture() override { servers.reset(); }
    void Restart(); // on the same world file
    static std::string WorldFile();

    int64_t SignIn(const std::string& guestId);
    void Act(int64_t userSeq, const std::function<void(Caller&)>& work); // as one request, which must succeed
    void Pass(float seconds);                                            // in the steps of frames
    // How much a player owns of what Bag::Count is asked for.
    template <class... Item> int Count(int64_t userSeq, Item... item) {
        int count = 0;
        Act(userSeq, [&](Caller& caller) { count = Bag(caller).Count(item...); });
        return count;
    }
    template <class Req> int Send(int64_t userSeq, const Req& request) { // the result
        return Send(userSeq, AnyValue::Of(request)).result;
    }
    template <class Res, class Req> Res Ask(int64_t userSeq, const Req& request) { // it must succeed
        Realm::Reply reply = Send(userSeq, AnyValue::Of(request));
        if (reply.result != 0) throw std::runtime_error("the result is " + std::to_string(reply.result));
        return Json::Read<Res>(reply.body);
    }
    // Those of this kind that a player was sent since the last call.
    template <class Ntf> std::vector<Ntf> TakeNotices(int64_t userSeq) {
        std::vector<Ntf> notices;
        Act(0, [&](Caller&) {
            for (const AnyValue& notice : std::exchange(_notices[{userSeq, &TypeOf<Ntf>()}], {}))
                notices.push_back(*static_cast<const Ntf*>(notice.Data()));
        });
        return notices;
    }

    Realm::Reply Send(int64_t userSeq, const AnyValue& request); // for refusals that carry a record

    static constexpr int64_t Mina = World::FirstUserSeq, Jun = Mina + 1;
    std::optional<GameServers> servers;

private:
    std::map<std::pair<int64_t, const TypeInfo*>, std::vector<AnyValue>> _notices; // the servers' thread's own
};
