/*
 * Declares the data exchanged while users are in a game room, from entering it through its
 * settings and the start of a dance to chat, invitations and parties. A client's request gets an
 * answer derived from ResponseBase, and what happened to the room is told by types derived from
 * NtfBase, many of which hold a RoomChangeInfo. Dancers are addressed by the index of their slot,
 * observers by their UserSeq. The enums of results stand beside the requests they belong to, and
 * each has its own numbering.
 */
#pragma once

#include "protocol/Chat.h"
#include "protocol/Message.h"
#include "protocol/Models.h"
#include "protocol/Room.h"
#include "protocol/RoomChanges.h"

namespace Messages {

// The numbers have gaps: CodeNeededToObserve is 6, IsWeddingOver 50, NoWeddingTicket 100 and,
// counting on from there, NoLovePartyTicket 101. They are part of the protocol, so a new value
// must not move the ones after it.
enum class EnterGameRoomResult : int {
    Success,
    NotAvailable,
    CodeNeeded,
    AlreadyInRoom,
    WrongCode,
    NoObservers,
    CodeNeededToObserve,
    IsWeddingOver = 50,
    NoWeddingTicket = 100,
    NoLovePartyTicket
};
struct EnterGameRoomReq : RequestBase {
    RECORD(EnterGameRoomReq, RequestBase)
    int RoomId = 0;
    std::string AccessCode;
};
// Who enters gets the whole room here; the notifications that follow hold a RoomChangeInfo
// instead.
struct EnterGameRoomRes : ResponseBase {
    RECORD(EnterGameRoomRes, ResponseBase)
    RoomDetailInfo RoomDetail;
};

struct EnterGameRoomDancerNtf : NtfBase {
    RECORD(EnterGameRoomDancerNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
    uint8_t DancerSlotIndex = 0;
};

struct EnterGameRoomObserverNtf : NtfBase {
    RECORD(EnterGameRoomObserverNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
    // An observer has no slot, so the id of the user takes the place of the DancerSlotIndex that
    // is used for dancers.
    int64_t ObserverUserSeq = 0;
};

struct LeaveGameRoomReq : RequestBase {
    RECORD(LeaveGameRoomReq, RequestBase)
};
struct LeaveGameRoomRes : ResponseBase {
    RECORD(LeaveGameRoomRes, ResponseBase)
};

struct LeaveGameRoomDancerNtf : NtfBase {
    RECORD(LeaveGameRoomDancerNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
};

struct LeaveGameRoomObserverNtf : NtfBase {
    RECORD(LeaveGameRoomObserverNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
};

enum class GameRoomMasterResult : int { Success, NotMaster }; // of what only the master may do to others
struct GiveGameRoomMasterReq : RequestBase {
    RECORD(GiveGameRoomMasterReq, RequestBase)
    uint8_t DancerSlotIndex = 0;
};
struct GiveGameRoomMasterRes : ResponseBase {
    RECORD(GiveGameRoomMasterRes, ResponseBase)
};
struct GiveGameRoomMasterNtf : NtfBase {
    RECORD(GiveGameRoomMasterNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
};

// Has no data at all, not even the ChangeInfo that GiveGameRoomMasterNtf has, so its arrival is
// the whole message.
struct ChangedGameRoomMasterNtf : NtfBase {
    RECORD(ChangedGameRoomMasterNtf, NtfBase)
};

// Brings the room's code along, which neither of the two other notifications about the master has
// as a member.
struct AcquireGameRoomMasterNtf : NtfBase {
    RECORD(AcquireGameRoomMasterNtf, NtfBase)
    std::string AccessCode;
};

struct KickGameRoomDancerReq : RequestBase {
    RECORD(KickGameRoomDancerReq, RequestBase)
    uint8_t DancerSlotIndex = 0;
};
struct KickGameRoomDancerRes : ResponseBase {
    RECORD(KickGameRoomDancerRes, ResponseBase)
};
// Holds the user's id besides the change, whereas the request names the dancer by slot.
struct KickGameRoomDancerNtf : NtfBase {
    RECORD(KickGameRoomDancerNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
    GameRoomKickReason Reason{};
    int64_t KickedDancerUserSeq = 0;
};

struct KickGameRoomObserverReq : RequestBase {
    RECORD(KickGameRoomObserverReq, RequestBase)
    int64_t ObserverUserSeq = 0;
};
struct KickGameRoomObserverRes : ResponseBase {
    RECORD(KickGameRoomObserverRes, ResponseBase)
};
struct KickGameRoomObserverNtf : NtfBase {
    RECORD(KickGameRoomObserverNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
    GameRoomKickReason Reason{};
    // A list, though the request names one observer: a single notification can report several who
    // were removed for the same Reason.
    std::vector<int64_t> KickedObserverUserSeqList;
};

struct ChangeGameRoomOptionReq : RequestBase {
    RECORD(ChangeGameRoomOptionReq, RequestBase)
    RoomSettingOptions Option;
    std::string AccessCode;
};
// The code is returned to the one who changed the options; ChangeGameRoomOptionNtf has no such
// member of its own.
struct ChangeGameRoomOptionRes : ResponseBase {
    RECORD(ChangeGameRoomOptionRes, ResponseBase)
    std::string AccessCode;
};
struct ChangeGameRoomOptionNtf : NtfBase {
    RECORD(ChangeGameRoomOptionNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
};

// The type of the member is written with a leading :: because the member has the same name and
// would hide it.
struct SetGameRoomTeamColorReq : RequestBase {
    RECORD(SetGameRoomTeamColorReq, RequestBase)
    ::TeamColor TeamColor{};
};
struct SetGameRoomTeamColorRes : ResponseBase {
    RECORD(SetGameRoomTeamColorRes, ResponseBase)
};
struct SetGameRoomTeamColorNtf : NtfBase {
    RECORD(SetGameRoomTeamColorNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
};

// IsFull is 1 here and in ObserverToDancerResult, but the other values exist in this direction
// alone, with OnlyDancer as 4.
enum class DancerToObserverResult : int { Success, IsFull, WrongCode, NoObservers, OnlyDancer };
struct GameRoomDancerToObserverReq : RequestBase {
    RECORD(GameRoomDancerToObserverReq, RequestBase)
};
struct GameRoomDancerToObserverRes : ResponseBase {
    RECORD(GameRoomDancerToObserverRes, ResponseBase)
};
struct GameRoomDancerToObserverNtf : NtfBase {
    RECORD(GameRoomDancerToObserverNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
};

enum class ObserverToDancerResult : int { Success, IsFull };
struct GameRoomObserverToDancerReq : RequestBase {
    RECORD(GameRoomObserverToDancerReq, RequestBase)
};
struct GameRoomObserverToDancerRes : ResponseBase {
    RECORD(GameRoomObserverToDancerRes, ResponseBase)
};
struct GameRoomObserverToDancerNtf : NtfBase {
    RECORD(GameRoomObserverToDancerNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
};

// Sets the state of a slot and not of a user, so it is addressed by index and needs nobody in it.
struct SetGameRoomDancerSlotStateReq : RequestBase {
    RECORD(SetGameRoomDancerSlotStateReq, RequestBase)
    uint8_t DancerSlotIndex = 0;
    RoomSlotFlags SlotState{};
};
struct SetGameRoomDancerSlotStateRes : ResponseBase {
    RECORD(SetGameRoomDancerSlotStateRes, ResponseBase)
};
struct SetGameRoomDancerSlotStateNtf : NtfBase {
    RECORD(SetGameRoomDancerSlotStateNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
};

struct SetReadyGameRoomUserReq : RequestBase {
    RECORD(SetReadyGameRoomUserReq, RequestBase)
    bool IsReady = false;
};
struct SetReadyGameRoomUserRes : ResponseBase {
    RECORD(SetReadyGameRoomUserRes, ResponseBase)
};
struct SetReadyGameRoomUserNtf : NtfBase {
    RECORD(SetReadyGameRoomUserNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
};

// Gives a reason and no ChangeInfo, as there is no room left to which a change could apply.
struct GameRoomRemovedNtf : NtfBase {
    RECORD(GameRoomRemovedNtf, NtfBase)
    GameRoomRemovedReason Reason{};
};

// Counts from 0 to NoSuchMusic at 3, then goes on at 5 and again at 10, which makes
// NoLegendCrewTicket 17. Names shared with EnterGameRoomResult have other numbers: NoWeddingTicket
// is 12 here and 100 there.
enum class PreStartGameRoomResult : int {
    Success,
    NotReady,
    UnequalTeams,
    NoSuchMusic,
    NoMusicOfTempo = 5,
    WeddingWithoutCouple = 10,
    IsWeddingOver,
    NoWeddingTicket,
    LovePartyWithoutCouple,
    IsLovePartyOver,
    NoLovePartyTicket,
    WrongNumberOfDancers,
    NoLegendCrewTicket
};
struct PreStartGameRoomReq : RequestBase {
    RECORD(PreStartGameRoomReq, RequestBase)
};
// Empty even on success: the seed, music and stage come with PreStartGameRoomNtf.
struct PreStartGameRoomRes : ResponseBase {
    RECORD(PreStartGameRoomRes, ResponseBase)
};
struct PreStartGameRoomNtf : NtfBase {
    RECORD(PreStartGameRoomNtf, NtfBase)
    int RandomSeed = 0; // every client makes the same notes of it
    int MusicIndex = 0;
    int StageIndex = 0;
    TeamFormationType TeamFormation{};
};

enum class PreStartInterruptResult : int { Success, NotObserver, NotPlaying, EndsSoon, NotStarted };
struct PreStartInterruptReq : RequestBase {
    RECORD(PreStartInterruptReq, RequestBase)
};
// Has the same four members as PreStartGameRoomNtf, so one who asks during a dance gets from the
// answer what the others got from the notification. The two should be kept alike.
struct PreStartInterruptRes : ResponseBase {
    RECORD(PreStartInterruptRes, ResponseBase)
    int RandomSeed = 0; // every client makes the same notes of it
    int MusicIndex = 0;
    int StageIndex = 0;
    TeamFormationType TeamFormation{};
};

struct PlayStartGameRoomNtf : NtfBase {
    RECORD(PlayStartGameRoomNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
};

struct PlayEndGameRoomNtf : NtfBase {
    RECORD(PlayEndGameRoomNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
};

// ChangeInfo is a RoomUserChangeInfo here and in the next type, not the RoomChangeInfo of the
// other notifications, despite the same name.
struct ChangePlayerCoupleDataNtf : NtfBase {
    RECORD(ChangePlayerCoupleDataNtf, NtfBase)
    RoomUserChangeInfo ChangeInfo;
};

struct ChangePlayerFamDataNtf : NtfBase {
    RECORD(ChangePlayerFamDataNtf, NtfBase)
    RoomUserChangeInfo ChangeInfo;
};

enum class GameRoomChatResult : int { Success, NoRoom, EmoticonNotAvailable, TooLong };
struct GameRoomSendChatMessageReq : RequestBase {
    RECORD(GameRoomSendChatMessageReq, RequestBase)
    SendChatMessageData MessageData;
};
struct GameRoomSendChatMessageRes : ResponseBase {
    RECORD(GameRoomSendChatMessageRes, ResponseBase)
};

struct GameRoomChatMessageReceivedNtf : NtfBase {
    RECORD(GameRoomChatMessageReceivedNtf, NtfBase)
    ChatMessage Message;
};

struct GameRoomUserInfoChangedNtf : NtfBase {
    RECORD(GameRoomUserInfoChangedNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
};

// NotMaster is 3 here, 2 in GameRoomInviteResult and 1 in GameRoomMasterResult, so a result can't
// be read without knowing its request.
enum class GameRoomPromotionResult : int { Success, NoRoom, WrongMessage, NotMaster, TooSoon };
struct SendGameRoomPromotionReq : RequestBase {
    RECORD(SendGameRoomPromotionReq, RequestBase)
    std::string Message;
};
struct SendGameRoomPromotionRes : ResponseBase {
    RECORD(SendGameRoomPromotionRes, ResponseBase)
};

enum class GameRoomInviteResult : int {
    Success,
    NoRoom,
    NotMaster,
    WrongMessage,
    UserNotFound,
    TooManyRooms,
    UserHasTooManyRooms,
    Blocked
};
struct SendGameRoomInviteReq : RequestBase {
    RECORD(SendGameRoomInviteReq, RequestBase)
    int64_t ChatRoomSeq = 0; // where the invitation is said
    int64_t UserSeq = 0;
    std::string Message;
};
struct SendGameRoomInviteRes : ResponseBase {
    RECORD(SendGameRoomInviteRes, ResponseBase)
};

struct GetMissionRewardInfoReq : RequestBase {
    RECORD(GetMissionRewardInfoReq, RequestBase)
};
struct GetMissionRewardInfoRes : ResponseBase {
    RECORD(GetMissionRewardInfoRes, ResponseBase)
    std::vector<GiftItemInfo> RewardInfos;
};

// Part of an answer and no message, so its RECORD names no base.
struct RoomMissionConditionModel {
    RECORD(RoomMissionConditionModel)
    MissionConditionType Type{};
    int64_t Value = 0; // to be reached
};

struct GetWeddingPartyInfoReq : RequestBase {
    RECORD(GetWeddingPartyInfoReq, RequestBase)
};
struct GetWeddingPartyInfoRes : ResponseBase {
    RECORD(GetWeddingPartyInfoRes, ResponseBase)
    bool IsClear = false;
    std::vector<RoomMissionConditionModel> MissionConditions;
    int RoomCoupleGrade = 0;
};

// Differs from ChangedLovePartyInfoNtf by WeddingRegTicks; CoupleSeq says in both which couple is
// meant.
struct ChangedWeddingPartyInfoNtf : NtfBase {
    RECORD(ChangedWeddingPartyInfoNtf, NtfBase)
    bool IsClear = false;
    int64_t CoupleSeq = 0;
    int64_t WeddingRegTicks = 0;
};

struct GetLovePartyInfoReq : RequestBase {
    RECORD(GetLovePartyInfoReq, RequestBase)
};
struct GetLovePartyInfoRes : ResponseBase {
    RECORD(GetLovePartyInfoRes, ResponseBase)
    bool IsClear = false;
    std::vector<RoomMissionConditionModel> MissionConditions;
    int RoomCoupleGrade = 0;
};

struct ChangedLovePartyInfoNtf : NtfBase {
    RECORD(ChangedLovePartyInfoNtf, NtfBase)
    bool IsClear = false;
    int64_t CoupleSeq = 0;
};

// The values are set by hand and leave out 1 and 3. The enum for the end of an interaction has
// other ones: 2 is IsTaken here but NoSuchObject there.
enum class InteractObjectStartResult : int { Success, IsTaken = 2, NoSuchObject = 4 };
struct GameRoomUserInteractObjectStartReq : RequestBase {
    RECORD(GameRoomUserInteractObjectStartReq, RequestBase)
    UserSocialObject UserData;
};
struct GameRoomUserInteractObjectStartRes : ResponseBase {
    RECORD(GameRoomUserInteractObjectStartRes, ResponseBase)
};
struct GameRoomUserInteractObjectStartNtf : NtfBase {
    RECORD(GameRoomUserInteractObjectStartNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
};

enum class InteractObjectEndResult : int { Success, NoSuchObject = 2 };
struct GameRoomUserInteractObjectEndReq : RequestBase {
    RECORD(GameRoomUserInteractObjectEndReq, RequestBase)
    UserSocialObject UserData;
};
struct GameRoomUserInteractObjectEndRes : ResponseBase {
    RECORD(GameRoomUserInteractObjectEndRes, ResponseBase)
};
struct GameRoomUserInteractObjectEndNtf : NtfBase {
    RECORD(GameRoomUserInteractObjectEndNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
};

// The member's type is qualified with the namespace since the member bears the same name.
struct GameRoomUserMoveReq : RequestBase {
    RECORD(GameRoomUserMoveReq, RequestBase)
    Messages::UserPosition UserPosition;
};
struct GameRoomUserMoveRes : ResponseBase {
    RECORD(GameRoomUserMoveRes, ResponseBase)
};
struct GameRoomUserMoveNtf : NtfBase {
    RECORD(GameRoomUserMoveNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
};

// The level is held as a byte and not as the enum, so it has to be converted when it is set or
// read.
struct SetRoomUserReverseLevelReq : RequestBase {
    RECORD(SetRoomUserReverseLevelReq, RequestBase)
    uint8_t ReverseLevel = 0; // ReverseNoteLevel
};
struct SetRoomUserReverseLevelRes : ResponseBase {
    RECORD(SetRoomUserReverseLevelRes, ResponseBase)
};

struct ChangeReverseLevelNtf : NtfBase {
    RECORD(ChangeReverseLevelNtf, NtfBase)
    RoomChangeInfo ChangeInfo;
};

struct GetLegendCrewInfoReq : RequestBase {
    RECORD(GetLegendCrewInfoReq, RequestBase)
};
struct GetLegendCrewInfoRes : ResponseBase {
    RECORD(GetLegendCrewInfoRes, ResponseBase)
    int64_t LegendCrewIndex = 0;
};

struct SetLegendCrewInfoReq : RequestBase {
    RECORD(SetLegendCrewInfoReq, RequestBase)
    int64_t LegendCrewIndex = 0;
};
struct SetLegendCrewInfoRes : ResponseBase {
    RECORD(SetLegendCrewInfoRes, ResponseBase)
};

// Gives the new index directly instead of a ChangeInfo, in the same int64_t as the request that
// sets it and the answer that reads it.
struct LegendCrewInfoChangedNtf : NtfBase {
    RECORD(LegendCrewInfoChangedNtf, NtfBase)
    int64_t LegendCrewIndex = 0;
};

} // namespace Messages
