#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/mall/store/ShoppingMallStoreUtility.h"

class Toggle;

// A tab of the mall's list: a badge, or a slot.
class ShoppingMallStoreCostumeTabUI : public CommonBehaviour {
    COMPONENT(ShoppingMallStoreCostumeTabUI, CommonBehaviour)
public:
    using TabType = ShoppingMallStoreUtility::CostumeTabType;
    void UpdateSaleUI(ShoppingMallStoreUtility::CategoryTabType category);
    void SelectTab(TabType selectTab);

private:
    void OnClickTab();

    TabType _tabType{};
    Ref<Toggle> _tabBtn;
    Ref<SceneObject> _saleIconObject;
};
