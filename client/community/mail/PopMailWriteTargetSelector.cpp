#include "client/community/mail/PopMailWriteTargetSelector.h"

#include "client/app/language/LanguageUtility.h"
#include "client/community/mail/MailBoxPacket.h"
#include "client/community/mail/MailWriteTargetSelector_UserScrollController.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE_ENUM(PopMailWriteTargetSelector::TabType, None, Friend, Fam, Recent)
DESCRIBE(PopMailWriteTargetSelector, _uiGroup, _scrollController, _emptyGroup, _emptyText, _confirmText, _allBtn,
         SetTab, OnClickAllSelect, OnClickConfirm)

using SelectUser = PopMailWriteTargetSelector::SelectUser;

Ref<PopMailWriteTargetSelector> PopMailWriteTargetSelector::CreatePopup() {
    return CreateFrom<PopMailWriteTargetSelector>("Popup/MailBox/PopMailWriteTargetSelector");
}

void PopMailWriteTargetSelector::Open(OpenType openType, SelectCallback onSelectTargetCallback) {
    OpenPop();
    _curOpenType = openType;
    _onSelectTarget = std::move(onSelectTargetCallback);
    StartTask(LoadContacts());
}

Task<> PopMailWriteTargetSelector::LoadContacts() {
    if (NetDataManager::TargetSelectorNetData().CheckRefreshCondition(_curOpenType)) {
        auto& mail = PacketManager::GetPacketProc<MailBoxPacket>();
        if (!co_await mail.RequestGetRecentContacts(_curOpenType).Succeeds()) co_return ClosePop();
    }
    _uiGroup->SetActive(true);
    SetTab(TabType::Friend);
}

std::vector<SelectUser> PopMailWriteTargetSelector::UsersOf(TabType tab) const {
    const UserTargetSelectorNetData& contacts = NetDataManager::TargetSelectorNetData();
    if (tab == TabType::Friend) return contacts.FriendList();
    if (tab == TabType::Recent) return contacts.RecentUserList();
    std::vector<SelectUser> members = contacts.FamMemberList();
    std::erase_if(members, [](const SelectUser& user) { return user.UserSeq == NetDataManager::PlayerData().UserSeq; });
    return members;
}

std::string_view PopMailWriteTargetSelector::EmptyKey(TabType tab) const {
    if (tab == TabType::Friend) return "mail_letter_choice_notice_0";
    if (tab == TabType::Recent) return "mail_letter_choice_notice_3";
    return NetDataManager::PlayerData().Fam.IsJoined ? "mail_letter_choice_notice_2" : "mail_letter_choice_notice_1";
}

void PopMailWriteTargetSelector::SetTab(TabType tab) {
    if (tab == _curTab) return;
    _curTab = tab;
    _selectTargetList.clear();
    _scrollList.clear();
    for (const SelectUser& user : UsersOf(tab))
        _scrollList.push_back(std::make_shared<ScrollItemInfo>(ScrollItemInfo{.userInfo = user}));
    _emptyGroup->SetActive(_scrollList.empty());
    _scrollController->GetObject().SetActive(!_scrollList.empty());
    _emptyText->SetText(LanguageUtility::GetDescription(EmptyKey(tab)));
    _scrollController->LoadItems(_scrollList);
    _scrollController->ResetScrollPosition();
    UpdateUI();
}

void PopMailWriteTargetSelector::SelectUserInfo(const Item& item) {
    if (!item->isSelect && _selectTargetList.size() >= MaxPickCount)
        return SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("mail_letter_choice_4"));
    item->isSelect = !item->isSelect;
    if (item->isSelect)
        _selectTargetList.push_back(item);
    else
        std::erase(_selectTargetList, item);
    UpdateUI();
}

void PopMailWriteTargetSelector::OnClickAllSelect() {
    const bool isSelect = !IsSelectAll();
    for (const Item& item : _scrollList) item->isSelect = isSelect;
    _selectTargetList = isSelect ? _scrollList : std::vector<Item>();
    UpdateUI();
}

void PopMailWriteTargetSelector::UpdateUI() {
    _scrollController->RefreshContentList();
    _allBtn->SetInteractable(!_scrollList.empty());
    _confirmText->SetText(_selectTargetList.empty()
                              ? LanguageUtility::GetDescription("msg_btn_confirm")
                              : LanguageUtility::GetDescriptionFormat("mail_letter_choice_confirm",
                                                                      static_cast<int>(_selectTargetList.size())));
}

void PopMailWriteTargetSelector::OnClickConfirm() {
    const PlayerInfo& player = NetDataManager::PlayerData();
    std::vector<SelectUser> users;
    for (const Item& item : _selectTargetList) {
        const int64_t userSeq = item->userInfo.UserSeq;
        if (userSeq == player.UserSeq || std::ranges::count(users, userSeq, &SelectUser::UserSeq)) continue;
        if (_curOpenType == OpenType::MailBox && player.IsBlockUser(userSeq))
            return MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("mail_send_fail_6"));
        users.push_back(item->userInfo);
    }
    const SelectCallback onSelectTarget = _onSelectTarget;
    ClosePop();
    onSelectTarget(users);
}
