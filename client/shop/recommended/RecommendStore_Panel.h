#pragma once

#include "client/shop/Store_BasePanel.h"
#include "client/shop/packages/EventPackageInfo.h"
#include "client/ui/lists/TableViewController.h"

class EventPackageUI;
class RecommendStore_BannerScrollController;

// The packages that are recommended now, side by side.
class RecommendStore_ProductScrollController : public TableViewController<Shared<EventPackageInfo>> {
    COMPONENT(RecommendStore_ProductScrollController, TableViewController<Shared<EventPackageInfo>>)
};

// One of them. Its window has all that it holds.
class RecommendStore_ProductScrollItem : public TableViewCell<Shared<EventPackageInfo>> {
    COMPONENT(RecommendStore_ProductScrollItem, TableViewCell<Shared<EventPackageInfo>>)
public:
    void UpdateContent(const Shared<EventPackageInfo>& package) override;

private:
    void OnClickPurchase();

    Ref<EventPackageUI> _package;
};

// The first tab of the shop: banners, and below them the packages that end first.
class RecommendStore_Panel : public Store_BasePanel {
    COMPONENT(RecommendStore_Panel, Store_BasePanel)
public:
    void OpenPanel(int shortCutIndex) override;
    void RefreshPanel() override { LoadRecommendProductScrollList(); }

private:
    void LoadRecommendProductScrollList();

    Ref<RecommendStore_BannerScrollController> _bannerSrollController;
    Ref<RecommendStore_ProductScrollController> _productScrollController;
};
