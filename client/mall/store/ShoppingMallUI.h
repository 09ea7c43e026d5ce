#pragma once

#include "client/avatar/wardrobe/WardrobeScreen.h"
#include "client/mall/store/ShoppingMallStoreUtility.h"

class Button;
class Image;
class ShoppingMallGradeCardUI;
class ShoppingMallStoreAvatarUI;
class ShoppingMallStoreCategoryTabUI;
class ShoppingMallStoreCostumeTabUI;
class ShoppingMallStorePanel;

// The costume mall: the player tries on whatever he likes, buys what he can't leave behind, and walks out in it.
class ShoppingMallUI : public WardrobeScreen {
    COMPONENT(ShoppingMallUI, WardrobeScreen)
    PACKET_CALLBACK(AVATAR_MINOR::CostumeWear, AVATAR_MINOR::MyCodyWear, SHOPPINGMALL_MINOR::GradeInfo,
                    SHOPPINGMALL_MINOR::UseMembership)
public:
    using CategoryTabType = ShoppingMallStoreUtility::CategoryTabType;
    using CostumeTabType = ShoppingMallStoreUtility::CostumeTabType;

    void Open() override;
    void Close() override;
    void PacketResultCallback(PacketHeader header, int result) override;

    // From the list and the windows beside the avatar
    void OnSelectCostumeItem(const TableRow<CostumeCSVData>& costume);
    void OnCartCostumeItem(const TableRow<CostumeCSVData>& costume);
    void OnBuyCostumeItem(const TableRow<CostumeCSVData>& costume);
    void OnCostumeDecoChange(const TableRow<CostumeCSVData>& costume); // of his own ones only
    void OpenTutorialCostume();

protected:
    void OnCostumesChanged() override;
    Task<bool> MayLeave() override;

private:
    void SetCategoryTab(CategoryTabType categoryTab); // and what is new in it
    void SetCostumeTab(CostumeTabType costumeTab);
    void OnSelectCostumeTab(CostumeTabType costumeTab);
    bool IsMyGender() const;
    void UpdateScrollList(bool resetScrollPosition, bool appearAction);
    void UpdateSaleUI();
    void UpdateOffers(); // as his grade and his belongings are now
    void UpdatePlayerShoppingMallGradeUI();
    void StartTutorial();
    EquipAvatarInfo OutfitToKeep() const; // what he owns of what he tries on, and what the rest has displaced
    Task<> AddToCart(std::vector<int64_t> costumes, const char* successKey);

    // The menu that folds out
    void FoldoutGroup_OpenMyCoordiPop();
    void FoldoutGroup_OpenCartPop();
    void FoldoutGroup_AllCart();
    void FoldoutGroup_GenderChange();
    void FoldoutGroup_ResetParts();
    void OnClickShoppingMallGradeCard();
    void OnClickShopGuide();

    Ref<Image> _backgroundImage;
    Ref<ShoppingMallGradeCardUI> _shoppingMallGradeCard;
    Ref<ShoppingMallStoreAvatarUI> _avatarUI;
    Ref<ShoppingMallStorePanel> _storePanel;
    Ref<Button> _allCartBtn;
    std::vector<Ref<ShoppingMallStoreCategoryTabUI>> _categoryTabs;
    std::vector<Ref<ShoppingMallStoreCostumeTabUI>> _costumeTabs;
    Ref<Transform> _tutorial_buyTargetObject, _tutorial_shoppingmallGradeBtnObject;

    GenderType _curAvatarGender{}; // whose costumes are shown
    CategoryTabType _curCategoryTab{};
    CostumeTabType _curCostumeTab{};
    static inline bool FirstShoppingMallEnter = true; // in this run
};
