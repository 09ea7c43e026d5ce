/*
 * Draws one column of the track, either the two rewards of a level or the bonus, and answers
 * touches on the rewards. UpdateContent notes the two states, and the touch handlers later judge
 * by them. A claim goes to the scroll controller, which asks for all claimable lines of that kind,
 * not just this column's.
 */
#include "client/events/seasonpass/SeasonPassRewardScrollItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/events/seasonpass/SeasonPassNetData.h"
#include "client/events/seasonpass/SeasonPassRewardPointObject.h"
#include "client/events/seasonpass/SeasonPassRewardSlot.h"
#include "client/events/seasonpass/SeasonPassUtility.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(SeasonPassRewardScrollItem, _levelGroup, _free, _paid, _point, _bounsGroup, _bonusImage, _bonusSprites,
         _bonusSlot, _bonusText, _seasonPassRewardScrollController, OnClickFreeReward, OnClickPaidReward)

static const SeasonPassNetData& Store() { return NetDataManager::SeasonPassNetData(); }

void SeasonPassRewardScrollItem::UpdateContent(const SeasonPassRewardInfo& info) {
    _levelGroup->SetActive(!info.Bonus);
    _bounsGroup->SetActive(info.Bonus.has_value());
    // Leaves before the states are noted, so in a bonus column they are still those of the level
    // shown before.
    if (info.Bonus) return UpdateBonus(*info.Bonus);
    _freeState = info.Free.RewardState;
    _paidState = info.Paid.RewardState;
    _free->SetUI(info.Free, /*isOpen=*/true);
    // Whether the pass was bought is read at drawing time, so a purchase shows only once the cell
    // is drawn again.
    _paid->SetUI(info.Paid, Store().IsBuyPass);
    _point->SetUI(info.Level);
}

// Its count is how often it has been earned so far.
void SeasonPassRewardScrollItem::UpdateBonus(const SeasonPassRewardData& bonus) {
    const ObtainTableUtility::ItemRow row = bonus.Item.TableData();
    if (!row) return _bonusSlot->SetItemData_Empty();
    // With 30 reward levels, level 33 has earned it 3 times. Level 12 gives -18, which is shown as
    // 0 below.
    const int earned =
        Store().CurrentSeasonLevel() - SeasonPassUtility::GetSeasonRewardCount(Store().CurrentSeasonIndex);
    _bonusImage->SetSprite(_bonusSprites.at(bonus.RewardState == EventItemState::Cleared ? 1 : 0));
    _bonusSlot->SetItemData(row);
    _bonusSlot->SetObtainQtyText(row->QtyViewType, std::max(0, earned), /*periodMin=*/0);
    _bonusText->SetText(LanguageUtility::GetDescriptionFormat("seasonpass_reward_bonus_item_des", Store().LimitExp,
                                                              row->ItemName(), bonus.Item.Qty));
}

// ---- Touches. One takes everything of its row.

static void TellWhyNot(EventItemState state) {
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription(
        state == EventItemState::RewardReceived ? "seasonpass_reward_get" : "seasonpass_reward_error"));
}

void SeasonPassRewardScrollItem::OnClickFreeReward() {
    if (_freeState != EventItemState::Cleared) return TellWhyNot(_freeState);
    _seasonPassRewardScrollController->RewardFree();
}

void SeasonPassRewardScrollItem::OnClickPaidReward() {
    // Comes before the state, because a paid reward can be Cleared without the pass; the player
    // then hears about the pass.
    if (!Store().IsBuyPass)
        return SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("seasonpass_no_royal_msg"));
    if (_paidState != EventItemState::Cleared) return TellWhyNot(_paidState);
    _seasonPassRewardScrollController->RewardPaid();
}
