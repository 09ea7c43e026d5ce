/*
 * Opens and closes the tabs of a category together with its button and bar. OpenTabGroup asks
 * IsSelected about each tab and opens or closes the tab's panel accordingly. A tap travels the
 * other way, from the tab to OnSelectTab and on to PopStore. The dynamic group builds its tabs
 * anew in InitializeUI.
 */
#include "client/shop/Store_TabGroup.h"

#include "engine/ui/Toggle.h"

DESCRIBE(Store_TabGroup, _storeCategory, _categoryToggle, _tabBar, _tabUIList, OnClickCategory)
DESCRIBE(Store_DynamicTabGroup, _instantiateTabUI, _instantiatePanelUI)

void Store_TabGroup::InitializeUI() {
    CloseTabGroup();
    for (size_t i = 0; i < _tabUIList.size(); ++i) _tabUIList[i]->Initialize(*this, static_cast<int>(i));
}

bool Store_TabGroup::IsSelected(const Store_TabUI& tab, int tabIndex, int) const { return tab.TabIndex() == tabIndex; }

int Store_TabGroup::OpenTabGroup(int tabIndex, int shortCutIndex) {
    _categoryToggle->SetOnWithoutNotify(true);
    _tabBar->SetActive(true);
    // Stays the requested number when no tab matches. If an override of IsSelected picks tab 2 for
    // a shortcut, 2 is returned although 0 was asked for.
    int opened = tabIndex;
    for (const Ref<Store_TabUI>& tab : _tabUIList) {
        const bool isSelected = IsSelected(*tab, tabIndex, shortCutIndex);
        if (isSelected) opened = tab->TabIndex();
        tab->SetSelectTab(isSelected, shortCutIndex);
    }
    return opened;
}

void Store_TabGroup::CloseTabGroup() {
    _categoryToggle->SetOnWithoutNotify(false);
    _tabBar->SetActive(false);
    for (const Ref<Store_TabUI>& tab : _tabUIList) tab->CloseTab();
}

void Store_TabGroup::ShowSelected(bool isSelected, int tabIndex) {
    _categoryToggle->SetOnWithoutNotify(isSelected);
    for (const Ref<Store_TabUI>& tab : _tabUIList) tab->ShowSelected(isSelected && tab->TabIndex() == tabIndex);
}

void Store_TabGroup::OnSelectTab(int tabIndex) {
    // The group doesn't open itself here, because it can't tell which other category has to close.
    GetComponentInParent<PopStore>()->SelectStoreCategory(_storeCategory, tabIndex);
}
void Store_TabGroup::OnClickCategory() { OnSelectTab(0); }

void Store_DynamicTabGroup::InitializeUI() {
    for (const Ref<Store_TabUI>& tab : _tabUIList) {
        // The panel goes first, as it is reached through the tab.
        DestroyNow(tab->Panel()->GetObject());
        DestroyNow(tab->GetObject());
    }
    _tabUIList.clear();
    _instantiateTabUI->GetObject().SetActive(false);
    _instantiatePanelUI->GetObject().SetActive(false);
    // Comes after the list is cleared, or it would close panels that have just been destroyed.
    CloseTabGroup();
    LoadTab();
}

Store_TabUI& Store_DynamicTabGroup::AddTab(int tabIndex, int tableIndex, const std::string& tabName) {
    auto panel = Instantiate(_instantiatePanelUI, _instantiatePanelUI->GetObject().Parent());
    auto tab = Instantiate(_instantiateTabUI, _instantiateTabUI->GetObject().Parent());
    // The template is hidden, so its copy has to be shown. The panel's copy waits until its tab is
    // selected.
    tab->GetObject().SetActive(true);
    tab->Initialize(*this, tabIndex, tableIndex, tabName, panel);
    _tabUIList.push_back(tab);
    return *tab;
}
