#pragma once

#include "client/mall/gacha/CostumeGachaUtility.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

class Button;
class CostumeGachaMachineUI;
class CostumeGachaReOpenCost;

// The page of one machine, from the book: what it has, and what it costs to open it again.
class PopCostumeGachaReOpen : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopCostumeGachaReOpen, PopUpBase)
    PACKET_CALLBACK(COSTUMEGACHA_MINOR::ReOpenGacha, COSTUMEGACHA_MINOR::CompleteReward)
public:
    static Ref<PopCostumeGachaReOpen> CreatePopup() {
        return CreateFrom<PopCostumeGachaReOpen>("Popup/CostumeGacha/PopCostumeGachaReOpen");
    }
    void Open(int64_t costumeGachaMasterIndex);
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void UpdateUI();
    void OnClickReOpen();

    Ref<CostumeGachaMachineUI> _machineUI;
    Ref<Button> _costumeGachaReOpenBtn;
    Ref<CostumeGachaReOpenCost> _cost;
    CostumeGachaUtility::MasterRow _curMasterTableData;
};
