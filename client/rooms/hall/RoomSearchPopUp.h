#pragma once

#include "client/ui/PopUpBase.h"

class InputField;

// Leads into a room whose numbers the player knows.
class RoomSearchPopUp : public PopUpBase {
    COMPONENT(RoomSearchPopUp, PopUpBase)
public:
    void OpenPop();

private:
    void OnClickConrfirm();

    Ref<InputField> _channelInputField, _roomInputField, _passwordInputField;
};
