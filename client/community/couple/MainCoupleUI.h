#pragma once

#include "client/lobby/MainPanelBase.h"

// From the lobby to the couple's page, and to its store.
class MainCoupleUI : public MainPanelBase {
    COMPONENT(MainCoupleUI, MainPanelBase)
public:
    void Open();

private:
    void OnClickCouple();
    void OnClickCoupleStore();

    Ref<SceneObject> _coupleStoreSaleIconObject;
};
