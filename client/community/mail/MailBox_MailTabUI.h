#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/community/mail/CMailInfo.h"

class Toggle;

// A tab of the mailbox, with its dot of news.
class MailBox_MailTabUI : public CommonBehaviour {
    COMPONENT(MailBox_MailTabUI, CommonBehaviour)
public:
    void SetSelectTab(MailTabType selectTab);

private:
    void OnClickSelect();

    MailTabType _tabType = MailTabType::None;
    Ref<Toggle> _tabBtn;
    Ref<SceneObject> _noticeIconObject;
};
