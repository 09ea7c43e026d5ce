#pragma once

#include "protocol/MailBox.h"
#include "server/Caller.h"

// The letters of a user, the newest last.
struct Mails {
    RECORD(Mails)
    std::vector<Messages::MailInfo> Received;
    int64_t LastSeq = 0;
};

// Gifts that an answer doesn't carry wait in the mailbox. The key names the text of the letter.
void SendGifts(Caller& receiver, const std::string& messageLangKey, std::vector<Messages::GiftItemInfo> gifts);
