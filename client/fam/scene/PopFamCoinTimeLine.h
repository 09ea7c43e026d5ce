/*
 * Opens a popup with the coin history and follows the one answer it needs. Open comes after
 * CreatePopup, and each way of failing ends in GiveUp.
 */
#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"
#include "protocol/PacketHeader.h"

class FamCoinTimeLineScrollController;

// How the player's fam has earned and spent its coins.
class PopFamCoinTimeLine : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopFamCoinTimeLine, PopUpBase)
    PACKET_CALLBACK(FAM_MINOR::OpenFamCoinTimeLine)
public:
    static Ref<PopFamCoinTimeLine> CreatePopup() {
        return CreateFrom<PopFamCoinTimeLine>("Popup/Fam/PopFamCoinTimeLine");
    }
    void Open();
    void PacketResultCallback(PacketHeader header, int result) override;
    // Without this a lost answer would leave the popup open with nothing to show.
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override { GiveUp(); }

private:
    void UpdateUI();
    void GiveUp();

    Ref<FamCoinTimeLineScrollController> _scrollController;
    Ref<SceneObject> _emptyObject;
};
