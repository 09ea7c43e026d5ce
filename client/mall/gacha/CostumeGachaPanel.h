#pragma once

#include "client/lobby/MainPanelBase.h"

class MainCostumeGacha;

// A panel to which one of the hub's doors leads. Whoever closes it is back at the hub.
class CostumeGachaPanel : public MainPanelBase {
    COMPONENT(CostumeGachaPanel, MainPanelBase)
protected:
    void ClosePop() override;

private:
    Ref<MainCostumeGacha> _costumeGacha;
};
