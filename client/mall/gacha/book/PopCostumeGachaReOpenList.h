/*
 * Declares a popup around the same machine list that the book uses, but without categories. It
 * holds no machines itself: they are gathered afresh for each load, and a successful opening leads
 * to a new load.
 */
#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

class CostumeGachaBookList;

// The machines that are over and that the player may open again.
class PopCostumeGachaReOpenList : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopCostumeGachaReOpenList, PopUpBase)
    PACKET_CALLBACK(COSTUMEGACHA_MINOR::ReOpenGacha)
public:
    static Ref<PopCostumeGachaReOpenList> CreatePopup() {
        return CreateFrom<PopCostumeGachaReOpenList>("Popup/CostumeGacha/PopCostumeGachaReOpenList");
    }
    void Open();
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void LoadScrollData_CostumeGacha();

    Ref<CostumeGachaBookList> _costumeGachaList;
};
