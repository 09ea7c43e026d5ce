/*
 * Sends a typed coupon code to the servers and empties the field once it is accepted.
 */
#include "client/lobby/options/OptionTabCouponUI.h"

#include "client/net/PacketManager.h"
#include "client/player/PlayerPacket.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"

DESCRIBE(OptionTabCouponUI, _inputField, _confirmButton, OnValueChanged, OnClickConfirm)

void OptionTabCouponUI::SetOptionTabUI() {
    _inputField->SetText("");
    // Called directly, so the button is off for the empty field from the start.
    OnValueChanged();
}

void OptionTabCouponUI::OnValueChanged() { _confirmButton->SetInteractable(!_inputField->Text().empty()); }

void OptionTabCouponUI::OnClickConfirm() {
    // A second press while a request is running does nothing.
    if (!_useCoupon.IsRunning()) _useCoupon = StartTask(UseCoupon());
}

Task<> OptionTabCouponUI::UseCoupon() {
    const std::string code = _inputField->Text();
    // After a failure the code stays in the field.
    if (co_await PacketManager::GetPacketProc<PlayerPacket>().RequestUseCoupon(code).Succeeds()) SetOptionTabUI();
}
