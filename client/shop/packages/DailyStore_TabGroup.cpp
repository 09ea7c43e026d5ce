/*
 * Gives a tab to each daily package that is on sale and meant for the player, and decides which
 * tab is selected and which has a dot. LoadTab fills the tab list that the other methods read, so
 * it sets the dots last.
 */
#include "client/shop/packages/DailyStore_TabGroup.h"

#include "client/data/CSVDataManager.h"
#include "client/shop/StoreProductUtility.h"
#include "client/shop/packages/PackageSale.h"

DESCRIBE(DailyStore_TabGroup, _emptyGroup, _tabs)

void DailyStore_TabGroup::LoadTab() {
    int place = 0;
    for (TableRow<StorePackageDailyCSVData> row : CSVDataManager::STORE_PACKAGE_DAILY) {
        // Skipped rows count too, so this is the row's place in the table: when row 0 isn't on
        // sale, the first tab can have index 1.
        const int tabIndex = place++;
        const auto sale = PackageSale::Of(SharedDefine_Store::StoreProductType::PackageDaily, row->Index);
        if (sale && sale->CheckSellTime() && PackageSale::IsForPlayer(*row))
            AddTab(tabIndex, row->Index, row->ItemName());
    }
    _emptyGroup->SetActive(_tabUIList.empty());
    _tabs->SetActive(!_tabUIList.empty());
    RefreshNotice();
}

bool DailyStore_TabGroup::IsSelected(const Store_TabUI& tab, int tabIndex, int shortCutIndex) const {
    auto wanted = std::ranges::find_if(_tabUIList, [&](const Ref<Store_TabUI>& other) {
        // A short cut of 0 means none, and then the place decides.
        return shortCutIndex != 0 ? other->TableIndex() == shortCutIndex : other->TabIndex() == tabIndex;
    });
    // Compares addresses, and front() needs a list with at least one tab.
    return &tab == &*(wanted == _tabUIList.end() ? _tabUIList.front() : *wanted);
}

void DailyStore_TabGroup::RefreshNotice() {
    for (const Ref<Store_TabUI>& tab : _tabUIList)
        tab->SetNoticeActive(StoreProductUtility::CheckDailyNotice(tab->TableIndex()));
}
