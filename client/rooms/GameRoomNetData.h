#pragma once

#include "engine/core/OrderedMap.h"
#include "protocol/Couple.h"
#include "protocol/Room.h"

#include <map>
#include <optional>

// The room where the player is.
struct GameRoomNetData {
    int64_t LegendCrewIndex = 0;
    LegendCrewDifficulty LegendCrewRoomDifficulty{};
    std::optional<Messages::RoomSimpleOptions> RoomSimpleOptions;
    ::RoomState RoomState{};
    int ConnectRoomID = 0, ConnectRoomNumber = 0;
    std::string AccessSecurityCode, VoiceChatRoomGuid;
    std::string VoiceChatRoomChannelName; // follows from the other one
    void SetVoiceChatRoomGuid(const std::string& guid);
    std::string MyVoiceChatAccountName() const;                       // none outside a room
    OrderedMap<int, Messages::RoomUserDancer> PlaySlotData;           // by slot
    std::optional<int> GetPlayUserSlot(int64_t userSeq) const;        // none for who doesn't dance
    OrderedMap<int64_t, Messages::RoomUserObserver> ObserverUserData; // by user
    OrderedMap<int, int64_t> PlayerChangeState;                       // what isn't shown yet, as flags
    OrderedMap<int64_t, int64_t> ObserverChangeState;

    // The game that begins.
    TeamFormationType IngameTeamFormationType{};
    int IngameMusicIndex = 0, IngameRandomSeed = 0, IngameStageIndex = 0;
    bool IsObserverEntranceInGame = false; // it has begun already

    // Couples, and the missions of their parties.
    std::optional<Messages::UserCoupleRequestInfo> ReceiveCoupleRequestInfo;
    bool AcceptCouple = false;
    int WeddingMissionCoupleGrade = 0, LovePartyMissionCoupleGrade = 0;
    bool IsClearWedding = false, IsClearLoveParty = false;
    std::map<uint32_t, int64_t> WeddingMissionData, LovePartyMissionData;

    // Why the player or the room is gone. Both outlast the room and a new login.
    GameRoomKickReason KickReason{};
    GameRoomRemovedReason GameRoomRemoveReason{};

    void Clear() { *this = {.KickReason = KickReason, .GameRoomRemoveReason = GameRoomRemoveReason}; }
};
