/*
 * Draws one row of the mail list and reports a touch on it to the mailbox. The row keeps a pointer
 * to an item that the window's list holds too. PopMailBox changes the selection marks in those
 * items and then has the rows refreshed to show them.
 */
#include "client/community/mail/MailBox_MailScrollController.h"

#include "client/community/mail/MailSender.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MailBox_MailScrollController)
DESCRIBE(MailBox_MailScrollItem, _mailTypeIconImage, _titleText, _senderText, _recvDateText, _giftObject,
         _selectIconObject, _noticeIconObject, OnClickSelect)

void MailBox_MailScrollItem::UpdateContent(const PopMailBox::Item& item) {
    _curScrollItem = item;
    const CMailInfo& mail = item->mailInfo;
    _mailTypeIconImage->SetSprite(MailSender::IconOf(mail));
    _titleText->SetText(mail.NetMailInfo.Title);
    _senderText->SetText(MailSender::NameOf(mail));
    _recvDateText->SetText(MailSender::RecvDate(mail));
    _giftObject->SetActive(!mail.IsReceivedGift());
    _selectIconObject->SetActive(item->isSelect);
    _noticeIconObject->SetActive(!mail.IsRead());
}

void MailBox_MailScrollItem::OnClickSelect() {
    // Hands over a copy of the pointer. SelectMail refreshes the rows, which assigns
    // _curScrollItem again while the argument is still in use.
    GetComponentInParent<PopMailBox>()->SelectMail(PopMailBox::Item(_curScrollItem));
}
