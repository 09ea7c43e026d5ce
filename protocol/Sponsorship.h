/*
 * Declares the messages about sponsored events in two groups. The first gets the list of events,
 * keeps it current through notices and collects results; each SponsorChance in it carries the host
 * and port of the server for the second group. There a client connects, receives a key, enters the
 * room as a player or an observer and may then support, while notices report what happens in the
 * room. Types ending in Ntf derive from NtfBase and answer no request.
 */
#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Message.h"
#include "protocol/Models.h"

namespace Messages {

// SponsorshipList: the scheduled events

// An event in the list.
struct SponsorChance {
    RECORD(SponsorChance)
    int64_t Id = 0;
    SharedDefine_SponsorChance::SponsorChanceState State{};
    // In the ticks of DateTime, since GetState compares it directly with the current ones.
    int64_t StartDateTime = 0;
    // The last tick that still counts as open; the event has ended from the next one on.
    int64_t EndDateTime = 0;
    SharedDefine_SponsorChance::SponsorChanceRewardState RewardState{};
    int SpecialRewardCount = 0;
    std::string Host; // of the event's own server
    int Port = 0;

    // By the time alone: the state that the server gave may be older.
    SharedDefine_SponsorChance::SponsorChanceState GetState(DateTime now) const;
};

struct SponsorshipListEnterReq : RequestBase {
    RECORD(SponsorshipListEnterReq, RequestBase)
};
struct SponsorshipListEnterRes : ResponseBase {
    RECORD(SponsorshipListEnterRes, ResponseBase)
    std::vector<SponsorChance> SponsorChances;
};

// Joins SponsorshipListEnterReq and SponsorshipListProcessResultReq in one round trip: its answer
// has the fields of both answers.
struct SponsorshipListEnterWithProcessResultReq : RequestBase {
    RECORD(SponsorshipListEnterWithProcessResultReq, RequestBase)
};
struct SponsorshipListEnterWithProcessResultRes : ResponseBase {
    RECORD(SponsorshipListEnterWithProcessResultRes, ResponseBase)
    std::vector<SponsorChance> SponsorChances;
    std::vector<MonetaryInfo> WalletInfo;
    std::vector<GiftItemInfo> ObtainList;
};

// Concerns a single event, so the receiver looks up the entry with this id in its list and
// replaces just the state.
struct SponsorshipListStateUpdatedNtf : NtfBase {
    RECORD(SponsorshipListStateUpdatedNtf, NtfBase)
    int64_t SponsorChanceId = 0;
    SharedDefine_SponsorChance::SponsorChanceState State{};
};

struct SponsorshipListRewardStateUpdatedNtf : NtfBase {
    RECORD(SponsorshipListRewardStateUpdatedNtf, NtfBase)
    int64_t SponsorChanceId = 0;
    SharedDefine_SponsorChance::SponsorChanceRewardState RewardState{};
};

// Only the id and the one number that changes. The remaining fields of the SponsorChance with this
// id keep their values.
struct SponsorChanceUpdateInfo {
    RECORD(SponsorChanceUpdateInfo)
    int64_t Id = 0;
    int SpecialRewardCount = 0;
};

struct SponsorshipListDataUpdatedNtf : NtfBase {
    RECORD(SponsorshipListDataUpdatedNtf, NtfBase)
    std::vector<SponsorChanceUpdateInfo> UpdateInfos;
};

struct SponsorshipListLeaveReq : RequestBase {
    RECORD(SponsorshipListLeaveReq, RequestBase)
};
struct SponsorshipListLeaveRes : ResponseBase {
    RECORD(SponsorshipListLeaveRes, ResponseBase)
};

struct SponsorshipListProcessResultReq : RequestBase {
    RECORD(SponsorshipListProcessResultReq, RequestBase)
};
struct SponsorshipListProcessResultRes : ResponseBase {
    RECORD(SponsorshipListProcessResultRes, ResponseBase)
    std::vector<MonetaryInfo> WalletInfo;
    std::vector<GiftItemInfo> ObtainList;
};

// SponsorshipIngame: the room of one event, on a server of its own

struct SponsorshipIngameConnectReq : RequestBase {
    RECORD(SponsorshipIngameConnectReq, RequestBase)
    int64_t UserSeq = 0;
    LanguageType Language{};
};
struct SponsorshipIngameConnectRes : ResponseBase {
    RECORD(SponsorshipIngameConnectRes, ResponseBase)
    std::string EncryptKey; // from now on, on this socket
};

// One reward and how many of it are left, as part of SponsorChanceDetail.
struct SponsorChanceItemDetail {
    RECORD(SponsorChanceItemDetail)
    int64_t Id = 0;
    int Count = 0;
};

// The room of an event, with the rewards that are left.
struct SponsorChanceDetail {
    RECORD(SponsorChanceDetail)
    int64_t Id = 0;
    SharedDefine_SponsorChance::SponsorChanceState State{};
    // Players and observers are counted apart; the notices about entering, changing position and
    // room users carry the same pair, so both can be set from one message.
    int UserCount = 0;
    int ObserverCount = 0;
    std::vector<SponsorChanceItemDetail> Items;
};

// Asks for a place in the room: as a player, or with IsPlayer false as an observer.
struct SponsorshipIngameEnterReq : RequestBase {
    RECORD(SponsorshipIngameEnterReq, RequestBase)
    int64_t SponsorshipId = 0;
    bool IsPlayer = false;
};
// Tells two kinds of full apart: SeatsTaken, 4, concerns the players' places, and RoomFull, 5, the
// room itself.
enum class SponsorshipEnterResult : int { Success, NotFound, NotOpened, Ended, SeatsTaken, RoomFull };
struct SponsorshipIngameEnterRes : ResponseBase {
    RECORD(SponsorshipIngameEnterRes, ResponseBase)
    bool IsPlayer = false;
    int SupportCount = 0;
    SponsorChanceDetail Detail;
};

struct SponsorshipUserEnteredNtf : NtfBase {
    RECORD(SponsorshipUserEnteredNtf, NtfBase)
    int UserCount = 0;
    int ObserverCount = 0;
};

// Has no fields of its own: neither the reward nor a price can be chosen, and the answer tells
// what came of it.
struct SponsorshipSupportReq : RequestBase {
    RECORD(SponsorshipSupportReq, RequestBase)
};
// Ended is 2 here but 3 in SponsorshipEnterResult and SponsorshipSeatResult, so the codes can't be
// exchanged between them.
enum class SponsorshipSupportResult : int { Success, NotFound, Ended, NotEnoughMoney };
struct SponsorshipSupportRes : ResponseBase {
    RECORD(SponsorshipSupportRes, ResponseBase)
    int64_t SponsorChanceRewardId = 0;
    int SponsorChanceRewardCount = 0;
    bool IsGuarantee = false; // it had to come by now
    int SupportCount = 0;
    // Only the supporter's own answer has the money; SponsorshipSupportedNtf tells of the reward
    // and the nick instead.
    MonetaryInfo RefreshMonetaryInfo;
};

struct SponsorshipSupportedNtf : NtfBase {
    RECORD(SponsorshipSupportedNtf, NtfBase)
    int64_t SponsorChanceRewardId = 0;
    int SponsorChanceRewardCount = 0;
    std::string Nick;
};

// For an observer who wants to become a player. It names neither user nor room, so it makes sense
// only after entering.
struct SponsorshipMovePositionPlayerReq : RequestBase {
    RECORD(SponsorshipMovePositionPlayerReq, RequestBase)
};
// SeatsTaken is 2 here and 4 in SponsorshipEnterResult.
enum class SponsorshipSeatResult : int { Success, NotFound, SeatsTaken, Ended };
struct SponsorshipMovePositionPlayerRes : ResponseBase {
    RECORD(SponsorshipMovePositionPlayerRes, ResponseBase)
};

// Names the user by UserSeq and brings both counts, since a change of position affects the two at
// once.
struct SponsorshipPositionChangedNtf : NtfBase {
    RECORD(SponsorshipPositionChangedNtf, NtfBase)
    int64_t UserSeq = 0;
    SharedDefine_SponsorChance::SponsorChanceUserState State{};
    int UserCount = 0;
    int ObserverCount = 0;
};

struct SponsorshipEndedNtf : NtfBase {
    RECORD(SponsorshipEndedNtf, NtfBase)
    SharedDefine_SponsorChance::SponsorChanceCloseReason Reason{};
    int SpecialRewardUserCount = 0;
};

struct SponsorshipRoomUserUpdatedNtf : NtfBase {
    RECORD(SponsorshipRoomUserUpdatedNtf, NtfBase)
    int UserCount = 0;
    int ObserverCount = 0;
};

// The same three facts as in SponsorshipSupportedNtf, made a part so that one notice can hold
// several.
struct SponsorChanceRoomSupportInfo {
    RECORD(SponsorChanceRoomSupportInfo)
    int64_t RewardId = 0;
    int RewardCount = 0;
    std::string Nick;
};

struct SponsorshipRoomSupportUpdatedNtf : NtfBase {
    RECORD(SponsorshipRoomSupportUpdatedNtf, NtfBase)
    std::vector<SponsorChanceRoomSupportInfo> Infos;
};

} // namespace Messages
