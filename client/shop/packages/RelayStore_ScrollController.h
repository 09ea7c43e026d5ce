/*
 * The list of relay packages and its cell, which shows one step of a package at a time. The list
 * adds nothing to its base class; what is special is in the cell, which keeps its package between
 * redraws.
 */
#pragma once

#include "client/shop/packages/RelayPackageInfo.h"
#include "client/ui/lists/TableViewController.h"

class Button;
class Image;
class PackageRewardList;
class Slider;
class TextLabel;

class RelayStore_ScrollController : public TableViewController<Shared<RelayPackageInfo>> {
    COMPONENT(RelayStore_ScrollController, TableViewController<Shared<RelayPackageInfo>>)
};

// A relay package with the step that is next.
class RelayStore_ScrollItem : public TableViewCell<Shared<RelayPackageInfo>> {
    COMPONENT(RelayStore_ScrollItem, TableViewCell<Shared<RelayPackageInfo>>)
public:
    void UpdateContent(const Shared<RelayPackageInfo>& relay) override;
    // Needs _relay, so UpdateContent must have run first. The bought steps are read anew here, so
    // the cell can move on to the next step with the same package.
    void RefreshContent() override;

private:
    void OnClickBuy();

    Ref<Image> _thumbImage;
    Ref<TextLabel> _itemNameText, _remainTimeText, _stepText;
    Ref<Slider> _stepGauge;
    Ref<PackageRewardList> _rewardScrollController;
    Ref<Button> _buyBtn;
    Ref<SceneObject> _priceGroup;
    Ref<Image> _priceIconImage;
    Ref<TextLabel> _priceText, _buyCompleteText;

    // Shared with the list, and handed to the popup on a click.
    Shared<RelayPackageInfo> _relay;
};
