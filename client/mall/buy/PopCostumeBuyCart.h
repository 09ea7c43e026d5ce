#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/community/EquipCoupleAvatarInfo.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

// Buys several costumes at once, of the mall or of the couple store: those in the cart, those of an outfit, or those
// that whoever opens it has listed.
//
//     PopCostumeBuyCart::CreatePopup()->Open(outfit, PopCostumeBuyCart::SubTabType::EquipCostumeTab);
class PopCostumeBuyCart : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopCostumeBuyCart, PopUpBase)
    PACKET_CALLBACK(SHOPPINGMALL_MINOR::BuyCostume, SHOPPINGMALL_MINOR::AddRemoveCart,
                    SHOPPINGMALL_MINOR::BuyCoupleCostume)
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
};
DESCRIBED_ENUM(PopCostumeBuyCart::SubTabType)
