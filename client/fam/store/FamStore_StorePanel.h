#pragma once

#include "client/fam/store/FamStoreProductUtility.h"
#include "client/net/PacketCallbackBase.h"

class FamStoreScrollController;
class TextLabel;

// A store of the fam with all that it sells now.
class FamStore_StorePanel : public PacketCallbackBase {
    COMPONENT(FamStore_StorePanel, PacketCallbackBase)
    PACKET_CALLBACK(PURCHASE_MINOR::PurchaseFamStoreProduct)
public:
    void Open();
    void Close() { GetObject().SetActive(false); }
    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    virtual void UpdateUI() {}
    void ShowProducts(const std::vector<FamStoreProductUtility::Product>& products);

    Ref<TextLabel> _storeTitleText;

private:
    Ref<SceneObject> _storeObject, _emptyObject;
    Ref<FamStoreScrollController> _scrollController;
};

// What a fam of its level can always buy.
class FamStore_NormalStorePanel : public FamStore_StorePanel {
    COMPONENT(FamStore_NormalStorePanel, FamStore_StorePanel)
protected:
    void UpdateUI() override;

private:
    void OnClickProductList();
};

// The present group of the season. When it is sold out, a manager opens the next one.
class FamStore_SeasonStorePanel : public FamStore_StorePanel {
    COMPONENT(FamStore_SeasonStorePanel, FamStore_StorePanel)
    PACKET_CALLBACK(PURCHASE_MINOR::GetNextFamStoreSeasonInfo)
public:
    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void UpdateUI() override;

private:
    void BeginNextSeason();
    void ShowOpening();
    void OnClickNextProduct();
    void OnClickProductList();
    void OnClickBuyTimeLine();

    Ref<TextLabel> _curRelayText, _openedText;
    Ref<SceneObject> _nextGlow;              // behind the way to the next group, while that can open
    std::vector<Ref<SceneObject>> _curtains; // that part over a new group
};
