/*
 * Gives login windows a name under which they can be opened directly, without playing up to them.
 * Each static Opener pairs a name with a function that runs only when called.
 */
#include "client/login/account/AccountWithDrawPopUp.h"
#include "client/login/account/EmailLoginPopUp.h"
#include "client/login/account/PublisherAccountPopUp.h"
#include "client/login/servers/ServerQueueWaitMsgPop.h"
#include "client/login/title/TitleScene.h"
#include "engine/task/TaskRunner.h"
#include "tests/playing/Opener.h"

static const Opener withDraw("AccountWithDrawPopUp", [] { AccountWithDrawPopUp::CreatePopup()->OpenPop(); });
// Passes an empty callback, since nobody waits for the result here.
static const Opener emailLogin("EmailLoginPopUp", [] { EmailLoginPopUp::CreatePopup()->OpenPop({}); });
static const Opener publisher("PublisherAccountPopUp", [] { PublisherAccountPopUp::CreatePopup()->OpenPop(); });
static const Opener queue("ServerQueueWaitMsgPop", [] { // on the title
    ServerQueueWaitMsgPop::Instance()->Open(LanguageUtility::GetDescriptionFormat("error_msg_waiting_number", 9));
});
static const Opener selectServer("SelectServer", [] { // on the title
    // The cast to a reference throws std::bad_cast if the current scene isn't the title.
    StartGlobalTask(dynamic_cast<TitleScene&>(*SceneBase::Current()).SelectServer());
});
