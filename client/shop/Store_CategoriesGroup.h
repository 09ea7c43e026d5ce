#pragma once

#include "client/shop/Store_TabGroup.h"

// The categories of the shop, of which one is open.
class Store_CategoriesGroup : public CommonBehaviour {
    COMPONENT(Store_CategoriesGroup, CommonBehaviour)
public:
    using StoreCategory = PopStore::StoreCategory;

    void InitializeUI(); // none is open afterwards
    void SelectStoreCategory(StoreCategory category, int tabIndex, int shortCutIndex = 0);
    void ShowSelection();      // after a tap that led nowhere
    void RefreshDailyNotice(); // whether a daily package has something for the player

    StoreCategory CurCategory() const { return _curCategory; }
    int CurTabIndex() const { return _curTabIndex; }

private:
    Store_TabGroup* GetTabGroup(StoreCategory category) const; // may be none

    std::vector<Ref<Store_TabGroup>> _tabGroups;
    std::vector<Ref<SceneObject>> _dailyNoticeObjects;
    StoreCategory _curCategory{};
    int _curTabIndex = 0;
};
