#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Event.h"
#include "protocol/SeasonPass.h"

// Events, missions and the season pass.
class EventPacket : public BasePacket {
public:
    EventPacket();
    PendingRequest RequestGetEvents();
    PendingRequest RequestGetSeasonPassInfos();

private:
    void RecvGetEvents(const Messages::GetEventsRes& data);
    void RecvGetSeasonPassInfos(const Messages::GetSeasonPassInfosRes& data);
};
