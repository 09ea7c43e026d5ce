#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

class Button;
class InputField;
class TextLabel;

// Somebody with a say in his fam writes to all of it. A mail for the others is called a Fam mail.
class PopFamMailWrite : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopFamMailWrite, PopUpBase)
    PACKET_CALLBACK(MAILBOX_MINOR::SendFamMail)
public:
    static Ref<PopFamMailWrite> CreatePopup() { return CreateFrom<PopFamMailWrite>("Popup/Fam/PopFamMailWrite"); }
    void Open();
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void UpdateSendBtn();
    void OnInputFieldEnd_Title(const std::string& title);
    void OnInputFieldValueChanged_Message(const std::string& msg);
    void OnInputFieldEnd_Message(const std::string& msg);
    void OnClickSend();

    Ref<InputField> _titleInputField, _msgInputField;
    Ref<TextLabel> _msgCountText;
    Ref<Button> _sendBtn;
    std::string _title, _msg;
};
