/*
 * Turns the sender, icon and arrival time of a mail into what the list and the mail panel show.
 */
#include "client/community/mail/MailSender.h"

#include "client/app/language/LanguageUtility.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/render/Sprite.h"

using LanguageUtility::GetDescription;

std::string MailSender::NameOf(const CMailInfo& mail) {
    if (mail.IsSystemMail()) return GetDescription("mail_letter_caption_1");
    if (mail.UIMailType() == UIMailType::FamNotice) return GetDescription("mail_letter_caption_2");
    const auto count = static_cast<int>(mail.SenderUserList().size());
    // Three named senders give the caption with the number 3; if the mail is anonymous, the hidden
    // name appears instead, whatever their number.
    if (mail.IsAnonymous() || count < 2) return NickNameOf(mail);
    return LanguageUtility::GetDescriptionFormat("mail_letter_caption_3", count);
}

std::string MailSender::NickNameOf(const CMailInfo& mail) {
    // Comes before the list is read, so the nickname in it isn't shown.
    if (mail.IsAnonymous()) return GetDescription("character_nickname_secrect");
    return mail.SenderUserList().empty() ? GetDescription("mail_unknown") : mail.SenderUserList().front().UserNick;
}

Shared<Sprite> MailSender::IconOf(const CMailInfo& mail) {
    MailIconType icon = mail.MailIconType();
    // Values outside the known range become NormalMail, so that the path is made from a known
    // name. An icon added after SeasonPassReward needs this bound moved along.
    if (icon <= MailIconType::None || icon > MailIconType::SeasonPassReward) icon = MailIconType::NormalMail;
    return ResourceLoad::Load<Sprite>("Mail/" + EnumName(icon));
}

std::string MailSender::RecvDate(const CMailInfo& mail) {
    return LanguageUtility::GetDescriptionFormat("mail_box_date", mail.RecvTime.ToLocalTime());
}
