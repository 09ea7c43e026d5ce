/*
 * Shows the support gauge, the normal rewards with their stock, and the special reward. The gauge
 * and the normal list are rebuilt from the store on each call, while the special list is loaded
 * once by OpenUI and afterwards refreshed in place. ShowOwnWin also hands the won reward's id to
 * both lists so that the matching one can play its effect.
 */
#include "client/minigames/sponsor/room/SponsorChanceInGameProductListUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/minigames/sponsor/room/SponsorNormalProductScrollController.h"
#include "client/minigames/sponsor/room/SponsorSpecialProductScrollController.h"
#include "client/net/NetDataManager.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(SponsorChanceInGameProductListUI, _specialProductScrollController, _normalProductScrollController, _gauge,
         _gaugeDescText)

static SponsorChanceNetData& Store() { return NetDataManager::SponsorChanceNetData(); }

void SponsorChanceInGameProductListUI::OpenUI() {
    SetUIGauge();
    SetUINormalProductScroll(/*justWon=*/0);
    _specialProductScrollController->LoadUnits();
}

void SponsorChanceInGameProductListUI::RefreshUI() {
    SetUIGauge();
    SetUINormalProductScroll(/*justWon=*/0);
    _specialProductScrollController->RefreshUnits();
}

void SponsorChanceInGameProductListUI::ShowOwnWin() {
    SetUIGauge();
    // The newest win stands last in the store's list, so the win has to be stored before this
    // runs; the list must not be empty here.
    const int64_t won = Store().SponsorshipRewardDataList.back().RewardId;
    SetUINormalProductScroll(won);
    _specialProductScrollController->CheckSpecialRewardDirection(won);
}

void SponsorChanceInGameProductListUI::SetUIGauge() {
    // A count of 30 fills the gauge to 0.3 and puts 70 into the text.
    constexpr int Full = 100;
    const int count = Store().InGameData->SupportCount;
    _gauge->SetValue(static_cast<float>(count) / Full);
    _gaugeDescText->SetText(LanguageUtility::GetDescriptionFormat("Chance_reward_guage_text", Full - count));
}

// The row whose index equals justWon is marked as the player's win. Callers without a win pass 0,
// which relies on no reward having that index.
void SponsorChanceInGameProductListUI::SetUINormalProductScroll(int64_t justWon) {
    const SponsorChanceInGameData& room = *Store().InGameData;
    std::vector<NormalProductInfo> rewards;
    for (const auto& row : SponsorChanceUtility::GetNormalRewardList(room.TableData.RewardGroupId))
        rewards.push_back({row, room.GetRewardCount(row->Index), row->Index == justWon});
    _normalProductScrollController->LoadItems(rewards);
}
