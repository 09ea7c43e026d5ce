#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/social/friends/FriendUtility.h"

class Button;
class CommonText;
class FriendUI_ScrollItem;
class ScrollView;
class TextLabel;
class Toggle;

// What the player wants of his friends.
enum class FriendUIType : int {
    Friend = 1,         // to see them
    CreateChatRoom = 2, // to begin a private chat with some
    ChatInvite = 4      // to invite some into the private chat that is open
};
DESCRIBED_ENUM(FriendUIType)
enum class FriendUITapType : int { Friend, TakeRequest, SearchFriend };
DESCRIBED_ENUM(FriendUITapType)
enum class FriendUIScrollGroupType : int { FavoriteFriend, Friend, TakeRequest, SearchFriend };
DESCRIBED_ENUM(FriendUIScrollGroupType)
enum class FriendUIButtonType : int { DeleteButton, CancelButton, AllRefuseButton, AllAcceptButton, ChatInviteButton };
DESCRIBED_ENUM(FriendUIButtonType)

// A button of a tab. It is there in some modes only.
class FriendUI_ButtonData : public CommonBehaviour {
    COMPONENT(FriendUI_ButtonData, CommonBehaviour)
public:
    FriendUIButtonType ButtonType() const { return _buttonType; }
    bool IsFor(FriendUIType friendUIType) const;
    void SetInitButton(FriendUIType friendUIType); // as it is when its tab opens
    void SetActiveButton(bool isActive) { GetObject().SetActive(isActive); }
    void SetInteractable(bool isInteractable);
    void SetText(const std::string& text);

private:
    std::vector<FriendUIType> _friendUITypes;
    FriendUIButtonType _buttonType{};
    Ref<Button> _button;
    Ref<TextLabel> _buttonText;
    bool _initActive = true;
    std::string _initButtonTextKey;
};

// Some rows below a title.
class FriendUI_ScrollGroupData : public CommonBehaviour {
    COMPONENT(FriendUI_ScrollGroupData, CommonBehaviour)
public:
    FriendUIScrollGroupType ScrollGroupType() const { return _scrollGroupType; }
    void SetTitle(const char* key, int currentNum, int maxNum);
    void SetUsers(const FriendUtility::UserList& users); // one row each
    void RefreshRows();

private:
    FriendUIScrollGroupType _scrollGroupType{};
    Ref<TextLabel> _titleText;
    Ref<SceneObject> _itemParent;
    Ref<FriendUI_ScrollItem> _itemOrigin;
    std::vector<Ref<FriendUI_ScrollItem>> _items; // they stay; those left over are hidden
};

// A tab with its page.
class FriendUI_TapData : public CommonBehaviour {
    COMPONENT(FriendUI_TapData, CommonBehaviour)
public:
    void Open(FriendUIType friendUIType); // with its buttons as they are at first
    void Close() { GetObject().SetActive(false); }
    void ScrollToTop();
    void ShiftContent(float distance); // the rows stay where they are seen when one came above them
    void SetEmptyText(const char* key);
    void ShowEmptyText(bool isEmpty);

    FriendUI_ScrollGroupData& GetGroupData(FriendUIScrollGroupType scrollGroupType) const;
    Ref<FriendUI_ButtonData> GetButtonData(FriendUIType friendUIType, FriendUIButtonType buttonType) const;
    void RefreshRows();

    FriendUISortType SortType = FriendUISortType::NameSort;

private:
    Ref<Toggle> _tapToggle;
    Ref<ScrollView> _scrollView;
    Ref<SceneObject> _emptyObject;
    Ref<CommonText> _emptyText;
    std::vector<Ref<FriendUI_ScrollGroupData>> _scrollGroupData;
    std::vector<Ref<FriendUI_ButtonData>> _buttonData;
};
