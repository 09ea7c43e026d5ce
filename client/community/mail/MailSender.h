#pragma once

#include "client/community/mail/CMailInfo.h"

// What mails say of who wrote them, or of who got them.
namespace MailSender {

std::string NameOf(const CMailInfo& mail);     // in a list
std::string NickNameOf(const CMailInfo& mail); // of the first one; some write without a name
Shared<Sprite> IconOf(const CMailInfo& mail);
std::string RecvDate(const CMailInfo& mail); // in the phone's time

} // namespace MailSender
