#pragma once

#include "client/app/CommonBehaviour.h"

// Asks for consent to the terms, once on each device.
class ProvisionPopup : public CommonBehaviour {
    COMPONENT(ProvisionPopup, CommonBehaviour)
public:
    static bool IsOpenProvision() { return _isOpenProvision; } // the player was asked in this login

    void OpenPopup();
    void ClosePopup();

private:
    inline static bool _isOpenProvision = false;
    Ref<SceneObject> _ProvisionPopup;
};
