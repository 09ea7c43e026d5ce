/*
 * Opens the reward track for the running season and offers the pass for sale. SetData loads
 * everything when the tab opens, while RefreshScroll only rebuilds the columns after a claim.
 */
#include "client/events/seasonpass/SeasonPassRewardTab.h"

#include "client/app/language/LanguageUtility.h"
#include "client/events/seasonpass/PopSeasonPassBuy.h"
#include "client/events/seasonpass/SeasonPassRewardScrollController.h"
#include "client/events/seasonpass/SeasonPassUtility.h"
#include "client/net/NetDataManager.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(SeasonPassRewardTab, _seasonPassRewardScrollController, _buyButton, _buyText, OnClickPassBuy)

static const SeasonPassNetData& Store() { return NetDataManager::SeasonPassNetData(); }

void SeasonPassRewardTab::SetData() {
    // Without a table row for the season the tab keeps what it showed before.
    if (!SeasonPassUtility::GetSeasonPassData(Store().CurrentSeasonIndex)) return;
    ShowTitle("seasonpass_reward_title");
    ShowProgress();
    ShowRemainTime("seasonpass_reward_time");
    _seasonPassRewardScrollController->LoadData(Store().CurrentSeasonIndex);
    _buyButton->SetInteractable(!Store().IsBuyPass);
    _buyText->SetText(LanguageUtility::GetDescription(Store().IsBuyPass ? "seasonpass_royalpass_complete"
                                                                        : "seasonpass_royalpass_pay_"));
}

// LoadData would scroll back to the player's level and run the rail again, so a claim uses
// Refresh.
void SeasonPassRewardTab::RefreshScroll() { _seasonPassRewardScrollController->Refresh(); }

void SeasonPassRewardTab::OnClickPassBuy() {
    // The popup is opened only if it could be created.
    if (Ref<PopSeasonPassBuy> popup = PopSeasonPassBuy::CreatePop()) popup->OpenPop(Store().CurrentSeasonIndex);
}
