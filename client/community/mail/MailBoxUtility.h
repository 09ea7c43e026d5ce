#pragma once

#include "engine/task/Task.h"

// The mail servers' connection lasts from the login on, but may break. Who needs it makes it anew:
//
//     if (!co_await MailBoxUtility::Connect()) co_return;
//     if (co_await Service().RequestSendFamMail(_title, _msg).Succeeds()) ClosePop();
namespace MailBoxUtility {

bool IsConnected();
Task<bool> Connect(); // when there is no connection, the player hears why

} // namespace MailBoxUtility
