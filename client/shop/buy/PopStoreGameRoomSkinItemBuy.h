/*
 * Declares the popup that sells a room skin for a period, and the record that ties a period to its
 * button. Between clicks the popup keeps the row, the chosen period and the sale percent on
 * display.
 */
#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/StoreTables.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"
#include "client/ui/lists/ItemCopies.h"
#include "protocol/Purchase.h"

class Button;
class GameRoomSkinPreviewUI;
class Image;
class TextLabel;

// SetPeriod walks through these pairs and disables the button whose Period is the chosen one.
struct GameRoomSkinPeriodButton {
    RECORD(GameRoomSkinPeriodButton)
    Messages::ItemPeriodType Period{};
    Ref<Button> Button;
};

// Buys a room's skin for a time, after a look at its pictures.
class PopStoreGameRoomSkinItemBuy : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopStoreGameRoomSkinItemBuy, PopUpBase)
    PACKET_CALLBACK(PURCHASE_MINOR::PurchaseShopPeriodProduct)
public:
    static Ref<PopStoreGameRoomSkinItemBuy> CreatePopup() {
        return CreateFrom<PopStoreGameRoomSkinItemBuy>("Popup/Store/PopStoreGameRoomSkinItemBuy");
    }
    void Open(int periodItemStoreIndex); // the row of the shop
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void ShowPreviews();
    void SetSelectPreview(int previewIndex);
    void SetPeriod(Messages::ItemPeriodType period);
    void OnClickBuy();

    Ref<TextLabel> _nameText, _descriptionText;
    Ref<Image> _previewImage;
    Ref<GameRoomSkinPreviewUI> _preview;
    std::vector<GameRoomSkinPeriodButton> _periodButtons;
    Ref<Image> _priceIconImage;
    Ref<TextLabel> _priceText;
    Ref<SceneObject> _salePriceGroup;
    Ref<TextLabel> _saleBasePriceText, _salePerText;

    // Made from _preview, one for each picture of the skin.
    ItemCopies<GameRoomSkinPreviewUI> _previews;
    // Set by Open. The other methods dereference it without a check.
    TableRow<StoreItemPeriodCSVData> _curProductTableData;
    Messages::ItemPeriodType _period = Messages::ItemPeriodType::Day1;
    // The percent at the last SetPeriod, kept so that OnClickBuy can tell when a sale has shrunk
    // or ended.
    int _shownSalePer = 0;
};
