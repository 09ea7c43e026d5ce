/*
 * Checks a list of calls that a component holds and runs. Door owns such a list and writes down
 * letters for the calls it gets, so a string such as "rkk" shows which calls came and in what
 * order. The tests fill the list in code or by a template, run it with Execute and read the
 * letters with TakeHeard, which also empties them for the next check. Delayed calls need the clock
 * moved and the task runner stepped.
 */
#include "client/ui/EventDelegateList.h"
#include "engine/core/Clock.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/SceneWorld.h"
#include "engine/task/TaskRunner.h"
#include "tests/MakeObject.h"

#include <gtest/gtest.h>

namespace {

class Door : public Component {
    COMPONENT(Door, Component)
public:
    EventDelegateList onOpen;
    void Ring() { _heard += "r"; }
    void Knock(int times) { _heard.append(times, 'k'); }
    void Creak() { _heard += "c"; }
    std::string TakeHeard() { return std::exchange(_heard, {}); }

private:
    std::string _heard;
};
// Ring and Knock are listed because a template below binds them by name; Creak is bound in code
// alone.
DESCRIBE(Door, onOpen, Ring, Knock)

class EventDelegateListTest : public testing::Test {
protected:
    void SetUp() override {
        Clock::Reset();
        door = SceneObject::Create().AddComponent<Door>();
    }
    void TearDown() override {
        // A delayed call may still wait in the runner, so the tasks go before the objects they
        // would reach.
        TaskRunner::Instance().Clear();
        SceneWorld::Instance().Clear();
    }
    Ref<Door> door;
};

} // namespace

TEST_F(EventDelegateListTest, KeepsACallOnceAndItsOrder) {
    EventDelegateList& list = door->onOpen;
    EXPECT_FALSE(list.IsValid());
    list.Add({door.Get(), &Door::Ring});
    list.Add({door.Get(), &Door::Creak}, /*oneShot=*/true);
    // Adding a call that is already in the list gives back its old entry, here the first one.
    EXPECT_EQ(&list.Add({door.Get(), &Door::Ring}), &list[0]);
    list.Execute();
    list.Execute();
    EXPECT_EQ(door->TakeHeard(), "rcr"); // one of them was for once
    EXPECT_TRUE(list.Remove({door.Get(), &Door::Ring}));
    EXPECT_FALSE(list.Remove({door.Get(), &Door::Ring}));
    EXPECT_EQ(list.Count(), 0);
}

TEST_F(EventDelegateListTest, MayChangeWhileItRuns) {
    EventDelegateList& list = door->onOpen;
    // Takes itself out while it runs. The entry that moves up into its place must still get its
    // turn.
    list.Add({door.Get(), [&] { list.RemoveAt(0); }});
    // What is added during a run is still called in that run, after Ring: hence "rc".
    list.Add({door.Get(), [&] { list.Add({door.Get(), &Door::Creak}); }});
    list.Add({door.Get(), &Door::Ring});
    list.Execute();
    EXPECT_EQ(door->TakeHeard(), "rc");
    list.Add({door.Get(), [&] { list.Clear(); }});
    list.Execute();
    EXPECT_EQ(list.Count(), 0);
}

TEST_F(EventDelegateListTest, GoesOnAfterAnError) {
    std::vector<std::string> reported;
    Errors::SetListener([&](const std::string& message) { reported.push_back(message); });
    // The error is reported once, and the entry behind it is called all the same.
    door->onOpen.Add([] { throw std::runtime_error("stuck"); });
    door->onOpen.Add({door.Get(), &Door::Ring});
    door->onOpen.Execute();
    EXPECT_EQ(door->TakeHeard(), "r");
    EXPECT_EQ(reported.size(), 1u);
}

TEST_F(EventDelegateListTest, WaitsAndCanBeCalledOff) {
    door->onOpen.Add({door.Get(), &Door::Ring}).delay = 0.5f;
    auto pass = [&](double seconds) {
        // The clock goes first, so that the step sees the new time. The first 0.3 seconds fall
        // short of the delay of 0.5, the next ones make it 0.6.
        Clock::Advance(seconds);
        TaskRunner::Instance().StepFrame();
        return door->TakeHeard();
    };
    door->onOpen.Execute();
    EXPECT_EQ(pass(0.3), "");
    EXPECT_EQ(pass(0.3), "r");
    door->onOpen.Execute();
    // Calls off the one that already waits; a full second later nothing has come.
    door->onOpen.Cancel();
    EXPECT_EQ(pass(1), "");
}

TEST_F(EventDelegateListTest, IsBoundByTemplatesAndCopied) {
    SceneObject& object = MakeObject(R"x(<Object name="Door"><Door onOpen="Door.Ring; Door.Knock(2)"/></Object>)x");
    Ref<Door> first = object.GetComponent<Door>();
    first->onOpen.Add({first.Get(), &Door::Creak});
    first->onOpen.Execute();
    EXPECT_EQ(first->TakeHeard(), "rkkc");
    // The copy has the calls from the template but not Creak, which was added in code. They reach
    // the copy's own Door, so the first one hears nothing.
    Ref<Door> second = Instantiate(first);
    second->onOpen.Execute();
    EXPECT_EQ(second->TakeHeard(), "rkk");
    EXPECT_EQ(first->TakeHeard(), "");
}
