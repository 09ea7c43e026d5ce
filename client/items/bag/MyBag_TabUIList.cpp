#include "client/items/bag/MyBag_TabUIList.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(MyBag_TabUIList, _instantiateTabObject)

void MyBag_TabUIList::Initialize(const std::vector<ItemTabType>& tabs) {
    SceneObject& origin = _instantiateTabObject->GetObject();
    origin.SetActive(false);
    for (ItemTabType tab : tabs) {
        Ref<MyBag_TabUI> copy = Instantiate(_instantiateTabObject, origin.Parent());
        copy->GetObject().SetActive(true);
        copy->SetTab(tab, /*isSelected=*/_tabs.empty());
        _tabs.push_back(copy);
    }
}

void MyBag_TabUIList::RefreshNotice() {
    bool canCombine = NetDataManager::PlayerData().IsActiveNoticeMyBag_CostumeDeco();
    bool hasTwinkle = std::ranges::count(_tabs, ItemTabType::Twinkle, [](const auto& tab) { return tab->TabType(); });
    for (const Ref<MyBag_TabUI>& tab : _tabs)
        tab->SetActiveNotice(canCombine && (tab->TabType() == ItemTabType::Twinkle ||
                                            (tab->TabType() == ItemTabType::All && hasTwinkle)));
}
