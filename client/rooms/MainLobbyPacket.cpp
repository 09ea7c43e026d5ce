/*
 * Sends the requests to enter and leave the dance hall, and writes the channels that the server
 * reports into the shared ChannelNetData: the whole list on entering, single channels with each
 * later notice.
 */
#include "client/rooms/MainLobbyPacket.h"

#include "client/net/NetDataManager.h"
#include "client/rooms/ChannelNetData.h"

using namespace Messages;

MainLobbyPacket::MainLobbyPacket() : BasePacket(MAJOR::MainLobby) {
    Receive(&MainLobbyPacket::RecvEnterRidUvev, &MainLobbyPacket::RecvLeaveRidUvev,
            &MainLobbyPacket::RecvNTFChannelUpdated);
}

PendingRequest MainLobbyPacket::RequestEnterRidUvev() { return RequestPacket(EnterRidUvevReq()); }
PendingRequest MainLobbyPacket::RequestLeaveRidUvev() { return RequestPacket(LeaveRidUvevReq()); }

void MainLobbyPacket::RecvEnterRidUvev(const EnterRidUvevRes& data) {
    NetDataManager::ChannelNetData().SetChannelData(data.ChannelInfos);
}

void MainLobbyPacket::RecvNTFChannelUpdated(const ChannelUpdatedNtf& data) {
    ChannelNetData& store = NetDataManager::ChannelNetData();
    // Removals come first, so a channel named in both lists of one notice is updated last and not
    // dropped.
    for (int removed : data.RemoveChannelIds) store.RemoveChannelData(removed);
    for (const ChannelSimpleInfo& channel : data.ChannelInfos) store.UpdateChannelData(channel);
}
