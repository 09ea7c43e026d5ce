/*
 * Finds the products of the fam's two stores and decides whether one may be bought. The lists and
 * the lookup read the CSV tables, and StoreOf tells from a product's type which store it belongs
 * to, which the limit counts need. IsBuyableProduct puts the checks in order: first the count,
 * then WhyNot with its message, then usefulness and price.
 */
#include "client/fam/store/FamStoreProductUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamStoreProductNetData.h"
#include "client/net/NetDataManager.h"
#include "client/shop/StoreProductUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "protocol/Limits.h"

using namespace FamStoreProductUtility;
using SharedDefine_Fam::FamPosition;

std::vector<Product> FamStoreProductUtility::GetNormalStoreProductList(int famLevel) {
    std::vector<Product> products;
    // The level must match exactly: a call with 3 gives the products of level 3, not those of 1
    // and 2.
    for (const auto& product : CSVDataManager::FAMSTORE_NORMAL_PRODUCT)
        if (product->IsView() && product->FamLevel == famLevel) products.push_back(product);
    return products;
}

std::vector<Product> FamStoreProductUtility::GetSeasonStoreProductList(int relayGroupId) {
    std::vector<Product> products;
    for (const auto& product : CSVDataManager::FAMSTORE_SEASON_PRODUCT)
        if (product->IsView() && product->RelayGroupId == relayGroupId) products.push_back(product);
    return products;
}

Product FamStoreProductUtility::GetProductTableData(FamStoreType store, int index) {
    // An index is looked up within one store's table, so it means nothing without its store.
    auto isWanted = [index](const IFamStoreProduct& product) { return product.Index == index; };
    if (store == FamStoreType::FamNormalStore) return CSVDataManager::FAMSTORE_NORMAL_PRODUCT.First(isWanted);
    if (store == FamStoreType::FamSeasonStore) return CSVDataManager::FAMSTORE_SEASON_PRODUCT.First(isWanted);
    return {};
}

FamStoreType FamStoreProductUtility::StoreOf(const Product& product) {
    if (!product) return FamStoreType::None;
    // Whatever isn't a season product counts as one of the normal store.
    return product.As<FamStore_SeasonProductCSVData>() ? FamStoreType::FamSeasonStore : FamStoreType::FamNormalStore;
}

bool FamStoreProductUtility::IsForManagers(const Product& product) {
    return product->FamPosition > FamPosition::Normal;
}

// Gives the text key of the first reason against buying, or null if there is none. The product
// must not be empty, which IsBuyableProduct checks beforehand.
static const char* WhyNot(const Product& product) {
    const FamStoreProductNetData& stores = NetDataManager::FamStoreProductNetData();
    const FamUserInfo* own = NetDataManager::FamJoinNetData().MyFamUserInfo();
    const FamStoreType store = StoreOf(product);
    if (!product->IsView()) return "shopping_pop_fail_msg_01";
    // Who has no member record is ranked as None, so a product that asks for a higher position is
    // refused to him.
    if (product->FamPosition > (own ? own->FamPosition : FamPosition::None)) return "pop_fam_store_fail4";
    if ((product->IsLimitUserCount() && stores.GetLimitCount_User(store, product->Index) < 1) ||
        (product->IsLimitFamCount() && stores.GetLimitCount_Fam(store, product->Index) < 1))
        return "shop_item_msg_buy_limited";
    return nullptr;
}

bool FamStoreProductUtility::IsBuyableProduct(const Product& product, int buyCount, Action<void()> onShop) {
    // An empty product or a count out of range is turned down without a message.
    if (!product || buyCount < 1 || buyCount > Limits::ItemsAtOnce) return false;
    if (const char* refusal = WhyNot(product)) {
        MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription(refusal));
        return false;
    }
    // The price is looked at only if the product is useful, so a useless one never leads to the
    // shop. The sum comes from the same GetSalePrice call that FamStoreProductPriceUI shows.
    return StoreProductUtility::CheckUseful(product->ObtainType, product->ObtainId) &&
           StoreProductUtility::CheckBuyPrice(product->PriceType,
                                              StoreProductUtility::GetSalePrice(product->Price, 0, buyCount),
                                              /*usePopStore=*/true, std::move(onShop));
}
