/*
 * Reads a channel number, a room number and an optional code, and hands them to the hall, which
 * does the searching. Missing numbers are complained about while the popup stays open; otherwise
 * it closes without waiting for the result.
 */
#include "client/rooms/hall/RoomSearchPopUp.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneBase.h"
#include "client/rooms/hall/VizErodEvazUzidScene.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/InputField.h"
#include "protocol/Limits.h"

#include <charconv>

DESCRIBE(RoomSearchPopUp, _channelInputField, _roomInputField, _passwordInputField, OnClickConrfirm)

void RoomSearchPopUp::OpenPop() {
    for (const auto& field : {_channelInputField, _roomInputField, _passwordInputField}) field->SetText("");
    _passwordInputField->SetCharacterLimit(Limits::RoomCode);
    PopUpBase::OpenPop();
}

// The whole text has to be a number that fits: "42" gives 42, while "42a", " 42", an empty text or
// one too large for an int gives 0.
static int ToNumber(const std::string& text) {
    int number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size() ? number : 0;
}

void RoomSearchPopUp::OnClickConrfirm() {
    const auto complain = [](std::string_view key) {
        MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription(key));
    };
    if (_channelInputField->Text().empty()) return complain("empty_channel_index");
    if (_roomInputField->Text().empty()) return complain("empty_room_index");
    if (auto hall = SceneBase::Current().As<VizErodEvazUzidScene>())
        hall->SearchRoom(ToNumber(_channelInputField->Text()), ToNumber(_roomInputField->Text()),
                         _passwordInputField->Text());
    ClosePop();
}
