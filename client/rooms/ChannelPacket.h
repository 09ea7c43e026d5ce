#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Channel.h"

// A channel with its rooms. Who enters one has connected its battle server before.
class ChannelPacket : public BasePacket {
public:
    ChannelPacket();
    PendingRequest RequestEnterGameChannel(int64_t userSeq, LanguageType languageType, int channelID, bool isFollow);
    PendingRequest RequestLeaveGameChannel();
    PendingRequest RequestGetAllRooms();
    // The option names no song yet. Its success leads the player into the new room.
    PendingRequest RequestCreateGameRoom(Messages::RoomSettingOptions option, const std::string& accessSecurityCode);

private:
    void RecvEnterGameChannel(Messages::EnterGameChannelResult result, const Messages::EnterGameChannelRes& data);
    void RecvLeaveGameChannel(int result, const Messages::LeaveGameChannelRes& data);
    void RecvGetAllRooms(int result, const Messages::GetAllRoomsRes& data);
    void RecvCreateGameRoom(Messages::CreateGameRoomResult result, const Messages::CreateGameRoomRes& data);
    template <class... Ntf> void ReceiveRoomChanges() { Receive(&ChannelPacket::RecvNTFRoomChanged<Ntf>...); }
    template <class Ntf> void RecvNTFRoomChanged(const Ntf& data) { UpdateGameRoom(data.ChangeInfo); }
    void UpdateGameRoom(const Messages::ChannelRoomChangeInfo& changeInfo);
};
