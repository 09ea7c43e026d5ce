#include "client/player/grade/StarGradeRewardScrollController.h"

#include "client/items/slots/BaseItemSlotUI.h"

DESCRIBE(StarGradeRewardScrollController)
DESCRIBE(StarGradeRewardScrollItem)
DESCRIBE(StarGradeRewardScrollItemUI, _itemSlot)

void StarGradeRewardScrollItemUI::UpdateContent(const ObtainItemInfo& reward) { _itemSlot->SetItemData(reward); }
