/*
 * Answers a ping with an empty reply and changes nothing.
 */
#include "protocol/Session.h"
#include "server/Answers.h"

static void Ping(Caller&, const Messages::PingReq&, Messages::PingRes&) {}

static const Answers answers(&Ping);
