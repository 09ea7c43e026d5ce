#include "client/community/mail/PopFamMailWrite.h"
#include "client/community/mail/PopMailBox.h"
#include "client/community/mail/PopMailWrite.h"
#include "tests/playing/Opener.h"

static const Opener mailBox("PopMailBox", [] { PopMailBox::CreatePopup()->Open(); });
static const Opener mail("PopMailWrite", [] { PopMailWrite::CreatePopup()->Open(); });
static const Opener famMail("PopFamMailWrite", [] { PopFamMailWrite::CreatePopup()->Open(); });
