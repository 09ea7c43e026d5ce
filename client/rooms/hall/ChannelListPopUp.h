/*
 * Declares the channel pop-up, which leaves the drawing to its scroll controller and the
 * connecting to the scene.
 */
#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

class ChannelScrollController;
class VizErodEvazUzidScene;

// The channels of the dance hall, and how full they are.
class ChannelListPopUp : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(ChannelListPopUp, PopUpBase)
    PACKET_CALLBACK(MAINLOBBY_MINOR::NTFChannelUpdated)
public:
    void OpenPop(int connectChannelID, int recommandChannelID); // -1: none
    void SetSelectChannel(int channelID);                       // leads there

    // A closed list needs no notices, as OpenPop loads it anew.
    bool ValidPacketRecvState() override { return _isOpen; }
    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void ClosePop() override;

private:
    void OnClickRecommandChannel();

    Ref<VizErodEvazUzidScene> _vizErodEvazUzidScene;
    Ref<ChannelScrollController> _channelScrollController;
    // Set in OpenPop and cleared in ClosePop, so overriding ClosePop is what lets it open again.
    bool _isOpen = false;
};
