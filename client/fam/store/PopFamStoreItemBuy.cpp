/*
 * Lets the player choose how many of one product to buy, and sends the purchase. Open looks up the
 * product, takes the range of the count from MaxBuyCount and shows the price for the chosen count.
 * OnClickBuy limits and checks the count anew before it sends the request, and a successful answer
 * closes the popup.
 */
#include "client/fam/store/PopFamStoreItemBuy.h"

#include "client/fam/FamStoreProductNetData.h"
#include "client/fam/store/FamStoreProductPriceUI.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/shop/PurchasePacket.h"
#include "client/shop/StoreProductUtility.h"
#include "client/ui/widgets/CountChooser.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

using namespace FamStoreProductUtility;

DESCRIBE(PopFamStoreItemBuy, _baseItemSlotUI, _itemDesText, _masterTargetIcon, _customCountGroup, _price, UpdatePrice,
         OnClickBuy)

void PopFamStoreItemBuy::Open(FamStoreType storeType, int productIndex) {
    OpenPop();
    _curProductTableData = GetProductTableData(storeType, productIndex);
    const Product& product = _curProductTableData;
    const auto item = product ? ObtainTableUtility::GetObtainItemTableData(product->ObtainType, product->ObtainId)
                              : ObtainTableUtility::ItemRow();
    // An unknown product leaves the item empty too, so this one test covers both, and the lines
    // below may use product freely.
    if (!item) return ClosePop();
    _baseItemSlotUI->SetItemData(item, /*useOptionIconBtn=*/true);
    _baseItemSlotUI->SetObtainQtyText(item->QtyViewType, product->Qty, product->Period_Min);
    _itemDesText->SetText(item->Descript());
    _masterTargetIcon->SetActive(IsForManagers(product));
    _customCountGroup->GetObject().SetActive(product->UseCustomQty());
    // Set even when the chooser is hidden, because UpdatePrice and OnClickBuy read its value in
    // either case. It must come before UpdatePrice for the same reason.
    _customCountGroup->SetRange(1, MaxBuyCount(), 1);
    UpdatePrice();
}

int PopFamStoreItemBuy::MaxBuyCount() const {
    const Product& product = _curProductTableData;
    const FamStoreProductNetData& stores = NetDataManager::FamStoreProductNetData();
    int64_t most = Limits::ItemsAtOnce;
    // A free product is not limited by money, and the test keeps its price of 0 out of the
    // division. With 1000 owned and a price of 300 the player can pay for 3; a remaining user
    // limit of 2 then lowers that to 2.
    if (product->Price > 0)
        most = std::min(most, StoreProductUtility::GetPriceValue_Own(product->PriceType) / product->Price);
    if (product->IsLimitUserCount())
        most = std::min<int64_t>(most, stores.GetLimitCount_User(StoreOf(product), product->Index));
    if (product->IsLimitFamCount())
        most = std::min<int64_t>(most, stores.GetLimitCount_Fam(StoreOf(product), product->Index));
    // Never below 1, so that the range stays valid. A player who can pay for none still gets 1
    // here, and IsBuyableProduct refuses him with a message.
    return static_cast<int>(std::max<int64_t>(1, most));
}

void PopFamStoreItemBuy::UpdatePrice() { _price->SetData(_curProductTableData, _customCountGroup->Value()); }

void PopFamStoreItemBuy::OnClickBuy() {
    // What he owns or may still buy can have shrunk since Open set the range.
    const int count = std::min(_customCountGroup->Value(), MaxBuyCount());
    if (!IsBuyableProduct(_curProductTableData, count, {this, &PopFamStoreItemBuy::ClosePop})) return;
    PacketManager::GetPacketProc<PurchasePacket>().RequestPurchaseFamStoreProduct(StoreOf(_curProductTableData),
                                                                                  _curProductTableData->Index, count);
}

void PopFamStoreItemBuy::PacketResultCallback(PacketHeader, int result) {
    // After a failure the popup stays open with the chosen count.
    if (Succeeded(result)) ClosePop();
}
