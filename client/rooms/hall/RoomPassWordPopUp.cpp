/*
 * Opens the prompt with an empty field and answers its callback no more than once for each
 * opening.
 */
#include "client/rooms/hall/RoomPassWordPopUp.h"

#include "engine/ui/InputField.h"
#include "protocol/Limits.h"

DESCRIBE(RoomPassWordPopUp, _passwordInputField, OnClockConfirm)

void RoomPassWordPopUp::OpenPop(CloseCallback closeCallback) {
    _isOpen = true;
    _closeCallback = std::move(closeCallback);
    _passwordInputField->SetCharacterLimit(Limits::RoomCode);
    _passwordInputField->SetText("");
    PopUpBase::OpenPop();
}

void RoomPassWordPopUp::Answer(bool isConfirm) {
    if (!std::exchange(_isOpen, false)) return;
    PopUpBase::ClosePop();
    // The callback is taken out of its member before it runs, so it may open the popup again with
    // a new one.
    std::exchange(_closeCallback, {})(isConfirm, isConfirm ? _passwordInputField->Text() : "");
}
