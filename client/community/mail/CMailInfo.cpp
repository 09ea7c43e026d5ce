/*
 * Wraps a copy of one mail from the servers and answers what screens ask of it, from its flags,
 * category and type. The times are worked out once, at construction, so a later change in the
 * store doesn't show in an existing object. The static conversions translate between the
 * protocol's values and those of the screens, with None for whatever has no counterpart.
 */
#include "client/community/mail/CMailInfo.h"

#include "client/net/NetDataManager.h"

using namespace Messages;

DESCRIBE_ENUM(MailTabType, None, System, Fam, RecvMail, SendMail, Locker)

CMailInfo::CMailInfo(const MailInfo& netMailInfo)
    : NetMailInfo(netMailInfo),
      RecvTime(netMailInfo.UniqueId.CreationTimeTicks),
      IsInfinity(HasFlag(netMailInfo.MailFlags, MailFlags::IsInfinity)),
      ExpireTime(IsInfinity ? DateTime(DateTime::MaxTicks) : DateTime(netMailInfo.ExpirationTimeTicks)) {}

bool CMailInfo::IsSystemMail() const {
    using enum ::UIMailType;
    return UIMailType() == SystemNotice || UIMailType() == SystemEvent || UIMailType() == SystemGift;
}

// The comparison is strict: a mail whose time equals the server time has expired.
bool CMailInfo::CheckExpireTime() const { return IsInfinity || ExpireTime > NetDataManager::ServerTime(); }

bool CMailInfo::IsRead() const {
    // Sent and archived mails count as read whatever their flags say.
    return UICategory() == MailTabType::SendMail || UICategory() == MailTabType::Locker ||
           HasFlag(NetMailInfo.MailFlags, MailFlags::IsRead);
}

bool CMailInfo::IsReceivedGift() const {
    // Without gifts there is nothing left to take, so the flag doesn't matter.
    return ObtainList().empty() || HasFlag(NetMailInfo.MailFlags, MailFlags::IsObtained);
}

// The inverse of ConvertToTabType; a new tab needs a case in both.
MailCategory CMailInfo::ConvertToCategory(MailTabType tab) {
    switch (tab) {
    case MailTabType::System: return MailCategory::System;
    case MailTabType::Fam: return MailCategory::Fam;
    case MailTabType::RecvMail: return MailCategory::UserRecv;
    case MailTabType::SendMail: return MailCategory::UserSent;
    case MailTabType::Locker: return MailCategory::Archived;
    default: return MailCategory::None;
    }
}

MailTabType CMailInfo::ConvertToTabType(MailCategory category) {
    switch (category) {
    case MailCategory::System: return MailTabType::System;
    case MailCategory::Fam: return MailTabType::Fam;
    case MailCategory::UserRecv: return MailTabType::RecvMail;
    case MailCategory::UserSent: return MailTabType::SendMail;
    case MailCategory::Archived: return MailTabType::Locker;
    default: return MailTabType::None;
    }
}

// Several types can share a tab: the three system ones stay distinct here, and IsSystemMail puts
// them together again.
UIMailType CMailInfo::ConvertToUIMailType(MailType type) {
    switch (type) {
    case MailType::SystemNotice: return UIMailType::SystemNotice;
    case MailType::SystemEvent: return UIMailType::SystemEvent;
    case MailType::SystemGift: return UIMailType::SystemGift;
    case MailType::FamNotice: return UIMailType::FamNotice;
    case MailType::UserMail: return UIMailType::UserRecvMail;
    case MailType::SentUserMail: return UIMailType::UserSendMail;
    default: return UIMailType::None;
    }
}
