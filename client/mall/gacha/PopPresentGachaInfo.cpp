/*
 * Lists what the box can give an avatar of the player's gender, and marks the selected reward on
 * its slot when Mark is called.
 */
#include "client/mall/gacha/PopPresentGachaInfo.h"

#include "client/items/slots/BaseItemSlotUI.h"
#include "client/mall/gacha/PresentGachaUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(PopPresentGachaInfo)

void PopPresentGachaInfo::Open() {
    OpenPop();
    ShowRewards(PresentGachaUtility::GetRewardList(NetDataManager::PlayerData().Gender));
}

void PopPresentGachaInfo::Mark(BaseItemSlotUI& slot, const Reward& reward) const {
    slot.SetActiveSelectIcon(IsSelected(reward));
}
