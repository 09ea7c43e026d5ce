/*
 * Puts mails into users' mailboxes and writes out their texts. SendBought builds on SendGifts,
 * that on DeliverMail, and that on Mails::Add; each step fills in more of the same kept mail
 * through the reference it gets back. A mail from the game keeps a text key and values instead of
 * words, and WrittenMail turns them into the language that its owner has set at that moment.
 */
#include "server/Mail.h"

#include "client/data/tables/RewardLine.h"
#include "client/data/tables/TextTables.h"
#include "engine/core/Text.h"
#include "protocol/Enums.h"

using namespace Messages;

DESCRIBE(KeptMail, Values)
DESCRIBE(Mails, Received, LastSeq)

KeptMail& Mails::Add(MailCategory category, MailType type, DateTime now) {
    // The reference points into the vector, so it holds only until the next mail is added to this
    // box.
    KeptMail& mail = Received.emplace_back();
    // The number makes the id unique where two mails come in the same tick. It is raised first, so
    // the first mail has 1.
    mail.UniqueId = {now.ticks, ++LastSeq, category};
    mail.MailType = type;
    mail.ExpirationTimeTicks = now.AddDays(DaysToKeep).ticks;
    return mail;
}

KeptMail& DeliverMail(Caller& caller, int64_t receiver, MailCategory category, MailType type, MailIconType icon) {
    caller.Notify(receiver, ArrivedMailNtf{.Category = category});
    KeptMail& mail = caller.World.Of<Mails>(receiver).Add(category, type, caller.Now());
    mail.MailIconType = icon;
    return mail;
}

// Empty when the table lacks the key, so that WrittenMail can fall back on another text. Languages
// other than Korean and Thai read English.
static std::optional<std::string> TextOf(Caller& reader, const std::string& key) {
    auto row = reader.Tables.Rows<LanguageCSVData>().First([&](const LanguageCSVData& row) { return row.Key == key; });
    if (!row) return {};
    const LanguageType language = reader.Account().Player.Option.Language;
    return language == LanguageType::Korean ? row->Korean : language == LanguageType::Thai ? row->Thai : row->English;
}

MailInfo WrittenMail(Caller& owner, const KeptMail& mail) {
    // Works on a copy: the kept mail must stay with its key, or it couldn't follow a change of
    // language.
    MailInfo written = mail;
    if (mail.MessageLangKey.empty()) return written; // somebody has typed it
    const char* title = mail.GiftItems.empty() ? "mail_notice_title" : "mail_gift_title";
    // For "mail_vip_gift" it tries "mail_vip_gift_title", then the common title for mails with or
    // without gifts, and at last leaves it empty.
    written.Title = TextOf(owner, mail.MessageLangKey + "_title").value_or(TextOf(owner, title).value_or(""));
    written.Message = TextOf(owner, mail.MessageLangKey).value_or("");
    // The first value replaces {0} in title and message alike, the second {1}. A placeholder
    // without a value stays in the text.
    for (size_t i = 0; i < mail.Values.size(); ++i)
        for (std::string* text : {&written.Title, &written.Message})
            *text = Text::Replace(*text, "{" + std::to_string(i) + "}", mail.Values[i]);
    return written;
}

KeptMail& SendGifts(Caller& receiver, const std::string& messageLangKey, std::vector<GiftItemInfo> gifts,
                    MailIconType icon, std::vector<std::string> values) {
    KeptMail& mail = DeliverMail(receiver, receiver.UserSeq, MailCategory::System, MailType::SystemGift, icon);
    mail.MessageLangKey = messageLangKey;
    mail.Values = std::move(values);
    mail.GiftItems = std::move(gifts);
    // "Delete read" leaves a mail whose gifts still wait, and nothing waits in one without.
    if (mail.GiftItems.empty()) mail.MailFlags |= MailFlags::IsObtained;
    return mail;
}

void SendBought(Caller& receiver, const std::string& messageLangKey, std::vector<GiftItemInfo> gifts,
                std::vector<std::string> values) {
    // Adds its flag to those that SendGifts may have set.
    SendGifts(receiver, messageLangKey, std::move(gifts), MailIconType::SystemGift, std::move(values)).MailFlags |=
        MailFlags::IsInfinity;
}

GiftItemInfo GiftOf(const EventRewardInfo& reward) {
    return {reward.RewardType, reward.RewardId, reward.RewardQty, reward.RewardPeriod};
}
