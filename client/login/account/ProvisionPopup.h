#pragma once

#include "client/base/CommonBehaviour.h"

class Button;
class Toggle;

// Asks for consent to the terms, once on each device, and whether the game may send messages.
class ProvisionPopup : public CommonBehaviour {
    COMPONENT(ProvisionPopup, CommonBehaviour)
public:
    static bool IsOpenProvision() { return _isOpenProvision; } // the player was asked in this login

    void OpenPopup();
    void ClosePopup();

private:
    void OnChangeToggle();
    void OnClickAllSelect(bool isOn);
    void OnClickMobileServiceArrow();
    void OnClickPrivacyArrow();
    void OnClickProvisionConfirm();

    inline static bool _isOpenProvision = false;
    Ref<SceneObject> _ProvisionPopup;
    Ref<Toggle> _allSelectToggle, _mobileServiceToggle, _privacyToggle, _pushToggle;
    Ref<Button> _provisionConfirm;
};
