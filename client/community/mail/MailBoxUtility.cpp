/*
 * Gets the client a usable connection to the mail servers and finds out whether a mail has really
 * been sent. Connect is the gate before any mail request, and HasSent passes through it too before
 * it loads a category and searches the mail store. Both are coroutines, so their outcome has to be
 * awaited.
 */
#include "client/community/mail/MailBoxUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/options/OptionDataManager.h"
#include "client/community/mail/MailBoxNetData.h"
#include "client/community/mail/MailBoxPacket.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"

static MailBoxPacket& Service() { return PacketManager::GetPacketProc<MailBoxPacket>(); }

bool MailBoxUtility::IsConnected() {
    return NetworkUtility::IsConnectedService(NetServiceType::Mail, ProtocolType::Tcp);
}

// Works in two steps, the network connection and then the session on it. A standing connection
// returns true at once, without asking for a session again.
Task<bool> MailBoxUtility::Connect() {
    if (IsConnected()) co_return true;
    const NetworkUtility::ConnectResult connection = co_await NetworkUtility::Connect(NetServiceType::Mail);
    if (!connection.IsConnected) {
        MessageBoxUtility::MessageBoxConfirm(connection.ErrorMsg);
        co_return false;
    }
    co_return co_await Service()
        .RequestConnectSession(NetDataManager::PlayerData().UserSeq, OptionDataManager::Instance().LanguageType())
        .Succeeds();
}

// The texts are taken by value, so they stay alive in the coroutine while it waits.
Task<bool> MailBoxUtility::HasSent(std::string title, std::string message, MailCategory category, DateTime since) {
    NetDataManager::MailNetData().ClearCategoryFirstOpen(category); // if it can't be read now, then at the next visit
    // The answer fills the store that is searched below. False here means only that the category
    // could not be read, not that the mail is missing.
    if (!co_await Connect() || !(co_await Service().RequestEnterMailCategory(category)).IsSuccess()) co_return false;
    const bool isThere =
        std::ranges::any_of(NetDataManager::MailNetData().MailList(), [&](const Messages::MailInfo& mail) {
            // The same words sent earlier don't count: with since at 12:00, a copy from 11:59 is
            // passed over and one from 12:01 is found.
            return mail.UniqueId.Category == category && DateTime(mail.UniqueId.CreationTimeTicks) > since &&
                   mail.Title == title && mail.Message == message;
        });
    if (isThere)
        SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription(
            category == MailCategory::Fam ? "fam_notice_complete" : "mail_letter_msg_send"));
    co_return isThere;
}
