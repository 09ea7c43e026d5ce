/*
 * Runs one tab of the friend panel: its toggle, its scrolled page, the groups of rows on it and
 * its buttons. Open puts the buttons back to their first state for the given mode, and the panel
 * may then change them through GetButtonData. Users reach the rows through GetGroupData and
 * SetUsers, while RefreshRows passes down from tab to group to row and redraws the marks without
 * new data.
 */
#include "client/social/friends/FriendUI_TapData.h"

#include "client/app/language/LanguageUtility.h"
#include "client/social/friends/FriendUI_ScrollItem.h"
#include "client/ui/widgets/CommonText.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Toggle.h"

DESCRIBE_ENUM(FriendUIType, Friend, CreateChatRoom, ChatInvite)
DESCRIBE_ENUM(FriendUITapType, Friend, TakeRequest, SearchFriend)
DESCRIBE_ENUM(FriendUIScrollGroupType, FavoriteFriend, Friend, TakeRequest, SearchFriend)
DESCRIBE_ENUM(FriendUIButtonType, DeleteButton, CancelButton, AllRefuseButton, AllAcceptButton, ChatInviteButton)

DESCRIBE(FriendUI_ButtonData, _friendUITypes, _buttonType, _button, _buttonText, _initActive, _initButtonTextKey)
DESCRIBE(FriendUI_ScrollGroupData, _scrollGroupType, _titleText, _itemParent, _itemOrigin)
DESCRIBE(FriendUI_TapData, _tapToggle, _scrollView, _emptyObject, _emptyText, _scrollGroupData, _buttonData)

bool FriendUI_ButtonData::IsFor(FriendUIType friendUIType) const {
    return std::ranges::find(_friendUITypes, friendUIType) != _friendUITypes.end();
}

// Text and interactability are set again too, so nothing that was changed while the tab was open
// last time remains. A button that does not start active, or is not meant for this mode, is
// hidden.
void FriendUI_ButtonData::SetInitButton(FriendUIType friendUIType) {
    SetActiveButton(_initActive && IsFor(friendUIType));
    SetInteractable(true);
    SetText(LanguageUtility::GetDescription(_initButtonTextKey));
}

void FriendUI_ButtonData::SetInteractable(bool isInteractable) { _button->SetInteractable(isInteractable); }
void FriendUI_ButtonData::SetText(const std::string& text) { _buttonText->SetText(text); }

void FriendUI_ScrollGroupData::SetTitle(const char* key, int currentNum, int maxNum) {
    _titleText->SetText(LanguageUtility::GetDescriptionFormat(key, currentNum, maxNum));
}

void FriendUI_ScrollGroupData::SetUsers(const FriendUtility::UserList& users) {
    while (_items.size() < users.size()) _items.push_back(Instantiate(_itemOrigin, _itemParent.Get()));
    // Rows are reused by position. With five rows and three users, rows 0 to 2 are filled and
    // shown, and rows 3 and 4 are hidden for a later, longer list.
    for (size_t i = 0; i < _items.size(); ++i) {
        _items[i]->GetObject().SetActive(i < users.size());
        if (i < users.size()) _items[i]->InitializeScrollItem(users[i], _scrollGroupType);
    }
}

void FriendUI_ScrollGroupData::RefreshRows() {
    for (const Ref<FriendUI_ScrollItem>& item : _items)
        if (item->GetObject().IsActiveSelf()) item->Refresh();
}

void FriendUI_TapData::Open(FriendUIType friendUIType) {
    GetObject().SetActive(true);
    // Set without notice, so that opening the tab from code does not set off the toggle's own
    // change handler.
    _tapToggle->SetOnWithoutNotify(true);
    for (const Ref<FriendUI_ButtonData>& button : _buttonData) button->SetInitButton(friendUIType);
}

void FriendUI_TapData::ScrollToTop() { _scrollView->SetVerticalNormalizedPosition(1); }

void FriendUI_TapData::ShiftContent(float distance) {
    RectTransform& content = *_scrollView->Content();
    content.SetAnchoredPosition(content.AnchoredPosition() + Vector2{0, distance});
}

void FriendUI_TapData::SetEmptyText(const char* key) { _emptyText->SetLanguage(key); }
void FriendUI_TapData::ShowEmptyText(bool isEmpty) { _emptyObject->SetActive(isEmpty); }

// A group must exist in the tab that is asked for it; asking for another one throws.
FriendUI_ScrollGroupData& FriendUI_TapData::GetGroupData(FriendUIScrollGroupType scrollGroupType) const {
    for (const Ref<FriendUI_ScrollGroupData>& group : _scrollGroupData)
        if (group->ScrollGroupType() == scrollGroupType) return *group;
    throw std::logic_error("the tab has no group " + EnumName(scrollGroupType));
}

Ref<FriendUI_ButtonData> FriendUI_TapData::GetButtonData(FriendUIType friendUIType,
                                                         FriendUIButtonType buttonType) const {
    // Two buttons may share a type if they serve different modes, so both are compared, and the
    // first match wins. Unlike GetGroupData this gives null when there is none, which the caller
    // has to test.
    for (const Ref<FriendUI_ButtonData>& button : _buttonData)
        if (button->ButtonType() == buttonType && button->IsFor(friendUIType)) return button;
    return nullptr;
}

void FriendUI_TapData::RefreshRows() {
    for (const Ref<FriendUI_ScrollGroupData>& group : _scrollGroupData) group->RefreshRows();
}
