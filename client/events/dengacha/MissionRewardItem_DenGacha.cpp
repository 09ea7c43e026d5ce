/*
 * Shows one reward through an item slot and switches its running light.
 */
#include "client/events/dengacha/MissionRewardItem_DenGacha.h"

#include "client/items/ObtainItemInfo.h"
#include "client/items/slots/BaseItemSlotUI.h"

DESCRIBE(MissionRewardItem_DenGacha, _baseItemSlotUI, _activeAcionImg, _activeFinishImg)

void MissionRewardItem_DenGacha::SetRewardItem(const EventRewardInfo& reward) {
    _baseItemSlotUI->SetItemData(ObtainItemInfo(reward));
}
// Leaves _activeFinishImg alone, which MissionRewardUI_DenGacha switches and animates through
// ActiveFinishImg().
void MissionRewardItem_DenGacha::SetSlotActive(bool isOn) { _activeAcionImg->SetActive(isOn); }
