#pragma once

#include "protocol/MailBox.h"
#include "server/Caller.h"

struct EventRewardInfo;

struct KeptMail : Messages::MailInfo {
    RECORD(KeptMail, MailInfo)
    std::vector<std::string> Values; // of its texts
};

// Mails from the servers. What an answer doesn't carry waits in the mailbox:
//
//     SendGifts(caller, "mail_vip_gift", std::move(gifts));              // from the game, in the System tab
//
// The key names the text of the mail, and the one with "_title" behind it its title; without that it has a common one.
// It reaches the receiver in his own language, with `values` for {0}, {1} and so on.
KeptMail& SendGifts(Caller& receiver, const std::string& messageLangKey, std::vector<Messages::GiftItemInfo> gifts,
                    MailIconType icon = MailIconType::SystemGift, std::vector<std::string> values = {});
// The same for what he has paid for, which waits until he fetches it.
void SendBought(Caller& receiver, const std::string& messageLangKey, std::vector<Messages::GiftItemInfo> gifts,
                std::vector<std::string> values = {});

Messages::GiftItemInfo GiftOf(const EventRewardInfo& reward);

// The mailbox of a user, the newest mail last: also copies of what he sent, and what he keeps.
struct Mails {
    RECORD(Mails)
    static constexpr int DaysToKeep = 30;
    std::vector<KeptMail> Received;
    int64_t LastSeq = 0;

    KeptMail& Add(MailCategory category, MailType type, DateTime now);
};

// For the mail servers: a new mail, of which its receiver hears, and a mail as its owner reads it.
KeptMail& DeliverMail(Caller& caller, int64_t receiver, MailCategory category, MailType type, MailIconType icon);
Messages::MailInfo WrittenMail(Caller& owner, const KeptMail& mail);
