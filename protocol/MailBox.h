/*
 * Declares the records of the mailbox: connecting, listing mails by category and page, reading,
 * deleting, archiving, taking gifts and sending. ConnectMailRes brings the key for the socket.
 * EnterMailBoxRes then gives the first lists, and GetMailPageReq continues one of them from the
 * last mail shown. MailUniqueId ties the rest together, as requests name mails by it and many
 * answers repeat it, often with HasUnread or further mails for the list.
 */
#pragma once

#include "protocol/Message.h"
#include "protocol/Models.h"

namespace Messages {

struct ConnectMailReq : RequestBase {
    RECORD(ConnectMailReq, RequestBase)
    int64_t UserSeq = 0;
    LanguageType Language{};
};
struct ConnectMailRes : ResponseBase {
    RECORD(ConnectMailRes, ResponseBase)
    std::string EncryptKey; // from now on, on this socket
};

// All three values together name a mail, so a request has to send back the whole of it, not just
// MailSeq.
struct MailUniqueId {
    RECORD(MailUniqueId)
    int64_t CreationTimeTicks = 0;
    int64_t MailSeq = 0;
    MailCategory Category{};

    // Has to be written out, since a <=> with a body of its own doesn't bring == along.
    friend bool operator==(const MailUniqueId&, const MailUniqueId&) = default;
    // Sorts by category, then MailSeq, then time, which isn't the order of the fields. Within a
    // category, MailSeq 5 at 900 ticks comes before 7 at 100 ticks; a defaulted comparison would
    // put them the other way round.
    friend auto operator<=>(const MailUniqueId& a, const MailUniqueId& b) {
        return std::tie(a.Category, a.MailSeq, a.CreationTimeTicks) <=>
               std::tie(b.Category, b.MailSeq, b.CreationTimeTicks);
    }
};

struct MailInfo {
    RECORD(MailInfo)
    MailUniqueId UniqueId;
    ::MailType MailType{};
    ::MailFlags MailFlags{};
    ::MailIconType MailIconType{};
    std::string Title;
    std::string MessageLangKey; // names a text of the game
    std::string Message;
    std::vector<GiftItemInfo> GiftItems;
    int64_t ExpirationTimeTicks = 0;
    std::vector<UserSimple> SenderUsers;
};

struct CategoryMailInfo {
    RECORD(CategoryMailInfo)
    MailCategory Category{};
    std::vector<MailInfo> MailInfos;
    // As long as this is true, GetMailPageReq can ask for what follows the last of MailInfos.
    bool HasMoreMail = false;
    bool HasUnread = false;
};

// Despite its name, Category is a list, so one request can open several; EnterCategoryMailReq
// takes just one.
struct EnterMailBoxReq : RequestBase {
    RECORD(EnterMailBoxReq, RequestBase)
    std::vector<MailCategory> Category;
};
struct EnterMailBoxRes : ResponseBase {
    RECORD(EnterMailBoxRes, ResponseBase)
    std::vector<CategoryMailInfo> MailInfos;
    UserContactInfo RecentlyContacts;
    std::vector<MailCategoryUnreadInfo> MailUnreadInfos;
};

struct ArrivedMailNtf : NtfBase {
    RECORD(ArrivedMailNtf, NtfBase)
    MailCategory Category{};
};

// Pages go by the last mail and not by a page number. The category needs no field, as it is part
// of the id.
struct GetMailPageReq : RequestBase {
    RECORD(GetMailPageReq, RequestBase)
    MailUniqueId LastMailId; // the last one shown so far
};
struct GetMailPageRes : ResponseBase {
    RECORD(GetMailPageRes, ResponseBase)
    MailCategory Category{};
    std::vector<MailInfo> MailInfos;
    bool HasMoreMail = false;
};

enum class ReadMailResult : int { Success, NotFound, Expired };
struct ReadMailReq : RequestBase {
    RECORD(ReadMailReq, RequestBase)
    MailUniqueId MailId;
};
struct ReadMailRes : ResponseBase {
    RECORD(ReadMailRes, ResponseBase)
    bool HasUnread = false;
    MailUniqueId MailId;
};

struct DeleteMailReq : RequestBase {
    RECORD(DeleteMailReq, RequestBase)
    std::vector<MailUniqueId> MailIds;
    // Marks the end of the list as GetMailPageReq does; the answer has mails and HasMoreMail
    // besides the deleted ids.
    MailUniqueId LastMailId;
};
struct DeleteMailRes : ResponseBase {
    RECORD(DeleteMailRes, ResponseBase)
    bool HasUnread = false;
    std::vector<MailUniqueId> MailIds;
    MailCategory Category{};
    std::vector<MailInfo> MailInfos;
    bool HasMoreMail = false;
};

// Names no single mails, only the top and the last one. The answer doesn't list what was deleted
// either, and it has no HasUnread.
struct DeleteAllReadMailReq : RequestBase {
    RECORD(DeleteAllReadMailReq, RequestBase)
    MailUniqueId TopMailId;
    MailUniqueId LastMailId;
};
struct DeleteAllReadMailRes : ResponseBase {
    RECORD(DeleteAllReadMailRes, ResponseBase)
    MailUniqueId TopMailId;
    MailCategory Category{};
    std::vector<MailInfo> MailInfos;
    bool HasMoreMail = false;
};

enum class ReceiveGiftsResult : int { Success, NotFound, Expired }; // or received before
// IsAll and MailId come back in the answer, which tells whether it was for one mail or for all.
struct ReceiveGiftsReq : RequestBase {
    RECORD(ReceiveGiftsReq, RequestBase)
    bool IsAll = false;
    MailUniqueId MailId;
};
struct ReceiveGiftsRes : ResponseBase {
    RECORD(ReceiveGiftsRes, ResponseBase)
    bool IsAll = false;
    MailUniqueId MailId;
    bool HasUnread = false;
    std::vector<GiftItemInfo> GiftInfos;
    RefreshInventoryInfo RefreshInfo;
};

enum class ArchiveMailResult : int { Success, NotFound, Expired, IsFull };
struct ArchiveMailReq : RequestBase {
    RECORD(ArchiveMailReq, RequestBase)
    MailUniqueId MailId;
};
// Two ids are needed because the category is part of an id: a mail that changes category can't
// keep its old one, so DeletedMailId tells which entry to take out.
struct ArchiveMailRes : ResponseBase {
    RECORD(ArchiveMailRes, ResponseBase)
    Messages::MailInfo MailInfo;
    MailUniqueId DeletedMailId;
};

struct SendMailInfo {
    RECORD(SendMailInfo)
    std::string Title;
    // Limits::Mail allows 150 UTF-16 units here and Limits::MailTitle 20 for the title; size() of
    // a std::string counts bytes instead.
    std::string Message;
    MailIconType IconType{};
    std::string TargetUserNick;   // either this user
    std::vector<int64_t> Targets; // or these
};

enum class SendMailResult : int { Success, NoUser, NotAccepted, Title, Message, TooManyUsers, Blocked };
struct SendMailReq : RequestBase {
    RECORD(SendMailReq, RequestBase)
    SendMailInfo MailInfo;
};
struct SendMailRes : ResponseBase {
    RECORD(SendMailRes, ResponseBase)
    Messages::MailInfo MailInfo;
};

// Not interchangeable with SendMailResult: Title is 2 here and 3 there, Message 3 here and 4
// there.
enum class SendFamMailResult : int { Success, NotAllowed, Title, Message };
struct SendFamMailReq : RequestBase {
    RECORD(SendFamMailReq, RequestBase)
    int64_t FamSeq = 0;
    std::string Title;
    std::string Message;
};
struct SendFamMailRes : ResponseBase {
    RECORD(SendFamMailRes, ResponseBase)
};

struct GetRecentContactsReq : RequestBase {
    RECORD(GetRecentContactsReq, RequestBase)
    RecentContactType ContactType{};
};
struct GetRecentContactsRes : ResponseBase {
    RECORD(GetRecentContactsRes, ResponseBase)
    RecentContactType ContactType{};
    UserContactInfo RecentContacts;
};

struct EnterCategoryMailReq : RequestBase {
    RECORD(EnterCategoryMailReq, RequestBase)
    MailCategory Category{};
};
struct EnterCategoryMailRes : ResponseBase {
    RECORD(EnterCategoryMailRes, ResponseBase)
    CategoryMailInfo CategoryInfo;
};

} // namespace Messages
