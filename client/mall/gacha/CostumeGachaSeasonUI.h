/*
 * Declares the panel that pages through the open machines. It learns of changes in two ways:
 * answers to the four listed requests, and news about the player himself. Both end in either a
 * full reload or a redraw of the cards.
 */
#pragma once

#include "client/mall/gacha/CostumeGachaPanel.h"
#include "client/mall/gacha/CostumeGachaUtility.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/player/FollowsPlayer.h"

class CostumeGachaSeason_ScrollController;

// The machines that are open and not yet completed, a page for each.
class CostumeGachaSeasonUI : public FollowsPlayer<CostumeGachaPanel>, public IPacketCallbackBase {
    COMPONENT(CostumeGachaSeasonUI, FollowsPlayer<CostumeGachaPanel>)
    PACKET_CALLBACK(COSTUMEGACHA_MINOR::BuyGacha, COSTUMEGACHA_MINOR::CompleteReward, COSTUMEGACHA_MINOR::ReOpenGacha,
                    COSTUMEGACHA_MINOR::UseCarnival)
public:
    // Static, so the list can be asked for without the panel, for instance to learn whether it
    // would be empty.
    static std::vector<CostumeGachaUtility::MasterRow> SeasonGachaList(); // by their numbers
    void Open();

    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    void LoadScrollData_CostumeGacha();
    void OnClickCostumeGachaReOpen();

    Ref<CostumeGachaSeason_ScrollController> _scrollController;
    Ref<SceneObject> _emptyObject;
};
