#include "client/events/EventPacket.h"

#include "client/events/EventNetData.h"
#include "client/events/seasonpass/SeasonPassNetData.h"
#include "client/net/NetDataManager.h"

using namespace Messages;

EventPacket::EventPacket() : BasePacket(MAJOR::Event) {
    Receive(&EventPacket::RecvGetEvents);
    Receive(&EventPacket::RecvGetSeasonPassInfos);
}

PendingRequest EventPacket::RequestGetEvents() { return RequestPacket(GetEventsReq()); }
PendingRequest EventPacket::RequestGetSeasonPassInfos() { return RequestPacket(GetSeasonPassInfosReq()); }

void EventPacket::RecvGetEvents(const GetEventsRes& data) {
    NetDataManager::EventData().ProgressEventInfo = data.Events;
}

void EventPacket::RecvGetSeasonPassInfos(const GetSeasonPassInfosRes& data) {
    NetDataManager::SeasonPassNetData().ProgressSeasonPassInfo = data.Infos;
}
