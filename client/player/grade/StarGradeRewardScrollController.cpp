/*
 * Lays out the reward cells of a grade card, centring a short row and dropping the quantity text
 * of period items that never run out.
 */
#include "client/player/grade/StarGradeRewardScrollController.h"

#include "client/items/slots/BaseItemSlotUI.h"

DESCRIBE(StarGradeRewardScrollController)
DESCRIBE(StarGradeRewardScrollItem, _group)
DESCRIBE(StarGradeRewardScrollItemUI, _itemSlot)

void StarGradeRewardScrollItem::UpdateContent(const std::vector<ObtainItemInfo>& rewards) {
    TableViewRow<ObtainItemInfo>::UpdateContent(rewards);
    // Half of the unused width: three rewards in four columns give 0.125. Both anchors move by it,
    // so the group keeps its width.
    const float margin = (1 - static_cast<float>(rewards.size()) / static_cast<float>(ColumnCount())) / 2;
    _group->SetAnchorMin({margin, 0});
    _group->SetAnchorMax({1 + margin, 1});
}

void StarGradeRewardScrollItemUI::UpdateContent(const ObtainItemInfo& reward) {
    _itemSlot->SetItemData(reward);
    const ObtainTableUtility::ItemRow row = reward.TableData();
    bool isForGood = row && row->QtyViewType == ItemQtyViewType::Period && reward.IsInfinity();
    if (isForGood) _itemSlot->SetObtainQtyText_Custom(""); // there is no room for the word
}
