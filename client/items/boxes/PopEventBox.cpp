/*
 * Lists what a box holds for this player: the Normal rewards that fit his gender go to the
 * inherited ShowRewards.
 */
#include "client/items/boxes/PopEventBox.h"

#include "client/items/boxes/EventBoxUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(PopEventBox, _desText)

void PopEventBox::ShowBox(const ItemEventBoxCSVData& box) {
    ShowRewards(EventBoxUtility::GetItemEventBoxRewardGroup(box, NetDataManager::PlayerData().Gender,
                                                            ItemEventBoxRewardType::Normal));
}
