/*
 * Lets a player write a mail to his whole fam and sends it. The input handlers keep filtered
 * copies of title and message, and the send button follows their validity. A click checks the
 * texts and the player's permission, then starts Send, which connects, sends and closes the form
 * on success.
 */
#include "client/community/mail/PopFamMailWrite.h"

#include "client/app/scenes/LoadingBlock.h"
#include "client/community/mail/MailBoxPacket.h"
#include "client/community/mail/MailBoxUtility.h"
#include "client/community/mail/MailTexts.h"
#include "client/fam/FamUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopFamMailWrite, _titleInputField, _msgInputField, _msgCountText, _sendBtn, OnInputFieldValueChanged_Title,
         OnInputFieldValueChanged_Message, OnClickSend)

void PopFamMailWrite::Open() {
    OpenPop();
    // HasSent later looks for mails created after this moment. It is taken from the server's
    // clock, as the phone's may be wrong.
    _openTime = NetDataManager::ServerTime();
    MailTexts::Prepare(*_titleInputField, *_msgInputField, *_msgCountText);
    UpdateSendBtn();
}

void PopFamMailWrite::OnInputFieldValueChanged_Title(const std::string& title) {
    _title = MailTexts::Title(title);
    UpdateSendBtn();
}

void PopFamMailWrite::OnInputFieldValueChanged_Message(const std::string& msg) {
    _msg = MailTexts::Message(msg);
    // Counts what stands in the field, not the filtered copy.
    MailTexts::ShowCount(*_msgCountText, msg);
    UpdateSendBtn();
}

void PopFamMailWrite::UpdateSendBtn() {
    _sendBtn->SetInteractable(MailTexts::IsValid(_title, _msg, /*useErrorMsg=*/false));
}

void PopFamMailWrite::OnClickSend() {
    // The same check as for the button, but now the player is told what is wrong.
    if (!MailTexts::IsValid(_title, _msg, /*useErrorMsg=*/true)) return;
    _titleInputField->EndEdit();
    _msgInputField->EndEdit();
    // Asked at the click, so a right lost while he was writing counts.
    if (!FamUtility::CheckPermission(FamUtility::ManagementType::FamMail)) return;
    StartTask(Send());
}

Task<> PopFamMailWrite::Send() {
    // Lives until the coroutine ends, through its waits and on each way out.
    const LoadingBlock block;
    if (!co_await MailBoxUtility::Connect()) co_return;
    // HasSent looks for the player's copy in the Fam category. The form closes only when the
    // outcome is true; otherwise it stays open with its texts, for another try.
    if (co_await PacketManager::GetPacketProc<MailBoxPacket>()
            .RequestSendFamMail(_title, _msg)
            .Arrives(MailBoxUtility::HasSent(_title, _msg, MailCategory::Fam, _openTime)))
        ClosePop();
}
