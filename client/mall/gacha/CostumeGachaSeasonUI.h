#pragma once

#include "client/mall/gacha/CostumeGachaPanel.h"
#include "client/mall/gacha/CostumeGachaUtility.h"
#include "client/net/IPacketCallbackBase.h"

class CostumeGachaSeason_ScrollController;

// The machines that are open and not yet completed, a page for each.
class CostumeGachaSeasonUI : public CostumeGachaPanel, public IPacketCallbackBase {
    COMPONENT(CostumeGachaSeasonUI, CostumeGachaPanel)
    PACKET_CALLBACK(COSTUMEGACHA_MINOR::BuyGacha, COSTUMEGACHA_MINOR::CompleteReward, COSTUMEGACHA_MINOR::ReOpenGacha,
                    COSTUMEGACHA_MINOR::UseCarnival, MAILBOX_MINOR::ReceiveGifts)
public:
    static std::vector<CostumeGachaUtility::MasterRow> SeasonGachaList(); // by their numbers
    void Open();

    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void LoadScrollData_CostumeGacha();
    void OnClickCostumeGachaReOpen();

    Ref<CostumeGachaSeason_ScrollController> _scrollController;
    Ref<SceneObject> _emptyObject;
};
