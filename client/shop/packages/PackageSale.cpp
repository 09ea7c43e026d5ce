/*
 * Tells when the servers sell a package and whether its audience includes the player. Of copies
 * the condition that the servers sent, so a PackageSale doesn't follow later changes, while the
 * checks compare it with the current server time.
 */
#include "client/shop/packages/PackageSale.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/tables/StoreTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/shop/StoreProductNetData.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/ui/TextLabel.h"

std::optional<PackageSale> PackageSale::Of(SharedDefine_Store::StoreProductType type, int tableIndex) {
    const auto* condition = NetDataManager::StoreProductNetData().GetConditionInfo(type, tableIndex);
    // No condition means that the package isn't sold, which differs from a sale that is hidden or
    // over.
    if (!condition) return std::nullopt;
    return PackageSale{condition->IsView, DateTime(condition->StartTime), DateTime(condition->EndTime)};
}

bool PackageSale::IsForPlayer(const StorePackageAudience& audience) {
    return IsForPlayerOfAnyVip(audience) && audience.IsValidVip(NetDataManager::PlayerData().Vip);
}

bool PackageSale::IsForPlayerOfAnyVip(const StorePackageAudience& audience) {
    const PlayerInfo& player = NetDataManager::PlayerData();
    return audience.IsValidGender(player.Gender) && audience.IsValidStarGrade(player.DancerGrade) &&
           audience.IsValidLevel(player.Level);
}

bool PackageSale::CheckSellTime() const {
    const DateTime now = NetDataManager::ServerTime();
    return IsView && StartTime <= now && now <= EndTime;
}

// Not limited to zero, so check the sale time before relying on it.
TimeSpan PackageSale::RemainTime() const { return EndTime - NetDataManager::ServerTime(); }

void PackageSale::ShowRemainTime(TextLabel& label, bool isRegular, Action<void()> onEnd,
                                 const std::string& keyStart) const {
    if (isRegular) {
        // A countdown from a package shown earlier in this label could otherwise write over the
        // text. `onEnd` isn't called on this path.
        Countdown::Stop(label);
        return label.SetText(LanguageUtility::GetDescription("shop_package_time_regular"));
    }
    // A sale that is hidden or hasn't begun gets an empty end too, so its EndTime isn't counted
    // down as if it could be bought. The default `keyStart` gives "shop_package_time_day" and
    // "shop_package_time_hour".
    Countdown::Show(label, {.end = CheckSellTime() ? EndTime : DateTime(),
                            .keys = {keyStart + "_day", keyStart + "_hour"},
                            .endKey = "shop_package_time_lose",
                            .onEnd = std::move(onEnd)});
}
