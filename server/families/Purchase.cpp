#include "protocol/Purchase.h"
#include "server/Answers.h"

using namespace Messages;

static void EnterStore(Caller&, const EnterProductStoreReq&, EnterProductStoreRes&) {}

static const Answers answers(&EnterStore);
