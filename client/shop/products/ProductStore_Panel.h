#pragma once

#include "client/shop/Store_BasePanel.h"
#include "client/shop/products/StoreProduct.h"

class StoreProduct_ScrollController;

// A tab with single products, in the order of their table. The tabs differ in what they list and in how it is bought.
class ProductStore_Panel : public Store_BasePanel {
    COMPONENT(ProductStore_Panel, Store_BasePanel)
public:
    void OpenPanel(int shortCutIndex) override;
    void RefreshPanel() override { LoadScrollList(); } // the list stays where it is
    virtual void Buy(const StoreProduct& product) {}   // when the player taps its price

protected:
    virtual std::vector<StoreProduct> Products() const { return {}; }
    // Those rows of a table that the servers let the player see, as products.
    template <class Table, class F> static std::vector<StoreProduct>
    VisibleProducts(SharedDefine_Store::StoreProductType type, const Table& table, F toProduct) {
        std::vector<StoreProduct> products;
        for (const auto& row : table) {
            if (!IsView(type, row->Index)) continue;
            StoreProduct product = toProduct(*row);
            product.Type = type;
            product.TableIndex = row->Index;
            product.PriceType = row->PriceType;
            product.Price = row->Price;
            products.push_back(std::move(product));
        }
        return products;
    }
    static bool IsView(SharedDefine_Store::StoreProductType type, int tableIndex);

private:
    void LoadScrollList();

    Ref<SceneObject> _emptyGroup, _itemScrollGroup;
    Ref<StoreProduct_ScrollController> _scrollController;
};
