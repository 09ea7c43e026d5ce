/*
 * Shows one room skin from the shop, with its pictures, its periods and its price, and asks the
 * server to sell it. Open looks up the row and the skin first; the other methods read the row
 * unchecked, so they may run only after Open has found both. SetPeriod writes the price labels and
 * notes the sale percent shown, which OnClickBuy later compares with the current one. A successful
 * answer closes the popup, while a failed one leaves it open.
 */
#include "client/shop/buy/PopStoreGameRoomSkinItemBuy.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/PacketManager.h"
#include "client/rooms/GameRoomSkinUtility.h"
#include "client/rooms/skin/GameRoomSkinPreviewUI.h"
#include "client/shop/PurchasePacket.h"
#include "client/shop/StoreProductUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

using Messages::ItemPeriodType;

DESCRIBE(GameRoomSkinPeriodButton, Period, Button)
DESCRIBE(PopStoreGameRoomSkinItemBuy, _nameText, _descriptionText, _previewImage, _preview, _periodButtons,
         _priceIconImage, _priceText, _salePriceGroup, _saleBasePriceText, _salePerText, SetPeriod, OnClickBuy)

void PopStoreGameRoomSkinItemBuy::Open(int periodItemStoreIndex) {
    OpenPop();
    _curProductTableData = StoreProductUtility::GetStorePeriodItemTableData(periodItemStoreIndex);
    // A missing row is looked up as id 0, so the check below covers a missing row as well as an
    // unknown skin, as long as no skin has the id 0.
    const auto skin =
        GameRoomSkinUtility::GetGameRoomSkinInfo(_curProductTableData ? _curProductTableData->ObtainId : 0);
    if (!skin) return ClosePop();
    _nameText->SetText(skin->ItemName());
    _descriptionText->SetText(skin->Descript());
    _priceIconImage->SetSprite(StoreProductUtility::GetSprite_StoreProductPriceType(_curProductTableData->PriceType));
    ShowPreviews();
    SetPeriod(ItemPeriodType::Day1);
}

void PopStoreGameRoomSkinItemBuy::ShowPreviews() {
    const auto pictures = GameRoomSkinUtility::GetGameRoomSkinPreviewSprite(_curProductTableData->ObtainId);
    const auto previews = _previews.Take(_preview, pictures.size());
    for (size_t i = 0; i < pictures.size(); ++i) {
        previews[i]->SetPreviewUI(static_cast<int>(i), pictures[i]);
        previews[i]->OnSelectPreview.Add(this, &PopStoreGameRoomSkinItemBuy::SetSelectPreview);
    }
    // Start with the first picture, so that the large image and the marks on the previews agree.
    SetSelectPreview(0);
}

void PopStoreGameRoomSkinItemBuy::SetSelectPreview(int previewIndex) {
    _previewImage->SetSprite(
        GameRoomSkinUtility::GetGameRoomSkinPreviewSprite(_curProductTableData->ObtainId, previewIndex));
    // Each preview is told the chosen index, so that the one selected before can drop its mark.
    for (const Ref<GameRoomSkinPreviewUI>& preview : _previews.Taken()) preview->SetSelectUI(previewIndex);
}

void PopStoreGameRoomSkinItemBuy::SetPeriod(ItemPeriodType period) {
    _period = period;
    // The button of the chosen period is switched off, which marks it as chosen and stops a second
    // click on it.
    for (const GameRoomSkinPeriodButton& choice : _periodButtons)
        choice.Button->SetInteractable(choice.Period != period);
    const StoreItemPeriodCSVData& row = *_curProductTableData;
    _shownSalePer = row.SalePer();
    _priceText->SetText(Format("{0:n0}", StoreProductUtility::GetPeriodSalePrice(row.Price, period, row.SalePer())));
    _salePriceGroup->SetActive(row.SalePer() > 0);
    _saleBasePriceText->SetText(Format("{0:n0}", StoreProductUtility::GetPeriodPrice(row.Price, period)));
    _salePerText->SetText(Format("{0:n0}%", row.SalePer()));
}

void PopStoreGameRoomSkinItemBuy::OnClickBuy() {
    const StoreItemPeriodCSVData& row = *_curProductTableData;
    // This must be worked out before SetPeriod, which overwrites _shownSalePer. If 30% was shown
    // and SalePer() now gives 0, 0 < 30 stops the purchase and the new price is drawn; the next
    // click compares 0 with 0 and goes on. A sale that grew from 10 to 30 stops nothing.
    const bool hasSaleEnded = row.SalePer() < _shownSalePer;
    SetPeriod(_period);
    if (hasSaleEnded) // he has seen a lower price
        return MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("shopping_pop_fail_msg_08"));
    // The same calculation as for the price label, so the check of the wallet uses the amount on
    // display.
    const int64_t price = StoreProductUtility::GetPeriodSalePrice(row.Price, _period, row.SalePer());
    if (!StoreProductUtility::CheckUseful(row.ObtainType, row.ObtainId)) return;
    if (StoreProductUtility::CheckBuyPrice(row.PriceType, price))
        PacketManager::GetPacketProc<PurchasePacket>().RequestPurchaseShopPeriodProduct(
            SharedDefine_Store::StoreProductType::GameRoomSkin, row.Index, _period);
}

void PopStoreGameRoomSkinItemBuy::PacketResultCallback(PacketHeader, int result) {
    if (Succeeded(result)) ClosePop();
}
