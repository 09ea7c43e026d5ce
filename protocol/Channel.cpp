#include "protocol/Channel.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

DESCRIBE(ChannelIdentity, Id, Number, Name)
DESCRIBE(ChannelSimpleInfo, Host, Port, State)
DESCRIBE(EnterRidUvevReq)
DESCRIBE(EnterRidUvevRes, ChannelInfos)
DESCRIBE(LeaveRidUvevReq)
DESCRIBE(LeaveRidUvevRes)
DESCRIBE(ChannelUpdatedNtf, ChannelInfos, RemoveChannelIds)
DESCRIBE(EnterGameChannelReq, UserSeq, Language, ChannelId, IsFollow)
DESCRIBE(EnterGameChannelRes, Channel, Rooms, ChannelInfos, EncryptKey)
DESCRIBE(LeaveGameChannelReq)
DESCRIBE(LeaveGameChannelRes)
DESCRIBE(GetAllRoomsReq)
DESCRIBE(GetAllRoomsRes, Rooms)
DESCRIBE(CreateGameRoomReq, GameCategory, Option, AccessCode)
DESCRIBE(CreateGameRoomRes, RoomDetail, AccessCode)
DESCRIBE(CreateGameRoomNtf, ChangeInfo)
DESCRIBE(ChannelEnterGameRoomDancerNtf, ChangeInfo)
DESCRIBE(ChannelEnterGameRoomObserverNtf, ChangeInfo)
DESCRIBE(ChannelLeaveGameRoomDancerNtf, ChangeInfo)
DESCRIBE(ChannelLeaveGameRoomObserverNtf, ChangeInfo)
DESCRIBE(ChannelKickGameRoomDancerNtf, ChangeInfo)
DESCRIBE(ChannelKickGameRoomObserverNtf, ChangeInfo)
DESCRIBE(ChannelChangeGameRoomOptionNtf, ChangeInfo)
DESCRIBE(ChannelGameRoomDancerToObserverNtf, ChangeInfo)
DESCRIBE(ChannelGameRoomObserverToDancerNtf, ChangeInfo)
DESCRIBE(ChannelSetGameRoomDancerSlotStateNtf, ChangeInfo)
DESCRIBE(ChannelGameRoomRemovedNtf, ChangeInfo)
DESCRIBE(ChannelGameRoomPlayStartNtf, ChangeInfo)
DESCRIBE(ChannelGameRoomPlayEndNtf, ChangeInfo)

using enum NetServiceType;
static const MessageList messages{
    {MAINLOBBY_MINOR::EnterRidUvev, EnterRidUvevReq::StaticType, FrontEnd},
    {MAINLOBBY_MINOR::LeaveRidUvev, LeaveRidUvevReq::StaticType, FrontEnd},
    {MAINLOBBY_MINOR::NTFChannelUpdated, ChannelUpdatedNtf::StaticType, FrontEnd},
    {CHANNEL_MINOR::EnterGameChannel, EnterGameChannelReq::StaticType, Battle},
    {CHANNEL_MINOR::LeaveGameChannel, LeaveGameChannelReq::StaticType, Battle},
    {CHANNEL_MINOR::GetAllRooms, GetAllRoomsReq::StaticType, Battle},
    {CHANNEL_MINOR::CreateGameRoom, CreateGameRoomReq::StaticType, Battle},
    {CHANNEL_MINOR::NTFCreateGameRoom, CreateGameRoomNtf::StaticType, Battle},
    {CHANNEL_MINOR::NTFEnterGameRoomDancer, ChannelEnterGameRoomDancerNtf::StaticType, Battle},
    {CHANNEL_MINOR::NTFEnterGameRoomObserver, ChannelEnterGameRoomObserverNtf::StaticType, Battle},
    {CHANNEL_MINOR::NTFLeaveGameRoomDancer, ChannelLeaveGameRoomDancerNtf::StaticType, Battle},
    {CHANNEL_MINOR::NTFLeaveGameRoomObserver, ChannelLeaveGameRoomObserverNtf::StaticType, Battle},
    {CHANNEL_MINOR::NTFKickGameRoomDancer, ChannelKickGameRoomDancerNtf::StaticType, Battle},
    {CHANNEL_MINOR::NTFKickGameRoomObserver, ChannelKickGameRoomObserverNtf::StaticType, Battle},
    {CHANNEL_MINOR::NTFChangeGameRoomOption, ChannelChangeGameRoomOptionNtf::StaticType, Battle},
    {CHANNEL_MINOR::NTFGameRoomDancerToObserver, ChannelGameRoomDancerToObserverNtf::StaticType, Battle},
    {CHANNEL_MINOR::NTFGameRoomObserverToDancer, ChannelGameRoomObserverToDancerNtf::StaticType, Battle},
    {CHANNEL_MINOR::NTFSetGameRoomDancerSlotState, ChannelSetGameRoomDancerSlotStateNtf::StaticType, Battle},
    {CHANNEL_MINOR::NTFGameRoomRemoved, ChannelGameRoomRemovedNtf::StaticType, Battle},
    {CHANNEL_MINOR::NTFGameRoomPlayStart, ChannelGameRoomPlayStartNtf::StaticType, Battle},
    {CHANNEL_MINOR::NTFGameRoomPlayEnd, ChannelGameRoomPlayEndNtf::StaticType, Battle},
};

} // namespace Messages
