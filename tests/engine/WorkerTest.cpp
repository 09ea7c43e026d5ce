/*
 * Checks that work runs on another thread while its result, or the message of its exception, is
 * received on the main one. Nothing is received until the main thread calls WaitForAll or
 * DeliverResults, so receivers may touch main-thread data without a lock. A receiver is bound to
 * an owner and is skipped once that owner is gone.
 */
#include "engine/app/Worker.h"

#include <gtest/gtest.h>
#include <thread>

namespace {

class Owner : public Object {
public:
    void TakeResult(std::string result) { results.push_back(result); }
    std::vector<std::string> results;
};

TEST(Worker, HandsResultsToTheMainThreadBetweenFrames) {
    Owner owner;
    std::thread::id main = std::this_thread::get_id(), worker, receiver;
    Worker::Run<int>(
        [&] {
            worker = std::this_thread::get_id();
            return 7;
        },
        {&owner, [&](int result) {
             receiver = std::this_thread::get_id();
             owner.results.push_back(std::to_string(result));
         }});
    // Holds even if the work is already done, since nobody has collected the result yet. Until
    // then the worker also counts as busy.
    EXPECT_TRUE(owner.results.empty());
    EXPECT_TRUE(Worker::IsBusy());
    Worker::WaitForAll();
    EXPECT_EQ(owner.results, std::vector<std::string>{"7"});
    EXPECT_EQ(receiver, main);
    EXPECT_NE(worker, main);
    EXPECT_FALSE(Worker::IsBusy());
}

TEST(Worker, ReportsAnExceptionOfTheWork) {
    Owner owner;
    // The second receiver gets the text of the exception in place of a result; the first must stay
    // silent, or the list would have two entries.
    Worker::Run<std::string>([]() -> std::string { throw std::runtime_error("no space"); },
                             {&owner, &Owner::TakeResult},
                             {&owner, [&](std::string error) { owner.results.push_back("failed: " + error); }});
    Worker::WaitForAll();
    EXPECT_EQ(owner.results, std::vector<std::string>{"failed: no space"});
}

TEST(Worker, TellsNobodyWhoIsGone) {
    auto owner = std::make_unique<Owner>();
    int calls = 0;
    auto count = [&](std::string) { calls++; };
    // One work succeeds and one throws, and both receivers of each count, so a call on either way
    // would be noticed after the owner is gone.
    Worker::Run<std::string>([] { return std::string(); }, {owner.get(), count}, {owner.get(), count});
    Worker::Run<std::string>([]() -> std::string { throw std::runtime_error("too late"); }, {owner.get(), count},
                             {owner.get(), count});
    owner.reset();
    Worker::WaitForAll();
    EXPECT_EQ(calls, 0);
}

TEST(Worker, DeliversPostedCallsInOrder) {
    std::vector<int> order;
    // The thread is joined before anything is delivered, so all four calls are waiting by then.
    // The fourth posts the 9 while it is being delivered, which puts it into the next round.
    std::thread([&] {
        for (int i = 0; i < 3; i++) Worker::Post([&order, i] { order.push_back(i); });
        Worker::Post([&order] { Worker::Post([&order] { order.push_back(9); }); });
    }).join();
    Worker::DeliverResults();
    EXPECT_EQ(order, (std::vector{0, 1, 2})) << "what a delivered call posts waits for the next frame";
    Worker::DeliverResults();
    EXPECT_EQ(order, (std::vector{0, 1, 2, 9}));
}

} // namespace
