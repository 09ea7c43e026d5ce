#include "protocol/MailBox.h"
#include "server/Answers.h"

using namespace Messages;

static void ConnectSession(Caller& caller, const ConnectMailReq& request, ConnectMailRes& answer) {
    answer.EncryptKey = caller.Connect(request.UserSeq);
}

static const Answers answers(&ConnectSession);
