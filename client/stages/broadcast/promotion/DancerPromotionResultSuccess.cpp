/*
 * Fills and plays the result popup for a cleared promotion stage. Show sets the judgement counts
 * and the reward slot before Begin, and Reveal waits briefly and then counts the judgements up.
 * Leaving goes through the same scene change as the popup for a failed stage.
 */
#include "client/stages/broadcast/promotion/DancerPromotionResultSuccess.h"

#include "client/items/slots/BaseItemSlotUI.h"
#include "client/stages/JudgementCountsUI.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionUtility.h"
#include "protocol/PveIngame.h"

DESCRIBE(DancerPromotionResultSuccess, _judgements, _baseItemSlotUI, _scoreApearDelay)

Ref<DancerPromotionResultSuccess> DancerPromotionResultSuccess::CreatePopup() {
    return CreateFrom<DancerPromotionResultSuccess>("Popup/InGameResult/Pop_DancerGradePromotionResultSuccessUI");
}

void DancerPromotionResultSuccess::Show(GameCategory gameCategory,
                                        const Messages::PveIngameDancerPromotionResultRes& result) {
    _judgements->Initialize(gameCategory, result.JudgementData);
    const auto& rewards = result.ResultData.ObtainList;
    // The popup has a single slot, so just the first reward is shown. The check is needed because
    // front() on an empty list is undefined; without rewards the slot stays as it was.
    if (!rewards.empty()) _baseItemSlotUI->SetItemData(ObtainItemInfo(rewards.front()), /*useOptionIconBtn=*/true);
    Begin(/*isSuccess=*/true);
}

Task<> DancerPromotionResultSuccess::Reveal() {
    co_await Wait::Seconds(_scoreApearDelay);
    co_await _judgements->Count();
}

void DancerPromotionResultSuccess::LeaveStage() { DancerGradePromotionUtility::MoveDancerGradePromotionScene(); }
