/*
 * Declares the popup for giving up an account: typing decides whether the confirm button works,
 * and confirming sends the request. The answer returns through the two packet callbacks.
 */
#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

class Button;
class InputField;

// The player gives up his account. He must type a phrase first.
class AccountWithDrawPopUp : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(AccountWithDrawPopUp, PopUpBase)
    PACKET_CALLBACK(PLAYER_MINOR::UnregisterUserReserve)
public:
    static Ref<AccountWithDrawPopUp> CreatePopup() {
        return CreateFrom<AccountWithDrawPopUp>("Popup/Option/AccountWithDrawPopUp");
    }
    // Also checks the text at once, so the button starts in the right state.
    void OpenPop();

    void PacketResultCallback(PacketHeader header, int result) override;
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override;

private:
    void OnValueChangedText();
    void OnClickConfirm();

    Ref<InputField> _inputField;
    Ref<Button> _confirmButton;
};
