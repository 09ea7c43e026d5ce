#pragma once

#include "client/community/mail/UserTargetSelectorNetData.h"
#include "client/ui/PopUpBase.h"

class Button;
class MailWriteTargetSelector_UserScrollController;
class TextLabel;

// The player picks to whom he writes, or for whom he buys something:
//
//     if (Ref<PopMailWriteTargetSelector> popup = PopMailWriteTargetSelector::CreatePopup())
//         popup->Open(PopMailWriteTargetSelector::OpenType::Store, {this, &PopStoreItemBuy::OnTargetSelect});
class PopMailWriteTargetSelector : public PopUpBase {
    COMPONENT(PopMailWriteTargetSelector, PopUpBase)
public:
    using OpenType = MailTargetOpenType;
    enum class TabType : int { None, Friend, Fam, Recent };
    using SelectUser = Messages::UserSimple;
    // Each user once and never the player, in the order in which they were picked; maybe none. A popup that is closed
    // in another way calls nothing.
    using SelectCallback = Action<void(const std::vector<SelectUser>&)>;
    struct ScrollItemInfo {
        bool isSelect = false;
        SelectUser userInfo;
    };
    using Item = Shared<ScrollItemInfo>;

    static Ref<PopMailWriteTargetSelector> CreatePopup();
    void Open(OpenType openType, SelectCallback onSelectTargetCallback);
    void SetTab(TabType tab);
    void SelectUserInfo(const Item& item); // or no longer

private:
    static constexpr size_t MaxPickCount = 10; // one by one; "all" knows no limit

    Task<> LoadContacts();
    std::vector<SelectUser> UsersOf(TabType tab) const;
    std::string_view EmptyKey(TabType tab) const;
    bool IsSelectAll() const { return !_scrollList.empty() && _selectTargetList.size() == _scrollList.size(); }
    void UpdateUI();
    void OnClickAllSelect();
    void OnClickConfirm();

    Ref<SceneObject> _uiGroup; // hidden until the contacts are there
    Ref<MailWriteTargetSelector_UserScrollController> _scrollController;
    Ref<SceneObject> _emptyGroup;
    Ref<TextLabel> _emptyText, _confirmText;
    Ref<Button> _allBtn;

    OpenType _curOpenType = OpenType::None;
    TabType _curTab = TabType::None;
    SelectCallback _onSelectTarget;
    std::vector<Item> _scrollList, _selectTargetList;
};
DESCRIBED_ENUM(PopMailWriteTargetSelector::TabType)
