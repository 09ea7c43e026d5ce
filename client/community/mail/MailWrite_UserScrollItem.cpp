/*
 * Shows one recipient by nickname and asks PopMailWrite to remove him by his number when touched;
 * the item doesn't remove itself.
 */
#include "client/community/mail/MailWrite_UserScrollItem.h"

#include "client/community/mail/PopMailWrite.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MailWrite_UserScrollItem, _userNickText, OnClickRemove)

void MailWrite_UserScrollItem::SetData(int64_t userSeq, const std::string& userNick) {
    _userSeq = userSeq;
    _userNickText->SetText(userNick);
}

void MailWrite_UserScrollItem::OnClickRemove() { GetComponentInParent<PopMailWrite>()->RemoveTargetUser(_userSeq); }
