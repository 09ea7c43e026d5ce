#pragma once

#include "client/player/FollowsPlayer.h"
#include "client/shop/Store_TabGroup.h"

// The categories of the shop, of which one is open.
class Store_CategoriesGroup : public FollowsPlayer<CommonBehaviour> {
    COMPONENT(Store_CategoriesGroup, FollowsPlayer<CommonBehaviour>)
public:
    using StoreCategory = PopStore::StoreCategory;

    void InitializeUI(); // none is open afterwards
    void SelectStoreCategory(StoreCategory category, int tabIndex, int shortCutIndex = 0);
    void ShowSelection(); // after a tap that led nowhere

    StoreCategory CurCategory() const { return _curCategory; }
    int CurTabIndex() const { return _curTabIndex; }

protected:
    void OnPlayerChanged(const PlayerChanges& news) override { RefreshDailyNotice(); }

private:
    void RefreshDailyNotice();                                 // whether a daily package has something for the player
    Store_TabGroup* GetTabGroup(StoreCategory category) const; // may be none

    std::vector<Ref<Store_TabGroup>> _tabGroups;
    std::vector<Ref<SceneObject>> _dailyNoticeObjects;
    StoreCategory _curCategory{};
    int _curTabIndex = 0;
};
