#include "server/Mail.h"

using namespace Messages;

DESCRIBE(Mails, Received, LastSeq)

void SendGifts(Caller& receiver, const std::string& messageLangKey, std::vector<GiftItemInfo> gifts) {
    constexpr int DaysToKeep = 30;
    constexpr auto Category = static_cast<uint8_t>(MailCategory::System);
    Mails& mails = receiver.Own<Mails>();
    MailInfo& mail = mails.Received.emplace_back();
    mail.UniqueId = {receiver.Now().ticks, ++mails.LastSeq, Category};
    mail.MailType = static_cast<uint8_t>(MailType::SystemGift);
    mail.MailIconType = static_cast<uint8_t>(MailIconType::SystemGift);
    mail.MessageLangKey = messageLangKey;
    mail.GiftItems = std::move(gifts);
    mail.ExpirationTimeTicks = receiver.Now().AddDays(DaysToKeep).ticks;
    receiver.Notify(receiver.UserSeq, ArrivedMailNtf{.Category = Category});
}
