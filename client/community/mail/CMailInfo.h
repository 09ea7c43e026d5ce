#pragma once

#include "engine/core/DateTime.h"
#include "protocol/MailBox.h"

// The tabs of the mailbox.
enum class MailTabType : int { None, System, Fam, RecvMail, SendMail, Locker };
DESCRIBED_ENUM(MailTabType)
// What a mail is to the player.
enum class UIMailType : int { None, SystemNotice, SystemEvent, SystemGift, FamNotice, UserRecvMail, UserSendMail };

// What a screen asks of a mail.
class CMailInfo {
public:
    explicit CMailInfo(const Messages::MailInfo& netMailInfo);

    const Messages::MailInfo NetMailInfo;
    const DateTime RecvTime;
    const bool IsInfinity;
    const DateTime ExpireTime; // the last date for who is IsInfinity
    const std::vector<Messages::UserSimple>& SenderUserList() const { return NetMailInfo.SenderUsers; }
    const std::vector<Messages::GiftItemInfo>& ObtainList() const { return NetMailInfo.GiftItems; }

    MailCategory Category() const { return NetMailInfo.UniqueId.Category; }
    int64_t MailSeq() const { return NetMailInfo.UniqueId.MailSeq; }
    MailTabType UICategory() const { return ConvertToTabType(Category()); }
    ::UIMailType UIMailType() const { return ConvertToUIMailType(NetMailInfo.MailType); }
    ::MailIconType MailIconType() const { return NetMailInfo.MailIconType; }
    bool IsSystemMail() const;
    bool IsAnonymous() const { return MailIconType() == ::MailIconType::Anonymous; }
    bool CheckExpireTime() const; // it hasn't expired
    bool IsRead() const;          // always, where nothing arrives
    bool IsReceivedGift() const;  // also when there is none

    static MailCategory ConvertToCategory(MailTabType tab);
    static MailTabType ConvertToTabType(MailCategory category);
    static ::UIMailType ConvertToUIMailType(MailType type);
};
