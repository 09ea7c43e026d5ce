/*
 * The list of event packages and its cell, which leaves the drawing to two parts: one for the
 * package itself and one for its rewards. The list shares its packages with the cells instead of
 * copying them.
 */
#pragma once

#include "client/shop/packages/EventPackageInfo.h"
#include "client/ui/lists/TableViewController.h"

class EventPackageUI;
class PackageRewardList;

class EventStore_ScrollController : public TableViewController<Shared<EventPackageInfo>> {
    COMPONENT(EventStore_ScrollController, TableViewController<Shared<EventPackageInfo>>)
public:
    void SelectPackage(int tableIndex); // glides there, if there is one
};

// A package with all that it holds.
class EventStore_ScrollItem : public TableViewCell<Shared<EventPackageInfo>> {
    COMPONENT(EventStore_ScrollItem, TableViewCell<Shared<EventPackageInfo>>)
public:
    void UpdateContent(const Shared<EventPackageInfo>& package) override;

private:
    void OnClickBuy();

    // Also keeps the package for the cell: OnClickBuy takes it from Data(), so UpdateContent must
    // have run before.
    Ref<EventPackageUI> _package;
    Ref<PackageRewardList> _rewardScrollController;
};
