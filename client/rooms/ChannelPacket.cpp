#include "client/rooms/ChannelPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/rooms/ChannelNetData.h"
#include "client/rooms/RoomListNetData.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"

using namespace Messages;
using LanguageUtility::GetDescription;

ChannelPacket::ChannelPacket() : BasePacket(MAJOR::Channel) {
    Receive(&ChannelPacket::RecvEnterGameChannel);
    Receive(&ChannelPacket::RecvLeaveGameChannel);
    Receive(&ChannelPacket::RecvGetAllRooms);
    Receive(&ChannelPacket::RecvCreateGameRoom);
    Receive(&ChannelPacket::RecvNTFRoomChanged<CreateGameRoomNtf>);
    Receive(&ChannelPacket::RecvNTFRoomChanged<ChannelEnterGameRoomDancerNtf>);
    Receive(&ChannelPacket::RecvNTFRoomChanged<ChannelEnterGameRoomObserverNtf>);
    Receive(&ChannelPacket::RecvNTFRoomChanged<ChannelLeaveGameRoomDancerNtf>);
    Receive(&ChannelPacket::RecvNTFRoomChanged<ChannelLeaveGameRoomObserverNtf>);
    Receive(&ChannelPacket::RecvNTFRoomChanged<ChannelKickGameRoomDancerNtf>);
    Receive(&ChannelPacket::RecvNTFRoomChanged<ChannelKickGameRoomObserverNtf>);
    Receive(&ChannelPacket::RecvNTFRoomChanged<ChannelChangeGameRoomOptionNtf>);
    Receive(&ChannelPacket::RecvNTFRoomChanged<ChannelGameRoomDancerToObserverNtf>);
    Receive(&ChannelPacket::RecvNTFRoomChanged<ChannelGameRoomObserverToDancerNtf>);
    Receive(&ChannelPacket::RecvNTFRoomChanged<ChannelSetGameRoomDancerSlotStateNtf>);
    Receive(&ChannelPacket::RecvNTFRoomChanged<ChannelGameRoomRemovedNtf>);
    Receive(&ChannelPacket::RecvNTFRoomChanged<ChannelGameRoomPlayStartNtf>);
    Receive(&ChannelPacket::RecvNTFRoomChanged<ChannelGameRoomPlayEndNtf>);
}

PendingRequest ChannelPacket::RequestEnterGameChannel(int64_t userSeq, LanguageType languageType, int channelID,
                                                      bool isFollow) {
    return RequestPacket(EnterGameChannelReq{.UserSeq = userSeq,
                                             .Language = static_cast<uint8_t>(languageType),
                                             .ChannelId = channelID,
                                             .IsFollow = isFollow});
}
PendingRequest ChannelPacket::RequestLeaveGameChannel() { return RequestPacket(LeaveGameChannelReq()); }
PendingRequest ChannelPacket::RequestGetAllRooms() { return RequestPacket(GetAllRoomsReq()); }
PendingRequest ChannelPacket::RequestCreateGameRoom(RoomSettingOptions option, const std::string& accessSecurityCode) {
    option.StageRandom = option.StageIndex == 0;
    return RequestPacket(CreateGameRoomReq{.Option = std::move(option), .AccessCode = accessSecurityCode});
}

static void LeaveChannel() {
    NetDataManager::ChannelNetData().ConnectChannelInfo.reset();
    NetDataManager::RoomListNetData().ClearRoomInfo();
}
static void Disconnect() { NetworkUtility::RemoveAndDisConnectService(NetServiceType::Battle, ProtocolType::Tcp); }
static void ShowRooms(const std::vector<RoomSimpleInfo>& rooms) {
    NetDataManager::RoomListNetData().ClearRoomInfo();
    for (const RoomSimpleInfo& room : rooms) NetDataManager::RoomListNetData().AddRoomInfo(room);
}

// A refusal brings the channels as well: the player chooses another one.
void ChannelPacket::RecvEnterGameChannel(EnterGameChannelResult result, const EnterGameChannelRes& data) {
    NetDataManager::ChannelNetData().SetChannelData(data.ChannelInfos);
    if (result != EnterGameChannelResult::Success) {
        if (result == EnterGameChannelResult::IsFull)
            SnackMessageUtility::SetSnackMessage(GetDescription("riduvev_error_channel_full"));
        else if (result == EnterGameChannelResult::NoChannel)
            SnackMessageUtility::SetSnackMessage(GetDescription("riduvev_error_channel"));
        else
            MessageBoxUtility::MessageBoxConfirm(
                LanguageUtility::GetDescriptionFormat("fail_connect_channel", ResultNumber(result)));
        LeaveChannel();
        return Disconnect();
    }
    NetworkUtility::SetEncryptKey(NetServiceType::Battle, data.EncryptKey);
    NetDataManager::ChannelNetData().ConnectChannelInfo = data.Channel;
    ShowRooms(data.Rooms);
}

void ChannelPacket::RecvLeaveGameChannel(int result, const LeaveGameChannelRes&) {
    LeaveChannel();
    if (!Succeeded(result)) return NetworkUtility::RecvPacketResultError(CHANNEL_MINOR::LeaveGameChannel, result);
    Disconnect();
}

void ChannelPacket::RecvGetAllRooms(int result, const GetAllRoomsRes& data) {
    ShowRooms(data.Rooms);
    if (!Succeeded(result)) NetworkUtility::RecvPacketResultError(CHANNEL_MINOR::GetAllRooms, result);
}

void ChannelPacket::RecvCreateGameRoom(CreateGameRoomResult result, const CreateGameRoomRes& data) {
    if (result != CreateGameRoomResult::Success)
        return NetworkUtility::ShowRefusal(CHANNEL_MINOR::CreateGameRoom, result,
                                           {{CreateGameRoomResult::TooManyRooms, "riduvev_error_gameroom_full"}});
}

void ChannelPacket::UpdateGameRoom(const ChannelRoomChangeInfo& changeInfo) {}
