/*
 * Turns the reward rows of a daily package into list entries, each with a state that says whether
 * its reward is collected, ready or out of reach. LoadDays works out the states from the player's
 * record, ShowToday scrolls by them, and the items draw them and send the request for a reward.
 */
#include "client/shop/packages/DailyStore_ScrollController.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/shop/PurchasePacket.h"
#include "client/shop/StoreProductUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(DailyStore_ScrollController)
DESCRIBE(DailyStore_ScrollItem, _rewardNameText, _rewardEdge, _rewardCompleteObject, _baseItemSlot, _rewardButton,
         OnClickReward)

using State = DailyItemData::State;

void DailyStore_ScrollController::LoadDays(const StorePackageDailyCSVData& package,
                                           const Messages::StoreDailyPackageInfo* dailyInfo) {
    std::vector<DailyItemData> days;
    // The size of the list before the push serves as the index of the row, counted from 0.
    for (const auto& row :
         StoreProductUtility::GetStorePackageDailyRewardGroup(package.StoreProduct_PackageRewardGroupId))
        days.push_back({package.Index, row, CalcState(static_cast<int>(days.size()), row->ObtainOrder, dailyInfo)});
    LoadData(std::move(days));
}

// The first day needs no waiting.
State DailyStore_ScrollController::CalcState(int index, int obtainOrder,
                                             const Messages::StoreDailyPackageInfo* dailyInfo) {
    if (!dailyInfo) return State::ObtainImpossible;
    // Nothing collected yet: the first row is ready whatever NextRewardTime says, and the others
    // wait.
    if (dailyInfo->Days == 0) return index == 0 ? State::ObtainPossible : State::ObtainImpossible;
    if (dailyInfo->Days >= obtainOrder) return State::ObtainComplete;
    // With Days at 2, the rows of order 1 and 2 are complete. Order 3 is ready once the server's
    // time has passed NextRewardTime, and until then it is out of reach like order 4 and later.
    const bool isDue = DateTime(dailyInfo->NextRewardTime) < NetDataManager::ServerTime();
    return isDue && obtainOrder == dailyInfo->Days + 1 ? State::ObtainPossible : State::ObtainImpossible;
}

void DailyStore_ScrollController::ShowToday() {
    auto today = std::ranges::find(_tableData, State::ObtainPossible, &DailyItemData::RewardState);
    if (today == _tableData.end()) {
        // No reward is ready, so go to the last collected day, or to the start if there is none.
        auto last = std::ranges::find(_tableData.rbegin(), _tableData.rend(), State::ObtainComplete,
                                      &DailyItemData::RewardState);
        if (last == _tableData.rend()) return ResetScrollPosition();
        // base() points one past the element found. If entries 0 and 1 are complete, it gives 2,
        // and the day wanted is 1.
        today = last.base() - 1;
    }
    SortingCellAtIndex(SortingCellType::Start, static_cast<int>(today - _tableData.begin()));
}

void DailyStore_ScrollItem::UpdateContent(const DailyItemData& day) {
    // Kept for OnClickReward, as the request needs the package and not the row of the day.
    _packageIndex = day.Index;
    const auto& reward = day.RewardTableData;
    _rewardNameText->SetText(LanguageUtility::GetDescriptionFormat("Shop_daily_package_day", reward->ObtainOrder));
    _baseItemSlot->SetItemData({reward->ObtainType, reward->ObtainId, reward->Qty, reward->Period_Min},
                               /*useOptionIconBtn=*/true);
    _rewardButton->SetInteractable(day.RewardState == State::ObtainPossible);
    _rewardEdge->SetActive(day.RewardState == State::ObtainPossible);
    _rewardCompleteObject->SetActive(day.RewardState == State::ObtainComplete);
}

void DailyStore_ScrollItem::OnClickReward() {
    // The request doesn't name a day. Only an item whose reward is ready has its button on.
    PacketManager::GetPacketProc<PurchasePacket>().RequestReceiveDailyPackageReward(_packageIndex,
                                                                                    /*isInitialReward=*/false);
}
