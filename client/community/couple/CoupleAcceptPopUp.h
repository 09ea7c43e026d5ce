#pragma once

#include "client/ui/CelebrationPopUp.h"
#include "protocol/Models.h"

class CoupleUserUI;
class TextLabel;

// Two have become a couple: both of them celebrate it.
class CoupleAcceptPopUp : public CelebrationPopUp {
    COMPONENT(CoupleAcceptPopUp, CelebrationPopUp)
public:
    static Ref<CoupleAcceptPopUp> CreatePopup() {
        return CreateFrom<CoupleAcceptPopUp>("Popup/Couple/CoupleAcceptPopUp");
    }
    static void OpenForPlayer(); // with the couple that he is in now
    void OpenPop(const Messages::UserCoupleInfo& male, const Messages::UserCoupleInfo& female, GenderType myGender);

private:
    Ref<CoupleUserUI> _maleCoupleUserUI, _feMaleCoupleUserUI;
    Ref<TextLabel> _coupleAcceptText;
};
