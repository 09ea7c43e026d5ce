#include "protocol/Event.h"
#include "protocol/SeasonPass.h"
#include "server/Answers.h"

using namespace Messages;

static void GetEvents(Caller&, const GetEventsReq&, GetEventsRes&) {}
static void GetSeasonPassInfos(Caller&, const GetSeasonPassInfosReq&, GetSeasonPassInfosRes&) {}

static const Answers answers(&GetEvents, &GetSeasonPassInfos);
