/*
 * Lists the fields of the sponsorship messages and ties each request and notice to its minor
 * number and its service. The list of events is handled by the FrontEnd service, the room of a
 * single event by the Sponsorship service. The only logic here is GetState, which works out an
 * event's state from its times.
 */
#include "protocol/Sponsorship.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// Each DESCRIBE gives a struct of the header and then its own fields by name; what comes from a
// base such as RequestBase isn't repeated. A message without fields of its own still has its line,
// with the type alone. When a field is added to a struct or renamed there, its line here has to
// follow, or the description no longer agrees with the struct.
DESCRIBE(SponsorChance, Id, State, StartDateTime, EndDateTime, RewardState, SpecialRewardCount, Host, Port)
DESCRIBE(SponsorshipListEnterReq)
DESCRIBE(SponsorshipListEnterRes, SponsorChances)
DESCRIBE(SponsorshipListEnterWithProcessResultReq)
DESCRIBE(SponsorshipListEnterWithProcessResultRes, SponsorChances, WalletInfo, ObtainList)
DESCRIBE(SponsorshipListStateUpdatedNtf, SponsorChanceId, State)
DESCRIBE(SponsorshipListRewardStateUpdatedNtf, SponsorChanceId, RewardState)
DESCRIBE(SponsorChanceUpdateInfo, Id, SpecialRewardCount)
DESCRIBE(SponsorshipListDataUpdatedNtf, UpdateInfos)
DESCRIBE(SponsorshipListLeaveReq)
DESCRIBE(SponsorshipListLeaveRes)
DESCRIBE(SponsorshipListProcessResultReq)
DESCRIBE(SponsorshipListProcessResultRes, WalletInfo, ObtainList)
DESCRIBE(SponsorshipIngameConnectReq, UserSeq, Language)
DESCRIBE(SponsorshipIngameConnectRes, EncryptKey)
DESCRIBE(SponsorChanceItemDetail, Id, Count)
DESCRIBE(SponsorChanceDetail, Id, State, UserCount, ObserverCount, Items)
DESCRIBE(SponsorshipIngameEnterReq, SponsorshipId, IsPlayer)
DESCRIBE(SponsorshipIngameEnterRes, IsPlayer, SupportCount, Detail)
DESCRIBE(SponsorshipUserEnteredNtf, UserCount, ObserverCount)
DESCRIBE(SponsorshipSupportReq)
DESCRIBE(SponsorshipSupportRes, SponsorChanceRewardId, SponsorChanceRewardCount, IsGuarantee, SupportCount,
         RefreshMonetaryInfo)
DESCRIBE(SponsorshipSupportedNtf, SponsorChanceRewardId, SponsorChanceRewardCount, Nick)
DESCRIBE(SponsorshipMovePositionPlayerReq)
DESCRIBE(SponsorshipMovePositionPlayerRes)
DESCRIBE(SponsorshipPositionChangedNtf, UserSeq, State, UserCount, ObserverCount)
DESCRIBE(SponsorshipEndedNtf, Reason, SpecialRewardUserCount)
DESCRIBE(SponsorshipRoomUserUpdatedNtf, UserCount, ObserverCount)
DESCRIBE(SponsorChanceRoomSupportInfo, RewardId, RewardCount, Nick)
DESCRIBE(SponsorshipRoomSupportUpdatedNtf, Infos)

SharedDefine_SponsorChance::SponsorChanceState SponsorChance::GetState(DateTime now) const {
    using enum SharedDefine_SponsorChance::SponsorChanceState;
    // Both ends belong to the open time: with a start of 100 and an end of 200, the tick 99 gives
    // Wait, 100 and 200 give Open, and 201 gives Ended. The start is tested first, so an event
    // whose end lies before its start waits until the start and never opens.
    return now.ticks < StartDateTime ? Wait : now.ticks > EndDateTime ? Ended : Open;
}

using enum NetServiceType;
// Only requests and notices stand here, none of the Res types. Nothing else in this file reads the
// variable; it is built during static initialisation, which runs from top to bottom within a
// source file, and so it stands below the descriptions of its types. The using line above lets the
// rows write FrontEnd and Sponsorship without their enum. A new request or notice needs a row with
// its minor number and the service that handles it.
static const MessageList messages{
    {SPONSORSHIP_LIST_MINOR::Enter, SponsorshipListEnterReq::StaticType, FrontEnd},
    {SPONSORSHIP_LIST_MINOR::EnterWithProcessResult, SponsorshipListEnterWithProcessResultReq::StaticType, FrontEnd},
    {SPONSORSHIP_LIST_MINOR::NTFStateUpdated, SponsorshipListStateUpdatedNtf::StaticType, FrontEnd},
    {SPONSORSHIP_LIST_MINOR::NTFRewardStateUpdated, SponsorshipListRewardStateUpdatedNtf::StaticType, FrontEnd},
    {SPONSORSHIP_LIST_MINOR::NTFDataUpdated, SponsorshipListDataUpdatedNtf::StaticType, FrontEnd},
    {SPONSORSHIP_LIST_MINOR::Leave, SponsorshipListLeaveReq::StaticType, FrontEnd},
    {SPONSORSHIP_LIST_MINOR::ProcessResult, SponsorshipListProcessResultReq::StaticType, FrontEnd},
    {SPONSORSHIP_INGAME_MINOR::Connect, SponsorshipIngameConnectReq::StaticType, Sponsorship},
    {SPONSORSHIP_INGAME_MINOR::Enter, SponsorshipIngameEnterReq::StaticType, Sponsorship},
    {SPONSORSHIP_INGAME_MINOR::NTFUserEntered, SponsorshipUserEnteredNtf::StaticType, Sponsorship},
    {SPONSORSHIP_INGAME_MINOR::Support, SponsorshipSupportReq::StaticType, Sponsorship},
    {SPONSORSHIP_INGAME_MINOR::NTFSupported, SponsorshipSupportedNtf::StaticType, Sponsorship},
    {SPONSORSHIP_INGAME_MINOR::MovePositionPlayer, SponsorshipMovePositionPlayerReq::StaticType, Sponsorship},
    {SPONSORSHIP_INGAME_MINOR::NTFPositionChanged, SponsorshipPositionChangedNtf::StaticType, Sponsorship},
    {SPONSORSHIP_INGAME_MINOR::NTFEnded, SponsorshipEndedNtf::StaticType, Sponsorship},
    {SPONSORSHIP_INGAME_MINOR::NTFRoomUserUpdated, SponsorshipRoomUserUpdatedNtf::StaticType, Sponsorship},
    {SPONSORSHIP_INGAME_MINOR::NTFRoomSupportUpdated, SponsorshipRoomSupportUpdatedNtf::StaticType, Sponsorship},
};

} // namespace Messages
