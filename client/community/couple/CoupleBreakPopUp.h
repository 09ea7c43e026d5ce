/*
 * Declares the pop-up for ending a couple, which is both a window and a listener for the notice
 * that a couple was deleted.
 */
#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"
#include "protocol/Couple.h"

class Button;

// Ends the player's couple, once he has typed that he means it.
class CoupleBreakPopUp : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(CoupleBreakPopUp, PopUpBase)
    PACKET_CALLBACK(COUPLE_MINOR::NTFDeleteCouple)
public:
    static Ref<CoupleBreakPopUp> CreatePopup() { return CreateFrom<CoupleBreakPopUp>("Popup/Couple/CoupleBreakPopUp"); }
    void OpenPop();
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    Task<> Break();
    void OnChangeCoupleBreakText(const std::string& msg);
    void OnClickConfirm();

    Ref<Button> _confirmButton;
    // Holds the running request, so that OnClickConfirm can tell whether one is under way.
    TaskHandle _break;
};
