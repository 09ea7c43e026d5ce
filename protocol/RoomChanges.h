/*
 * Packs changes of different types into one list for a notice, and unpacks them again. ChangesOf
 * turns each record into its type and a JSON text; ReadChange compares that type with the
 * ChangeType of the records it is told of, and hands the parsed record to the caller. Three
 * families share this, each with its own enumeration: the rooms of the channel list, the room of
 * the player, and a dancer's couple or fam. A change whose record is not named in the call to
 * ReadChange is passed over silently.
 */
#pragma once

#include "engine/core/Errors.h"
#include "engine/core/Json.h"
#include "protocol/Message.h"
#include "protocol/Models.h"
#include "protocol/Room.h"

namespace Messages {

// What a notice tells: ChangesOf<RoomChangeInfo>(OnDancerSlotUserRemoved{.DancerSlotIndex = 2}, OnObserverAdded{…})
template <class Change> void AddChange(auto& info, const Change& change) {
    // The element type comes from the list, so a change of another family doesn't compile: its
    // ChangeType belongs to a different enumeration. The designated names also need Type to be
    // declared before Data.
    info.Changes.push_back({.Type = Change::ChangeType, .Data = Json::Write(change)});
}
// Info can't be deduced and has to be named in the call. The changes are added from left to right,
// so the list keeps the order of the arguments; with none, it is empty.
template <class Info> Info ChangesOf(const auto&... changes) {
    Info info;
    (AddChange(info, changes), ...);
    return info;
}
// Hands a change over as the record of its type, if that is among them. One that can't be read costs only itself.
template <class... Changes> void ReadChange(const auto& change, const auto& take) {
    // Tried for each record in turn, and only a match is parsed. With <OnObserverAdded,
    // OnObserverRemoved> and a change of type ObserverRemoved, the first comparison fails and the
    // second reads Data as OnObserverRemoved. The call to take is inside the guard too, so an
    // error in the caller's handling is treated like unreadable JSON. take has to accept every
    // record named, since it is compiled for each.
    auto read = [&]<class Change>(std::type_identity<Change>) {
        if (change.Type == Change::ChangeType)
            Errors::Guard("a change in a notice", [&] { take(Json::Read<Change>(change.Data)); });
    };
    (read(std::type_identity<Changes>()), ...);
}

// What changed in a room of the channel list

// Data is the JSON of the record below with this ChangeType.
struct ChannelRoomChangeData {
    RECORD(ChannelRoomChangeData)
    ChannelRoomChangeType Type{};
    // Text within the notice, so it can wait unparsed until Type has told which record it is.
    std::string Data;
};

struct ChannelRoomChangeInfo {
    RECORD(ChannelRoomChangeInfo)
    std::vector<ChannelRoomChangeData> Changes;
};

struct OnChannelRoomAdded {
    RECORD(OnChannelRoomAdded)
    static constexpr auto ChangeType = ChannelRoomChangeType::RoomAdded;
    RoomSimpleInfo Room;
};

struct OnChannelRoomRemoved {
    RECORD(OnChannelRoomRemoved)
    static constexpr auto ChangeType = ChannelRoomChangeType::RoomRemoved;
    int RoomId = 0;
};

struct OnChannelRoomOptionChanged {
    RECORD(OnChannelRoomOptionChanged)
    static constexpr auto ChangeType = ChannelRoomChangeType::RoomOptionChanged;
    // A notice for the channel list can concern several rooms, so each change in this family names
    // its room, here or within Room. The changes within the player's own room need no such number.
    int RoomId = 0;
    // The whole set of options, not just those that differ, so it can replace the old set.
    RoomSimpleOptions Options;
};

struct OnChannelDancerSlotUserAdded {
    RECORD(OnChannelDancerSlotUserAdded)
    static constexpr auto ChangeType = ChannelRoomChangeType::DancerSlotUserAdded;
    int RoomId = 0;
    RoomUserSimple User;
};

struct OnChannelDancerSlotUserRemoved {
    RECORD(OnChannelDancerSlotUserRemoved)
    static constexpr auto ChangeType = ChannelRoomChangeType::DancerSlotUserRemoved;
    int RoomId = 0;
    // The dancer is found by user here, while OnDancerSlotUserRemoved, for the player's own room,
    // goes by slot.
    int64_t DancerUserSeq = 0;
};

struct OnObserverCountChanged {
    RECORD(OnObserverCountChanged)
    static constexpr auto ChangeType = ChannelRoomChangeType::ObserverCountChanged;
    int RoomId = 0;
    // One byte, 0 to 255, where RoomSimpleInfo has an int for the same count.
    uint8_t ObserverCount = 0;
};

struct OnChannelRoomStateChanged {
    RECORD(OnChannelRoomStateChanged)
    static constexpr auto ChangeType = ChannelRoomChangeType::RoomStateChanged;
    int RoomId = 0;
    ::ChannelRoomState ChannelRoomState{};
};

// What changed in the room that the player is in

// Data is the JSON of the record below with this ChangeType.
struct RoomChangeData {
    RECORD(RoomChangeData)
    RoomChangeType Type{};
    std::string Data;
};

struct RoomChangeInfo {
    RECORD(RoomChangeInfo)
    std::vector<RoomChangeData> Changes;
};

struct OnRoomOptionChanged {
    RECORD(OnRoomOptionChanged)
    static constexpr auto ChangeType = RoomChangeType::RoomOptionChanged;
    RoomSimpleOptions Options;
};

struct OnDancerSlotUserAdded {
    RECORD(OnDancerSlotUserAdded)
    static constexpr auto ChangeType = RoomChangeType::DancerSlotUserAdded;
    RoomUserDancer User;
};

struct OnDancerSlotUserRemoved {
    RECORD(OnDancerSlotUserRemoved)
    static constexpr auto ChangeType = RoomChangeType::DancerSlotUserRemoved;
    uint8_t DancerSlotIndex = 0;
};

// Carries just one part of a RoomUserDancer. The slot's state, the user's data in the slot, the
// avatar and the user's information each have a change of their own, so one can be updated without
// touching the others.
struct OnDancerSlotDataChanged {
    RECORD(OnDancerSlotDataChanged)
    static constexpr auto ChangeType = RoomChangeType::DancerSlotDataChanged;
    uint8_t Index = 0;
    Messages::SlotData SlotData;
};

struct OnDancerSlotUserDataChanged {
    RECORD(OnDancerSlotUserDataChanged)
    static constexpr auto ChangeType = RoomChangeType::DancerSlotUserDataChanged;
    uint8_t Index = 0;
    RoomUserSlotData UserSlotData;
};

struct OnDancerSlotUserAvatarChanged {
    RECORD(OnDancerSlotUserAvatarChanged)
    static constexpr auto ChangeType = RoomChangeType::DancerSlotUserAvatarChanged;
    uint8_t Index = 0;
    AvatarInfo Avatar;
};

struct OnObserverAdded {
    RECORD(OnObserverAdded)
    static constexpr auto ChangeType = RoomChangeType::ObserverAdded;
    RoomUserObserver Observer;
};

struct OnObserverRemoved {
    RECORD(OnObserverRemoved)
    static constexpr auto ChangeType = RoomChangeType::ObserverRemoved;
    // Observers have no slot index, so the user's number is what identifies them.
    int64_t UserSeq = 0;
};

struct OnRoomStateChanged {
    RECORD(OnRoomStateChanged)
    static constexpr auto ChangeType = RoomChangeType::RoomStateChanged;
    ::RoomState RoomState{};
};

struct OnDancerSlotUserInfoChanged {
    RECORD(OnDancerSlotUserInfoChanged)
    static constexpr auto ChangeType = RoomChangeType::DancerSlotUserInfoChanged;
    uint8_t Index = 0;
    UserSimple UserInfo;
};

struct OnObserverUserInfoChanged {
    RECORD(OnObserverUserInfoChanged)
    static constexpr auto ChangeType = RoomChangeType::ObserverUserInfoChanged;
    int64_t UserSeq = 0;
    RoomUserObserver Observer;
};

struct OnGameRoomUserInteractObjectStart {
    // The change type is called DancerSlotUserInteractObjectStart, not after the record. Reading
    // goes by ChangeType alone, so the difference does no harm, but a search for one name won't
    // find the other.
    RECORD(OnGameRoomUserInteractObjectStart)
    static constexpr auto ChangeType = RoomChangeType::DancerSlotUserInteractObjectStart;
    UserSocialObject UserData;
    uint8_t SlotIndex = 0;
};

struct OnGameRoomUserInteractObjectEnd {
    RECORD(OnGameRoomUserInteractObjectEnd)
    static constexpr auto ChangeType = RoomChangeType::DancerSlotUserInteractObjectEnd;
    UserSocialObject UserData;
    uint8_t SlotIndex = 0;
};

struct OnDancerUserPositionChanged {
    RECORD(OnDancerUserPositionChanged)
    static constexpr auto ChangeType = RoomChangeType::DancerSlotUserPositionChanged;
    // Derives from UserIdentity, so the change names the user as well as the slot.
    Messages::UserPosition UserPosition;
    uint8_t SlotIndex = 0;
};

// What changed in a dancer's couple or fam

// Data is the JSON of the record below with this ChangeType.
struct RoomUserChangeData {
    RECORD(RoomUserChangeData)
    RoomUserChangeType Type{};
    std::string Data;
};

struct RoomUserChangeInfo {
    RECORD(RoomUserChangeInfo)
    std::vector<RoomUserChangeData> Changes;
};

// Has the same fields as OnDancerCoupleChanged. Once it is JSON nothing but the type tells the two
// apart, so the ChangeType values must stay different. The same goes for a fam that is joined and
// one that has changed.
struct OnDancerCoupleAccepted {
    RECORD(OnDancerCoupleAccepted)
    static constexpr auto ChangeType = RoomUserChangeType::CoupleAccepted;
    uint8_t Index = 0;
    RoomUserCoupleData UserCoupleData;
};

struct OnDancerCoupleChanged {
    RECORD(OnDancerCoupleChanged)
    static constexpr auto ChangeType = RoomUserChangeType::CoupleInfoChanged;
    uint8_t Index = 0;
    RoomUserCoupleData UserCoupleData;
};

// Nothing is left to describe after a removal, so the index is enough.
struct OnDancerCoupleRemoved {
    RECORD(OnDancerCoupleRemoved)
    static constexpr auto ChangeType = RoomUserChangeType::CoupleRemoved;
    uint8_t Index = 0;
};

struct OnDancerFamJoined {
    RECORD(OnDancerFamJoined)
    static constexpr auto ChangeType = RoomUserChangeType::FamJoined;
    uint8_t Index = 0;
    FamSimple FamSimpleData;
};

struct OnDancerFamInfoChanged {
    RECORD(OnDancerFamInfoChanged)
    static constexpr auto ChangeType = RoomUserChangeType::FamInfoChanged;
    uint8_t Index = 0;
    FamSimple FamSimpleData;
};

struct OnDancerFamRemoved {
    RECORD(OnDancerFamRemoved)
    static constexpr auto ChangeType = RoomUserChangeType::FamRemoved;
    uint8_t Index = 0;
};

} // namespace Messages
