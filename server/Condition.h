#pragma once

#include "protocol/Limits.h"
#include "server/Caller.h"

// A user's condition points. They come back one by one, also while he is away.
//
//     Condition condition(caller);
//     condition.Spend(5);
//     answer = {.CurrentAp = condition.Points(), .RemainSec = condition.RemainSec()};
class Condition {
public:
    static constexpr int Full = Limits::Condition;

    explicit Condition(Caller owner) : _owner(std::move(owner)) {}
    int Points();
    int RemainSec(); // until the next one; 0 when all are there
    void Add(int points);
    void Spend(int points); // as many as there are, and none while a buff makes dancing free
    void FollowVip();       // with a higher grade they come back faster

private:
    int64_t TicksForOne();
    int64_t TicksToFull();

    Caller _owner;
};
