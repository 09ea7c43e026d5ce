/*
 * Runs the screen of a room. Open hands the store's room to the avatar, product, feed and
 * information views, and packet results are then routed to the views they concern. The player's
 * own win and the wins of the room come as different packets: the first updates his reward slots,
 * the second the feed and the notice of special wins. InGameData must be set before Open. BackMove
 * clears it, closes the connection and calls back to whoever opened the screen.
 */
#include "client/minigames/sponsor/room/SponsorChanceInGameUI.h"

#include "client/app/scenes/SceneBase.h"
#include "client/minigames/sponsor/SponsorChanceAvatarUI.h"
#include "client/minigames/sponsor/SponsorChanceGamePacket.h"
#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/minigames/sponsor/room/SponsorChanceInGameContextUI.h"
#include "client/minigames/sponsor/room/SponsorChanceInGameInformationUI.h"
#include "client/minigames/sponsor/room/SponsorChanceInGameProductListUI.h"
#include "client/minigames/sponsor/room/SponsorChanceObtainRewardListPopUp.h"
#include "client/minigames/sponsor/room/SponsorObtainRewardScrollItem.h"
#include "client/minigames/sponsor/room/SponsorSpecialWinUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/shop/StoreProductUtility.h"
#include "client/statusbar/StatusBarUI.h"
#include "engine/animation/Animator.h"

DESCRIBE(SponsorChanceInGameUI, _avatarUI, _enterSponsorButtonObject, _obtainSponsorButtonObject,
         _obtainSponsorButtonEffect, _obtainRewardScrollItemList, _specialWinUI, _productListUI, _contextUI,
         _informationUI, OnClickEnterSponsor, OnClickObtainSponsor, OnClickObtainRewardList)

static SponsorChanceNetData& Store() { return NetDataManager::SponsorChanceNetData(); }
static SponsorChanceGamePacket& Service() { return PacketManager::GetPacketProc<SponsorChanceGamePacket>(); }

// Chosen by whether the player has a seat, so it is asked again after packets that may change
// that.
static SponsorChanceAvatarUI::Motions Motions() {
    if (Store().InGameData->IsPlayer) return {.Idle = "Chance_Ingame_Idle", .Prefix = "Chance_Ingame_"};
    return {.Idle = "Chance_Ingame_S_Idle", .Prefix = "Chance_Ingame_S_"};
}

// ---- Coming and going

void SponsorChanceInGameUI::Open(Action<void(bool)> backMoveCallback) {
    _backMoveCallback = std::move(backMoveCallback);
    GetObject().SetActive(true);
    StatusBarUI::Instance()->SetStatusBarBackMove("Chance_navigationbar", {this, &SponsorChanceInGameUI::BackMove},
                                                  StatusBarModeType::SponsorChance);
    _avatarUI->Open(NetDataManager::PlayerData().EquipAvatar, Motions());
    _productListUI->OpenUI();
    _contextUI->OpenUI();
    _informationUI->OpenUI();
    LoadObtainRewardScrollList();
    SetUIButton();
}

void SponsorChanceInGameUI::Close() {
    // Open adds one entry to the status bar and Close takes one off. Without this check a second
    // Close would take off an entry that belongs to another screen.
    if (!IsOpen()) return;
    NetworkUtility::RemoveAndDisConnectService(NetServiceType::Sponsorship, ProtocolType::Tcp);
    _avatarUI->Close();
    GetObject().SetActive(false);
    StatusBarUI::Instance()->PopStatusBarBackMove();
}

void SponsorChanceInGameUI::BackMove() {
    // The callback comes last, when the room is cleared and the screen is hidden, so the opener
    // finds neither in its way.
    Store().InGameDataClear();
    Close();
    _backMoveCallback(/*isFirstInit=*/false);
}

// ---- A seat, and what it is good for

void SponsorChanceInGameUI::SetUIButton() {
    const bool isPlayer = Store().InGameData->IsPlayer;
    _enterSponsorButtonObject->SetActive(!isPlayer);
    _obtainSponsorButtonObject->SetActive(isPlayer);
}

// Takes the request over by value, so it lives in the coroutine until the answer is there, after
// the click handler has returned.
static Task<> TellLoss(PendingRequest request) { (co_await std::move(request)).ShowLoss(); }

void SponsorChanceInGameUI::OnClickEnterSponsor() { StartTask(TellLoss(Service().RequestMovePositionPlayer())); }

void SponsorChanceInGameUI::OnClickObtainSponsor() {
    const SponsorChanceCSVData& sponsor = Store().InGameData->TableData;
    // Nothing is sent when the price check fails.
    if (!StoreProductUtility::CheckBuyPrice(sponsor.SponsorshipType, sponsor.SponsorshipQty)) return;
    Service().RequestSupport();
    // Plays at once, without waiting for the answer. The win itself is shown when the Support
    // result reaches PacketResultCallback.
    _obtainSponsorButtonEffect->Play("Press");
}

void SponsorChanceInGameUI::OnClickObtainRewardList() {
    if (auto popup = SponsorChanceObtainRewardListPopUp::CreatePopup()) popup->Open();
}

// ---- What happens there

void SponsorChanceInGameUI::PacketResultCallback(PacketHeader header, int result) {
    // Everything below reads InGameData, which may be gone when a result comes in after BackMove.
    if (!Succeeded(result) || !Store().InGameData) return;
    if (header == SPONSORSHIP_INGAME_MINOR::Support) return ShowOwnWin();
    if (header == SPONSORSHIP_INGAME_MINOR::NTFRoomSupportUpdated) return ShowWins();
    // The remaining headers concern who is in the room and who has a seat, so the buttons, the
    // avatar's motions and the head counts are set again.
    SetUIButton();
    _avatarUI->StartAutoIdleMotionChange(Motions());
    _informationUI->RefreshUI();
}

void SponsorChanceInGameUI::OnPlayerChanged(const PlayerChanges& news) {
    if (!news.Everything) return;
    SceneBase::Current()->AllClosePopUp(); // a shop that he has opened may have sold it already
    // Works on the store, so the slots are loaded after it.
    Store().FindLostWins();
    LoadObtainRewardScrollList();
}

void SponsorChanceInGameUI::ShowOwnWin() {
    _productListUI->ShowOwnWin();
    LoadObtainRewardScrollList();
}

// Puts the newest wins into the slots, oldest of them first. With 5 wins and 3 slots, slots 0 to 2
// get wins 2 to 4 and slot 2 is marked as the newest. With fewer wins than slots the rest are
// hidden.
void SponsorChanceInGameUI::LoadObtainRewardScrollList() {
    const std::vector<SponsorshipRewardData>& wins = Store().SponsorshipRewardDataList;
    const size_t shown = std::min(wins.size(), _obtainRewardScrollItemList.size());
    for (size_t i = 0; i < _obtainRewardScrollItemList.size(); ++i) {
        _obtainRewardScrollItemList[i]->GetObject().SetActive(i < shown);
        if (i < shown)
            _obtainRewardScrollItemList[i]->SetReward(wins[wins.size() - shown + i].TableData,
                                                      /*isNewest=*/i + 1 == shown);
    }
}

void SponsorChanceInGameUI::ShowWins() {
    const size_t seen = _contextUI->ShownCount();
    _productListUI->RefreshUI();
    _contextUI->RefreshUI();
    const std::vector<RewardContextData>& feed = Store().RewardContextList;
    for (size_t i = seen; i < feed.size(); ++i) {
        const RewardContextData& line = feed[i];
        if (line.Type != RewardContextData::ContextType::Reward) continue;
        // An id without a reward in the room's group is passed over.
        const auto reward = SponsorChanceUtility::GetReward(Store().InGameData->TableData.RewardGroupId, line.RewardId);
        if (reward && reward->RewardGrade == SharedDefine_SponsorChance::SponsorChanceRewardGrade::Special)
            _specialWinUI->Show(reward, line.NickName);
    }
}
