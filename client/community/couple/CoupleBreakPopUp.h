#pragma once

#include "client/ui/PopUpBase.h"

class Button;

// Ends the player's couple, once he has typed that he means it.
class CoupleBreakPopUp : public PopUpBase {
    COMPONENT(CoupleBreakPopUp, PopUpBase)
public:
    static Ref<CoupleBreakPopUp> CreatePopup() { return CreateFrom<CoupleBreakPopUp>("Popup/Couple/CoupleBreakPopUp"); }
    void OpenPop();

private:
    Task<> Break();
    void OnChangeCoupleBreakText(const std::string& msg);
    void OnClickConfirm();

    Ref<Button> _confirmButton;
    TaskHandle _break;
};
