#pragma once

#include "client/ui/PopUpBase.h"
#include "engine/core/DateTime.h"

class Button;
class InputField;
class TextLabel;

// Somebody with a say in his fam writes to all of it. A mail for the others is called a Fam mail.
class PopFamMailWrite : public PopUpBase {
    COMPONENT(PopFamMailWrite, PopUpBase)
public:
    static Ref<PopFamMailWrite> CreatePopup() { return CreateFrom<PopFamMailWrite>("Popup/Fam/PopFamMailWrite"); }
    void Open();

private:
    void UpdateSendBtn();
    void OnInputFieldValueChanged_Title(const std::string& title);
    void OnInputFieldValueChanged_Message(const std::string& msg);
    void OnClickSend();
    Task<> Send();

    Ref<InputField> _titleInputField, _msgInputField;
    Ref<TextLabel> _msgCountText;
    Ref<Button> _sendBtn;
    std::string _title, _msg;
    DateTime _openTime;
};
