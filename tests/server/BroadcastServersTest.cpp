/*
 * Asks to start a show dance with wrong stages and wrong supporters and checks that each refusal
 * gives its own reason. ExpectRefusal sends one such request, and a valid one follows at the end,
 * so the refusals must not have used anything up.
 */
#include "protocol/Player.h"
#include "protocol/PveWaiting.h"
#include "tests/server/ServersFixture.h"

using namespace Messages;
using enum ShowDancerTargetType;
using enum PrepareStartShowDancerResult;

namespace {

struct BroadcastServers : ServersFixture {
    template <class Result> void ExpectRefusal(int64_t user, int stage, std::vector<ShowDancerInfo> who, Result why) {
        PveWaitingPrepareStartShowDancerReq request{.StageId = stage, .SupporterInfo = std::move(who)};
        EXPECT_EQ(Send(user, request), ResultNumber(why));
    }
};

TEST_F(BroadcastServers, OnlyTheNextStageIsDancedWithTwoWhoCan) {
    const int64_t user = SignIn("FamMaster");
    const int next = Ask<GetPlayerDataRes>(user, GetPlayerDataReq()).StageIndex;
    const auto members = Ask<PveWaitingEnterShowDancerRes>(user, PveWaitingEnterShowDancerReq()).FamUsers;
    ASSERT_FALSE(members.empty());
    const int64_t member = members.front().FamUserInfo.UserInfo.UserSeq;

    // A pair that would do for the right stage: with it, the next two refusals can only come from
    // the stage number.
    const std::vector<ShowDancerInfo> both{{FamMember, member}, {Supporter, 2}};
    ExpectRefusal(user, next + 1, both, NotOpenYet);
    ExpectRefusal(user, next - 1, both, AlreadyCleared);
    ExpectRefusal(user, next, {{Supporter, 2}}, WrongSupporterCount);
    // The number of supporters is right from here on, so what is refused is who they are: the same
    // one twice, an unknown one, or somebody outside the fam.
    ExpectRefusal(user, next, {{Supporter, 2}, {Supporter, 2}}, WrongSupporter);
    ExpectRefusal(user, next, {{Supporter, 2}, {Supporter, 99}}, WrongSupporter);
    ExpectRefusal(user, next, {{Supporter, 2}, {FamMember, 99'999}}, SupporterNotInFam);

    PveWaitingPrepareStartShowDancerReq request{.StageId = next, .SupporterInfo = both};
    EXPECT_EQ(Ask<PveWaitingPrepareStartShowDancerRes>(user, request).SupporterInfo.size(), 2);
}

} // namespace
