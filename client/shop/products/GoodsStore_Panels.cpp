/*
 * Fills three tabs of the shop from their tables and starts a purchase when a price is tapped.
 * Products() picks the rows and VisibleProducts adds type, index and price to each; Buy() later
 * gets one of these products back. Adverts go to Advertisement, den for rubies passes a
 * confirmation and then a coroutine, and a gift opens its own popup. The coroutine shares the
 * first bonus with the list through StoreProductNetData.
 */
#include "client/shop/products/GoodsStore_Panels.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/StoreTables.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/shop/PurchasePacket.h"
#include "client/shop/StoreProductNetData.h"
#include "client/shop/StoreProductUtility.h"
#include "client/shop/buy/PopStoreGiftBuy.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/task/TaskRunner.h"

using SharedDefine_Store::StoreProductType;

DESCRIBE(RubyStore_Panel)
DESCRIBE(GoldStore_Panel)
DESCRIBE(GiftStore_Panel)

// Rubies

std::vector<StoreProduct> RubyStore_Panel::Products() const {
    // One check is enough for the whole list, as the filter below keeps nothing but adverts.
    if (!StoreProductUtility::IsView_AdProduct(StoreProductPriceType::Ad, /*useMsg=*/false)) return {};
    auto adverts = CSVDataManager::STORE_RUBY.Where([](const StoreRubyCSVData& row) { return row.IsAd(); });
    return VisibleProducts(StoreProductType::Ruby, adverts, [](const StoreRubyCSVData& row) {
        return StoreProduct{.AdCoolTime_Min = row.AdCoolTime_Min,
                            .Name = row.ItemName(),
                            .Note = row.VipPointDes(),
                            .Picture = StoreProductUtility::GetSprite_Ruby(row)};
    });
}

void RubyStore_Panel::Buy(const StoreProduct& product) {
    if (IsView(product.Type, product.TableIndex)) Advertisement::Buy(product.Advert());
}

// Den

std::vector<StoreProduct> GoldStore_Panel::Products() const {
    // This table mixes adverts with other prices, so the check runs for each row with that row's
    // price type.
    auto rows = CSVDataManager::STORE_GOLD.Where([](const StoreGoldCSVData& row) {
        return StoreProductUtility::IsView_AdProduct(row.PriceType, /*useMsg=*/false);
    });
    return VisibleProducts(StoreProductType::Gold, rows, [](const StoreGoldCSVData& row) {
        return StoreProduct{.AdCoolTime_Min = row.AdCoolTime_Min,
                            .Name = row.ItemName(),
                            .Picture = StoreProductUtility::GetSprite_Gold(row),
                            .HasFirstBonus =
                                !row.IsAd() && NetDataManager::StoreProductNetData().IsFirstBonusGold(row.Index)};
    });
}

// The answer doesn't tell of the bonus: it is gone at once, and comes back when nothing was bought. The shop may be
// closed by then.
static Task<> Purchase(Ref<GoldStore_Panel> panel, int tableIndex) {
    // Must be read before the flag is cleared below. If the bonus was already used, a failed
    // purchase puts back false and doesn't grant it anew.
    const bool hadBonus = NetDataManager::StoreProductNetData().IsFirstBonusGold(tableIndex);
    // The references stay valid during the wait, since parameters and locals live in the
    // coroutine's frame.
    auto setBonus = [&](bool isFirst) {
        NetDataManager::StoreProductNetData().UpdateGoldStoreProductFirstBonus(tableIndex, isFirst);
        if (panel) panel->RefreshPanel();
    };
    setBonus(false);
    auto& shop = PacketManager::GetPacketProc<PurchasePacket>();
    if (!co_await shop.RequestPurchaseShopProduct(StoreProductType::Gold, tableIndex).Succeeds()) setBonus(hadBonus);
}

void GoldStore_Panel::Buy(const StoreProduct& product) {
    // The product is captured by value: a refresh of the list can overwrite the cell's product
    // before the player answers.
    MessageBoxUtility::MessageBoxConfirmCancel(LanguageUtility::GetDescription("pop_store_confirm_des"),
                                               {this, [this, product] { Confirm(product); }});
}

void GoldStore_Panel::Confirm(const StoreProduct& product) {
    // Checked after the answer, because the product may have been withdrawn while the box was
    // open.
    if (!IsView(product.Type, product.TableIndex)) return;
    if (product.IsAd()) return Advertisement::Buy(product.Advert());
    // A price that is neither an advert nor rubies buys nothing here.
    if (product.PriceType == StoreProductPriceType::Ruby &&
        StoreProductUtility::CheckBuyPrice(product.PriceType, product.Price))
        StartGlobalTask(Purchase(this, product.TableIndex));
}

// Presents

std::vector<StoreProduct> GiftStore_Panel::Products() const {
    return VisibleProducts(StoreProductType::Gift, CSVDataManager::STORE_GIFT, [](const StoreGiftCSVData& row) {
        return StoreProduct{.Name = row.ItemName(), .Picture = StoreProductUtility::GetSprite_Gift(row)};
    });
}

void GiftStore_Panel::Buy(const StoreProduct& product) {
    // Visibility comes first, so a withdrawn gift doesn't get as far as the price check.
    if (!IsView(product.Type, product.TableIndex) ||
        !StoreProductUtility::CheckBuyPrice(product.PriceType, product.Price))
        return;
    if (Ref<PopStoreGiftBuy> popup = PopStoreGiftBuy::CreatePopup()) popup->Open(product.TableIndex);
}
