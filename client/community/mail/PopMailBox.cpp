/*
 * Runs the mailbox window: its opening, its tabs, the list and the actions on one or several
 * mails. Open connects and enters the mailbox before the window appears, and _curTab stays None
 * until then. Touches send requests; PacketResultCallback then rebuilds the list from the mail
 * store, which is shared with the rest of the client. Each rebuild makes new items, so selection
 * and marks are carried over by comparing mails. In the default mode isSelect marks the open mail,
 * in the delete mode those to be deleted.
 */
#include "client/community/mail/PopMailBox.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/LoadingBlock.h"
#include "client/community/mail/MailBoxNetData.h"
#include "client/community/mail/MailBoxPacket.h"
#include "client/community/mail/MailBoxUtility.h"
#include "client/community/mail/MailBox_MailMessagePanel.h"
#include "client/community/mail/MailBox_MailScrollController.h"
#include "client/community/mail/MailBox_MailTabUI.h"
#include "client/community/mail/PopMailWrite.h"
#include "client/mall/tutorial/TutorialSenario_ShoppingMall.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Button.h"

DESCRIBE(PopMailBox, _popWindowObject, _tabUIList, _emptyGroup, _selectMessageGroup, _mailScrollController,
         _mailMessagePanel, _defaultModeBtnGroup, _selectDeleteModeBtnGroup, _readAllMailBtn, _deleteReadMailBtn,
         _deleteSelectMailModeBtn, _deleteSelectMailBtn, OnClickMailWrite, OnClickAllMail_ReadAndGet,
         OnClickDeleteReadMail, OnClickSelectDeleteMode, OnClickSelectDeleteModeCancel, OnClickSelectDelete)

using Item = PopMailBox::Item;
using LanguageUtility::GetDescription;

static MailBoxNetData& Store() { return NetDataManager::MailNetData(); }
static MailBoxPacket& Service() { return PacketManager::GetPacketProc<MailBoxPacket>(); }
// Items from two loads are different objects even for the same mail, so comparing the pointers
// would lose the selection.
static bool IsSameMail(const Item& a, const Item& b) {
    return a->mailInfo.Category() == b->mailInfo.Category() && a->mailInfo.MailSeq() == b->mailInfo.MailSeq();
}

// ---- Opening

void PopMailBox::Open() {
    OpenPop();
    // Hidden until OpenProcessEnd, so that no empty mailbox shows while connecting.
    _popWindowObject->SetActive(false);
    Store().UpdateMailExpireTimeCheck();
    StartTask(CheckAndUpdateMailBox());
}

Task<> PopMailBox::CheckAndUpdateMailBox() {
    const LoadingBlock block;
    // Without a connection, the store begins anew instead of showing what was loaded over a former
    // one. This has to be checked before Connect makes a new one.
    if (!MailBoxUtility::IsConnected()) Store().ClearMails();
    if (!co_await MailBoxUtility::Connect()) co_return ClosePop();
    if (!co_await Service().RequestEnterMailBox().Succeeds()) co_return ClosePop();
    OpenProcessEnd();
}

// Closes the window only if the request was lost. An answer that refuses it is an answer too, and
// is left to PacketResultCallback.
Task<> PopMailBox::Follow(PendingRequest request) {
    const RequestResult result = co_await std::move(request);
    if (!result.IsLost()) co_return;
    result.ShowLoss();
    ClosePop();
}

void PopMailBox::OpenProcessEnd() {
    _popWindowObject->SetActive(true);
    // From here on answers and scrolling are attended to, since both are ignored while the tab is
    // None.
    if (_curTab == TabType::None) SetMailTypeTab(TabType::System);
    ShowTutorial();
}

// The mall's tutorial ends here, with a present.
void PopMailBox::ShowTutorial() {
    using enum TutorialSenario_ShoppingMall::PhaseType;
    if (!TutorialUtility::HasTutorial(TutorialType::ShoppingMall, /*checkPlay=*/true)) return;
    TutorialUtility::AddTargetObject({TutorialType::ShoppingMall,
                                      MailBoxReadAll,
                                      _readAllMailBtn->GetTransform(),
                                      {this, &PopMailBox::OnClickAllMail_ReadAndGet}});
    // There may be no such tutorial object. If there is, it learns that the mailbox is open before
    // the start is checked.
    if (auto tutorial = TutorialUtility::GetTutorial<TutorialSenario_ShoppingMall>(TutorialType::ShoppingMall))
        tutorial->MailBoxOpen = true;
    TutorialUtility::CheckTutorialStart(TutorialType::ShoppingMall, {MailBoxReadAll});
}

// ---- Tabs

void PopMailBox::OnSelectCategoryTab(TabType tab) {
    Store().UpdateMailExpireTimeCheck();
    const MailCategory category = CMailInfo::ConvertToCategory(tab);
    // Forgets a tab that was still being waited for, so its late answer only refreshes the list
    // and doesn't pull the player there.
    _refreshTab = TabType::None;
    // A category that has been loaded and has no new mail is shown straight from the store.
    if (!Store().CheckCategoryFirstOpen(category) && !Store().CheckNotice_NewMail(category)) return SetMailTypeTab(tab);
    // After a failure at 10:00:00, touches before 10:00:02 send nothing. UpdateTabs then puts the
    // toggles back on the tab that is still shown.
    if (_refreshDelayTime > NetDataManager::ServerTime()) return UpdateTabs();
    _refreshTab = tab;
    Send(Service().RequestEnterMailCategory(category));
}

void PopMailBox::OnCategoryResult(int result) {
    constexpr double REFRESH_DELAYTIME_SEC = 2;
    // MailBoxUtility::HasSent enters a category as well, and its answer comes by here.
    if (_refreshTab == TabType::None) return RefreshUI(); // somebody else has asked
    // Takes the tab and clears it in one step, so that the next answer isn't taken for this one.
    const TabType tab = std::exchange(_refreshTab, TabType::None);
    if (Succeeded(result)) {
        // A newly loaded category may hold new gifts, so the button that takes them all works once
        // more.
        _allMailReadAndGet_UseTabList.erase(tab);
        return SetMailTypeTab(tab);
    }
    _refreshDelayTime = NetDataManager::ServerTime().AddSeconds(REFRESH_DELAYTIME_SEC);
    // Makes the category count as unopened, so the next visit asks again instead of showing what
    // the store has.
    Store().ClearCategoryFirstOpen(CMailInfo::ConvertToCategory(tab));
    UpdateTabs();
}

void PopMailBox::SetMailTypeTab(TabType tab) {
    _curTab = tab;
    // Dropped before the mode and the list are set, so that no mail of the former tab is marked or
    // kept.
    _curSelectItem = nullptr;
    SetViewMode(ViewModeType::Default);
    UpdateTabs();
    LoadScrollList(/*immediateFirstItem=*/true);
    _mailScrollController->ResetScrollPosition();
}

void PopMailBox::UpdateTabs() {
    for (const Ref<MailBox_MailTabUI>& tab : _tabUIList) tab->SetSelectTab(_curTab);
}

// ---- The list

std::vector<Item> PopMailBox::GetMailList_Type(TabType tab) const {
    std::vector<Item> list;
    for (const Messages::MailInfo& mail : Store().MailList()) {
        Item item = std::make_shared<ScrollItemInfo>(/*isSelect=*/false, CMailInfo(mail));
        // Expired mails are left out here, even if the store still has them.
        if (item->mailInfo.UICategory() == tab && item->mailInfo.CheckExpireTime()) list.push_back(std::move(item));
    }
    // The highest number comes first: 7, 9, 8 are listed as 9, 8, 7.
    std::ranges::sort(list, std::greater(), [](const Item& item) { return item->mailInfo.MailSeq(); });
    return list;
}

void PopMailBox::RefreshUI() {
    Store().UpdateMailExpireTimeCheck();
    UpdateTabs();
    LoadScrollList(/*immediateFirstItem=*/false);
}

void PopMailBox::LoadScrollList(bool immediateFirstItem) {
    const std::vector<Item> before = std::exchange(_scrollList, GetMailList_Type(_curTab));
    // The new items start unmarked, so what the player has picked for deletion is copied from the
    // old ones. In the default mode ShowMail sets the mark instead.
    if (_curViewMode == ViewModeType::SelectDelete)
        for (const Item& item : _scrollList)
            item->isSelect =
                std::ranges::any_of(before, [&](const Item& old) { return old->isSelect && IsSameMail(old, item); });
    _emptyGroup->SetActive(_scrollList.empty());
    _mailScrollController->GetObject().SetActive(!_scrollList.empty());
    _selectMessageGroup->SetActive(!_scrollList.empty());
    // Comes before LoadData, so the rows are drawn with their marks already right.
    CheckSelectItem(immediateFirstItem);
    _mailScrollController->LoadData(_scrollList);
    UpdateMailListBtnGroup();
}

// Keeps the selected mail if it is still in the list, and otherwise takes the first one, as after
// the selected one was deleted. An empty list leaves nothing selected.
void PopMailBox::CheckSelectItem(bool immediateFirstItem) {
    Item chosen;
    for (const Item& item : _scrollList)
        if (!immediateFirstItem && _curSelectItem && IsSameMail(item, _curSelectItem)) chosen = item;
    if (!chosen && !_scrollList.empty()) chosen = _scrollList.front();
    if (!chosen) {
        _curSelectItem = nullptr;
        return;
    }
    ShowMail(chosen);
    // Opening a mail marks it as read. The successful answer leads back here by RefreshUI, and the
    // mail, read by then, isn't asked for again. In the delete mode nothing is marked as read.
    if (_curViewMode == ViewModeType::Default && !chosen->mailInfo.IsRead())
        Send(Service().RequestReadMails(chosen->mailInfo.NetMailInfo.UniqueId));
}

void PopMailBox::ShowMail(const Item& item) {
    _curSelectItem = item;
    // In the delete mode the marks are the player's picks and must not be overwritten.
    if (_curViewMode == ViewModeType::Default)
        for (const Item& other : _scrollList) other->isSelect = other == item;
    _mailMessagePanel->SetMailInfo(item);
}

// In the delete mode a touch only turns the mark over. A mail already read is shown at once, while
// an unread one is first reported to the servers.
void PopMailBox::SelectMail(const Item& item) {
    if (_curViewMode == ViewModeType::SelectDelete) {
        item->isSelect = !item->isSelect;
    } else if (item->mailInfo.IsRead()) {
        ShowMail(item);
    } else { // it is shown when the answer has come
        // Set before the request, because RefreshUI finds the mail to show by it once the answer
        // is there.
        _curSelectItem = item;
        for (const Item& other : _scrollList) other->isSelect = other == item;
        Send(Service().RequestReadMails(item->mailInfo.NetMailInfo.UniqueId));
    }
    UpdateMailListBtnGroup();
    _mailScrollController->RefreshContentList();
}

void PopMailBox::LateUpdate() {
    if (_curTab == TabType::None) return;
    // Older mails are fetched while the player scrolls, as long as the store knows of more in this
    // category.
    if (_nextPage.IsDue(*_mailScrollController, static_cast<int>(_scrollList.size()),
                        Store().CheckMoreMailScroll(CurCategory())))
        _nextPage.WaitFor(*this, Service().RequestGetMailPage(CurCategory(), /*isTop=*/false));
}

// ---- Several mails at once

void PopMailBox::SetViewMode(ViewModeType mode) {
    _curViewMode = mode;
    // Starts each mode with only the open mail marked, so in the delete mode that one is already
    // picked.
    for (const Item& item : _scrollList) item->isSelect = item == _curSelectItem;
    UpdateMailListBtnGroup();
}

std::vector<Item> PopMailBox::RemoveSelectList() const {
    std::vector<Item> list;
    for (const Item& item : _scrollList)
        if (item->isSelect) list.push_back(item);
    return list;
}

void PopMailBox::UpdateMailListBtnGroup() {
    const bool isDefault = _curViewMode == ViewModeType::Default;
    // System and RecvMail offer taking all and deleting the read ones; Fam offers taking all and
    // picking for deletion; the remaining tabs only the picking.
    const bool hasArrived = _curTab == TabType::System || _curTab == TabType::Fam || _curTab == TabType::RecvMail;
    const bool deletesRead = _curTab == TabType::System || _curTab == TabType::RecvMail;
    _defaultModeBtnGroup->SetActive(isDefault);
    _selectDeleteModeBtnGroup->SetActive(!isDefault);
    _readAllMailBtn->GetObject().SetActive(hasArrived);
    _deleteReadMailBtn->GetObject().SetActive(deletesRead);
    _deleteSelectMailModeBtn->GetObject().SetActive(!deletesRead);
    for (const Ref<Button>& button : {_readAllMailBtn, _deleteReadMailBtn, _deleteSelectMailModeBtn})
        button->SetInteractable(!_scrollList.empty());
    // Follows the marks, so this has to run again whenever they change.
    _deleteSelectMailBtn->SetInteractable(!RemoveSelectList().empty());
}

void PopMailBox::OnClickAllMail_ReadAndGet() {
    // The set lets the button work once for each tab, until its category is loaded anew or taking
    // gifts fails. The empty list is checked first, so that it doesn't use up the turn.
    if (_scrollList.empty() || !_allMailReadAndGet_UseTabList.insert(_curTab).second) return;
    Send(Service().RequestReceiveAllGifts(CurCategory()));
}

void PopMailBox::OnClickDeleteReadMail() {
    if (_scrollList.empty()) return;
    MessageBoxUtility::MessageBoxConfirmCancel(
        GetDescription("mail_box_msg_del_read"),
        {this, [this] { Send(Service().RequestDeleteAllReadMails(CurCategory())); }});
}

void PopMailBox::OnClickSelectDeleteMode() {
    if (_scrollList.empty()) return;
    SetViewMode(ViewModeType::SelectDelete);
    // SetViewMode changes only the items and the buttons, so the rows have to be redrawn to show
    // the marks.
    _mailScrollController->RefreshContentList();
}

void PopMailBox::OnClickSelectDeleteModeCancel() {
    // The mode is changed before the refresh, or the reload would carry the picks over.
    SetViewMode(ViewModeType::Default);
    RefreshUI();
}

void PopMailBox::OnClickSelectDelete() {
    std::vector<Messages::MailUniqueId> mails;
    bool isAllDone = true;
    for (const Item& item : RemoveSelectList()) {
        mails.push_back(item->mailInfo.NetMailInfo.UniqueId);
        // One mail that is unread or still has gifts is enough for the stronger question: of three
        // picked, two done and one unread give mail_box_msg_del_unread.
        isAllDone = isAllDone && item->mailInfo.IsRead() && item->mailInfo.IsReceivedGift();
    }
    if (mails.empty()) return;
    // The callback keeps its own copy of the ids, so a reload while the box is open doesn't change
    // which mails are deleted.
    MessageBoxUtility::MessageBoxConfirmCancel(
        GetDescription(isAllDone ? "mail_box_msg_select_del" : "mail_box_msg_del_unread"),
        {this, [this, mails] { Send(Service().RequestDeleteMails(CurCategory(), mails)); }});
}

void PopMailBox::OnClickMailWrite() { PopMailWrite::CreatePopup()->Open(); }

// ---- Answers

void PopMailBox::PacketResultCallback(PacketHeader header, int result) {
    if (_curTab == TabType::None) return; // still coming in
    // Stands before the check for success, because OnCategoryResult has work to do for a failure
    // too.
    if (header == MAILBOX_MINOR::EnterMailCategory) return OnCategoryResult(result);
    if (!Succeeded(result)) {
        // Nothing was taken, so the current tab gets its turn with the button back.
        if (header == MAILBOX_MINOR::ReceiveGifts) _allMailReadAndGet_UseTabList.erase(_curTab);
        // What the buttons beside a mail act on is the selected one, also when it can't be marked as read.
        if (header == MAILBOX_MINOR::ReadMails && _curSelectItem) ShowMail(_curSelectItem);
        return;
    }
    // Only the dots change, so the list doesn't move under the player's finger. The new mail is
    // loaded when its tab is next touched.
    if (header == MAILBOX_MINOR::NTFArrivedMail) return UpdateTabs();
    // Leaves the delete mode before the refresh, so that the mail selected next is opened and
    // marked as read in the usual way.
    if (header == MAILBOX_MINOR::DeleteMails || header == MAILBOX_MINOR::DeleteAllReadMails)
        SetViewMode(ViewModeType::Default);
    RefreshUI();
}
