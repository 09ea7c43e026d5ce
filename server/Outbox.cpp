#include "server/Outbox.h"

// A web answer travels on a connection of its own, where a notice that left after it could still arrive first.
constexpr double HeadStartOfWebAnswers = 0.1; // seconds

void Outbox::Post(int64_t userSeq, AnyValue notice, Order order) {
    if (order == AtOnce) return _send(userSeq, notice);
    _boxes[userSeq].notices.push_back(std::move(notice));
    Flush(userSeq);
}

void Outbox::Asked(int64_t userSeq) {
    Box& box = _boxes[userSeq];
    box.pause = 0; // older totals must not arrive after the next answer
    Flush(userSeq);
    ++box.owedAnswers;
}

void Outbox::Answered(int64_t userSeq, ProtocolType protocol) {
    Box& box = _boxes[userSeq];
    --box.owedAnswers;
    if (protocol != ProtocolType::Http || box.notices.empty()) return Flush(userSeq);
    box.pause = ++_lastPause;
    _clock.After(HeadStartOfWebAnswers, [this, &box, userSeq, pause = box.pause] {
        if (box.pause == pause) box.pause = 0;
        Flush(userSeq);
    });
}

void Outbox::Flush(int64_t userSeq) {
    Box& box = _boxes[userSeq];
    if (box.owedAnswers > 0 || box.pause != 0) return;
    for (const AnyValue& notice : std::exchange(box.notices, {})) _send(userSeq, notice);
}
