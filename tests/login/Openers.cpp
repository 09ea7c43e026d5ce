#include "client/login/account/AccountWithDrawPopUp.h"
#include "client/login/account/EmailLoginPopUp.h"
#include "tests/playing/Opener.h"

static const Opener withDraw("AccountWithDrawPopUp", [] { AccountWithDrawPopUp::CreatePopup()->OpenPop(); });
static const Opener emailLogin("EmailLoginPopUp", [] { EmailLoginPopUp::CreatePopup()->OpenPop({}); });
