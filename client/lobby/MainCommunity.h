#pragma once

#include "client/lobby/MainPanelBase.h"

class Button;

// From here one goes to the partner and to the fam.
class MainCommunity : public MainPanelBase {
    COMPONENT(MainCommunity, MainPanelBase)
public:
    void Open();
    void CoupleMenuUsePossible(bool isPossible);
    void FamMenuUsePossible(bool isPossible);

private:
    void OnClickCouple();
    void OnClickFam();
    void OnClickCoupleGuide();
    void OnClickFamGuide();

    Ref<Button> _coupleButton, _famButton;
    Ref<SceneObject> _coupleOffImage, _famOffImage; // over what can't be used
    bool _isCoupleUsePossible = true, _isFamUsePossible = true;
};
