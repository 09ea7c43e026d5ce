#pragma once

#include "engine/core/DateTime.h"
#include "engine/task/Task.h"
#include "protocol/Enums.h"

#include <string>

// The mail servers' connection lasts from the login on, but may break. Who needs it makes it anew:
//
//     if (!co_await MailBoxUtility::Connect()) co_return;
//     if (!co_await Service().RequestEnterMailBox().Succeeds()) co_return ClosePop();
namespace MailBoxUtility {

bool IsConnected();
Task<bool> Connect(); // when there is no connection, the player hears why

// Whether the servers have a mail that the player has written since then: its copy lies in this category. He hears of
// it, as the answer would have told him.
Task<bool> HasSent(std::string title, std::string message, MailCategory category, DateTime since);

} // namespace MailBoxUtility
