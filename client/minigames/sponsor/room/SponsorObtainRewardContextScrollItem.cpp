/*
 * Shows one feed entry as either a win or a remark. SetData switches between the two layouts,
 * fills the chosen one and then starts the arrival animation. The items are reused as the feed
 * moves on, so each call sets the layout, the height and the animation anew.
 */
#include "client/minigames/sponsor/room/SponsorObtainRewardContextScrollItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/minigames/sponsor/SponsorRewardSlot.h"
#include "client/net/NetDataManager.h"
#include "engine/animation/Animator.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(SponsorObtainRewardContextScrollItem, _rewardTypeObject, _textTypeObject, _itemSlot, _itemDescText, _descText,
         _normalBGObject, _specialBGObject, _arrival)

static std::string_view RemarkKey(RewardContextData::ContextType type) {
    using enum RewardContextData::ContextType;
    switch (type) {
    case Text_RemainPercent_50_Over_3: return "Chance_reward_get_info_txt_01";
    case Text_RemainPercent_50_Over_10: return "Chance_reward_get_info_txt_02";
    case Text_RemainPercent_50_Under: return "Chance_reward_get_info_txt_03";
    case Text_RemainPercent_20_Under: return "Chance_reward_get_info_txt_04";
    case Text_RemainPercent_10_Under_10: return "Chance_reward_get_info_txt_05";
    case Text_RemainPercent_10_Under_5: return "Chance_reward_get_info_txt_06";
    default: return "";
    }
}

void SponsorObtainRewardContextScrollItem::SetData(const RewardContextData& context, bool isNew) {
    const bool isWin = context.Type == RewardContextData::ContextType::Reward;
    _rewardTypeObject->SetActive(isWin);
    _textTypeObject->SetActive(!isWin);
    if (isWin)
        ShowWin(context);
    else
        ShowRemark(RemarkKey(context.Type));
    // An item that showed a new line before may now hold an older one, so "Rest" has to be played
    // as well.
    _arrival->Play(isNew ? "Arrive" : "Rest");
}

void SponsorObtainRewardContextScrollItem::ShowWin(const RewardContextData& win) {
    using SharedDefine_SponsorChance::SponsorChanceRewardGrade;
    // The feed view measures the item right after SetData to know how far to slide, so the height
    // must be set in here. A new win and a new remark together give 98 + 28 = 126.
    constexpr float Height = 98;
    GetRect().SetHeight(Height);
    const auto& room = NetDataManager::SponsorChanceNetData().InGameData;
    // Without a room the lookup uses group 0. The reward may be null, in which case the text gets
    // a quantity of 0 and the normal background shows.
    const auto reward = SponsorChanceUtility::GetReward(room ? room->TableData.RewardGroupId : 0, win.RewardId);
    SponsorRewardSlot::Show(*_itemSlot, reward);
    // The quantity is part of the sentence below, so the slot's own label is blanked.
    _itemSlot->SetObtainQtyText_Custom("");
    _itemDescText->SetText(LanguageUtility::GetDescriptionFormat(
        "Chance_reward_get_info", win.NickName, SponsorRewardSlot::NameOf(reward), reward ? reward->RewardQty : 0));
    const bool isSpecial = reward && reward->RewardGrade == SponsorChanceRewardGrade::Special;
    _normalBGObject->SetActive(!isSpecial);
    _specialBGObject->SetActive(isSpecial);
}

void SponsorObtainRewardContextScrollItem::ShowRemark(std::string_view key) {
    constexpr float Height = 28;
    GetRect().SetHeight(Height);
    _descText->SetText(LanguageUtility::GetDescription(key));
}
