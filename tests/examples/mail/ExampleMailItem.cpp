/*
 * Fills one row of the mail list from a letter and passes a tap on to the mailbox above it.
 */
#include "tests/examples/mail/ExampleMailItem.h"

#include "engine/ui/TextLabel.h"
#include "tests/examples/mail/PopExampleMail.h"

DESCRIBE(ExampleMailItem, _titleText, _senderText, _newMark, _gift, _selectedFrame, OnClickMail)

void ExampleMailItem::UpdateContent(const Shared<ExampleMail>& mail) {
    _mail = mail;
    _titleText->SetText(mail->title);
    _senderText->SetText(mail->sender);
    RefreshContent();
}

void ExampleMailItem::RefreshContent() {
    _newMark->SetActive(!_mail->isRead);
    _gift->SetActive(_mail->den > 0);
}

// The frame goes to the row holding this very letter; null matches no filled row, so it clears the
// frame everywhere.
void ExampleMailItem::SelectContent(const Shared<ExampleMail>& mail) { _selectedFrame->SetActive(mail == _mail); }
void ExampleMailItem::OnClickMail() { GetComponentInParent<PopExampleMail>()->SelectMail(_mail); }
