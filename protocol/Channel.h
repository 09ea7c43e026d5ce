#pragma once

#include "protocol/Message.h"
#include "protocol/Room.h"
#include "protocol/RoomChanges.h"

namespace Messages {

// MainLobby: the list of channels

struct ChannelIdentity {
    RECORD(ChannelIdentity)
    int Id = 0;
    int Number = 0;
    std::string Name;
};

struct ChannelSimpleInfo : ChannelIdentity {
    RECORD(ChannelSimpleInfo, ChannelIdentity)
    std::string Host; // of the battle server
    int Port = 0;
    ChannelState State{};
};

struct EnterRidUvevReq : RequestBase {
    RECORD(EnterRidUvevReq, RequestBase)
};
struct EnterRidUvevRes : ResponseBase {
    RECORD(EnterRidUvevRes, ResponseBase)
    std::vector<ChannelSimpleInfo> ChannelInfos;
};

struct LeaveRidUvevReq : RequestBase {
    RECORD(LeaveRidUvevReq, RequestBase)
};
struct LeaveRidUvevRes : ResponseBase {
    RECORD(LeaveRidUvevRes, ResponseBase)
};

// These channels are new or have changed, those are gone.
struct ChannelUpdatedNtf : NtfBase {
    RECORD(ChannelUpdatedNtf, NtfBase)
    std::vector<ChannelSimpleInfo> ChannelInfos;
    std::vector<int> RemoveChannelIds;
};

// Channel: one of them, with its rooms

struct EnterGameChannelReq : RequestBase {
    RECORD(EnterGameChannelReq, RequestBase)
    int64_t UserSeq = 0;
    LanguageType Language{};
    int ChannelId = 0;
    bool IsFollow = false; // to be where another player is
};
enum class EnterGameChannelResult : int { Success, NoChannel, IsFull };
struct EnterGameChannelRes : ResponseBase {
    RECORD(EnterGameChannelRes, ResponseBase)
    ChannelSimpleInfo Channel;
    std::vector<RoomSimpleInfo> Rooms;
    std::vector<ChannelSimpleInfo> ChannelInfos;
    std::string EncryptKey; // from now on, on this socket
};

struct LeaveGameChannelReq : RequestBase {
    RECORD(LeaveGameChannelReq, RequestBase)
};
struct LeaveGameChannelRes : ResponseBase {
    RECORD(LeaveGameChannelRes, ResponseBase)
};

struct GetAllRoomsReq : RequestBase {
    RECORD(GetAllRoomsReq, RequestBase)
};
struct GetAllRoomsRes : ResponseBase {
    RECORD(GetAllRoomsRes, ResponseBase)
    std::vector<RoomSimpleInfo> Rooms;
};

struct CreateGameRoomReq : RequestBase {
    RECORD(CreateGameRoomReq, RequestBase)
    ::GameCategory GameCategory{};
    RoomSettingOptions Option;
    std::string AccessCode;
};
enum class CreateGameRoomResult : int { Success, TooManyRooms };
struct CreateGameRoomRes : ResponseBase {
    RECORD(CreateGameRoomRes, ResponseBase)
    RoomDetailInfo RoomDetail;
    std::string AccessCode;
};
struct CreateGameRoomNtf : NtfBase {
    RECORD(CreateGameRoomNtf, NtfBase)
    ChannelRoomChangeInfo ChangeInfo;
};

struct ChannelEnterGameRoomDancerNtf : NtfBase {
    RECORD(ChannelEnterGameRoomDancerNtf, NtfBase)
    ChannelRoomChangeInfo ChangeInfo;
};

struct ChannelEnterGameRoomObserverNtf : NtfBase {
    RECORD(ChannelEnterGameRoomObserverNtf, NtfBase)
    ChannelRoomChangeInfo ChangeInfo;
};

struct ChannelLeaveGameRoomDancerNtf : NtfBase {
    RECORD(ChannelLeaveGameRoomDancerNtf, NtfBase)
    ChannelRoomChangeInfo ChangeInfo;
};

struct ChannelLeaveGameRoomObserverNtf : NtfBase {
    RECORD(ChannelLeaveGameRoomObserverNtf, NtfBase)
    ChannelRoomChangeInfo ChangeInfo;
};

struct ChannelKickGameRoomDancerNtf : NtfBase {
    RECORD(ChannelKickGameRoomDancerNtf, NtfBase)
    ChannelRoomChangeInfo ChangeInfo;
};

struct ChannelKickGameRoomObserverNtf : NtfBase {
    RECORD(ChannelKickGameRoomObserverNtf, NtfBase)
    ChannelRoomChangeInfo ChangeInfo;
};

struct ChannelChangeGameRoomOptionNtf : NtfBase {
    RECORD(ChannelChangeGameRoomOptionNtf, NtfBase)
    ChannelRoomChangeInfo ChangeInfo;
};

struct ChannelGameRoomDancerToObserverNtf : NtfBase {
    RECORD(ChannelGameRoomDancerToObserverNtf, NtfBase)
    ChannelRoomChangeInfo ChangeInfo;
};

struct ChannelGameRoomObserverToDancerNtf : NtfBase {
    RECORD(ChannelGameRoomObserverToDancerNtf, NtfBase)
    ChannelRoomChangeInfo ChangeInfo;
};

struct ChannelSetGameRoomDancerSlotStateNtf : NtfBase {
    RECORD(ChannelSetGameRoomDancerSlotStateNtf, NtfBase)
    ChannelRoomChangeInfo ChangeInfo;
};

struct ChannelGameRoomRemovedNtf : NtfBase {
    RECORD(ChannelGameRoomRemovedNtf, NtfBase)
    ChannelRoomChangeInfo ChangeInfo;
};

struct ChannelGameRoomPlayStartNtf : NtfBase {
    RECORD(ChannelGameRoomPlayStartNtf, NtfBase)
    ChannelRoomChangeInfo ChangeInfo;
};

struct ChannelGameRoomPlayEndNtf : NtfBase {
    RECORD(ChannelGameRoomPlayEndNtf, NtfBase)
    ChannelRoomChangeInfo ChangeInfo;
};

} // namespace Messages
