#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/community/EquipCoupleAvatarInfo.h"
#include "client/mall/buy/CostumeBuyCartSlotInfo.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

#include <map>

class Button;
class CostumeBuyResultPanel;
class CostumeBuyScrollController;
class PopShoppingMallSelectCoupon;
class TextLabel;
class Toggle;

// Buys several costumes at once, of the mall or of the couple store: those in the cart, those of an outfit, or those
// that whoever opens it has listed.
//
//     PopCostumeBuyCart::CreatePopup()->Open(outfit, PopCostumeBuyCart::SubTabType::EquipCostumeTab);
class PopCostumeBuyCart : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopCostumeBuyCart, PopUpBase)
    PACKET_CALLBACK(SHOPPINGMALL_MINOR::BuyCostume, SHOPPINGMALL_MINOR::AddRemoveCart,
                    SHOPPINGMALL_MINOR::BuyCoupleCostume, COUPLE_MINOR::NTFDeleteCouple)
public:
    enum class SubTabType { None, CartTab, EquipCostumeTab, CollectionTab };

    static Ref<PopCostumeBuyCart> CreatePopup() {
        return CreateFrom<PopCostumeBuyCart>("Popup/Store/PopCostumeBuyCart");
    }
    void Open(const EquipAvatarInfo& equipAvatarInfo, SubTabType subTab,
              std::vector<int64_t> collectionCostumeList = {});
    void Open(const EquipCoupleAvatarInfo& equipCoupleAvatarInfo, SubTabType subTab,
              std::vector<int64_t> collectionCostumeList = {});
    void PacketResultCallback(PacketHeader header, int result) override;

    // For its lines
    SubTabType CurrentTab() const { return _curTabType; }
    void UpdateCart(); // after a tick, a period or the coupon has changed
    void AskRemove(const CostumeOffer& costume);

private:
    using OwnItem = Shared<OwnObtainItemInfo>;
    using Line = Shared<CostumeBuyCartSlotInfo>;
    void Open(SubTabType subTab);
    void SetSubTab(SubTabType tab);
    std::vector<int64_t> CostumesOf(SubTabType tab) const;
    void UpdateTabs();
    void UpdateList();
    std::string EmptyText() const;

    bool IsAllSelect() const; // of those that can be bought
    std::vector<CostumeOrder::Line> GetSelectList() const;
    void CheckCoupon(); // one that no longer fits is dropped, with a message
    void OnClickPeriod(CostumeOffer::PeriodType period);
    void OnClickAllSelect();
    void OnClickSelectRemove();
    void Remove(std::vector<int64_t> costumes);
    void SelectCouponPopupOpen();
    void OnSelectCoupon(const OwnItem& coupon);
    void SelectItemBuy();

    std::vector<Ref<Toggle>> _tabs; // in the order of their types
    std::vector<Ref<TextLabel>> _tabTexts;
    Ref<CostumeBuyScrollController> _scrollController;
    Ref<CostumeBuyResultPanel> _resultPanel;
    Ref<SceneObject> _emptyObject, _removeGroup, _allSelectObject;
    Ref<TextLabel> _emptyText, _removeText;
    Ref<Button> _removeButton;
    Ref<PopShoppingMallSelectCoupon> _couponPopup; // while he chooses

    bool _isCouple = false;
    SubTabType _curTabType{};
    std::vector<int64_t> _equipList, _collectionOpenList;
    std::vector<Line> _lines;
    OwnItem _selectCouponData;
    std::map<SubTabType, std::pair<std::vector<Line>, OwnItem>> _left; // both as he has left them in the other tabs
};
DESCRIBED_ENUM(PopCostumeBuyCart::SubTabType)
