/*
 * Draws one stage of an episode and answers touches on it. UpdateContent takes the stage's id,
 * looks up its row and the player's progress, and sets the texts, lock, stars and reward from
 * them. Touches go to the list controller above the cell, which selects the stage or claims its
 * reward. The cell therefore has to sit below such a controller.
 */
#include "client/stages/story/episode/LordOfStarStageInfoScrollItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/story/episode/LordOfStarStageInfoSrcollController.h"
#include "client/stages/story/episode/LordOfStarUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/render/Sprite.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

using namespace LordOfStarDataExtensions;

DESCRIBE(LordOfStarStageInfoScrollItem, _canvasGroup, _bgImage, _selectSprite, _normalSprite, _stageNumberText,
         _stageNameText, _stars, _rewardItemSlot, _lockImage, OnClickStage)

static LordOfStarStageRewardState StateOf(int stageId) {
    return GetStageState(NetDataManager::PlayerData().LordOfStarData, stageId);
}

void LordOfStarStageInfoScrollItem::UpdateContent(int stageId) {
    constexpr float LockedAlpha = 0.3f;
    TableRow<LordOfStarCSVData> stage = LordOfStarUtility::GetStageInfo(stageId);
    _stageId = stageId;
    // An id without a row leaves the cell's texts, lock and stars as they were.
    if (!stage) return;
    // Stage 3 is written as 03.
    _stageNumberText->SetText(
        LanguageUtility::GetDescriptionFormat("lordofstar_stage_num", Format("{0:00}", stage->Stage)));
    _stageNameText->SetText(LordOfStarUtility::GetStageName(stageId));
    _isLock = !LordOfStarUtility::IsStageOpen(stageId);
    _lockImage->SetActive(_isLock);
    _canvasGroup->SetAlpha(_isLock ? LockedAlpha : 1);
    const LordOfStarStageRewardState state = StateOf(stageId);
    // With two stars won, the objects 0 and 1 are on and the rest are off. The explicit off
    // matters because a cell can be given another stage later.
    for (int i = 0; i < std::ssize(_stars); ++i) _stars[i]->SetActive(i < GetStarCount(state));
    ShowReward(*stage, state);
}

void LordOfStarStageInfoScrollItem::ShowReward(const LordOfStarCSVData& stage, LordOfStarStageRewardState state) {
    using enum LordOfStarRewardItemSlot::State;
    _rewardItemSlot.Show({stage.FirstClearRewardType, stage.RewardId, stage.Qty, stage.RewardPeriod},
                         IsRewardWaiting(state) ? Waiting
                         : IsClear(state)       ? Received
                                                : Locked,
                         {this, &LordOfStarStageInfoScrollItem::OnClickStageReward});
}

void LordOfStarStageInfoScrollItem::SelectContent(int stageId) {
    // The id of the selected stage is compared with the cell's own, so the same call marks one
    // cell and unmarks another.
    _bgImage->SetSprite(stageId == _stageId ? _selectSprite : _normalSprite);
}

void LordOfStarStageInfoScrollItem::OnClickStage() {
    // A locked stage ignores the touch, so it cannot become the selected one this way.
    if (!_isLock) GetComponentInParent<LordOfStarStageInfoSrcollController>()->SelectStageItem(_stageId);
}

void LordOfStarStageInfoScrollItem::OnClickStageReward() {
    // The state is looked up again at the touch instead of being remembered from the last drawing.
    // A waiting reward is claimed; otherwise a message tells whether it was already received or
    // the stage is not yet cleared.
    const LordOfStarStageRewardState state = StateOf(_stageId);
    if (IsRewardWaiting(state))
        return GetComponentInParent<LordOfStarStageInfoSrcollController>()->GetStageReward(_stageId);
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription(
        IsClear(state) ? "lordofstar_stage_reward_get" : "lordofstar_stage_reward_error"));
}
