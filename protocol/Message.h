#pragma once

#include "protocol/Enums.h"

#include <string>
#include <vector>

// The records that client and servers exchange as JSON. A request is answered by the record of the same name that ends
// in Res instead of Req; notifications come unasked. The result code travels beside the record, never in it.
//
// Points in time are 100-nanosecond ticks since 0001-01-01 (names in Dt, Ticks, Time). Enumerations travel as numbers
// of their size. Where a field has another size, would need a sign that it hasn't, or is counted with, it is a plain
// number, and its comment names the enumeration. Odd spellings are those of the servers.
namespace Messages {

struct RequestBase {
    RECORD(RequestBase)
};
struct ResponseBase {
    RECORD(ResponseBase)
};
struct NtfBase {
    RECORD(NtfBase)
};

} // namespace Messages
