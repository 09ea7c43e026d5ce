/*
 * Fills the result popup of a dance against a crew and plays its own parts. SetResultUI hides the
 * defeat and sorts the rewards before the base fills the rest; the two tasks then bring in what
 * applies.
 */
#include "client/rooms/modes/legendcrew/LegendCrewResult.h"

#include "client/items/slots/ObtainItemListUI.h"
#include "client/net/NetDataManager.h"
#include "client/rooms/modes/LegendCrewNetData.h"
#include "engine/scene/RectTransform.h"

DESCRIBE(LegendCrewResult, _failAnimationGroup, _appearLiveFail, _appearSpecialRewardObject, _specialRewardSlots)

void LegendCrewResult::SetResultUI(const LegendCrewResultData& resultData) {
    _failAnimationGroup->SetActive(false);
    HidePart(_appearLiveFail);
    HidePart(_appearSpecialRewardObject);
    std::vector<ObtainItemInfo> rewards = ObtainItemInfo::ListOf(resultData.RewardList);
    // A reward without a table row is dropped before the list is tested, so a list of nothing but
    // such rewards counts as empty.
    std::erase_if(rewards, [](const ObtainItemInfo& reward) { return !reward.TableData(); });
    _specialRewardSlots->SetItemList(rewards);
    _appearSpecialRewardObject->GetObject().SetActive(!rewards.empty());
    Fill(std::make_shared<const LegendCrewResultData>(resultData));
}

Task<> LegendCrewResult::ShowDefeat() {
    if (IsWin()) co_return;
    _failAnimationGroup->SetActive(true);
    co_await ShowPart(_appearLiveFail);
}

Task<> LegendCrewResult::ShowSpecialReward() { co_await ShowPart(_appearSpecialRewardObject); }

void LegendCrewResult::ClosePopUp(bool isUnconditional) {
    // The list lives in the net data and would outlast this popup.
    NetDataManager::LegendCrewNetData().RewardList.clear();
    RidUvevResultBase::ClosePopUp(isUnconditional);
}
