#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/player/FollowsPlayer.h"
#include "client/shop/StoreTabs.h"
#include "client/ui/PopUpBase.h"

class Store_CategoriesGroup;
class TextLabel;

// The shop: five categories, each with its tabs. Whoever sends the player there says where to:
//
//     PopStore::CreatePopupAndOpenStore(PopStore::StoreCategory::Item, ItemStore_TabGroup::Ticket);
class PopStore : public FollowsPlayer<PopUpBase>, public IPacketCallbackBase {
    COMPONENT(PopStore, FollowsPlayer<PopUpBase>)
    PACKET_CALLBACK(PURCHASE_MINOR::GetStoreLimitInfo, PURCHASE_MINOR::PurchaseShopProduct,
                    PURCHASE_MINOR::PurchaseShopServerLimitProduct, PURCHASE_MINOR::PurchaseAdShopProduct,
                    PURCHASE_MINOR::PurchaseAdShopServerLimitProduct, PURCHASE_MINOR::ReceiveDailyPackageReward,
                    PURCHASE_MINOR::PurchaseStarCoinShopProduct)
public:
    enum class StoreCategory : int { None, Package, Daily, Goods, Item, StarCoin };

    static Ref<PopStore> Instance();    // the one that is open, or none
    static Ref<PopStore> CreatePopup(); // the shop that is open already, if one is
    static void CreatePopupAndOpenStore(StoreCategory storeCategory, int tabIndex = 0);

    void Open(StoreCategory storeCategory, int tabIndex = 0);
    // Brings the limits of what is sold there up to date, and then shows it. `shortCutIndex` is a row to be shown.
    void SelectStoreCategory(StoreCategory category, int tabIndex, int shortCutIndex = 0);
    Store_CategoriesGroup& CategoryGroup() const { return *_categoryGroup; }

    void PacketResultCallback(PacketHeader header, int result) override {} // only a lost answer matters
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override;

protected:
    void OnPlayerChanged(const PlayerChanges& news) override {
        if (news.Items) UpdateWallet();
    }
    void ClosePop() override;

private:
    Task<> SelectStoreCategoryProcess(StoreCategory category, int tabIndex, int shortCutIndex);
    Task<> FollowDays(); // each has limits of its own
    void AddTutorialTargets();
    void UpdateWallet();

    Ref<Store_CategoriesGroup> _categoryGroup;
    Ref<TextLabel> _rubyText, _denText, _starCoinText;
    Ref<Transform> _tutorial_starcoinCategoryBtnObject, _tutorial_starcoinSubCategoryTrainingBtnObject,
        _tutorial_starcoinOwnTextObject;
    TaskHandle _selectStoreCategoryProcess;
};
DESCRIBED_ENUM(PopStore::StoreCategory)
