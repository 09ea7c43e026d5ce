/*
 * Describes the fields of the messages of a game room and lists its requests and notifications,
 * all of them for the Battle service. The structs hold the data, the DESCRIBE lines name their
 * members, and the table ties each GAMEROOM_MINOR number to a type. Much of the traffic has one
 * shape: a client sends a request, gets an answer that is often empty, and the change itself is
 * told in a notification with ChangeInfo. Whoever adds such an action has three types to describe
 * but two rows to write, as the answer is not listed.
 */
#include "protocol/GameRoom.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// Members stand in the order in which the header declares them, and those of the bases are not
// repeated. Many answers have no members, yet each still has its line, with the type alone.
// RoomMissionConditionModel is described among the messages although it is none: it is an element
// of the lists in GetWeddingPartyInfoRes and GetLovePartyInfoRes, so it has a line here but no row
// in the table below. When a member is added to a struct or renamed there, its line here has to
// follow, for it refers to the member by name.
DESCRIBE(EnterGameRoomReq, RoomId, AccessCode)
DESCRIBE(EnterGameRoomRes, RoomDetail)
DESCRIBE(EnterGameRoomDancerNtf, ChangeInfo, DancerSlotIndex)
DESCRIBE(EnterGameRoomObserverNtf, ChangeInfo, ObserverUserSeq)
DESCRIBE(LeaveGameRoomReq)
DESCRIBE(LeaveGameRoomRes)
DESCRIBE(LeaveGameRoomDancerNtf, ChangeInfo)
DESCRIBE(LeaveGameRoomObserverNtf, ChangeInfo)
DESCRIBE(GiveGameRoomMasterReq, DancerSlotIndex)
DESCRIBE(GiveGameRoomMasterRes)
DESCRIBE(GiveGameRoomMasterNtf, ChangeInfo)
DESCRIBE(ChangedGameRoomMasterNtf)
DESCRIBE(AcquireGameRoomMasterNtf, AccessCode)
DESCRIBE(KickGameRoomDancerReq, DancerSlotIndex)
DESCRIBE(KickGameRoomDancerRes)
DESCRIBE(KickGameRoomDancerNtf, ChangeInfo, Reason, KickedDancerUserSeq)
DESCRIBE(KickGameRoomObserverReq, ObserverUserSeq)
DESCRIBE(KickGameRoomObserverRes)
DESCRIBE(KickGameRoomObserverNtf, ChangeInfo, Reason, KickedObserverUserSeqList)
DESCRIBE(ChangeGameRoomOptionReq, Option, AccessCode)
DESCRIBE(ChangeGameRoomOptionRes, AccessCode)
DESCRIBE(ChangeGameRoomOptionNtf, ChangeInfo)
DESCRIBE(SetGameRoomTeamColorReq, TeamColor)
DESCRIBE(SetGameRoomTeamColorRes)
DESCRIBE(SetGameRoomTeamColorNtf, ChangeInfo)
DESCRIBE(GameRoomDancerToObserverReq)
DESCRIBE(GameRoomDancerToObserverRes)
DESCRIBE(GameRoomDancerToObserverNtf, ChangeInfo)
DESCRIBE(GameRoomObserverToDancerReq)
DESCRIBE(GameRoomObserverToDancerRes)
DESCRIBE(GameRoomObserverToDancerNtf, ChangeInfo)
DESCRIBE(SetGameRoomDancerSlotStateReq, DancerSlotIndex, SlotState)
DESCRIBE(SetGameRoomDancerSlotStateRes)
DESCRIBE(SetGameRoomDancerSlotStateNtf, ChangeInfo)
DESCRIBE(SetReadyGameRoomUserReq, IsReady)
DESCRIBE(SetReadyGameRoomUserRes)
DESCRIBE(SetReadyGameRoomUserNtf, ChangeInfo)
DESCRIBE(GameRoomRemovedNtf, Reason)
DESCRIBE(PreStartGameRoomReq)
DESCRIBE(PreStartGameRoomRes)
DESCRIBE(PreStartGameRoomNtf, RandomSeed, MusicIndex, StageIndex, TeamFormation)
DESCRIBE(PreStartInterruptReq)
DESCRIBE(PreStartInterruptRes, RandomSeed, MusicIndex, StageIndex, TeamFormation)
DESCRIBE(PlayStartGameRoomNtf, ChangeInfo)
DESCRIBE(PlayEndGameRoomNtf, ChangeInfo)
DESCRIBE(ChangePlayerCoupleDataNtf, ChangeInfo)
DESCRIBE(ChangePlayerFamDataNtf, ChangeInfo)
DESCRIBE(GameRoomSendChatMessageReq, MessageData)
DESCRIBE(GameRoomSendChatMessageRes)
DESCRIBE(GameRoomChatMessageReceivedNtf, Message)
DESCRIBE(GameRoomUserInfoChangedNtf, ChangeInfo)
DESCRIBE(SendGameRoomPromotionReq, Message)
DESCRIBE(SendGameRoomPromotionRes)
DESCRIBE(SendGameRoomInviteReq, ChatRoomSeq, UserSeq, Message)
DESCRIBE(SendGameRoomInviteRes)
DESCRIBE(GetMissionRewardInfoReq)
DESCRIBE(GetMissionRewardInfoRes, RewardInfos)
DESCRIBE(RoomMissionConditionModel, Type, Value)
DESCRIBE(GetWeddingPartyInfoReq)
DESCRIBE(GetWeddingPartyInfoRes, IsClear, MissionConditions, RoomCoupleGrade)
DESCRIBE(ChangedWeddingPartyInfoNtf, IsClear, CoupleSeq, WeddingRegTicks)
DESCRIBE(GetLovePartyInfoReq)
DESCRIBE(GetLovePartyInfoRes, IsClear, MissionConditions, RoomCoupleGrade)
DESCRIBE(ChangedLovePartyInfoNtf, IsClear, CoupleSeq)
DESCRIBE(GameRoomUserInteractObjectStartReq, UserData)
DESCRIBE(GameRoomUserInteractObjectStartRes)
DESCRIBE(GameRoomUserInteractObjectStartNtf, ChangeInfo)
DESCRIBE(GameRoomUserInteractObjectEndReq, UserData)
DESCRIBE(GameRoomUserInteractObjectEndRes)
DESCRIBE(GameRoomUserInteractObjectEndNtf, ChangeInfo)
DESCRIBE(GameRoomUserMoveReq, UserPosition)
DESCRIBE(GameRoomUserMoveRes)
DESCRIBE(GameRoomUserMoveNtf, ChangeInfo)
DESCRIBE(SetRoomUserReverseLevelReq, ReverseLevel)
DESCRIBE(SetRoomUserReverseLevelRes)
DESCRIBE(ChangeReverseLevelNtf, ChangeInfo)
DESCRIBE(GetLegendCrewInfoReq)
DESCRIBE(GetLegendCrewInfoRes, LegendCrewIndex)
DESCRIBE(SetLegendCrewInfoReq, LegendCrewIndex)
DESCRIBE(SetLegendCrewInfoRes)
DESCRIBE(LegendCrewInfoChangedNtf, LegendCrewIndex)

using enum NetServiceType;
// Does its work when it is constructed at static initialization, as nothing in this file uses it
// afterwards. No row has a path, since none goes to Api. The number and the type don't always have
// matching names, so look for both: SendGameRoomUserReverseChange belongs to
// SetRoomUserReverseLevelReq, and NTFGameRoomUserReverseChange to ChangeReverseLevelNtf. The
// prefix of notifications is not uniform either: it is NTF in general, but Ntf for the changes of
// wedding party, love party and legend crew.
static const MessageList messages{
    {GAMEROOM_MINOR::EnterGameRoom, EnterGameRoomReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFEnterGameRoomDancer, EnterGameRoomDancerNtf::StaticType, Battle},
    {GAMEROOM_MINOR::NTFEnterGameRoomObserver, EnterGameRoomObserverNtf::StaticType, Battle},
    {GAMEROOM_MINOR::LeaveGameRoom, LeaveGameRoomReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFLeaveGameRoomDancer, LeaveGameRoomDancerNtf::StaticType, Battle},
    {GAMEROOM_MINOR::NTFLeaveGameRoomObserver, LeaveGameRoomObserverNtf::StaticType, Battle},
    {GAMEROOM_MINOR::GiveGameRoomMaster, GiveGameRoomMasterReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFGiveGameRoomMaster, GiveGameRoomMasterNtf::StaticType, Battle},
    {GAMEROOM_MINOR::NTFChangedGameRoomMaster, ChangedGameRoomMasterNtf::StaticType, Battle},
    {GAMEROOM_MINOR::NTFAcquireGameRoomMaster, AcquireGameRoomMasterNtf::StaticType, Battle},
    {GAMEROOM_MINOR::KickGameRoomDancer, KickGameRoomDancerReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFKickGameRoomDancer, KickGameRoomDancerNtf::StaticType, Battle},
    {GAMEROOM_MINOR::KickGameRoomObserver, KickGameRoomObserverReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFKickGameRoomObserver, KickGameRoomObserverNtf::StaticType, Battle},
    {GAMEROOM_MINOR::ChangeGameRoomOption, ChangeGameRoomOptionReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFChangeGameRoomOption, ChangeGameRoomOptionNtf::StaticType, Battle},
    {GAMEROOM_MINOR::SetGameRoomTeamColor, SetGameRoomTeamColorReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFSetGameRoomTeamColor, SetGameRoomTeamColorNtf::StaticType, Battle},
    {GAMEROOM_MINOR::GameRoomDancerToObserver, GameRoomDancerToObserverReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFGameRoomDancerToObserver, GameRoomDancerToObserverNtf::StaticType, Battle},
    {GAMEROOM_MINOR::GameRoomObserverToDancer, GameRoomObserverToDancerReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFGameRoomObserverToDancer, GameRoomObserverToDancerNtf::StaticType, Battle},
    {GAMEROOM_MINOR::SetGameRoomDancerSlotState, SetGameRoomDancerSlotStateReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFSetGameRoomDancerSlotState, SetGameRoomDancerSlotStateNtf::StaticType, Battle},
    {GAMEROOM_MINOR::SetReadyGameRoomUser, SetReadyGameRoomUserReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFSetReadyGameRoomUser, SetReadyGameRoomUserNtf::StaticType, Battle},
    {GAMEROOM_MINOR::NTFGameRoomRemoved, GameRoomRemovedNtf::StaticType, Battle},
    {GAMEROOM_MINOR::PreStartGameRoom, PreStartGameRoomReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFPreStartGameRoom, PreStartGameRoomNtf::StaticType, Battle},
    {GAMEROOM_MINOR::PreStartInterrupt, PreStartInterruptReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFPlayStartGameRoom, PlayStartGameRoomNtf::StaticType, Battle},
    {GAMEROOM_MINOR::NTFPlayEndGameRoom, PlayEndGameRoomNtf::StaticType, Battle},
    {GAMEROOM_MINOR::NTFChangePlayerCoupleData, ChangePlayerCoupleDataNtf::StaticType, Battle},
    {GAMEROOM_MINOR::NTFChangePlayerFamData, ChangePlayerFamDataNtf::StaticType, Battle},
    {GAMEROOM_MINOR::SendChatMessage, GameRoomSendChatMessageReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFChatMessageReceived, GameRoomChatMessageReceivedNtf::StaticType, Battle},
    {GAMEROOM_MINOR::NTFGameRoomUserInfoChanged, GameRoomUserInfoChangedNtf::StaticType, Battle},
    {GAMEROOM_MINOR::SendGameRoomPromotion, SendGameRoomPromotionReq::StaticType, Battle},
    {GAMEROOM_MINOR::SendGameRoomInvite, SendGameRoomInviteReq::StaticType, Battle},
    {GAMEROOM_MINOR::GetMissionRewardInfo, GetMissionRewardInfoReq::StaticType, Battle},
    {GAMEROOM_MINOR::GetWeddingPartyInfo, GetWeddingPartyInfoReq::StaticType, Battle},
    {GAMEROOM_MINOR::NtfWeddingPartyInfoChanged, ChangedWeddingPartyInfoNtf::StaticType, Battle},
    {GAMEROOM_MINOR::GetLovePartyInfo, GetLovePartyInfoReq::StaticType, Battle},
    {GAMEROOM_MINOR::NtfLovePartyInfoChanged, ChangedLovePartyInfoNtf::StaticType, Battle},
    {GAMEROOM_MINOR::SendGameRoomObjectInteractStart, GameRoomUserInteractObjectStartReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFGameRoomObjectInteractStart, GameRoomUserInteractObjectStartNtf::StaticType, Battle},
    {GAMEROOM_MINOR::SendGameRoomObjectInteractEnd, GameRoomUserInteractObjectEndReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFGameRoomObjectInteractEnd, GameRoomUserInteractObjectEndNtf::StaticType, Battle},
    {GAMEROOM_MINOR::SendGameRoomUserMove, GameRoomUserMoveReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFGameRoomUserMove, GameRoomUserMoveNtf::StaticType, Battle},
    {GAMEROOM_MINOR::SendGameRoomUserReverseChange, SetRoomUserReverseLevelReq::StaticType, Battle},
    {GAMEROOM_MINOR::NTFGameRoomUserReverseChange, ChangeReverseLevelNtf::StaticType, Battle},
    {GAMEROOM_MINOR::GetLegendCrewInfo, GetLegendCrewInfoReq::StaticType, Battle},
    {GAMEROOM_MINOR::SetLegendCrewInfo, SetLegendCrewInfoReq::StaticType, Battle},
    {GAMEROOM_MINOR::NtfLegendCrewInfoChanged, LegendCrewInfoChangedNtf::StaticType, Battle},
};

} // namespace Messages
