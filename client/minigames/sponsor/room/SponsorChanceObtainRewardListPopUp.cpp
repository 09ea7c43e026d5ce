/*
 * Gathers the distinct rewards among the player's wins and paints one slot for each, or shows the
 * empty notice when there are none.
 */
#include "client/minigames/sponsor/room/SponsorChanceObtainRewardListPopUp.h"

#include "client/items/slots/ObtainItemListUI.h"
#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/minigames/sponsor/SponsorRewardSlot.h"
#include "client/net/NetDataManager.h"

DESCRIBE(SponsorChanceObtainRewardListPopUp, _rewards, _emptyObject, OnClickClose)

void SponsorChanceObtainRewardListPopUp::Open() {
    OpenPop();
    std::vector<SponsorChanceUtility::RewardRow> rewards; // in the order in which they were won first
    // Wins without a table row are left out. Wins of A, B and A again give A, B.
    for (const SponsorshipRewardData& win : NetDataManager::SponsorChanceNetData().SponsorshipRewardDataList)
        if (win.TableData && !std::ranges::count(rewards, win.TableData)) rewards.push_back(win.TableData);
    _emptyObject->SetActive(rewards.empty());
    // Blank entries make the list create one slot per reward; the loop then paints them.
    _rewards->SetItemList(std::vector<ObtainItemInfo>(rewards.size()));
    for (size_t i = 0; i < rewards.size(); ++i) SponsorRewardSlot::Show(*_rewards->Slots()[i], rewards[i]);
}
