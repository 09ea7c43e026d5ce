/*
 * Builds a small room out of colliders, has a navigation surface made from it, and checks the ways
 * found there and an agent that walks them. SetUp builds the surface before each test, since paths
 * and agents need it. The agent moves only as the tests step the engine, so distances follow from
 * speed and time. The last two tests add rooms whose floors can't be used and expect Build to
 * throw.
 */
#include "engine/app/Engine.h"
#include "engine/core/Clock.h"
#include "engine/navigation/NavigationAgent.h"
#include "engine/navigation/NavigationSurface.h"
#include "tests/MakeObject.h"

#include <gtest/gtest.h>

namespace {

// A floor of ten metres with a wall across, which leaves a gap at the right, and a table that stands alone.
class NavigationTest : public testing::Test {
protected:
    void SetUp() override {
        Engine::Start({.hasWindow = false});
        // The floor's top lies at y = 0, since its centre is at -0.1 and it is 0.2 thick. The wall
        // reaches from x = -5 to 3, so the gap is the stretch from 3 to 5. The top of the table is
        // at y = 1.
        SceneObject& room = MakeObject(R"(<Object><NavigationSurface/>
            <Object position="0 -0.1 0"><BoxCollider size="10 0.2 10"/></Object>
            <Object position="-1 1 0"><BoxCollider size="8 2 0.2"/></Object>
            <Object position="3 0.5 3"><BoxCollider size="1 1 1"/></Object></Object>)");
        room.GetComponent<NavigationSurface>()->Build();
    }
    void TearDown() override {
        Engine::Shutdown();
        Clock::Reset();
    }
};

TEST_F(NavigationTest, AWayLeadsAroundWhatStandsThere) {
    NavigationPath path = NavigationSurface::FindPath({-2, 0, -2}, {-2, 0, 2});
    ASSERT_TRUE(path.isComplete);
    // The start, the end and at least one bend between them.
    ASSERT_GE(path.corners.size(), 3u);
    EXPECT_GT(path.corners[1].x, 3.1f); // round the end of the wall, with room for the shoulders
    EXPECT_NEAR(path.corners.back().z, 2, 0.1f);

    // On the same side of the wall nothing is in the way, so start and end are enough.
    EXPECT_EQ(NavigationSurface::FindPath({-2, 0, -2}, {-3, 0, -3}).corners.size(), 2u);
    EXPECT_FALSE(NavigationSurface::FindPath({-2, 0, -2}, {3, 1, 3}).isComplete); // nobody climbs on the table
    EXPECT_FALSE(NavigationSurface::FindPath({-2, 0, -2}, {20, 0, 0}).isComplete);
}

TEST_F(NavigationTest, AnAgentWalksThereAndCanBeMovedAtOnce) {
    auto agent = MakeObject(R"(<Object position="-2 0 -2"><NavigationAgent speed="2"/></Object>)")
                     .GetComponent<NavigationAgent>();
    Engine::Step(0);
    agent->SetDestination({2, 0, -2});
    EXPECT_NEAR(agent->RemainingDistance(), 4, 0.2f);
    // Ten frames of 0.1 seconds at speed 2 make 2 metres, from x = -2 to 0. The 15 frames after
    // them would do for 3 metres, but only 2 are left, so the agent has to stop by itself.
    for (int i = 0; i < 10; ++i) Engine::Step(0.1);
    EXPECT_NEAR(agent->GetTransform().Position().x, 0, 0.2f);
    for (int i = 0; i < 15; ++i) Engine::Step(0.1);
    EXPECT_NEAR(agent->GetTransform().Position().x, 2, 0.2f);
    EXPECT_LE(agent->RemainingDistance(), agent->StoppingDistance());

    agent->SetDestination({-2, 0, -2});
    // Moving the agent also drops the way it was on. Otherwise half a second at speed 2 would take
    // it up to a metre along, and z would no longer be exactly 1.
    agent->Warp({1, 0, 1});
    Engine::Step(0.5);
    EXPECT_EQ(agent->GetTransform().Position().z, 1);
}

// There the library's numbers are no longer fine enough for its grid, and it reads outside.
TEST_F(NavigationTest, AFloorTooFarAwayIsAnError) {
    // At 2.5 million a float moves in steps of 0.25, at 1e9 in steps of 64.
    for (const char* place : {"2500000 0 0", "0 1e9 0", "-3e6 0 3e6"}) {
        SceneObject& room = MakeObject("<Object><NavigationSurface/><Object position=\"" + std::string(place) +
                                       "\"><BoxCollider size=\"10 0.2 10\"/></Object></Object>");
        EXPECT_THROW(room.GetComponent<NavigationSurface>()->Build(), std::runtime_error) << place;
    }
}

TEST_F(NavigationTest, AFloorOfNoUseIsAnError) {
    // The first three have no area or are too narrow to stand on. The next two are far too large,
    // and 1e38 times 1e38 is no longer finite as a float. The last one is an ordinary number, but
    // 9000 by 9000 metres is still too much.
    for (const char* size : {"5 5 0", "0 0 0", "0.04 1 5", "1e30 1 1e30", "1e38 1e38 1e38", "9000 1 9000"}) {
        SceneObject& room =
            MakeObject("<Object><NavigationSurface/><BoxCollider size=\"" + std::string(size) + "\"/></Object>");
        EXPECT_THROW(room.GetComponent<NavigationSurface>()->Build(), std::runtime_error) << size;
    }
}

} // namespace
