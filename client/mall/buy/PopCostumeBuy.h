#pragma once

#include "client/mall/buy/CostumeOffer.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

class BaseItemSlotUI;
class CostumeBuyPeriodSlot;
class CostumeOfferUI;
class Image;
class TextLabel;

// The look of the popup for the costumes of one shop.
struct CostumeGradeUIInfo {
    RECORD(CostumeGradeUIInfo)
    CostumeShopType costumeGradeType{};
    Shared<Sprite> bgSprite;
};

// Buys one costume, of the mall or of the couple store, for as long as the player likes:
//
//     PopCostumeBuy::CreatePopup()->Open(costume);
class PopCostumeBuy : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopCostumeBuy, PopUpBase)
    PACKET_CALLBACK(SHOPPINGMALL_MINOR::BuyCostume, SHOPPINGMALL_MINOR::BuyCoupleCostume)
public:
    static Ref<PopCostumeBuy> CreatePopup() { return CreateFrom<PopCostumeBuy>("Popup/Store/PopCostumeBuy"); }
    void Open(const TableRow<CostumeCSVData>& buyItem);
    void Open(const TableRow<Couple_CostumeCSVData>& buyItem);
    void OnSelectPeriod(CostumeOffer::PeriodType period);
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    using OwnItem = Shared<OwnObtainItemInfo>;
    void Open(Shared<CostumeOffer> costume);
    void ShowCostume();
    void ShowPeriods();
    void UpdateBuyInfo();
    bool CheckTicket(bool useErrorMsg); // one that no longer fits is dropped
    void ShowTicket();
    void OnClickSelectTicket();
    void OnSelectCostumeTicket(const OwnItem& ticket);
    void OnClickBuy();
    bool CheckCostume(); // or a message
    bool CheckPrice();   // or the way into the shop

    Ref<TextLabel> _titleText;
    std::vector<CostumeGradeUIInfo> _costumeGradeUIInfos;
    Ref<Image> _gradeBgImage;
    Ref<BaseItemSlotUI> _itemSlot;
    Ref<CostumeOfferUI> _offer;
    std::vector<Ref<CostumeBuyPeriodSlot>> _periodSlots;
    Ref<SceneObject> _emptyTicketGroup, _ticketGroup;
    Ref<Image> _ticketImage;
    Ref<TextLabel> _ticketNameText;
    Ref<SceneObject> _pointObject;
    Ref<TextLabel> _pointText;

    Shared<CostumeOffer> _costume;
    CostumeOffer::PeriodType _selectPeriod{};
    bool _hadSale = false; // when it was opened
    OwnItem _selectCostumeTicketInfo;
};
