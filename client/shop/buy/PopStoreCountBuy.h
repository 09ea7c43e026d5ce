#pragma once

#include "client/items/ObtainTableUtility.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

class BaseItemSlotUI;
class Button;
class CountChooser;
class Image;
class TextLabel;

// A window in which the player buys an item, as many as he likes and can pay. The shops derive theirs from it.
class PopStoreCountBuy : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopStoreCountBuy, PopUpBase)
public:
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override;

protected:
    void OpenHidden(); // until it knows its product
    // From the row of a shop. False when there is no such row, or no such item.
    template <class Row> bool SetProduct(SharedDefine_Store::StoreProductType type, const TableRow<Row>& row) {
        _product = {};
        if (!row) return false;
        _product = {.Type = type,
                    .Index = row->Index,
                    .Item = ObtainTableUtility::GetObtainItemTableData(row->ObtainType, row->ObtainId),
                    .LimitType = row->LimitType,
                    .LimitMaxCount = row->LimitMaxCount,
                    .PriceType = row->PriceType,
                    .Price = row->Price};
        return static_cast<bool>(_product.Item);
    }
    void UpdateUI();
    bool IsLimitUsedUp() const { return _product.IsLimited() && RemainBuyCount() < 1; }

    // How the shops differ.
    virtual int SalePer() const { return 0; }
    virtual bool IsBoundByWallet() const = 0; // whether the most that can be chosen is what he can pay
    virtual void OnOpenShop() {}              // he has too little, and goes to the shop for more
    virtual void Purchase(int count) = 0;

    struct Product {
        SharedDefine_Store::StoreProductType Type{};
        int Index = 0;
        ObtainTableUtility::ItemRow Item;
        SharedDefine_Store::StoreProductLimitType LimitType{};
        int LimitMaxCount = 0;
        StoreProductPriceType PriceType{};
        int Price = 0;

        bool IsLimited() const { return LimitType != SharedDefine_Store::StoreProductLimitType::UnLimit; }
    };
    Product _product;

private:
    int RemainBuyCount() const;
    int MaxBuyCount() const;
    int64_t TotalPrice(int salePer) const;
    void UpdateCount();
    void OnClickBuy();

    Ref<SceneObject> _raycastBlockObject, _uiGroup;
    Ref<BaseItemSlotUI> _baseItemSlotUI;
    Ref<TextLabel> _itemDesText;
    Ref<CountChooser> _customCount;
    Ref<Image> _priceIconImage;
    Ref<TextLabel> _priceText;
    Ref<SceneObject> _salePriceGroup; // with the price without the sale; only where there are sales
    Ref<TextLabel> _saleBasePriceText, _salePerText;
    Ref<SceneObject> _buyLimitParent;
    Ref<TextLabel> _buyLimitText;
    Ref<Button> _buyBtn;
    Color _defaultColor{1, 1, 1, 1}, _soldoutColor{1, 86 / 255.f, 86 / 255.f, 1};

    int _shownSalePer = 0;
};
