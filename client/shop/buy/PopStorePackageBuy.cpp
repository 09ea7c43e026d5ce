/*
 * Fills the package view and the reward list from one package, and closes on any answer to a
 * purchase it listens for.
 */
#include "client/shop/buy/PopStorePackageBuy.h"

#include "client/shop/StoreProductUtility.h"
#include "client/shop/packages/EventPackageUI.h"
#include "client/shop/packages/PackageRewardList.h"

DESCRIBE(PopStorePackageBuy, _package, _rewardList, OnClickBuy)

void PopStorePackageBuy::Open(const Shared<EventPackageInfo>& package) {
    OpenPop();
    _package->SetData(package);
    _rewardList->LoadRewards(
        StoreProductUtility::GetStorePackageEventRewardGroup(package->tableData->StoreProduct_PackageRewardGroupId));
}

// The package sends its own purchase; ClosePop goes along as the callback.
void PopStorePackageBuy::OnClickBuy() { _package->Data()->Buy({this, &PopStorePackageBuy::ClosePop}); }

// Also after a refusal, which has been shown.
void PopStorePackageBuy::PacketResultCallback(PacketHeader, int) { ClosePop(); }
