/*
 * Sells products for watching a video advert. Buy checks the waiting time and whether adverts can
 * be had, then starts a global task that shows the advert and, if it was rewarded, goes on to
 * DoAdReward. That sends two requests in order, prepare and purchase, and makes sure a new waiting
 * time is stored. ShowCoolTime reads the same stored time for the button.
 */
#include "client/shop/Advertisement.h"

#include "client/app/phone/ADUtility.h"
#include "client/app/scenes/LoadingBlock.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetReason.h"
#include "client/net/PacketManager.h"
#include "client/shop/PurchasePacket.h"
#include "client/shop/StoreProductNetData.h"
#include "client/shop/StoreProductUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/task/TaskRunner.h"

namespace {

struct Advert {
    bool IsOver = false, IsRewarded = false;
};

Task<bool> Watch() {
    const LoadingBlock block;
    // Shared by the waiting task and both callbacks, so it lasts as long as one of them still
    // holds it.
    auto advert = std::make_shared<Advert>();
    auto close = [advert](bool isRewarded) { *advert = {.IsOver = true, .IsRewarded = isRewarded}; };
    auto fail = [advert](const std::string& error) {
        // IsRewarded stays false, so a failed advert ends the wait but buys nothing.
        advert->IsOver = true;
        MessageBoxUtility::MessageBoxConfirm(NetReason::Translate(error));
    };
    ADUtility::ShowRewardAD(Action<void(bool)>::WithoutOwner(close), Action<void(std::string)>::WithoutOwner(fail));
    co_await Wait::Until([advert] { return advert->IsOver; });
    co_return advert->IsRewarded;
}

std::optional<int64_t> TimeOf(const Advertisement::Product& product) {
    const auto* info = NetDataManager::StoreProductNetData().GetAdInfo(product.Type, product.TableIndex);
    return info ? std::optional(info->AvailableAdTicks) : std::nullopt;
}

// The product is taken by value because the task outlives the call to Buy.
Task<> BuyProcess(Advertisement::Product product) {
    if (co_await Watch()) co_await Advertisement::DoAdReward(product);
}

} // namespace

void Advertisement::Buy(const Product& product) {
    if (NetDataManager::StoreProductNetData().CheckAdTime(product.Type, product.TableIndex)) return;
    if (StoreProductUtility::IsView_AdProduct(StoreProductPriceType::Ad, /*useMsg=*/true))
        StartGlobalTask(BuyProcess(product));
}

Task<bool> Advertisement::DoAdReward(Product product) {
    auto& shop = PacketManager::GetPacketProc<PurchasePacket>();
    const auto [type, index, coolTime, isServerLimited] = product;
    // Read before the requests, since the purchase's answer may change it.
    const std::optional<int64_t> lastTime = TimeOf(product);
    // The purchase is sent only once the preparation has succeeded; each step has its own request
    // for products with a common stock.
    if (!co_await (isServerLimited ? shop.RequestPreparePurchaseAdShopServerLimitProduct(type, index)
                                   : shop.RequestPreparePurchaseAdShopProduct(type, index))
             .Succeeds())
        co_return false;
    if (!co_await (isServerLimited ? shop.RequestPurchaseAdShopServerLimitProduct(type, index)
                                   : shop.RequestPurchaseAdShopProduct(type, index))
             .Succeeds())
        co_return false;
    // An unchanged time means the wait must be worked out here: with a cool time of 30 and a
    // server time of 12:00, the next advert is due at 12:30.
    if (TimeOf(product) == lastTime) // the answer has named none
        NetDataManager::StoreProductNetData().UpdateAdInfo(
            {.StoreProductType = type,
             .TableIndex = index,
             .AvailableAdTicks = NetDataManager::ServerTime().AddMinutes(coolTime).ticks});
    co_return true;
}

bool Advertisement::ShowCoolTime(TextLabel& label, const Product& product, Action<void()> onEnd) {
    return Countdown::Show(
        label, {.end = NetDataManager::StoreProductNetData().AvailableAdTime(product.Type, product.TableIndex),
                .keys = {"shop_absruby_btn_reuse_day", "shop_absruby_btn_reuse_time"},
                .endKey = "shop_absruby_btn",
                .onEnd = std::move(onEnd)});
}
