#pragma once

#include "client/shop/PopStore.h"
#include "client/shop/Store_TabUI.h"

// A category of the shop: its own button and the bar with its tabs.
class Store_TabGroup : public CommonBehaviour {
    COMPONENT(Store_TabGroup, CommonBehaviour)
public:
    using StoreCategory = PopStore::StoreCategory;

    virtual void InitializeUI(); // whenever the shop is opened; hidden until it is chosen
    // In a category of daily packages, `shortCutIndex` other than 0 is the package whose tab opens. Returns the number
    // of the tab that has opened.
    int OpenTabGroup(int tabIndex, int shortCutIndex);
    void CloseTabGroup();
    void ShowSelected(bool isSelected, int tabIndex); // only the buttons
    void OnSelectTab(int tabIndex);

    StoreCategory Category() const { return _storeCategory; }

protected:
    std::vector<Ref<Store_TabUI>> _tabUIList;

private:
    virtual bool IsSelected(const Store_TabUI& tab, int tabIndex, int shortCutIndex) const;
    void OnClickCategory();

    StoreCategory _storeCategory{};
    Ref<Toggle> _categoryToggle;
    Ref<SceneObject> _tabBar;
};

// One whose tabs and panels are made of what is on offer, each time the shop is opened.
class Store_DynamicTabGroup : public Store_TabGroup {
    COMPONENT(Store_DynamicTabGroup, Store_TabGroup)
public:
    void InitializeUI() override;

protected:
    virtual void LoadTab() {} // adds them with AddTab
    Store_TabUI& AddTab(int tabIndex, int tableIndex, const std::string& tabName);

private:
    Ref<Store_TabUI> _instantiateTabUI; // hidden, like the panel; the tabs are copies of both
    Ref<Store_BasePanel> _instantiatePanelUI;
};
