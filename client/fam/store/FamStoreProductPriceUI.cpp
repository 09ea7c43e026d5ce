/*
 * Draws a product's price and what is left of it, and decides whether its button can be pressed.
 * SetData works everything out from the product and the stored counts on each call, so it must be
 * called again when either changes. The product must not be empty.
 */
#include "client/fam/store/FamStoreProductPriceUI.h"

#include "client/fam/FamStoreProductNetData.h"
#include "client/net/NetDataManager.h"
#include "client/shop/StoreProductUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/Selectable.h"
#include "engine/ui/TextLabel.h"

using FamStoreProductUtility::FamStoreType;
using SharedDefine_Store::StoreProductLimitType;

DESCRIBE(FamStoreProductPriceUI, _priceIconImage, _priceText, _userBuyLimitParent, _famBuyLimitParent, _soldoutObject,
         _userBuyLimitText, _famBuyLimitText, _buyBtn, _defaultColor, _soldoutColor)

void FamStoreProductPriceUI::SetData(const FamStoreProductUtility::Product& product, int count) {
    const FamStoreProductNetData& stores = NetDataManager::FamStoreProductNetData();
    const FamStoreType store = FamStoreProductUtility::StoreOf(product);
    const int userLeft = stores.GetLimitCount_User(store, product->Index);
    const int famLeft = stores.GetLimitCount_Fam(store, product->Index);
    // Only in the season store does a fam count of 0 mark the product as sold out and hide both
    // limits. In the normal store the limits stay visible and the count turns to the sold-out
    // colour.
    const bool isSoldOut = store == FamStoreType::FamSeasonStore && famLeft < 1; // for everybody
    const bool hasUserLimit = product->IsLimitUserCount() && !isSoldOut;
    const bool hasFamLimit = product->IsLimitFamCount() && !isSoldOut;

    _priceIconImage->SetSprite(StoreProductUtility::GetSprite_StoreProductPriceType(product->PriceType));
    _priceText->SetText(Format("{0:n0}", StoreProductUtility::GetSalePrice(product->Price, 0, count)));
    _userBuyLimitParent->SetActive(hasUserLimit);
    _famBuyLimitParent->SetActive(hasFamLimit);
    _soldoutObject->SetActive(isSoldOut);
    _userBuyLimitText->SetText(StoreProductUtility::GetLanguage_LimitBuyCount(StoreProductLimitType::Count, userLeft));
    _userBuyLimitText->SetColor(userLeft < 1 ? _soldoutColor : _defaultColor);
    _famBuyLimitText->SetText(Format("{0:n0}", famLeft));
    _famBuyLimitText->SetColor(famLeft < 1 ? _soldoutColor : _defaultColor);
    // Each limit counts only if the product has it. With 0 left for the player and 5 for the fam,
    // a product limited for both can't be pressed, but one limited only for the fam can.
    _buyBtn->SetInteractable(!isSoldOut && (!hasUserLimit || userLeft > 0) && (!hasFamLimit || famLeft > 0));
}
