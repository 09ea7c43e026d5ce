/*
 * Draws one row of the sponsorship list and keeps it in step with the clock. UpdateContent stops
 * what ran on the info labels and hands over to the waiting, open or ended display. The first two
 * start a countdown whose end calls RefreshContent, which runs UpdateContent again on the same
 * record; the ended one asks the room to renew its list instead. A tap on the button passes the
 * sponsorship's TableIndex to the room.
 */
#include "client/minigames/sponsor/waitroom/SponsorScrollItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/MonetaryUtility.h"
#include "client/minigames/sponsor/SponsorInfoData.h"
#include "client/minigames/sponsor/SponsorRewardSlot.h"
#include "client/minigames/sponsor/waitroom/SponsorChanceWaitRoomUI.h"
#include "client/net/NetDataManager.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(SponsorScrollItem, _sponsorNameText, _itemSlot, _requireGoodsText, _infoText1, _infoText2, _sufficientColor,
         _inSufficientColor, _waitColor, _sponsorButton, _sponsorButtonText, OnClickEnterSponsor)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;
using SharedDefine_SponsorChance::SponsorChanceRewardState;

void SponsorScrollItem::UpdateContent(const std::shared_ptr<SponsorInfoData>& sponsor) {
    _currItemData = sponsor;
    // Without table data a default row stands in, so that the code below needs no null check.
    const SponsorChanceCSVData row = sponsor->TableData ? *sponsor->TableData : SponsorChanceCSVData();
    _sponsorNameText->SetText(row.SponsorName());
    SponsorRewardSlot::Show(*_itemSlot, SponsorChanceUtility::GetSpecialReward(row.RewardGroupId));
    _requireGoodsText->SetText(GetDescription("Chance_info_money") + " " +
                               MonetaryUtility::GetLanguage(row.SponsorshipType));

    using enum SharedDefine_SponsorChance::SponsorChanceState;
    // Has to come before the switch: a finished countdown leads back here with the same record,
    // and nothing else in this class would move its state on.
    sponsor->CheckTime();
    // Either label may still carry a countdown from the former display, which would write over
    // texts such as the reward state that ShowOpen puts where ShowWaiting had its countdown.
    Countdown::Stop(*_infoText1);
    Countdown::Stop(*_infoText2);
    switch (sponsor->SponsorChanceState) {
    case Wait: return ShowWaiting(row);
    case Open: return ShowOpen();
    default: return ShowEnded();
    }
}

static std::string WaitText(TimeSpan left) {
    return GetDescriptionFormat("Chance_info_remaining_time_03", left.Minutes(), left.Seconds());
}
static std::string RemainText(TimeSpan left) {
    // 59 min 30 s gives 59 and 30 in the text without hours; 1 h 0 min 5 s gives 1, 0 and 5 in the
    // other.
    if (left.TotalHours() < 1)
        return GetDescriptionFormat("Chance_info_remaining_time_01", left.Minutes(), left.Seconds());
    return GetDescriptionFormat("Chance_info_remaining_time_02", left.Hours(), left.Minutes(), left.Seconds());
}

void SponsorScrollItem::ShowWaiting(const SponsorChanceCSVData& row) {
    _infoText1->SetText(Format("{0} : {1:n0}", GetDescription("Chance_info_reward_stock"),
                               SponsorChanceUtility::GetRewardTotalCount(row.RewardGroupId)));
    // ShowRewardState may have left another colour on this label.
    _infoText2->SetColor(_waitColor);
    Countdown::Show(
        *_infoText2,
        {.end = _currItemData->StartTime, .format = &WaitText, .onEnd = {this, &SponsorScrollItem::RefreshContent}});
    ShowButton("Chance_btn_standby", /*canEnter=*/false);
}

void SponsorScrollItem::ShowOpen() {
    Countdown::Show(
        *_infoText1,
        {.end = _currItemData->EndTime, .format = &RemainText, .onEnd = {this, &SponsorScrollItem::RefreshContent}});
    switch (_currItemData->SponsorChanceRewardState) {
    case SponsorChanceRewardState::Insufficient: ShowRewardState("Chance_reward_lack", _inSufficientColor); break;
    case SponsorChanceRewardState::Sufficient: ShowRewardState("Chance_reward_abundant", _sufficientColor); break;
    // Clears what a former display has left in the label.
    default: _infoText2->SetText(""); break;
    }
    ShowButton("Chance_btn_start", /*canEnter=*/true);
}

static std::string OverText(TimeSpan) { return "00:00:00"; }

// Only the servers know when it opens again. They tell it as soon as its time is over.
void SponsorScrollItem::ShowEnded() {
    _infoText1->SetText(OverText({}));
    // The end lies at least a second ahead of the servers' clock, even for a row that ended long
    // ago. With an EndTime of 12:00:00, a server time of 11:59:58 gives 12:00:01, and one of
    // 12:00:05 gives 12:00:06.
    Countdown::Show(*_infoText1, {.end = std::max(_currItemData->EndTime, NetDataManager::ServerTime()).AddSeconds(1),
                                  .format = &OverText,
                                  .onEnd = {&*GetComponentInParent<SponsorChanceWaitRoomUI>(),
                                            &SponsorChanceWaitRoomUI::RenewList}});
    // Shown whatever reward state the record still holds.
    ShowRewardState("Chance_reward_lack", _inSufficientColor);
    ShowButton("Chance_btn_end", /*canEnter=*/false);
}

void SponsorScrollItem::ShowRewardState(std::string_view key, Color color) {
    _infoText2->SetText(GetDescription(key));
    _infoText2->SetColor(color);
}

void SponsorScrollItem::ShowButton(std::string_view key, bool canEnter) {
    _sponsorButton->SetInteractable(canEnter);
    _sponsorButtonText->SetText(GetDescription(key));
}

void SponsorScrollItem::OnClickEnterSponsor() {
    GetComponentInParent<SponsorChanceWaitRoomUI>()->OnConnectSponsor(_currItemData->TableIndex);
}
