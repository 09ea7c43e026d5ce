#pragma once

#include "client/fam/store/FamStoreProductUtility.h"
#include "client/ui/lists/TableViewGrid.h"

class BaseItemSlotUI;
class FamStoreProductPriceUI;

// Products of the fam's stores, several in a row: on sale, or only to see what there is.
class FamStoreScrollController : public TableViewGrid<FamStoreProductUtility::Product> {
    COMPONENT(FamStoreScrollController, TableViewGrid<FamStoreProductUtility::Product>)
};

class FamStoreScrollItem : public TableViewRow<FamStoreProductUtility::Product> {
    COMPONENT(FamStoreScrollItem, TableViewRow<FamStoreProductUtility::Product>)
};

// Without a price it is only to be seen.
class FamStoreScrollItemUI : public TableViewCell<FamStoreProductUtility::Product> {
    COMPONENT(FamStoreScrollItemUI, TableViewCell<FamStoreProductUtility::Product>)
public:
    void UpdateContent(const FamStoreProductUtility::Product& product) override;
    void RefreshContent() override { UpdateContent(_curItemInfo); }

private:
    void OnClickBuy();

    Ref<BaseItemSlotUI> _itemSlotUI;
    Ref<SceneObject> _masterTargetIcon;
    Ref<FamStoreProductPriceUI> _price;
    FamStoreProductUtility::Product _curItemInfo;
};
