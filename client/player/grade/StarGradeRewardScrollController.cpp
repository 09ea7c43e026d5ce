#include "client/player/grade/StarGradeRewardScrollController.h"

#include "client/items/slots/BaseItemSlotUI.h"

DESCRIBE(StarGradeRewardScrollController)
DESCRIBE(StarGradeRewardScrollItem)
DESCRIBE(StarGradeRewardScrollItemUI, _itemSlot)

void StarGradeRewardScrollItemUI::UpdateContent(const ObtainItemInfo& reward) {
    _itemSlot->SetItemData(reward);
    const ObtainTableUtility::ItemRow row = reward.TableData();
    bool isForGood = row && row->QtyViewType == ItemQtyViewType::Period && reward.IsInfinity();
    if (isForGood) _itemSlot->SetObtainQtyText_Custom(""); // there is no room for the word
}
