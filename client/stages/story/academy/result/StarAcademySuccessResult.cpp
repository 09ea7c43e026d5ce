/*
 * Shows a won round on the shared result screen and adds the reward of its first clear. The base
 * Show has to run first, because it looks up the round that the reward is read from.
 */
#include "client/stages/story/academy/result/StarAcademySuccessResult.h"

#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/stages/story/academy/StarAcademyNetData.h"

DESCRIBE(StarAcademySuccessResult, _rewardSlot, _emptyRewardTextObject)

Ref<StarAcademySuccessResult> StarAcademySuccessResult::CreatePopup() {
    return CreateFrom<StarAcademySuccessResult>("Popup/InGameResult/Pop_StarAcademySuccessResultUI");
}

void StarAcademySuccessResult::Show(GameCategory gameCategory, const Messages::Judgements& judgements) {
    StarAcademyResultUI::Show(gameCategory, judgements, /*isSuccess=*/true);
    const auto& result = NetDataManager::StarAcademyNetData().StarAcademyResultData;
    // A repeated win, a missing round row and a missing result all count as no reward. This also
    // guards the reads of Round() below.
    const bool hasReward = Round() && result && result->IsFirstClear;
    _rewardSlot->GetObject().SetActive(hasReward);
    _emptyRewardTextObject->SetActive(!hasReward);
    if (hasReward)
        _rewardSlot->SetItemData(
            ObtainItemInfo(Round()->FirstClearRewardType, Round()->FirstClearRewardId, Round()->FirstClearRewardQty));
}
