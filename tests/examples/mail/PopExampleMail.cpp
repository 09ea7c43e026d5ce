/*
 * Shows letters in a list with the chosen one beside it, and lets the player take its den or
 * delete it. Opening, deleting, taking and tapping a row all end in SelectMail, which fills the
 * detail. Taking and deleting change the data first and then show it again.
 */
#include "tests/examples/mail/PopExampleMail.h"

#include "client/app/language/LanguageUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/TextLabel.h"
#include "tests/examples/mail/ExampleMailList.h"

DESCRIBE(PopExampleMail, _mailList, _emptyObject, _detail, _gift, _titleText, _senderText, _mailText, _giftText,
         OnClickTake, OnClickDelete)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

void PopExampleMail::Open(std::vector<Shared<ExampleMail>> mails) {
    OpenPop();
    _mails = std::move(mails);
    ShowMails();
}

void PopExampleMail::ShowMails() {
    _mailList->LoadData(_mails);
    _emptyObject->SetActive(_mails.empty());
    // The first letter is chosen at once, so it counts as read without a tap.
    SelectMail(_mails.empty() ? nullptr : _mails.front());
}

void PopExampleMail::SelectMail(const Shared<ExampleMail>& mail) {
    _selected = mail;
    _mailList->SelectContent(mail);
    _detail->SetActive(mail != nullptr);
    if (!mail) return;
    mail->isRead = true;
    // The row reads isRead, so it is refreshed only after the letter has been marked.
    _mailList->RefreshContent(mail);
    _titleText->SetText(mail->title);
    _senderText->SetText(mail->sender);
    _mailText->SetText(mail->text);
    _gift->SetActive(mail->den > 0);
    _giftText->SetText(Format("{0:n0}", mail->den));
}

void PopExampleMail::OnClickTake() {
    SnackMessageUtility::SetSnackMessage(GetDescriptionFormat("You got {0:n0} den.", _selected->den));
    // The message above needs the amount, so it is cleared afterwards; choosing the letter again
    // hides the gift.
    _selected->den = 0;
    SelectMail(_selected);
}

void PopExampleMail::OnClickDelete() {
    MessageBoxUtility::MessageBoxConfirmCancel(GetDescription("Do you want to delete this letter?"),
                                               {this, &PopExampleMail::DeleteMail});
}

void PopExampleMail::DeleteMail() {
    std::erase(_mails, _selected);
    ShowMails();
}
