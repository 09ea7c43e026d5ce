/*
 * Describes the three base types of messages, with no fields listed.
 */
#include "client/net/messages/Message.h"

namespace Messages {

DESCRIBE(RequestBase)
DESCRIBE(ResponseBase)
DESCRIBE(NtfBase)

} // namespace Messages
