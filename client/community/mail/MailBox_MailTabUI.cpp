/*
 * Shows one tab as selected or not, with its dot, and passes a touch on to PopMailBox. The window
 * decides whether the tab really changes and calls SetSelectTab on all its tabs afterwards.
 */
#include "client/community/mail/MailBox_MailTabUI.h"

#include "client/community/mail/MailBoxNetData.h"
#include "client/community/mail/PopMailBox.h"
#include "client/net/NetDataManager.h"
#include "engine/ui/Toggle.h"

DESCRIBE(MailBox_MailTabUI, _tabType, _tabBtn, _noticeIconObject, OnClickSelect)

void MailBox_MailTabUI::SetSelectTab(MailTabType selectTab) {
    // Set without notice, so that a redraw isn't taken for a touch.
    _tabBtn->SetOnWithoutNotify(_tabType == selectTab);
    // Sent and archived mails are no news. For these two tabs the store isn't even asked.
    const bool hasNews = _tabType != MailTabType::SendMail && _tabType != MailTabType::Locker;
    _noticeIconObject->SetActive(
        hasNews && NetDataManager::MailNetData().CheckNotice_Category(CMailInfo::ConvertToCategory(_tabType)));
}

void MailBox_MailTabUI::OnClickSelect() { GetComponentInParent<PopMailBox>()->OnSelectCategoryTab(_tabType); }
