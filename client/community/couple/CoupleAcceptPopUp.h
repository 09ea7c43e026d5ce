#pragma once

#include "client/ui/CelebrationPopUp.h"

class CoupleInfo;
class CoupleUserUI;
class TextLabel;

// Two have become a couple: both of them celebrate it.
class CoupleAcceptPopUp : public CelebrationPopUp {
    COMPONENT(CoupleAcceptPopUp, CelebrationPopUp)
public:
    static void OpenForPlayer(); // with the couple that he is in now

private:
    void Open(const CoupleInfo& couple);

    Ref<CoupleUserUI> _maleCoupleUserUI, _feMaleCoupleUserUI;
    Ref<TextLabel> _coupleAcceptText;
};
