#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/StoreTables.h"
#include "client/shop/Advertisement.h"
#include "client/shop/packages/PackageSale.h"

// A package of the event table as it is offered to the player: its row, and what the servers say of it. The lists of
// the shop keep it in a Shared<EventPackageInfo>.
struct EventPackageInfo : PackageSale {
    TableRow<StorePackageEventCSVData> tableData;
    int RemainTotalBuyCount = 0, RemainBuyCount = 0; // for all players and for this one; 0 also without such a limit

    // Those that are recommended now to a player of this gender, grade and level, in the order of the table. The lists
    // ask for his VIP grade themselves, since not all of them do.
    static std::vector<Shared<EventPackageInfo>> RecommendedList();

    bool IsSoldOut() const { return !tableData->IsInfiniteTotalCount() && RemainTotalBuyCount < 1; }
    bool IsBuyable() const { return !IsSoldOut() && (tableData->IsInfiniteCount() || RemainBuyCount > 0); }
    bool IsRecommendView() const;          // the time in which it is recommended, whether or not it is on sale
    bool IsActiveBuyBtn() const;           // it can be bought at this moment
    Advertisement::Product Advert() const; // for one that is paid by watching an advert

    // Pays with its currency or an advert. When the player rather goes to the shop for more rubies or den, `onOpenShop`
    // is called.
    void Buy(Action<void()> onOpenShop = {}) const;
};
