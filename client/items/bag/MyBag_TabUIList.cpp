/*
 * Makes the tabs of the bag as copies of one hidden object and puts the notice on those it
 * concerns. RefreshNotice covers the copies taken by the last Initialize.
 */
#include "client/items/bag/MyBag_TabUIList.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(MyBag_TabUIList, _instantiateTabObject)

void MyBag_TabUIList::Initialize(const std::vector<ItemTabType>& tabs) {
    _tabs.Take(_instantiateTabObject, tabs.size());
    for (size_t i = 0; i < tabs.size(); ++i) _tabs.Taken()[i]->SetTab(tabs[i], /*isSelected=*/i == 0);
}

void MyBag_TabUIList::RefreshNotice() {
    bool canCombine = NetDataManager::PlayerData().IsActiveNoticeMyBag_CostumeDeco();
    // All shows the notice on behalf of Twinkle, so it needs that tab in the list: with just All
    // and Normal it stays off even if canCombine is true.
    bool hasTwinkle =
        std::ranges::count(_tabs.Taken(), ItemTabType::Twinkle, [](const auto& tab) { return tab->TabType(); });
    for (const Ref<MyBag_TabUI>& tab : _tabs.Taken())
        tab->SetActiveNotice(canCombine && (tab->TabType() == ItemTabType::Twinkle ||
                                            (tab->TabType() == ItemTabType::All && hasTwinkle)));
}
