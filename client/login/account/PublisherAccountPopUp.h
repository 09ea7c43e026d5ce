#pragma once

#include "client/ui/PopUpBase.h"

class InputField;

// Asks for an account of the publisher. This edition of the game can't sign in with one: the popup only closes.
class PublisherAccountPopUp : public PopUpBase {
    COMPONENT(PublisherAccountPopUp, PopUpBase)
public:
    static Ref<PublisherAccountPopUp> CreatePopup() {
        return CreateFrom<PublisherAccountPopUp>("Popup/Login/PublisherAccountPopUp");
    }
    using PopUpBase::OpenPop;

private:
    Ref<InputField> _inputField_ID, _inputField_PW;
};
