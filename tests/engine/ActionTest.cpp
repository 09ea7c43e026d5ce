/*
 * Checks how callbacks end: with their owner, by removal during a call, or together with a
 * Subscriptions object. Listener records what it hears, so the tests can tell which calls arrived
 * and in which order.
 */
#include "engine/core/Subscriptions.h"

#include <gtest/gtest.h>

namespace {

class Listener : public Object {
public:
    void Hear(int value) { heard.push_back(value); }
    void HearNothing() { heard.push_back(0); }
    std::vector<int> heard;
};

TEST(Action, IsDroppedWithItsOwner) {
    auto listener = std::make_unique<Listener>();
    Action<void(int)> call(listener.get(), &Listener::Hear);
    call(3);
    EXPECT_EQ(listener->heard, std::vector{3});
    listener.reset();
    EXPECT_FALSE(call);
    // Calling after the owner is gone must do nothing, not reach into the deleted listener.
    call(4);
}

TEST(Event, WalksACopyAndSkipsRemovedListeners) {
    Listener first, second, third;
    Event<int> event;
    // Runs first and changes the list during the walk: second, still to come, must be skipped, and
    // third must wait for the next event.
    event.Add(&first, [&](int) {
        event.Remove(&second, &Listener::Hear);
        event.Add(&third, &Listener::Hear);
    });
    event.Add(&second, &Listener::Hear);
    event(1);
    EXPECT_TRUE(second.heard.empty());
    EXPECT_TRUE(third.heard.empty()) << "added during the walk";
    event(2);
    // This walk adds third once more, so the check looks only at the first value heard.
    EXPECT_EQ(third.heard.front(), 2);
}

TEST(Subscriptions, EndTogether) {
    Event<int> numbers;
    Event<> signal;
    Listener screen, other;
    // Added without the Subscriptions, so it must go on hearing when those end.
    numbers.Add(&other, &Listener::Hear);
    {
        Subscriptions events;
        events.Add(numbers, &screen, &Listener::Hear);
        events.Add(signal, &screen, &Listener::HearNothing);
        numbers(1);
        signal();
        EXPECT_EQ(screen.heard, (std::vector{1, 0}));
        events.Clear();
        // The object can be used again after Clear, and leaving the block ends this subscription
        // as well.
        events.Add(numbers, &screen, &Listener::Hear);
    }
    numbers(2);
    signal();
    EXPECT_EQ(screen.heard, (std::vector{1, 0}));
    EXPECT_EQ(other.heard, (std::vector{1, 2}));
}

} // namespace
