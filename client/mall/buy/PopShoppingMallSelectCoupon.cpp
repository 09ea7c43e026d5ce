/*
 * Fills the discount popup with coupons for a set of order lines, either in the shopping mall or
 * in the couple store. Open stores the lines and the kind of shop before the base builds its list.
 * Items keeps the coupons of that shop, Fits tests them against the lines, and Order puts the
 * largest SalePer first. The shop also selects the family of text keys for most of the texts.
 */
#include "client/mall/buy/PopShoppingMallSelectCoupon.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/UserInventory.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(PopShoppingMallSelectCoupon)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

// Dereferences without a check. That holds because Items drops coupons that have no row, and the
// base passes only listed coupons to Order and Description.
static const ItemShoppingMallCouponCSVData& RowOf(const OwnObtainItemInfo& coupon) {
    return *coupon.GetTableData<ItemShoppingMallCouponCSVData>();
}

void PopShoppingMallSelectCoupon::Open(std::vector<CostumeOrder::Line> selectItemList, const OwnItem& selectCouponData,
                                       Action<void(const OwnItem&)> onSelectCoupon, bool isShoppingMall) {
    _selectItemList = std::move(selectItemList);
    _isShoppingMall = isShoppingMall;
    PopSelectDiscountItem::Open(GetDescription("shopping_pop_coupon_title"), selectCouponData,
                                std::move(onSelectCoupon));
}

std::vector<PopSelectDiscountItem::OwnItem> PopShoppingMallSelectCoupon::Items() const {
    std::vector<OwnItem> coupons =
        NetDataManager::PlayerData().ItemInventoryInfo().GetItemList_ObtainType(ObtainType::Item_ShoppingMall_Coupon);
    std::erase_if(coupons, [this](const OwnItem& coupon) {
        auto row = coupon->GetTableData<ItemShoppingMallCouponCSVData>();
        // The equality removes the wrong kind in both shops: a Couple coupon in the mall gives
        // true == true and goes, any other coupon in the couple store gives false == false and
        // goes too.
        return !row || (row->CouponType == ItemShopCouponType::Couple) == _isShoppingMall;
    });
    return coupons;
}

bool PopShoppingMallSelectCoupon::Fits(const OwnItem& item) const {
    // IsValidCoupon needs somewhere to put the discount, but only its yes or no matters here.
    int discount = 0;
    return CostumeOrder::IsValidCoupon(_selectItemList, item, discount);
}

std::vector<int64_t> PopShoppingMallSelectCoupon::Order(const OwnItem& item) const {
    const ItemShoppingMallCouponCSVData& row = RowOf(*item);
    std::vector<int64_t> order = PopSelectDiscountItem::Order(item);
    // Negated because the smallest key comes first: a SalePer of 30 gives -30 and precedes 10 with
    // -10. The base's expiry keys follow, so they decide only between coupons of equal SalePer.
    order.insert(order.begin(), -row.SalePer);
    // Reached only when SalePer and expiry are equal. The higher minimum grade then goes first,
    // and the price type settles what is left.
    order.push_back(-static_cast<int>(row.MinConditionShoppingMallGrade));
    order.push_back(static_cast<int>(row.TargetPriceType()));
    return order;
}

std::string PopShoppingMallSelectCoupon::Description(const OwnItem& item) const {
    if (!item) return GetDescription(_isShoppingMall ? "shopping_pop_coupon_des" : "couplestore_cart_pop_coupon_des");
    const ItemShoppingMallCouponCSVData& row = RowOf(*item);
    const std::string shop = _isShoppingMall ? "shopping" : "couplestore";
    // Only mall keys carry the coupon type: a type with the value 2 gives
    // shopping_pop_coupon_store_2, while the couple store always uses
    // couplestore_pop_coupon_store. A new coupon type in the mall therefore needs a text of its
    // own.
    const std::string store = _isShoppingMall ? "_" + std::to_string(static_cast<int>(row.CouponType)) : "";
    // Every price type other than Ruby gets the den text. Both texts receive MaxSalePrice first
    // and MinConditionBuyPrice second.
    const bool isRuby = row.TargetPriceType() == MonetaryType::Ruby;
    return GetDescriptionFormat(shop + "_pop_coupon_store" + store, row.SalePer) +
           GetDescription(shop + (row.IsValidSale() ? "_pop_coupon_nosale" : "_pop_coupon_sale")) + "\n" +
           GetDescriptionFormat(shop + (isRuby ? "_pop_coupon_ruby" : "_pop_coupon_den"), row.MaxSalePrice,
                                row.MinConditionBuyPrice);
}

std::string PopShoppingMallSelectCoupon::CountText(int count) const {
    return GetDescriptionFormat("shopping_cart_pop_receipt_cart_coupon_Able", count);
}

std::string PopShoppingMallSelectCoupon::EmptyText() const {
    return GetDescription(_isShoppingMall ? "shopping_pop_coupon_empty"
                                          : "couplestore_cart_pop_receipt_cart_coupon_empty");
}

std::string PopShoppingMallSelectCoupon::ExpiredText() const {
    return GetDescription("notice_pop_shopping_updated_period_end");
}
