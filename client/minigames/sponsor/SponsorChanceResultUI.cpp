/*
 * Shows how a sponsorship ended and leads the player on from there. Open fills the view from the
 * room that is still in the store and asks the server for what he has won. The confirm button and
 * the way back in the status bar both end in OnClickConfirm, which empties the store, closes the
 * view and goes to the lobby or the list, depending on why the room closed.
 */
#include "client/minigames/sponsor/SponsorChanceResultUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/minigames/sponsor/SponsorChanceRoomPacket.h"
#include "client/minigames/sponsor/SponsorChanceUI.h"
#include "client/minigames/sponsor/SponsorRewardSlot.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(SponsorChanceResultUI, _itemSlot, _celebrateDescText, _sponsorshipCloseDescText, OnClickConfirm)

using SharedDefine_SponsorChance::SponsorChanceCloseReason;

static SponsorChanceNetData& Store() { return NetDataManager::SponsorChanceNetData(); }

void SponsorChanceResultUI::Open() {
    GetObject().SetActive(true);
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("Chance_snack_msg_05"));

    // The store must still hold the room here. The reference is good until OnClickConfirm takes
    // the room out.
    const SponsorChanceInGameData& room = *Store().InGameData;
    const auto special = SponsorChanceUtility::GetSpecialReward(room.TableData.RewardGroupId);
    SponsorRewardSlot::Show(*_itemSlot, special);
    _celebrateDescText->SetText(LanguageUtility::GetDescriptionFormat(
        room.SpecialRewardUserCount > 0 ? "Chance_result_txt_01" : "sponsor_result_nobody",
        room.TableData.SponsorName(), room.SpecialRewardUserCount, SponsorRewardSlot::NameOf(special)));
    _sponsorshipCloseDescText->GetObject().SetActive(room.CloseReason != SponsorChanceCloseReason::TimeEnd);

    StatusBarUI::Instance()->SetStatusBarBackMove(
        "Chance_navigationbar", {this, &SponsorChanceResultUI::OnClickConfirm}, StatusBarModeType::SponsorChance);
    PacketManager::GetPacketProc<SponsorChanceRoomPacket>().RequestProcessResult();
}

void SponsorChanceResultUI::OnClickConfirm() {
    // Taken out before the store is cleared, since the reason for closing is still needed below. A
    // second confirmation finds no room and goes nowhere.
    const auto room = std::exchange(Store().InGameData, std::nullopt);
    Store().InGameDataClear();
    Close();
    if (!room) return;
    SponsorChanceUI& views = *GetComponentInParent<SponsorChanceUI>();
    if (room->CloseReason == SponsorChanceCloseReason::TimeEnd) return views.LeaveToLobby();
    views.InitializeUI(/*isFirstInit=*/false);
}

void SponsorChanceResultUI::Close() {
    // Each Open puts one entry on the status bar. Closing a view that isn't open must not pop an
    // entry that belongs to somebody else.
    if (!IsOpen()) return;
    GetObject().SetActive(false);
    StatusBarUI::Instance()->PopStatusBarBackMove();
}
