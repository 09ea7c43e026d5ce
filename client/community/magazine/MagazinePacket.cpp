/*
 * Requests the day's magazine and stores the answer in the shared MagazineNetData. The constructor
 * registers the receiver, so it is in place before a request can be made.
 */
#include "client/community/magazine/MagazinePacket.h"

#include "client/community/magazine/MagazineNetData.h"
#include "client/net/NetDataManager.h"

using namespace Messages;

MagazinePacket::MagazinePacket() : BasePacket(MAJOR::Magazine) { Receive(&MagazinePacket::RecvMagazineEnter); }

PendingRequest MagazinePacket::RequestMagazineEnter() { return RequestPacket(MagazineEnterReq()); }

void MagazinePacket::RecvMagazineEnter(const MagazineEnterRes& data) {
    NetDataManager::MagazineNetData().SetData(data);
}
