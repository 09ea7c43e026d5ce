/*
 * Gathers bytes until a frame is whole, first its head and then the rest, and hands it on. Both
 * stages fill _frame and _length tells them apart, so a frame may be spread over several calls of
 * Add.
 */
#include "engine/net/FrameCutter.h"

FrameCutter::FrameCutter(FrameRule rule) : _rule(std::move(rule)) {
    if (_rule.headSize == 0 || !_rule.wholeLength) throw std::invalid_argument("a frame needs a head with its length");
}

void FrameCutter::Add(std::span<const uint8_t> bytes, const std::function<void(std::span<const uint8_t>)>& take) {
    for (;;) {
        // With a head of 4 bytes and a length of 10, this is 4, then 10, and the second round adds
        // the 6 that are lacking.
        size_t wanted = _length ? _length : _rule.headSize;
        size_t count = std::min(wanted - _frame.size(), bytes.size());
        _frame.insert(_frame.end(), bytes.begin(), bytes.begin() + static_cast<ptrdiff_t>(count));
        bytes = bytes.subspan(count);
        if (_frame.size() < wanted) return;
        if (_length == 0) {
            _length = ReadLength();
        } else {
            // The bytes are only lent: they are cleared right after the call.
            take(_frame);
            _frame.clear();
            _length = 0;
        }
    }
}

size_t FrameCutter::ReadLength() const {
    int64_t length = _rule.wholeLength(_frame);
    // The length includes the head, so it can't be 0, which marks a head that is still incomplete.
    if (length < static_cast<int64_t>(_rule.headSize) || length > _rule.largest)
        throw std::runtime_error("A message has the impossible length " + std::to_string(length) + ".");
    return static_cast<size_t>(length);
}
