/*
 * Declares what the client can ask of the mail servers and the handlers that take in what they
 * send. Each request returns a PendingRequest, which the mail windows await to learn how it went.
 * The session request has to succeed before the others, and MailBoxUtility::Connect makes it for
 * the callers. The handlers are private, so the windows work with the outcome and the mail store
 * instead of the raw answers.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/MailBox.h"

enum class MailTargetOpenType : int;

// Mails, over a server of their own.
class MailBoxPacket : public BasePacket {
public:
    MailBoxPacket();
    PendingRequest RequestConnectSession(int64_t userSeq, LanguageType languageType); // without it no other is heard
    PendingRequest RequestEnterMailBox();
    PendingRequest RequestEnterMailCategory(MailCategory category);
    // The mailbox window passes false, when its scrolling list is due for another page.
    PendingRequest RequestGetMailPage(MailCategory category, bool isTop); // newer than the loaded ones, or older

    PendingRequest RequestReadMails(const Messages::MailUniqueId& mail);
    PendingRequest RequestReceiveGifts(const Messages::MailUniqueId& mail);
    PendingRequest RequestReceiveAllGifts(MailCategory category); // of the loaded mails, which count as read then
    PendingRequest RequestArchiveMail(const Messages::MailUniqueId& mail);
    // The ids carry a category of their own as well, so callers pass mails of this one category.
    PendingRequest RequestDeleteMails(MailCategory category, const std::vector<Messages::MailUniqueId>& mailList);
    PendingRequest RequestDeleteAllReadMails(MailCategory category);

    // To whoever has this nickname, or to the listed users.
    PendingRequest RequestSendMail(const std::string& title, const std::string& message, MailIconType iconType,
                                   const std::string& targetNick, const std::vector<int64_t>& targetUserList);
    // Takes no recipients, since it goes to the whole fam.
    PendingRequest RequestSendFamMail(const std::string& title, const std::string& message);
    PendingRequest RequestGetRecentContacts(MailTargetOpenType openType);

private:
    void RecvConnectSession(int result, const Messages::ConnectMailRes& data);
    void RecvEnterMailBox(const Messages::EnterMailBoxRes& data);
    // No request above asks for this one. The open mailbox answers it by redrawing its tabs, not
    // its list.
    void RecvNTFArrivedMail(const Messages::ArrivedMailNtf& data);
    void RecvEnterMailCategory(const Messages::EnterCategoryMailRes& data);
    void RecvGetMailPage(const Messages::GetMailPageRes& data);
    void RecvReadMails(Messages::ReadMailResult result, const Messages::ReadMailRes& data);
    void RecvReceiveGifts(Messages::ReceiveGiftsResult result, const Messages::ReceiveGiftsRes& data);
    void RecvArchiveMail(Messages::ArchiveMailResult result, const Messages::ArchiveMailRes& data);
    void RecvDeleteMails(const Messages::DeleteMailRes& data);
    void RecvDeleteAllReadMails(const Messages::DeleteAllReadMailRes& data);
    void RecvSendMail(Messages::SendMailResult result, const Messages::SendMailRes& data);
    void RecvSendFamMail(Messages::SendFamMailResult result, const Messages::SendFamMailRes& data);
    void RecvGetRecentContacts(const Messages::GetRecentContactsRes& data);
};
