#pragma once

#include "engine/core/Action.h"
#include "engine/core/DateTime.h"
#include "protocol/Enums.h"

class TextLabel;
struct StorePackageAudience;

// When the servers sell a package.
struct PackageSale {
    bool IsView = false;
    DateTime StartTime, EndTime;

    static std::optional<PackageSale> Of(SharedDefine_Store::StoreProductType type, int tableIndex); // or they don't
    // Whether it is meant for the player. Some lists don't ask for his VIP grade.
    static bool IsForPlayer(const StorePackageAudience& audience);
    static bool IsForPlayerOfAnyVip(const StorePackageAudience& audience);

    bool CheckSellTime() const; // now; both ends count
    TimeSpan RemainTime() const;
    // Counts down in the texts `keyStart` + "_day" and "_hour", and says so when it is over. `onEnd` is called then. A
    // regular package is always on sale.
    void ShowRemainTime(TextLabel& label, bool isRegular, Action<void()> onEnd = {},
                        const std::string& keyStart = "shop_package_time") const;
};
