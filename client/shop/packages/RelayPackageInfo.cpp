/*
 * Collects the relay packages on sale for the player and works out which step is next. The
 * progress is read from the net data at each call, so an existing offer follows a purchase, while
 * its sale times stay as they were.
 */
#include "client/shop/packages/RelayPackageInfo.h"

#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/shop/StoreProductNetData.h"
#include "client/shop/StoreProductUtility.h"

using SharedDefine_Store::StoreProductType;

std::vector<Shared<RelayPackageInfo>> RelayPackageInfo::SellingList() {
    std::vector<Shared<RelayPackageInfo>> relays;
    for (TableRow<StorePackageRelayCSVData> row : CSVDataManager::STORE_PACKAGE_RELAY) {
        if (!IsForPlayer(*row)) continue;
        const std::optional<PackageSale> sale = PackageSale::Of(StoreProductType::PackageRelay, row->Index);
        auto steps = StoreProductUtility::GetStorePackageRelayDataTable(row->Index);
        // A relay without steps must stay out, since NextStep would read at index -1.
        if (sale && sale->CheckSellTime() && !steps.empty())
            relays.push_back(std::make_shared<RelayPackageInfo>(RelayPackageInfo{*sale, row, std::move(steps)}));
    }
    std::ranges::sort(relays, {}, [](const auto& relay) { return std::pair(relay->EndTime, relay->tableData->Index); });
    return relays;
}

int RelayPackageInfo::CurrRelayStep() const {
    // Kept within the steps of the table: with 3 steps, a 5 from the servers counts as 3.
    return std::clamp(NetDataManager::StoreProductNetData().GetRelayStep(tableData->Index), 0, TotalRelayStep());
}

const RelayPackageInfo::Step& RelayPackageInfo::NextStep() const {
    // The count of bought steps is also the index of the next: 1 of 3 gives the second step, and 3
    // of 3 is held at index 2.
    return RelayDataTableList[std::min(CurrRelayStep(), TotalRelayStep() - 1)];
}

bool RelayPackageInfo::IsBuyable(const Step& step) const {
    // RelayPackageOrder counts from 1: after 2 bought steps only order 3 matches.
    return CheckSellTime() && !IsComplete() && step->RelayPackageOrder == CurrRelayStep() + 1;
}
