#pragma once

#include "protocol/MailBox.h"

// Spare: no screen uses it yet.
namespace MailUniqueIdUtils {

inline Messages::MailUniqueId CreateUId(int64_t seq, int64_t utcTicks, uint8_t category) {
    return {.CreationTimeTicks = utcTicks, .MailSeq = seq, .Category = category};
}
inline Messages::MailUniqueId CreateUId(int64_t seq, int64_t utcTicks, MailCategory category) {
    return CreateUId(seq, utcTicks, static_cast<uint8_t>(category));
}

} // namespace MailUniqueIdUtils
