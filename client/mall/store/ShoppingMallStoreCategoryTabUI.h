#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/mall/store/ShoppingMallStoreUtility.h"

class Toggle;

// The sign of one shop of the mall, or of all.
class ShoppingMallStoreCategoryTabUI : public CommonBehaviour {
    COMPONENT(ShoppingMallStoreCategoryTabUI, CommonBehaviour)
public:
    using TabType = ShoppingMallStoreUtility::CategoryTabType;
    void UpdateUI(); // whether it has a sale
    void SelectTab(TabType selectTab);

private:
    void OnClickTab();

    TabType _tabType{};
    Ref<Toggle> _tabBtn;
    Ref<SceneObject> _saleIconObject;
};
