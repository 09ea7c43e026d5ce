#pragma once

#include "protocol/Enums.h"
#include "server/ServerClock.h"

// Keeps a player's notices behind the answers that he is owed, and in their order.
class Outbox {
public:
    enum Order { InTurn, AtOnce };
    using Sender = std::function<void(int64_t userSeq, const AnyValue& notice)>;
    Outbox(ServerClock& clock, Sender send) : _clock(clock), _send(std::move(send)) {}

    void Post(int64_t userSeq, AnyValue notice, Order order);
    void Asked(int64_t userSeq);
    void Answered(int64_t userSeq, ProtocolType protocol); // also when the answer is lost

private:
    struct Box {
        int owedAnswers = 0;
        int pause = 0; // the one that is running, if any
        std::vector<AnyValue> notices;
    };
    void Flush(int64_t userSeq);

    ServerClock& _clock;
    const Sender _send;
    std::map<int64_t, Box> _boxes;
    int _lastPause = 0;
};
