/*
 * Declares a prompt that reports either the code that was typed or a refusal with an empty one.
 */
#pragma once

#include "client/ui/PopUpBase.h"

class InputField;

// Asks for the code of a private room.
class RoomPassWordPopUp : public PopUpBase {
    COMPONENT(RoomPassWordPopUp, PopUpBase)
public:
    using CloseCallback = Action<void(bool isConfirm, const std::string& accessSecurityCode)>;

    void OpenPop(CloseCallback closeCallback);
    bool IsOpen() const { return _isOpen; }

protected:
    // Closing without confirming counts as a refusal, so the caller hears of that as well.
    void ClosePop() override { Answer(/*isConfirm=*/false); }

private:
    void Answer(bool isConfirm);
    void OnClockConfirm() { Answer(/*isConfirm=*/true); }

    Ref<InputField> _passwordInputField;
    bool _isOpen = false;
    CloseCallback _closeCallback;
};
