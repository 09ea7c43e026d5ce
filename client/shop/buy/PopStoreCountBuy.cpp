/*
 * Shows one product with a count to choose, and works out the price afresh when the window is
 * filled, after a choice and when the player buys. A derived window fills _product through
 * SetProduct, then calls UpdateUI. OnClickBuy checks condition, limit, sale and wallet in that
 * order, and only then calls the derived Purchase.
 */
#include "client/shop/buy/PopStoreCountBuy.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/shop/StoreProductNetData.h"
#include "client/shop/StoreProductUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/widgets/CountChooser.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopStoreCountBuy, _raycastBlockObject, _uiGroup, _baseItemSlotUI, _itemDesText, _customCount, _priceIconImage,
         _priceText, _salePriceGroup, _saleBasePriceText, _salePerText, _buyLimitParent, _buyLimitText, _buyBtn,
         _defaultColor, _soldoutColor, UpdateCount, OnClickBuy)

void PopStoreCountBuy::OpenHidden() {
    OpenPop();
    _raycastBlockObject->SetActive(false);
    _uiGroup->SetActive(false);
}

void PopStoreCountBuy::UpdateUI() {
    _raycastBlockObject->SetActive(true);
    _uiGroup->SetActive(true);
    // Needs an item, so SetProduct must have returned true before.
    _baseItemSlotUI->SetItemData(_product.Item, /*useOptionIconBtn=*/true);
    _itemDesText->SetText(_product.Item->Descript());
    _priceIconImage->SetSprite(StoreProductUtility::GetSprite_StoreProductPriceType(_product.PriceType));
    _buyLimitParent->SetActive(_product.IsLimited());
    _buyLimitText->SetText(StoreProductUtility::GetLanguage_LimitBuyCount(_product.LimitType, RemainBuyCount()));
    _buyLimitText->SetColor(IsLimitUsedUp() ? _soldoutColor : _defaultColor);
    _buyBtn->SetInteractable(!IsLimitUsedUp());
    _customCount->GetObject().SetActive(_product.LimitMaxCount > 1);
    UpdateCount();
}

// Also after each choice, since the wallet may hold less or more by now.
void PopStoreCountBuy::UpdateCount() {
    _customCount->SetRange(1, MaxBuyCount(), std::max(1, _customCount->Value()));
    _shownSalePer = SalePer();
    _priceText->SetText(Format("{0:n0}", TotalPrice(SalePer())));
    // Where the group is missing, the two sale texts below are left alone as well.
    if (!_salePriceGroup) return;
    _salePriceGroup->SetActive(SalePer() > 0);
    _saleBasePriceText->SetText(Format("{0:n0}", TotalPrice(0)));
    _salePerText->SetText(Format("{0:n0}%", SalePer()));
}

int64_t PopStoreCountBuy::TotalPrice(int salePer) const {
    return StoreProductUtility::GetSalePrice(_product.Price, salePer, _customCount->Value());
}

int PopStoreCountBuy::RemainBuyCount() const {
    // A limited product without limit info also gives 0, and so counts as used up. For an
    // unlimited one the 0 says nothing, hence callers that decide by it ask IsLimited too.
    const auto* limit = NetDataManager::StoreProductNetData().GetLimitInfo(_product.Type, _product.Index);
    return limit && _product.IsLimited() ? limit->RemainBuyCount : 0;
}

int PopStoreCountBuy::MaxBuyCount() const {
    // With LimitMaxCount 10, a price of 300 at 10% off, 1000 in the wallet and 2 left to buy, one
    // costs 270, the wallet allows 1000 / 270 = 3, and the limit brings that down to 2.
    // LimitMaxCount caps unlimited products too.
    int64_t most = _product.LimitMaxCount;
    const int64_t price = StoreProductUtility::GetSalePrice(_product.Price, SalePer(), 1);
    // A price of 0 must not reach the division.
    if (price > 0 && IsBoundByWallet())
        most = std::min(most, StoreProductUtility::GetPriceValue_Own(_product.PriceType) / price);
    if (_product.IsLimited()) most = std::min<int64_t>(most, RemainBuyCount());
    // At least 1 even with an empty wallet, so that the player can still tap and CheckBuyPrice
    // tells him what he lacks.
    return static_cast<int>(std::max<int64_t>(1, most));
}

void PopStoreCountBuy::OnClickBuy() {
    const auto* condition = NetDataManager::StoreProductNetData().GetConditionInfo(_product.Type, _product.Index);
    if (!condition) return;
    auto refuse = [](std::string_view key) {
        MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription(key));
    };
    if (!condition->IsView) return refuse("shopping_pop_fail_msg_01");
    // Asked again, since the button was last set in UpdateUI and the limit may have changed.
    if (IsLimitUsedUp()) return refuse("shop_item_msg_buy_limited");
    // Has to be read before UpdateCount, which overwrites _shownSalePer. If 20% was shown and the
    // sale is now 0%, this tap is refused with the new price on view; the next one compares 0 with
    // 0 and goes on.
    const bool hasSaleEnded = SalePer() < _shownSalePer;
    UpdateCount();
    if (hasSaleEnded) return refuse("shopping_pop_fail_msg_08"); // he has seen a lower price
    if (StoreProductUtility::CheckBuyPrice(_product.PriceType, TotalPrice(SalePer()), /*usePopStore=*/true,
                                           {this, &PopStoreCountBuy::OnOpenShop}))
        Purchase(_customCount->Value());
}

void PopStoreCountBuy::PacketErrorCallback(PacketHeader header, const std::string& errorMsg) {
    NetworkUtility::RecvPacketError(header, errorMsg);
}
