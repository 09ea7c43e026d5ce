/*
 * Declares the popup for the season's purchase history, which listens for the answer to its own
 * request and starts from either that answer or data already held.
 */
#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"
#include "protocol/PacketHeader.h"

class FamCoinTimeLineScrollController;

// Who has bought what in the groups of the season so far.
class PopFamStoreBuyTimeLine : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopFamStoreBuyTimeLine, PopUpBase)
    PACKET_CALLBACK(PURCHASE_MINOR::GetFamSeasonStoreTimeLine)
public:
    static Ref<PopFamStoreBuyTimeLine> CreatePopup() {
        return CreateFrom<PopFamStoreBuyTimeLine>("Popup/Fam/PopFamStoreBuyTimeLine");
    }
    void Open();
    // UpdateUI runs whatever the result says and draws what the store data holds.
    void PacketResultCallback(PacketHeader header, int result) override { UpdateUI(); }
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override;

private:
    void UpdateUI();

    Ref<FamCoinTimeLineScrollController> _scrollController;
};
