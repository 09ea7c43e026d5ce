/*
 * Describes the three empty bases of requests, answers and notifications.
 */
#include "protocol/Message.h"

namespace Messages {

DESCRIBE(RequestBase)
DESCRIBE(ResponseBase)
DESCRIBE(NtfBase)

} // namespace Messages
