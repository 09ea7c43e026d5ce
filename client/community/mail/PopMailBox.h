#pragma once

#include "client/community/mail/CMailInfo.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"
#include "client/ui/lists/NextPageCheck.h"

class Button;
class MailBox_MailMessagePanel;
class MailBox_MailScrollController;
class MailBox_MailTabUI;
class MailBoxPacket;

// The mailbox: its tabs, the mails of the open one, and what the selected mail says and holds.
class PopMailBox : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopMailBox, PopUpBase)
    PACKET_CALLBACK(MAILBOX_MINOR::NTFArrivedMail, MAILBOX_MINOR::GetMailPage, MAILBOX_MINOR::ReadMails,
                    MAILBOX_MINOR::DeleteMails, MAILBOX_MINOR::DeleteAllReadMails, MAILBOX_MINOR::ReceiveGifts,
                    MAILBOX_MINOR::ArchiveMail, MAILBOX_MINOR::SendMail, MAILBOX_MINOR::EnterMailCategory)
public:
    using TabType = MailTabType;
    enum class ViewModeType : int { None, Default, SelectDelete }; // reading, or picking what to delete
    struct ScrollItemInfo {
        bool isSelect = false;
        CMailInfo mailInfo;
    };
    using Item = Shared<ScrollItemInfo>;

    static Ref<PopMailBox> CreatePopup() { return CreateFrom<PopMailBox>("Popup/MailBox/PopMailBox"); }
    void Open();
    void OnSelectCategoryTab(TabType tab);
    void SelectMail(const Item& item);
    void RefreshUI();
    // Sends on: when no answer comes, the player hears of it and the mailbox closes.
    void Send(PendingRequest request) { StartTask(Follow(std::move(request))); }
    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void LateUpdate() override; // the next page

private:
    Task<> CheckAndUpdateMailBox();
    Task<> Follow(PendingRequest request);
    void OpenProcessEnd();
    void ShowTutorial();

    MailCategory CurCategory() const { return CMailInfo::ConvertToCategory(_curTab); }
    void SetMailTypeTab(TabType tab);
    void UpdateTabs();
    void OnCategoryResult(int result);
    std::vector<Item> GetMailList_Type(TabType tab) const;
    void LoadScrollList(bool immediateFirstItem);
    void CheckSelectItem(bool immediateFirstItem);
    void ShowMail(const Item& item);
    void SetViewMode(ViewModeType mode);
    void UpdateMailListBtnGroup();
    std::vector<Item> RemoveSelectList() const;

    void OnClickMailWrite();
    void OnClickAllMail_ReadAndGet();
    void OnClickDeleteReadMail();
    void OnClickSelectDeleteMode();
    void OnClickSelectDeleteModeCancel();
    void OnClickSelectDelete();

    Ref<SceneObject> _popWindowObject;
    std::vector<Ref<MailBox_MailTabUI>> _tabUIList;
    Ref<SceneObject> _emptyGroup, _selectMessageGroup;
    Ref<MailBox_MailScrollController> _mailScrollController;
    Ref<MailBox_MailMessagePanel> _mailMessagePanel;
    Ref<SceneObject> _defaultModeBtnGroup, _selectDeleteModeBtnGroup;
    Ref<Button> _readAllMailBtn, _deleteReadMailBtn, _deleteSelectMailModeBtn, _deleteSelectMailBtn;

    TabType _curTab = TabType::None, _refreshTab = TabType::None; // the latter waits for its mails
    ViewModeType _curViewMode = ViewModeType::None;
    std::vector<Item> _scrollList;
    Item _curSelectItem;
    std::set<TabType> _allMailReadAndGet_UseTabList; // where all was taken since the mails were loaded
    DateTime _refreshDelayTime;                      // no tab is asked for before
    NextPageCheck _nextPage{/*fewRows=*/2};
};
