#pragma once

#include "client/avatar/wardrobe/WardrobeScreen.h"
#include "client/community/couplestore/CoupleStoreListUtility.h"

class Button;
class CoupleStoreAvatarUI;
class CoupleStoreCostumeTabUI;
class CoupleStorePanel;

// The couple store: both partners try on what it has, on a copy of what they wear, buy it, and keep what is theirs when
// they leave.
class CoupleStoreUI : public WardrobeScreen {
    COMPONENT(CoupleStoreUI, WardrobeScreen)
    PACKET_CALLBACK(AVATAR_MINOR::EquipCoupleCostume)
public:
    enum class CategoryTabType { None, CoupleStorage, CoupleStore };
    using CoupleCostumeTabType = CoupleStoreListUtility::CoupleCostumeTabType;

    void Open() override;
    void Close() override;
    void PacketResultCallback(PacketHeader header, int result) override;

    void OnSelectCostume(const CoupleStoreUtility::CostumeRow& costume);
    void OnBuyCostume(const CoupleStoreUtility::CostumeRow& costume);
    void OnCartCostume(int64_t costumeIndex);

protected:
    void OnApplicationPause(bool isPaused) override;
    void OnCostumesChanged() override;
    Task<bool> MayLeave() override;

private:
    void KeepCart();
    void SetCategoryTab(CategoryTabType category);
    void SetCostumeTab(CoupleCostumeTabType tab);
    void UpdateScrollList(bool resetScrollPosition, bool appearAction);
    void FoldoutGroup_OpenCoupleInfoPop();
    void FoldoutGroup_OpenCartPop();
    void FoldoutGroup_AllCart();
    void FoldoutGroup_Reset();
    void OnClickGuide();

    Ref<CoupleStoreAvatarUI> _avatarUI;
    Ref<CoupleStorePanel> _panelUI;
    Ref<Button> _cartAllButton;
    Ref<SceneObject> _storeSaleObject;
    std::vector<Ref<CoupleStoreCostumeTabUI>> _costumeTabs; // in the order of their types
    CategoryTabType _curCategoryTabType{};
    CoupleCostumeTabType _curCostumeTabType{};
    std::vector<int64_t> _keptCart;                  // by the servers
    static inline bool FirstCoupleStoreEnter = true; // in this run
};
DESCRIBED_ENUM(CoupleStoreUI::CategoryTabType)
