/*
 * Runs the store popup, which asks the server first and then shows one panel at a time. Open hides
 * the contents while EnterStore waits for the answer; tabs and panels are then drawn from the
 * shared store data. Later loads, from a click on a tab or a new server day, go through LoadTab
 * and share one handle, so that they never overlap. The shown tab changes only in UpdateUI.
 */
#include "client/fam/store/PopFamStore.h"

#include "client/fam/FamStoreProductNetData.h"
#include "client/fam/store/FamStoreProductUtility.h"
#include "client/fam/store/FamStore_StorePanel.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/net/ServerDay.h"
#include "client/shop/PurchasePacket.h"
#include "engine/ui/Graphic.h"

using FamStoreProductUtility::FamStoreType;

DESCRIBE_ENUM(PopFamStore::TabType, None, Normal, Season)
DESCRIBE(PopFamStore, _uiGroup, _tabUIs, _normalStorePanel, _seasonStorePanel)
DESCRIBE(FamStoreTabUI, _tabType, _tabNameText, _selectObject, _badgeIconObject, _selectTextColor, _nonSelectTextColor,
         OnClickSelect)

void PopFamStore::Open() {
    OpenPop();
    _uiGroup->SetActive(false);
    StartTask(EnterStore());
}

Task<> PopFamStore::EnterStore() {
    auto& service = PacketManager::GetPacketProc<PurchasePacket>();
    if (!co_await service.RequestEnterFamStore(FamStoreType::None).Succeeds()) co_return ClosePop();
    const FamStoreProductNetData& stores = NetDataManager::FamStoreProductNetData();
    const int level = stores.NormalStore.TargetFamLevel;
    _uiGroup->SetActive(true);
    GetStoreTabUI(TabType::Normal)->SetActiveTab(!FamStoreProductUtility::GetNormalStoreProductList(level).empty());
    GetStoreTabUI(TabType::Normal)->SetActiveBadge(false);
    GetStoreTabUI(TabType::Season)->SetActiveBadge(stores.SeasonStore.IsOpenSeasonStore);
    UpdateUI(TabType::Season);
    // Started after UpdateUI has set a real tab, because LoadTab takes whatever is not Normal,
    // None included, for the season store.
    StartTask(FollowDays());
}

Task<> PopFamStore::FollowDays() {
    while (true) {
        co_await ServerDay::Next();
        // A load that is already running is not doubled; the loop just waits for the next day.
        if (!_loading.IsRunning()) _loading = StartTask(LoadTab(_curTabType));
    }
}

void PopFamStore::SetSelectTab(TabType selectTab) {
    const bool isRested = _delayChecker.Check(selectTab);
    // Choosing the shown tab again too soon only redraws it from the data at hand. Another tab is
    // loaded however short the time since its last load.
    if (selectTab == _curTabType && !isRested) return UpdateUI(selectTab);
    _delayChecker.Update(selectTab);
    if (!_loading.IsRunning()) _loading = StartTask(LoadTab(selectTab));
}

Task<> PopFamStore::LoadTab(TabType loadTab) {
    auto& service = PacketManager::GetPacketProc<PurchasePacket>();
    const FamStoreType store = loadTab == TabType::Normal ? FamStoreType::FamNormalStore : FamStoreType::FamSeasonStore;
    // If the request fails, the tab shown before stays as it is.
    if (co_await service.RequestEnterFamStore(store).Succeeds()) UpdateUI(loadTab);
}

void PopFamStore::UpdateUI(TabType loadTab) {
    // At first the tab is None, which has no panel to close. When the same tab is drawn again, its
    // panel closes and opens, which also scrolls it to the top.
    if (auto panel = PanelOf(_curTabType)) panel->Close();
    _curTabType = loadTab;
    for (const auto& tab : _tabUIs) tab->SetSelectTab(loadTab);
    PanelOf(loadTab)->Open();
}

Ref<FamStoreTabUI> PopFamStore::GetStoreTabUI(TabType tab) const {
    // EnterStore uses the result without a test, so _tabUIs must hold a tab for Normal and one for
    // Season.
    auto found = std::ranges::find_if(_tabUIs, [=](const auto& ui) { return ui->Tab() == tab; });
    return found == _tabUIs.end() ? Ref<FamStoreTabUI>() : *found;
}

Ref<FamStore_StorePanel> PopFamStore::PanelOf(TabType tab) const {
    if (tab == TabType::Normal) return _normalStorePanel;
    return tab == TabType::Season ? _seasonStorePanel : Ref<FamStore_StorePanel>();
}

void FamStoreTabUI::OnClickSelect() { GetComponentInParent<PopFamStore>()->SetSelectTab(_tabType); }

void FamStoreTabUI::SetSelectTab(PopFamStore::TabType selectTab) {
    _selectObject->SetActive(selectTab == _tabType);
    _tabNameText->SetColor(selectTab == _tabType ? _selectTextColor : _nonSelectTextColor);
}
