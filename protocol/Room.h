#pragma once

#include "protocol/Message.h"
#include "protocol/Models.h"

namespace Messages {

struct SlotData {
    RECORD(SlotData)
    RoomSlotFlags State{};
};

struct RoomUserSlotData {
    RECORD(RoomUserSlotData)
    ::ReadyState ReadyState{};
    GameRoomUserPermissions UserPermissions{};
    ::TeamColor TeamColor{};
    ::UserState UserState{};
    uint8_t ReverseNoteLevel = 0; // ::ReverseNoteLevel
};

struct RoomUserCoupleData {
    RECORD(RoomUserCoupleData)
    std::vector<int64_t> CoupleAvatar;
};

struct RoomUserVoiceData {
    RECORD(RoomUserVoiceData)
    std::string UserVoiceChatKey; // names the user there
};

struct UserPosition : UserIdentity {
    RECORD(UserPosition, UserIdentity)
    float PosX = 0;
    float PosZ = 0;
    float RotateY = 0;
};

// A slot for a dancer.
struct RoomUserDancer : UserDetail {
    RECORD(RoomUserDancer, UserDetail)
    uint8_t SlotIndex = 0;
    Messages::SlotData SlotData;
    RoomUserSlotData UserSlotData;
    RoomUserCoupleData UserCoupleData;
    RoomUserVoiceData UserVioceData;
    AvatarInfo CurrentAvatarInfo;
    bool HasUserValue = false; // false: the slot is empty, whatever it still holds
    int64_t ObjectIndex = 0;   // the thing in the room that the dancer uses
    DancerSlotUserState UserState{};
    UserPosition Position;

    bool HasUser() const { return HasUserValue; }
    int64_t GetUserSeq() const { return HasUserValue ? UserInfo.UserSeq : 0; }
};

struct RoomUserObserver : UserSimple {
    RECORD(RoomUserObserver, UserSimple)
    RoomUserVoiceData UserVioceData;
};

// What the master of a room chooses.
struct RoomSettingOptions {
    RECORD(RoomSettingOptions)
    GameCategory Category{};
    Gamemode GameMode{};
    std::string RoomTitle;
    RoomAccessLevel AccessLevel{};
    RoomObservingOptions WatchingOptions = RoomObservingOptions::Default;
    ::TeamSetting TeamSetting{};
    int MusicIndex = 0;
    ::BpmType BpmType{};
    uint8_t StageRandom = 0; // 1: any stage
    int StageIndex = 0;
    int64_t GameRoomSkin = 0;
};

struct RoomSimpleOptions {
    RECORD(RoomSimpleOptions)
    GameCategory Category{};
    Gamemode GameMode{};
    std::string RoomTitle;
    RoomAccessLevel AccessLevel{};
    RoomObservingOptions WatchingOptions{};
    ::TeamSetting TeamSetting{};
    int MusicIndex = 0;
    ::BpmType BpmType{};
    uint8_t StageRandom = 0; // 1: any stage
    int StageIndex = 0;
    int64_t GameRoomSkin = 0;

    // Everything but the category, which follows from the mode. An error, and no change, when there is no such mode.
    void Set(const RoomSettingOptions& settings);
};

struct RoomDetailInfo {
    RECORD(RoomDetailInfo)
    int RoomId = 0;
    ::RoomState RoomState{};
    std::vector<RoomUserDancer> Dancers;
    std::vector<RoomUserObserver> Observers;
    RoomSimpleOptions SettingsInfo;
    std::string RoomVoiceChatGuid; // names the voice channel

    int RoomNumber() const { return RoomId; }
};

struct RoomUserSimple {
    RECORD(RoomUserSimple)
    uint8_t SlotIndex = 0;
    UserSimple UserInfo;
};

struct RoomSimpleInfo {
    RECORD(RoomSimpleInfo)
    int RoomId = 0;
    ::ChannelRoomState ChannelRoomState{};
    std::vector<RoomUserSimple> Dancers;
    int ObserverCount = 0;
    RoomSimpleOptions SettingsInfo;

    int RoomNumber() const { return RoomId; }
};

struct UserSocialObject : UserIdentity {
    RECORD(UserSocialObject, UserIdentity)
    UserPosition Position;
    int64_t ObjectIndex = 0;
};

// In a formation against computer dancers; 0 when it is none.
int GetPvePlayerCount(TeamFormationType formation);
int GetPveNpcCount(TeamFormationType formation);
bool IsValidPveType(TeamFormationType formation);
bool IsValidType(TeamFormationType formation); // in a room

} // namespace Messages
