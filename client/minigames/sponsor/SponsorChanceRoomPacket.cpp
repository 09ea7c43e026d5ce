/*
 * Talks to the server about the list of sponsorships and about the rewards still to be handed
 * over. Both ways of entering replace the whole list in the store, while the notices change single
 * entries of it. Rewards can arrive with the new list after a room or by a request of their own,
 * and both answers go through Collect, which updates the wallet and shows the items.
 */
#include "client/minigames/sponsor/SponsorChanceRoomPacket.h"

#include "client/items/obtain/PopObtainItem.h"
#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

using namespace Messages;
using namespace SharedDefine_SponsorChance;

static SponsorChanceNetData& Store() { return NetDataManager::SponsorChanceNetData(); }

SponsorChanceRoomPacket::SponsorChanceRoomPacket() : BasePacket(MAJOR::SponsorshipList) {
    // An answer or notice has to be named here to reach its handler, even where that handler does
    // nothing.
    Receive(&SponsorChanceRoomPacket::RecvEnter, &SponsorChanceRoomPacket::RecvEnterWithProcessResult,
            &SponsorChanceRoomPacket::RecvNTFStateUpdated, &SponsorChanceRoomPacket::RecvNTFRewardStateUpdated,
            &SponsorChanceRoomPacket::RecvNTFDataUpdated, &SponsorChanceRoomPacket::RecvLeave,
            &SponsorChanceRoomPacket::RecvProcessResult);
}

// ---- The list

PendingRequest SponsorChanceRoomPacket::RequestEnter() {
    return RequestPacket(SponsorshipListEnterReq(), {.useLoading = false});
}
void SponsorChanceRoomPacket::RecvEnter(const SponsorshipListEnterRes& data) {
    Store().InitializeSponsorList(data.SponsorChances);
}

void SponsorChanceRoomPacket::RecvNTFStateUpdated(const SponsorshipListStateUpdatedNtf& data) {
    // A notice about a sponsorship that isn't in the list is dropped.
    if (auto sponsor = Store().GetSponsorInfo(data.SponsorChanceId)) sponsor->SponsorChanceState = data.State;
}
void SponsorChanceRoomPacket::RecvNTFRewardStateUpdated(const SponsorshipListRewardStateUpdatedNtf& data) {
    if (auto sponsor = Store().GetSponsorInfo(data.SponsorChanceId))
        sponsor->SponsorChanceRewardState = data.RewardState;
}

PendingRequest SponsorChanceRoomPacket::RequestLeave() { return RequestPacket(SponsorshipListLeaveReq()); }

// ---- What has been won

static void Collect(const std::vector<MonetaryInfo>& walletInfo, const std::vector<GiftItemInfo>& obtainList) {
    // The wallet comes before the check for items, so that it is brought up to date even when
    // there is nothing to show in the popup.
    NetDataManager::PlayerData().UpdateMonetaryInfo(walletInfo);
    if (obtainList.empty()) return;
    if (auto popup = PopObtainItem::CreatePopup()) popup->Open(obtainList, PopObtainInfoType::SponsorChance);
}

PendingRequest SponsorChanceRoomPacket::RequestEnterWithProcessResult() {
    return RequestChange(SponsorshipListEnterWithProcessResultReq());
}
void SponsorChanceRoomPacket::RecvEnterWithProcessResult(const SponsorshipListEnterWithProcessResultRes& data) {
    // The list is replaced first, so it is already the new one when the popup opens.
    Store().InitializeSponsorList(data.SponsorChances);
    Collect(data.WalletInfo, data.ObtainList);
}

PendingRequest SponsorChanceRoomPacket::RequestProcessResult() {
    // The result view sends this while it is open and has to stay up, hence keepsScreens. The
    // answer leaves the list alone.
    return RequestChange(SponsorshipListProcessResultReq(), {.keepsScreens = true});
}
void SponsorChanceRoomPacket::RecvProcessResult(const SponsorshipListProcessResultRes& data) {
    Collect(data.WalletInfo, data.ObtainList);
}
