#pragma once

#include "server/Caller.h"

// Where people are, and when they were last seen: whatever shows other players asks here.
namespace Presence {

Messages::SessionLocation LocationOf(const Caller& caller, int64_t userSeq);
int64_t ConnectTimeOf(const Caller& caller, int64_t userSeq);           // in ticks: now, when he is here
Messages::UserSimpleInfo InfoOf(const Caller& caller, int64_t userSeq); // with how others see him
void SetLastSeen(Caller& caller, int64_t userSeq, DateTime time);

} // namespace Presence
