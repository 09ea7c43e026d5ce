#pragma once

#include "protocol/MailBox.h"

// Spare: no screen uses it yet.
namespace MailUniqueIdUtils {

inline Messages::MailUniqueId CreateUId(int64_t seq, int64_t utcTicks, MailCategory category) {
    return {.CreationTimeTicks = utcTicks, .MailSeq = seq, .Category = category};
}

} // namespace MailUniqueIdUtils
