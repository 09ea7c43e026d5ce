#pragma once

#include "client/base/CommonBehaviour.h"

// Tells what the game will ask the phone for, and why.
class PermissionPopup : public CommonBehaviour {
    COMPONENT(PermissionPopup, CommonBehaviour)
public:
    void OpenPopup() { _permissionPopup->SetActive(true); }
    void ClosePopup() { _permissionPopup->SetActive(false); }

private:
    void OnClickPermissionConfirm() { ClosePopup(); }

    Ref<SceneObject> _permissionPopup;
};
