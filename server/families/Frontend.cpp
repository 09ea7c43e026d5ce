#include "protocol/Session.h"
#include "server/Answers.h"
#include "server/GameServers.h"

using namespace Messages;

static void ConnectSession(Caller& caller, const ConnectSessionReq& request, ConnectSessionRes& answer) {
    answer.EncryptKey = caller.Connect(request.UserSeq);
    answer.BundleVersion = GameServers::ContentVersion + caller.World.Operation.HasNewContent;
}

static const Answers answers(&ConnectSession);
