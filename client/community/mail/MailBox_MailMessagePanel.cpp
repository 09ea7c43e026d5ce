/*
 * Shows the selected mail in full and turns its buttons into requests. PopMailBox calls
 * SetMailInfo, which keeps the item and redraws the four parts of the panel from it. The button
 * handlers read that kept item, so it must be set before any of them runs. Their requests go
 * through the parent PopMailBox, which takes the answers, reloads its list and calls SetMailInfo
 * again. What is shown here therefore follows the mail store and isn't changed by the handlers.
 */
#include "client/community/mail/MailBox_MailMessagePanel.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/community/mail/MailBoxPacket.h"
#include "client/community/mail/MailSender.h"
#include "client/community/mail/PopMailWrite.h"
#include "client/items/slots/ObtainItemListUI.h"
#include "client/net/PacketManager.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/social/friends/PopReport.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/core/Text.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MailBox_MailMessagePanel, _titleText, _senderText, _recvDateText, _remainTimeText, _msgText,
         _senderSimbolImage, _senderSimbolSprite_System, _senderSimbolSprite_ManyUser, _senderUserProfileUI,
         _senderUserDancerGradeImage, _msgScroll, _obtainGroup, _obtainGetBtn, _obtainGetCompleteObject, _obtainList,
         _replyBtn, _lockerBtn, _deleteBtn, _reportBtn, OnClickReply, OnClickLocker, OnClickDelete, OnClickReport,
         OnClickItemGet)

using LanguageUtility::GetDescription;

static MailBoxPacket& Service() { return PacketManager::GetPacketProc<MailBoxPacket>(); }

void MailBox_MailMessagePanel::SetMailInfo(const PopMailBox::Item& scrollItem) {
    // Must be found out before the kept item is replaced. The mailbox builds new items at every
    // reload, so the ids are compared and not the pointers.
    const bool isOther =
        !_curScrollItem || _curScrollItem->mailInfo.NetMailInfo.UniqueId != scrollItem->mailInfo.NetMailInfo.UniqueId;
    _curScrollItem = scrollItem;
    UpdateMailInfo();
    UpdateSenderProfile();
    UpdateObtainInfo();
    UpdateBtnGroup();
    // Only another mail starts from its beginning. When the same one is redrawn, as after taking
    // its gifts, the reader keeps his place.
    if (isOther) _msgScroll->SetVerticalNormalizedPosition(1);
}

void MailBox_MailMessagePanel::UpdateMailInfo() {
    const CMailInfo& mail = _curScrollItem->mailInfo;
    const bool isSystem = mail.IsSystemMail();
    _titleText->SetText(mail.NetMailInfo.Title);
    TextStyle style = _msgText->Style();
    style.hasMarkup = isSystem; // players can't write any
    _msgText->SetStyle(style);
    // System mails carry their line breaks as a backslash and an n, two characters that become one
    // real break here. What a player typed is shown unchanged.
    _msgText->SetText(isSystem ? Text::Replace(mail.NetMailInfo.Message, "\\n", "\n") : mail.NetMailInfo.Message);
    _recvDateText->SetText(MailSender::RecvDate(mail));
    // A mail without an end has no time to count down to, so its label is hidden and no countdown
    // starts.
    _remainTimeText->GetObject().SetActive(!mail.IsInfinity);
    if (!mail.IsInfinity)
        Countdown::Show(*_remainTimeText,
                        {.end = mail.ExpireTime,
                         .keys = {"mail_box_limit_1", "mail_box_limit_2", "mail_box_limit_3", "mail_box_limit_4"},
                         .endKey = "costume_period_expired"});
}

void MailBox_MailMessagePanel::UpdateSenderProfile() {
    const CMailInfo& mail = _curScrollItem->mailInfo;
    const std::vector<Messages::UserSimple>& users = mail.SenderUserList();
    // Only exactly one sender gets a profile. With 3 players the symbol and the group text with
    // the number 3 appear; with none, the symbol and whatever MailSender::NameOf gives.
    const bool isSymbol = mail.IsSystemMail() || users.size() != 1;
    _senderSimbolImage->GetObject().SetActive(isSymbol);
    _senderSimbolImage->SetSprite(mail.IsSystemMail() ? _senderSimbolSprite_System : _senderSimbolSprite_ManyUser);
    _senderUserProfileUI->GetObject().SetActive(!isSymbol);
    // The grade belongs to a known user, so it is hidden for an anonymous one even though his
    // profile frame stays.
    _senderUserDancerGradeImage->GetObject().SetActive(!isSymbol && !mail.IsAnonymous());
    const bool isGroup = !mail.IsSystemMail() && users.size() > 1;
    _senderText->SetText(isGroup    ? LanguageUtility::GetDescriptionFormat("mail_box_send_group", std::ssize(users))
                         : isSymbol ? MailSender::NameOf(mail)
                                    : MailSender::NickNameOf(mail));
    // Past this point the list holds exactly one user, which makes front() valid below.
    if (isSymbol) return;
    // Of an anonymous sender only the avatar's gender is passed on. The return also keeps his
    // grade from being set.
    if (mail.IsAnonymous()) return _senderUserProfileUI->SetProfileAnonymous(users.front().AvatarGender);
    _senderUserProfileUI->SetProfile(users.front(), /*useLevel=*/true);
    DancerGradeUtility::SetSpriteDancerGrade(_senderUserDancerGradeImage, users.front().UserGrade);
}

void MailBox_MailMessagePanel::UpdateObtainInfo() {
    const CMailInfo& mail = _curScrollItem->mailInfo;
    constexpr float Below = 92, BelowWithGifts = 212;
    const bool hasGifts = !mail.ObtainList().empty();
    RectTransform& words = _msgScroll->GetRect();
    // Moves only the lower edge of the text: 212 with gifts and 92 without, so the gift group gets
    // 120 more. The left edge keeps its value.
    words.SetOffsetMin({words.OffsetMin().x, hasGifts ? BelowWithGifts : Below});
    _obtainGroup->SetActive(hasGifts);
    _obtainGetBtn->SetActive(!mail.IsReceivedGift());
    _obtainGetCompleteObject->SetActive(mail.IsReceivedGift());
    // An empty list is set as well, so the gifts of the mail shown before don't stay behind.
    _obtainList->SetItemList(ObtainItemInfo::ListOf(mail.ObtainList()));
}

void MailBox_MailMessagePanel::UpdateBtnGroup() {
    using enum MailTabType;
    // System mails can be archived and deleted, Fam mails also reported, and received ones also
    // answered. On the other tabs only deleting is left.
    const MailTabType tab = _curScrollItem->mailInfo.UICategory();
    _replyBtn->SetActive(tab == RecvMail);
    _lockerBtn->SetActive(tab == System || tab == Fam || tab == RecvMail);
    _deleteBtn->SetActive(true);
    _reportBtn->SetActive(tab == Fam || tab == RecvMail);
}

// CheckExpireTime is true while the mail is still valid, hence the early false. For an expired one
// both callbacks of the box refresh the mailbox, whose reload leaves out expired mails. Callers
// must send nothing after a true.
bool MailBox_MailMessagePanel::IsExpired() {
    if (_curScrollItem->mailInfo.CheckExpireTime()) return false;
    const Action<void()> refresh{this, [this] { GetComponentInParent<PopMailBox>()->RefreshUI(); }};
    MessageBoxUtility::MessageBoxConfirm(GetDescription("mail_box_msg_expired"), refresh, refresh);
    return true;
}

void MailBox_MailMessagePanel::OnClickReply() {
    const CMailInfo& mail = _curScrollItem->mailInfo;
    // The button goes by the tab, this check by the type of the mail, so a mail of another type on
    // that tab gets no reply form.
    if (mail.UIMailType() != UIMailType::UserRecvMail) return;
    if (mail.SenderUserList().empty())
        return MessageBoxUtility::MessageBoxConfirm(GetDescription("mail_box_btn_reply_no"));
    using enum PopMailWrite::TargetModeType;
    // The reply goes to the first sender in the list. To an anonymous one it opens in the
    // Anonymous mode, so the form is not opened by his id.
    PopMailWrite::CreatePopup()->Open(mail.SenderUserList().front(), mail.IsAnonymous() ? Anonymous : Id);
}

void MailBox_MailMessagePanel::OnClickLocker() {
    if (!IsExpired())
        GetComponentInParent<PopMailBox>()->Send(
            Service().RequestArchiveMail(_curScrollItem->mailInfo.NetMailInfo.UniqueId));
}

void MailBox_MailMessagePanel::OnClickDelete() {
    const CMailInfo& mail = _curScrollItem->mailInfo;
    Ref<PopMailBox> mailBox = GetComponentInParent<PopMailBox>();
    // An expired mail whose gifts count as received has nothing left to lose, so no question is
    // asked: the refresh drops it from the list.
    if (mail.IsReceivedGift() && !mail.CheckExpireTime()) return mailBox->RefreshUI();
    // The callback holds the mailbox and a copy of the id, not this panel's item. Another mail may
    // be selected before the player confirms, and still the one he was asked about is deleted.
    MessageBoxUtility::MessageBoxConfirmCancel(
        GetDescription(mail.IsReceivedGift() ? "mail_box_msg_del" : "mail_box_msg_del_item"),
        {&*mailBox, [mailBox, id = mail.NetMailInfo.UniqueId] {
             mailBox->Send(Service().RequestDeleteMails(id.Category, {id}));
         }});
}

void MailBox_MailMessagePanel::OnClickReport() {
    const CMailInfo& mail = _curScrollItem->mailInfo;
    if (mail.SenderUserList().empty())
        return MessageBoxUtility::MessageBoxConfirm(GetDescription("mail_box_btn_report_no"));
    // The report carries the sender's real number, but the name as the player sees it, so an
    // anonymous sender stays unnamed.
    PopReport::CreatePopup()->OpenPopup(
        {.UserSeq = mail.SenderUserList().front().UserSeq, .NickName = MailSender::NickNameOf(mail)});
}

void MailBox_MailMessagePanel::OnClickItemGet() {
    // The gifts are checked first, because IsExpired opens a message box that would be out of
    // place when there is nothing to take.
    if (!_curScrollItem->mailInfo.IsReceivedGift() && !IsExpired())
        GetComponentInParent<PopMailBox>()->Send(
            Service().RequestReceiveGifts(_curScrollItem->mailInfo.NetMailInfo.UniqueId));
}
