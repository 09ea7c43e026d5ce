#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/mall/store/ShoppingMallStoreUtility.h"
#include "protocol/Models.h"

class CommonDropDown;
class InputField;
class ShoppingMallStoreScrollController;
class TextLabel;
class UserProfileUI;

// The mall's list with its search and its order. Who isn't a member sees one of today's black members in its place,
// once he wants to buy.
class ShoppingMallStorePanel : public CommonBehaviour {
    COMPONENT(ShoppingMallStorePanel, CommonBehaviour)
public:
    enum class ViewModeType { Empty, ScrollView, NotFound, VipMember };
    using CategoryTabType = ShoppingMallStoreUtility::CategoryTabType;
    using CostumeTabType = ShoppingMallStoreUtility::CostumeTabType;

    void SetStorePanel(ShoppingMallStoreUtility::ItemList costumeList, CategoryTabType categoryTab,
                       CostumeTabType costumeTab, bool resetScrollPosition, bool appearAction);
    void SetViewMode(ViewModeType view);

private:
    void InitDropdown(); // in the player's language
    void UpdateScrollItem(bool resetScrollPosition, bool appearAction);
    void AddTutorialItem(ShoppingMallStoreUtility::ItemList& list) const;
    void UpdateVipMemberProfile();
    void OnDropdownChangedSort(int sortIndex);
    void OnInputField_Find(const std::string& msg);
    void OnClickFindModeOff() { OnInputField_Find(""); }
    void OnClickBlackMembership();
    void OnClickVipMemberViewClose();

    Ref<CommonDropDown> _sortDropdown;
    Ref<InputField> _findInputField;
    Ref<SceneObject> _findOnObject, _findOffObject; // while not searching, and while searching
    Ref<SceneObject> _scrollTopObject, _emptyItemObject, _notFoundObject, _vipMemberObject;
    Ref<TextLabel> _emptyItemText;
    Ref<ShoppingMallStoreScrollController> _scrollController;
    Ref<UserProfileUI> _vipUserProfile;
    Ref<SceneObject> _vipHostObject; // while there is no member
    Ref<TextLabel> _vipUserGradeText, _vipUserNickText;

    ShoppingMallUtility::SortType _curDefaultSortType = ShoppingMallUtility::SortType::Normal;
    CategoryTabType _categoryTab{};
    CostumeTabType _costumeTab{};
    std::string _findMsg; // without blanks; none while not searching
    ShoppingMallStoreUtility::ItemList _costumeList;
};
