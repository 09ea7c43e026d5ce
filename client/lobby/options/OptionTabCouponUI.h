/*
 * Declares the coupon page, where a button sends the typed code as a task.
 */
#pragma once

#include "client/lobby/options/OptionTabUIBase.h"

class Button;
class InputField;

// Codes that bring a gift.
class OptionTabCouponUI : public OptionTabUIBase {
    COMPONENT(OptionTabCouponUI, OptionTabUIBase)
public:
    void SetOptionTabUI() override;

private:
    void OnValueChanged();
    void OnClickConfirm();
    Task<> UseCoupon();

    Ref<InputField> _inputField;
    Ref<Button> _confirmButton;
    // Kept so that OnClickConfirm can tell whether a request is still running.
    TaskHandle _useCoupon;
};
