/*
 * Carries the talk with the mail service: Request methods send, and Recv methods put the answers
 * into the mail store or show why something was refused. A session comes first, opened under a
 * default key that the answer replaces. Requests that load a category first clear its record of
 * arrivals, which LoadCategory reads when the answer comes. The store isn't changed ahead of an
 * answer by what the player does to a mail, so a refusal leaves nothing to undo. Both kinds of
 * deletion bring back a page of mails to follow those still loaded.
 */
#include "client/community/mail/MailBoxPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/community/mail/MailBoxNetData.h"
#include "client/community/mail/UserTargetSelectorNetData.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/AccountInfoNetData.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/core/Text.h"
#include "protocol/Limits.h"

using namespace Messages;

static MailBoxNetData& Store() { return NetDataManager::MailNetData(); }
static void ShowSnack(std::string_view key) {
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription(key));
}

MailBoxPacket::MailBoxPacket() : BasePacket(MAJOR::MailBox) {
    Receive(&MailBoxPacket::RecvConnectSession, &MailBoxPacket::RecvEnterMailBox, &MailBoxPacket::RecvNTFArrivedMail,
            &MailBoxPacket::RecvEnterMailCategory, &MailBoxPacket::RecvGetMailPage, &MailBoxPacket::RecvReadMails,
            &MailBoxPacket::RecvReceiveGifts, &MailBoxPacket::RecvArchiveMail, &MailBoxPacket::RecvDeleteMails,
            &MailBoxPacket::RecvDeleteAllReadMails, &MailBoxPacket::RecvSendMail, &MailBoxPacket::RecvSendFamMail,
            &MailBoxPacket::RecvGetRecentContacts);
}

// ---- Coming in

PendingRequest MailBoxPacket::RequestConnectSession(int64_t userSeq, LanguageType languageType) {
    // The key has to be in place before the request goes out; RecvConnectSession swaps it for the
    // one in the answer.
    NetworkUtility::SetEncryptKey(NetServiceType::Mail, NetDataManager::AccountInfoNetData().TCPDefaultEncryptKey);
    return RequestPacket(ConnectMailReq{.UserSeq = userSeq, .Language = languageType}, {.closesOnTimeout = true});
}

// A connection whose session was refused would stay deaf.
void MailBoxPacket::RecvConnectSession(int result, const ConnectMailRes& data) {
    if (Succeeded(result)) return NetworkUtility::SetEncryptKey(NetServiceType::Mail, data.EncryptKey);
    NetworkUtility::RecvPacketResultError(MAILBOX_MINOR::ConnectSession, result);
    NetworkUtility::DisConnectService(NetServiceType::Mail, ProtocolType::Tcp);
}

// Asks for the system mails only if they aren't loaded or a new one has been announced. Otherwise
// the category list is empty, but the request still goes out, as the answer also carries contacts
// and unread marks.
PendingRequest MailBoxPacket::RequestEnterMailBox() {
    EnterMailBoxReq request;
    if (Store().CheckCategoryFirstOpen(MailCategory::System) || Store().CheckNotice_NewMail(MailCategory::System))
        request.Category.push_back(MailCategory::System);
    // Before sending, so that a mail announced while the answer is under way keeps its notice.
    for (MailCategory category : request.Category) Store().AskedForCategory(category);
    return RequestPacket(request);
}

void MailBoxPacket::RecvEnterMailBox(const EnterMailBoxRes& data) {
    for (const CategoryMailInfo& category : data.MailInfos) Store().LoadCategory(category);
    NetDataManager::TargetSelectorNetData().SetUserContactInfo(data.RecentlyContacts);
    // Runs after the loads, so for a category that is in both lists this unread mark is the one
    // that holds.
    for (const MailCategoryUnreadInfo& info : data.MailUnreadInfos)
        Store().SetNotice_MoreUnread(info.Category, info.HasUnread);
}

// The announcement names only a category. The mail itself enters the store with a later answer.
void MailBoxPacket::RecvNTFArrivedMail(const ArrivedMailNtf& data) { Store().SetNotice_NewMail(data.Category, true); }

// Unlike RequestEnterMailBox, this asks whether or not the category is loaded; the answer replaces
// what was there.
PendingRequest MailBoxPacket::RequestEnterMailCategory(MailCategory category) {
    Store().AskedForCategory(category);
    return RequestPacket(EnterCategoryMailReq{.Category = category});
}
void MailBoxPacket::RecvEnterMailCategory(const EnterCategoryMailRes& data) { Store().LoadCategory(data.CategoryInfo); }

PendingRequest MailBoxPacket::RequestGetMailPage(MailCategory category, bool isTop) {
    const GetMailPageReq request{.LastMailId = Store().GetMailUniqueId(category, isTop)};
    // Number 0 means that nothing of the category is loaded. The notice goes off now, not with the
    // answer, because AddPage leaves notices alone; an arrival after this point turns it on again.
    if (request.LastMailId.MailSeq == 0) Store().SetNotice_NewMail(category, false);
    return RequestPacket(request);
}

// The page that follows the loaded ones, also after some of these have gone.
static void AddPage(MailCategory category, const std::vector<MailInfo>& mails, bool hasMore) {
    Store().SetCategoryMoreMailScroll(category, hasMore);
    // Merged by id, so a mail that is already loaded is updated, not doubled.
    for (const MailInfo& mail : mails) Store().AddAndUpdateMail(mail);
}
void MailBoxPacket::RecvGetMailPage(const GetMailPageRes& data) {
    AddPage(data.Category, data.MailInfos, data.HasMoreMail);
}

// ---- What the player does with a mail

PendingRequest MailBoxPacket::RequestReadMails(const MailUniqueId& mail) {
    return RequestPacket(ReadMailReq{.MailId = mail}, {.useLoading = false});
}

void MailBoxPacket::RecvReadMails(ReadMailResult result, const ReadMailRes& data) {
    using enum ReadMailResult;
    // A refusal returns before the store is touched, so the mail stays unread there.
    if (result != Success)
        return NetworkUtility::ShowRefusal(MAILBOX_MINOR::ReadMails, result,
                                           {{NotFound, "mail_read_fail_1"}, {Expired, "mail_box_msg_expired"}});
    // HasUnread speaks for the whole category, not for this mail.
    Store().SetNotice_MoreUnread(data.MailId.Category, data.HasUnread);
    Store().SetRead(data.MailId);
}

PendingRequest MailBoxPacket::RequestReceiveGifts(const MailUniqueId& mail) {
    if (mail.Category == MailCategory::None) return PendingRequest::NotSent();
    return RequestChange(ReceiveGiftsReq{.MailId = mail});
}
// Names the newest loaded mail as the bound: with 5, 7 and 9 loaded it sends 9, so a mail 10 that
// was only announced lies beyond it. With nothing loaded the number is 0 and the request is sent
// all the same.
PendingRequest MailBoxPacket::RequestReceiveAllGifts(MailCategory category) {
    if (category == MailCategory::None) return PendingRequest::NotSent();
    return RequestChange(ReceiveGiftsReq{.IsAll = true, .MailId = Store().GetMailUniqueId(category, /*isTop=*/true)});
}

void MailBoxPacket::RecvReceiveGifts(ReceiveGiftsResult result, const ReceiveGiftsRes& data) {
    using enum ReceiveGiftsResult;
    if (result != Success)
        return NetworkUtility::ShowRefusal(MAILBOX_MINOR::ReceiveGifts, result,
                                           {{NotFound, "mail_item_receive_fail_1"}, {Expired, "mail_box_msg_expired"}});
    Store().SetNotice_MoreUnread(data.MailId.Category, data.HasUnread);
    // Whether it was one mail or all is taken from the answer, so nothing has to be remembered
    // from the request. Taking a gift also marks the mail as read.
    Store().UpdateMailReadAndGiftGet(data.IsAll, data.MailId);
    // Done before the popup, so the inventory is up to date even if no popup can be created.
    NetDataManager::PlayerData().UpdateInventoryInfo(data.RefreshInfo);
    if (Ref<PopObtainItem> popup = PopObtainItem::CreatePopup())
        popup->Open(data.GiftInfos, PopObtainInfoType::MailBox);
}

PendingRequest MailBoxPacket::RequestArchiveMail(const MailUniqueId& mail) {
    return RequestChange(ArchiveMailReq{.MailId = mail});
}

void MailBoxPacket::RecvArchiveMail(ArchiveMailResult result, const ArchiveMailRes& data) {
    using enum ArchiveMailResult;
    if (result != Success)
        return NetworkUtility::ShowRefusal(
            MAILBOX_MINOR::ArchiveMail, result,
            {{NotFound, "mail_locker_fail_1"}, {Expired, "mail_box_msg_expired"}, {IsFull, "mail_library_fail"}});
    // The category is part of a mail's id, so a mail that comes back under another one would be
    // added as a second entry. The old one has to be removed by its own id.
    Store().RemoveMail(data.DeletedMailId);
    Store().AddAndUpdateMail(data.MailInfo);
}

PendingRequest MailBoxPacket::RequestDeleteMails(MailCategory category, const std::vector<MailUniqueId>& mailList) {
    // The oldest loaded mail, looked up while those to be deleted are still in the store. It marks
    // where the loaded part ends, and the answer's page is added after it.
    DeleteMailReq request{.LastMailId = Store().GetMailUniqueId(category, /*isTop=*/false)};
    // Drops repeated ids and keeps the order: 7, 5, 7 is sent as 7, 5.
    for (const MailUniqueId& mail : mailList)
        if (!std::ranges::count(request.MailIds, mail)) request.MailIds.push_back(mail);
    return RequestChange(request);
}

void MailBoxPacket::RecvDeleteMails(const DeleteMailRes& data) {
    // The unread mark belongs to the category of the deleted mails, read from the first of them;
    // with none deleted there is nothing to read it from.
    if (!data.MailIds.empty()) Store().SetNotice_MoreUnread(data.MailIds[0].Category, data.HasUnread);
    // Removal comes before the page is merged, so that it can't take out a mail the page has just
    // brought.
    for (const MailUniqueId& mail : data.MailIds) Store().RemoveMail(mail);
    AddPage(data.Category, data.MailInfos, data.HasMoreMail);
}

PendingRequest MailBoxPacket::RequestDeleteAllReadMails(MailCategory category) {
    // Two bounds with different uses: with 9, 7 and 5 loaded, 9 is the top one and 5 the last.
    // RecvDeleteAllReadMails removes up to the top one that the answer names.
    return RequestChange(DeleteAllReadMailReq{.TopMailId = Store().GetMailUniqueId(category, /*isTop=*/true),
                                              .LastMailId = Store().GetMailUniqueId(category, /*isTop=*/false)});
}

void MailBoxPacket::RecvDeleteAllReadMails(const DeleteAllReadMailRes& data) {
    // The answer lists no deleted ids, so the store picks them itself by its own flags.
    Store().RemoveAllReadMail(data.TopMailId);
    AddPage(data.Category, data.MailInfos, data.HasMoreMail);
}

// ---- Writing

static bool IsLengthValid(const std::string& text, int limit) { return !text.empty() && Text::Length(text) <= limit; }

// An empty text fails, one of exactly the limit passes. If both texts are wrong, only the title's
// message is shown. The two messages are the same that RecvSendMail shows when the servers refuse
// a title or a text.
static bool CheckTexts(const std::string& title, const std::string& message) {
    const bool isTitleValid = IsLengthValid(title, Limits::MailTitle);
    if (isTitleValid && IsLengthValid(message, Limits::Mail)) return true;
    ShowSnack(isTitleValid ? "mail_send_fail_4" : "mail_send_fail_3");
    return false;
}

PendingRequest MailBoxPacket::RequestSendMail(const std::string& title, const std::string& message,
                                              MailIconType iconType, const std::string& targetNick,
                                              const std::vector<int64_t>& targetUserList) {
    // The message has been shown by then, so the caller gets a request that was not sent and needs
    // no text of its own.
    if (!CheckTexts(title, message)) return PendingRequest::NotSent();
    return RequestChange(SendMailReq{.MailInfo = {.Title = title,
                                                  .Message = message,
                                                  .IconType = iconType,
                                                  .TargetUserNick = targetNick,
                                                  .Targets = targetUserList}},
                         {.keepsScreens = true});
}

void MailBoxPacket::RecvSendMail(SendMailResult result, const SendMailRes& data) {
    using enum SendMailResult;
    if (result != Success)
        return NetworkUtility::ShowRefusal(MAILBOX_MINOR::SendMail, result,
                                           {{NoUser, "mail_send_fail_1"},
                                            {NotAccepted, "mail_send_fail_2"},
                                            {Title, "mail_send_fail_3"},
                                            {Message, "mail_send_fail_4"},
                                            {TooManyUsers, "mail_send_fail_5"},
                                            {Blocked, "mail_send_fail_6"}});
    // The answer brings the sent mail in full, so it can be listed without loading its category
    // again.
    Store().AddAndUpdateMail(data.MailInfo);
    // An anonymous mail adds nobody to the recent users.
    if (data.MailInfo.MailIconType != MailIconType::Anonymous)
        NetDataManager::TargetSelectorNetData().AddRecentUserList(data.MailInfo.SenderUsers);
    ShowSnack("mail_letter_msg_send");
}

PendingRequest MailBoxPacket::RequestSendFamMail(const std::string& title, const std::string& message) {
    if (!CheckTexts(title, message)) return PendingRequest::NotSent();
    // The fam is the one in the player's data at the moment of sending.
    return RequestPacket(
        SendFamMailReq{.FamSeq = NetDataManager::PlayerData().Fam.FamSeq, .Title = title, .Message = message});
}

void MailBoxPacket::RecvSendFamMail(SendFamMailResult result, const SendFamMailRes&) {
    using enum SendFamMailResult;
    if (result != Success)
        return NetworkUtility::ShowRefusal(
            MAILBOX_MINOR::SendFamMail, result,
            {{NotAllowed, "fam_mail_send_fail_1"}, {Title, "mail_send_fail_3"}, {Message, "mail_send_fail_4"}});
    // Nothing goes into the store here; success shows only this message.
    ShowSnack("fam_notice_complete");
}

PendingRequest MailBoxPacket::RequestGetRecentContacts(MailTargetOpenType openType) {
    // The mailbox asks for mail contacts, the store for gift contacts. Any other opener gets None,
    // and then nothing is sent.
    RecentContactType type = openType == MailTargetOpenType::MailBox ? RecentContactType::Mail
                             : openType == MailTargetOpenType::Store ? RecentContactType::Gift
                                                                     : RecentContactType::None;
    if (type == RecentContactType::None) return PendingRequest::NotSent();
    return RequestPacket(GetRecentContactsReq{.ContactType = type});
}

void MailBoxPacket::RecvGetRecentContacts(const GetRecentContactsRes& data) {
    // Fills the same contacts as RecvEnterMailBox does, whichever type was asked for.
    NetDataManager::TargetSelectorNetData().SetUserContactInfo(data.RecentContacts);
}
