#pragma once

#include "client/data/tables/CostumeTables.h"
#include "client/data/tables/CoupleTables.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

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
    void PacketResultCallback(PacketHeader header, int result) override;
};
