/*
 * Describes the fields of the mail records and lists which message number carries which record to
 * which service. The descriptions belong to the structs in MailBox.h and the list refers to their
 * StaticType, so a new message needs its struct there, its description and its entry here.
 */
#include "protocol/MailBox.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// The struct comes first, then its own fields by name. A field that is added, renamed or removed
// in the header has to be changed here too.
DESCRIBE(ConnectMailReq, UserSeq, Language)
DESCRIBE(ConnectMailRes, EncryptKey)
DESCRIBE(MailUniqueId, CreationTimeTicks, MailSeq, Category)
DESCRIBE(MailInfo, UniqueId, MailType, MailFlags, MailIconType, Title, MessageLangKey, Message, GiftItems,
         ExpirationTimeTicks, SenderUsers)
DESCRIBE(CategoryMailInfo, Category, MailInfos, HasMoreMail, HasUnread)
DESCRIBE(EnterMailBoxReq, Category)
DESCRIBE(EnterMailBoxRes, MailInfos, RecentlyContacts, MailUnreadInfos)
DESCRIBE(ArrivedMailNtf, Category)
DESCRIBE(GetMailPageReq, LastMailId)
DESCRIBE(GetMailPageRes, Category, MailInfos, HasMoreMail)
DESCRIBE(ReadMailReq, MailId)
DESCRIBE(ReadMailRes, HasUnread, MailId)
DESCRIBE(DeleteMailReq, MailIds, LastMailId)
DESCRIBE(DeleteMailRes, HasUnread, MailIds, Category, MailInfos, HasMoreMail)
DESCRIBE(DeleteAllReadMailReq, TopMailId, LastMailId)
DESCRIBE(DeleteAllReadMailRes, TopMailId, Category, MailInfos, HasMoreMail)
DESCRIBE(ReceiveGiftsReq, IsAll, MailId)
DESCRIBE(ReceiveGiftsRes, IsAll, MailId, HasUnread, GiftInfos, RefreshInfo)
DESCRIBE(ArchiveMailReq, MailId)
DESCRIBE(ArchiveMailRes, MailInfo, DeletedMailId)
DESCRIBE(SendMailInfo, Title, Message, IconType, TargetUserNick, Targets)
DESCRIBE(SendMailReq, MailInfo)
DESCRIBE(SendMailRes, MailInfo)
DESCRIBE(SendFamMailReq, FamSeq, Title, Message)
DESCRIBE(SendFamMailRes)
DESCRIBE(GetRecentContactsReq, ContactType)
DESCRIBE(GetRecentContactsRes, ContactType, RecentContacts)
DESCRIBE(EnterCategoryMailReq, Category)
DESCRIBE(EnterCategoryMailRes, CategoryInfo)

using enum NetServiceType;
// Entries name the request or the notification, not the answer. Most go to Mail; ArrivedMailNtf
// belongs to FrontEnd, and GetRecentContactsReq goes to Api and so has a path as well. No code
// below reads this object, so what it does is done by its constructor, when the program starts.
static const MessageList messages{
    {MAILBOX_MINOR::ConnectSession, ConnectMailReq::StaticType, Mail},
    {MAILBOX_MINOR::EnterMailBox, EnterMailBoxReq::StaticType, Mail},
    {MAILBOX_MINOR::NTFArrivedMail, ArrivedMailNtf::StaticType, FrontEnd},
    {MAILBOX_MINOR::GetMailPage, GetMailPageReq::StaticType, Mail},
    {MAILBOX_MINOR::ReadMails, ReadMailReq::StaticType, Mail},
    {MAILBOX_MINOR::DeleteMails, DeleteMailReq::StaticType, Mail},
    {MAILBOX_MINOR::DeleteAllReadMails, DeleteAllReadMailReq::StaticType, Mail},
    {MAILBOX_MINOR::ReceiveGifts, ReceiveGiftsReq::StaticType, Mail},
    {MAILBOX_MINOR::ArchiveMail, ArchiveMailReq::StaticType, Mail},
    {MAILBOX_MINOR::SendMail, SendMailReq::StaticType, Mail},
    {MAILBOX_MINOR::SendFamMail, SendFamMailReq::StaticType, Mail},
    {MAILBOX_MINOR::GetRecentContacts, GetRecentContactsReq::StaticType, Api, "/api/mail/get-recent-contacts"},
    {MAILBOX_MINOR::EnterMailCategory, EnterCategoryMailReq::StaticType, Mail},
};

} // namespace Messages
