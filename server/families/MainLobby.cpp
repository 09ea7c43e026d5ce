/*
 * Keeps a mark for each caller while he is in the hall, and gives him the list of channels when he
 * enters.
 */
#include "server/Answers.h"
#include "server/DanceHall.h"

using namespace Messages;

static void EnterHall(Caller& caller, const EnterRidUvevReq&, EnterRidUvevRes& answer) {
    caller.Own<HallPlace>().IsInHall = true;
    answer.ChannelInfos = DanceHall::Channels(caller);
}
static void LeaveHall(Caller& caller, const LeaveRidUvevReq&, LeaveRidUvevRes&) {
    caller.Own<HallPlace>().IsInHall = false;
}

static const Answers answers(&EnterHall, &LeaveHall);
