#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/StoreTables.h"
#include "client/shop/packages/PackageSale.h"

// Packages that are bought one after the other, as they are offered to the player.
struct RelayPackageInfo : PackageSale {
    using Step = TableRow<StorePackageRelayDataCSVData>;
    TableRow<StorePackageRelayCSVData> tableData;
    std::vector<Step> RelayDataTableList; // the steps in their order

    // Those for this player that are on sale, beginning with the one that ends first.
    static std::vector<Shared<RelayPackageInfo>> SellingList();

    int CurrRelayStep() const; // how many steps he has bought, also by now
    int TotalRelayStep() const { return static_cast<int>(RelayDataTableList.size()); }
    bool IsComplete() const { return CurrRelayStep() >= TotalRelayStep(); }
    const Step& NextStep() const; // the last one when all are bought
    bool IsBought(const Step& step) const { return step->RelayPackageOrder <= CurrRelayStep(); }
    bool IsBuyable(const Step& step) const; // now: only the next one ever is
};
