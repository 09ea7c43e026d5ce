/*
 * Carries the talk with the server of a sponsorship room: it sends the player's requests, and
 * writes replies and notices into the sponsorship store. A successful RecvEnter creates the room
 * there as InGameData, and the handlers that change the room check for it first. Feed lines,
 * rewards and money are kept outside the room and are updated without that check.
 */
#include "client/minigames/sponsor/SponsorChanceGamePacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/SnackMessageUtility.h"

using namespace Messages;
using namespace SharedDefine_SponsorChance;

static SponsorChanceNetData& Store() { return NetDataManager::SponsorChanceNetData(); }
static void SetCount(int userCount, int observerCount) {
    // A notice can come while there is no room; its counts are then dropped.
    if (auto& room = Store().InGameData) room->SetCount(userCount, observerCount);
}

SponsorChanceGamePacket::SponsorChanceGamePacket() : BasePacket(MAJOR::SponsorshipIngame) {
    // Handlers for entering, supporting and taking a seat get a result before the data, the others
    // the data alone.
    Receive(&SponsorChanceGamePacket::RecvConnect, &SponsorChanceGamePacket::RecvEnter,
            &SponsorChanceGamePacket::RecvNTFUserEntered, &SponsorChanceGamePacket::RecvSupport,
            &SponsorChanceGamePacket::RecvMovePositionPlayer, &SponsorChanceGamePacket::RecvNTFPositionChanged,
            &SponsorChanceGamePacket::RecvNTFEnded, &SponsorChanceGamePacket::RecvNTFRoomUserUpdated,
            &SponsorChanceGamePacket::RecvNTFRoomSupportUpdated);
}

// ---- Coming in

PendingRequest SponsorChanceGamePacket::RequestConnect(int64_t userSeq, LanguageType languageType) {
    return RequestPacket(SponsorshipIngameConnectReq{.UserSeq = userSeq, .Language = languageType});
}
void SponsorChanceGamePacket::RecvConnect(const SponsorshipIngameConnectRes& data) {
    // The key arrives with the reply to the connect request and is set for the Sponsorship
    // service.
    NetworkUtility::SetEncryptKey(NetServiceType::Sponsorship, data.EncryptKey);
}

PendingRequest SponsorChanceGamePacket::RequestEnter(int64_t sponsorshipId, bool isPlayer) {
    return RequestPacket(SponsorshipIngameEnterReq{.SponsorshipId = sponsorshipId, .IsPlayer = isPlayer});
}
void SponsorChanceGamePacket::RecvEnter(SponsorshipEnterResult result, const SponsorshipIngameEnterRes& data) {
    using enum SponsorshipEnterResult;
    // Neither a message nor a room follows here, so InGameData stays as it was.
    if (result == SeatsTaken) return; // the list offers to look on
    if (result != Success)
        return NetworkUtility::ShowRefusal(SPONSORSHIP_INGAME_MINOR::Enter, result,
                                           {{NotFound, "Chance_error_msg_02"},
                                            {NotOpened, "Chance_error_msg_05"},
                                            {Ended, "Chance_error_msg_06"},
                                            {RoomFull, "Chance_error_msg_07"}});
    // Replaces any earlier room whole, so its counts and close reason don't linger. Whether he
    // plays or looks on is taken from the reply, not from what was requested.
    Store().InGameData.emplace(data.IsPlayer, data.SupportCount, data.Detail);
}

// ---- Who is there

void SponsorChanceGamePacket::RecvNTFUserEntered(const SponsorshipUserEnteredNtf& data) {
    SetCount(data.UserCount, data.ObserverCount);
}
void SponsorChanceGamePacket::RecvNTFRoomUserUpdated(const SponsorshipRoomUserUpdatedNtf& data) {
    SetCount(data.UserCount, data.ObserverCount);
}

PendingRequest SponsorChanceGamePacket::RequestMovePositionPlayer() {
    return RequestPacket(SponsorshipMovePositionPlayerReq());
}
void SponsorChanceGamePacket::RecvMovePositionPlayer(SponsorshipSeatResult result,
                                                     const SponsorshipMovePositionPlayerRes&) {
    using enum SponsorshipSeatResult;
    // A refusal leaves IsPlayer as it was; each of the listed results has its own text.
    if (result != Success)
        return NetworkUtility::ShowRefusal(
            SPONSORSHIP_INGAME_MINOR::MovePositionPlayer, result,
            {{NotFound, "Chance_error_msg_02"}, {SeatsTaken, "Chance_error_msg_01"}, {Ended, "Chance_error_msg_03"}});
    // Only the role changes here. The reply's data isn't used, and the head counts come with the
    // notices.
    if (auto& room = Store().InGameData) room->IsPlayer = true;
}

void SponsorChanceGamePacket::RecvNTFPositionChanged(const SponsorshipPositionChangedNtf& data) {
    auto& room = Store().InGameData;
    if (!room) return;
    // The counts concern everybody in the room, so they are taken before asking whose move it was.
    room->SetCount(data.UserCount, data.ObserverCount);
    // From here on it is about the player himself; somebody else's move must not change his role.
    if (data.UserSeq != NetDataManager::PlayerData().UserSeq) return;
    const SponsorChanceUserState state = data.State;
    // None says nothing about the role and keeps the old one, Player sets it to true, and any
    // other state to false.
    if (state != SponsorChanceUserState::None) room->IsPlayer = state == SponsorChanceUserState::Player;
    // Told only when he is now looking on; a move to a player's seat brings no message.
    if (state == SponsorChanceUserState::Observer)
        SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("Chance_snack_msg_03"));
}

// ---- What is won

PendingRequest SponsorChanceGamePacket::RequestSupport() { return RequestChange(SponsorshipSupportReq()); }
void SponsorChanceGamePacket::RecvSupport(SponsorshipSupportResult result, const SponsorshipSupportRes& data) {
    using enum SponsorshipSupportResult;
    // A refusal returns before the updates below, so neither rewards nor money change.
    if (result != Success)
        return NetworkUtility::ShowRefusal(SPONSORSHIP_INGAME_MINOR::Support, result,
                                           {{NotFound, "Chance_error_msg_02"},
                                            {Ended, "Chance_error_msg_03"},
                                            {NotEnoughMoney, "Chance_error_msg_04"}});
    // Done without asking for a room, because the store takes the reply itself.
    Store().UpdateSponsorshipReward(data);
    // He has paid, whatever became of the room.
    NetDataManager::PlayerData().UpdateMonetaryInfo(data.RefreshMonetaryInfo);
}

void SponsorChanceGamePacket::RecvNTFRoomSupportUpdated(const SponsorshipRoomSupportUpdatedNtf& data) {
    for (const SponsorChanceRoomSupportInfo& win : data.Infos) {
        Store().AddRewardContext({.Type = RewardContextData::ContextType::Reward,
                                  .RewardId = win.RewardId,
                                  .Count = win.RewardCount,
                                  .NickName = win.Nick});
        // Runs after each win and not once at the end: a notice with three wins adds three lines
        // and calls it three times, each time with that win as the newest line.
        Store().CalcObtainContext();
    }
}

void SponsorChanceGamePacket::RecvNTFEnded(const SponsorshipEndedNtf& data) {
    auto& room = Store().InGameData;
    if (!room) return;
    // Only notes why the room closed and how many won the special reward. The room itself stays in
    // the store, so both can still be read afterwards.
    room->CloseReason = data.Reason;
    room->SpecialRewardUserCount = data.SpecialRewardUserCount;
}
