#pragma once

#include "client/rooms/ChangeMarks.h"
#include "protocol/Couple.h"
#include "protocol/Ingame.h"
#include "protocol/Room.h"

#include <map>
#include <optional>

// The couple to celebrate once everybody is back in the room.
struct WeddingClearPopInfo {
    Messages::UserSimple MaleUserSimple, FemaleUserSimple;
};

// The task of a wedding or a love party: its couple's grade, and what all have to reach together.
struct PartyMission {
    int CoupleGrade = 0;
    bool IsClear = false;
    std::map<MissionConditionType, int64_t> Conditions;
    std::optional<WeddingClearPopInfo> ClearInfo;

    int64_t GetMissionValue(MissionConditionType type) const; // 0 when there is no such condition
};

// The room where the player is. Only its services change it; screens read it, and take away the marks of what they have
// drawn again.
struct GameRoomNetData {
    void SetRoomDetail(const Messages::RoomDetailInfo& room); // the player has entered it
    int ConnectRoomID = 0;                                    // also the number that players see
    Messages::RoomSimpleOptions RoomSimpleOptions;
    ::RoomState RoomState{};
    std::string AccessSecurityCode;
    std::string VoiceChatRoomGuid;
    std::string VoiceChatRoomChannelName; // follows from it, from the room and from the channel, so those come first
    void SetVoiceChatRoomGuid(const std::string& guid);

    // The dancers, by the number of their slots, which begins at 1. A slot stays when its dancer goes.
    OrderedMap<int, Messages::RoomUserDancer> PlaySlotData;
    void AddPlaySlotData(const Messages::RoomUserDancer& slot);    // unless it is there
    void UpdatePlaySlotData(const Messages::RoomUserDancer& slot); // this and all below: only if it is there
    void UpdatePlaySlotData(int slot, const Messages::SlotData& data);
    void UpdatePlaySlotUserData(int slot, const Messages::RoomUserSlotData& data);
    void UpdatePlaySlotAvatarData(int slot, const Messages::AvatarInfo& avatar);
    void UpdatePlaySlotCoupleData(int slot, const std::optional<Messages::RoomUserCoupleData>& couple);
    void UpdatePlaySlotFamData(int slot, const Messages::FamSimple& fam);
    void UpdatePlaySlotUserInfo(int slot, const Messages::UserSimple& user);
    void RemovePlaySlotUserData(int slot);
    const Messages::RoomUserDancer* GetPlaySlotInfo(int slot) const; // also an empty one
    const Messages::RoomUserDancer* GetPlayUserSlot(int64_t userSeq) const;
    const Messages::RoomUserDancer* GetMyPlayUserInfo() const;

    bool IsPlayer() const; // rather than an observer
    bool IsMaster() const;
    int MySlotIndex() const;                    // -1 for who doesn't dance
    std::string MyVoiceChatAccountName() const; // none outside a room
    bool IsEmptySlot() const;                   // somebody else could dance; a locked slot counts
    bool IsAllReadyPlayUser() const;            // but for the master, who needn't be
    bool IsWaitingForMaster() const;            // … for a game that can begin
    bool IsMasterWarned = false;                // of that; nobody has got ready or gone since

    bool IsInteractive() const;             // whether the player uses one
    bool IsInteractiveSlot(int slot) const; // whether it is his slot, and he does

    OrderedMap<int64_t, Messages::RoomUserObserver> ObserverUserData;        // by user
    void AddObserverUserData(const Messages::RoomUserObserver& observer);    // unless he is there
    void UpdateObserverUserData(const Messages::RoomUserObserver& observer); // only if he is there
    void RemoveObserverData(int64_t userSeq) { ObserverUserData.Remove(userSeq); }
    const Messages::RoomUserObserver* GetObserverUserData(int64_t userSeq) const {
        return ObserverUserData.Find(userSeq);
    }

    enum class PlayerUserChangeState : int64_t {
        None = 0,
        PlayerAddOrRemove = 1,
        Master = 4,
        ReadyState = 8,
        TeamColor = 16,
        SlotState = 32,
        Avatar = 64,
        Couple = 128,
        Fam = 256,
        UserInfo = 512
    };
    enum class ObserverUserChangeState : int64_t { None = 0, ObserverAddOrRemove = 1, ObserverUserInfo = 4 };
    ChangeMarks<int, PlayerUserChangeState> PlayerChangeState;         // by slot
    ChangeMarks<int64_t, ObserverUserChangeState> ObserverChangeState; // by user

    // The game that begins, as the servers have drawn it: the room's options may leave much of it open.
    TeamFormationType IngameTeamFormationType{};
    int IngameMusicIndex = 0, IngameRandomSeed = 0, IngameStageIndex = 0;
    bool IsGameRoomSceneLoadingIngameChange = false; // it began before the room was on the screen

    // For an observer who comes while it runs.
    bool IsObserverEntranceInGame = false;
    float ObserverEntranceInGamePlayTime = 0; // seconds
    std::vector<Messages::CurrentScore> ObserverEntranceInGameScoreData;
    Messages::CoupleModeParticipateExtData ObserverEntranceInGameCoupleDanceData;
    Messages::LegendCrewParticipateExtData ObserverEntranceInGameLegendCrewData;

    int64_t LegendCrewIndex = 0; // the crew to dance against; 0: none
    LegendCrewDifficulty LegendCrewRoomDifficulty{};

    PartyMission Wedding, LoveParty;
    std::optional<Messages::UserCoupleRequestInfo> ReceiveCoupleRequestInfo; // a proposal that waits to be shown

    // Why the player or the room is gone. Both outlast the room and a new login.
    GameRoomKickReason KickReason{};
    GameRoomRemovedReason GameRoomRemoveReason{};

    void Clear() { *this = {.KickReason = KickReason, .GameRoomRemoveReason = GameRoomRemoveReason}; }
};
using PlayerUserChangeState = GameRoomNetData::PlayerUserChangeState;
using ObserverUserChangeState = GameRoomNetData::ObserverUserChangeState;
