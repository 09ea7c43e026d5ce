/*
 * Asks for the members of the player's fam and replaces the whole MemberList in FamJoinNetData
 * with those in the answer.
 */
#include "client/guild/FamPacket.h"

#include "client/guild/FamJoinNetData.h"
#include "client/net/NetDataManager.h"

using namespace Messages;

FamPacket::FamPacket() : BasePacket(MAJOR::Fam) { Receive(&FamPacket::RecvFamUserInfo); }

PendingRequest FamPacket::RequestFamUserInfo() { return RequestPacket(FamUserInfoReq()); }

void FamPacket::RecvFamUserInfo(const FamUserInfoRes& data) {
    NetDataManager::FamJoinNetData().MemberList = data.FamUsers;
}
