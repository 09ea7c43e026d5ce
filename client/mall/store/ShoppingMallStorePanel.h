#pragma once

#include "client/mall/store/ShoppingMallStoreUtility.h"
#include "client/ui/lists/SearchPanel.h"
#include "protocol/Models.h"

class CommonDropDown;
class ShoppingMallStoreScrollController;
class TextLabel;
class UserProfileUI;

// The mall's list with its search and its order. Who isn't a member sees one of today's black members in its place,
// once he wants to buy.
class ShoppingMallStorePanel : public SearchPanel {
    COMPONENT(ShoppingMallStorePanel, SearchPanel)
public:
    using CategoryTabType = ShoppingMallStoreUtility::CategoryTabType;
    using CostumeTabType = ShoppingMallStoreUtility::CostumeTabType;

    void SetStorePanel(ShoppingMallStoreUtility::ItemList costumeList, CategoryTabType categoryTab,
                       CostumeTabType costumeTab, bool isMyGender, bool resetScrollPosition, bool appearAction);
    void ShowVipMember();

protected:
    void UpdateScrollItem(bool resetScrollPosition, bool appearAction) override;

private:
    void InitDropdown(); // in the player's language
    void AddTutorialItem(ShoppingMallStoreUtility::ItemList& list) const;
    void OnDropdownChangedSort(int sortIndex);
    void OnClickBlackMembership();
    void OnClickVipMemberViewClose();

    Ref<CommonDropDown> _sortDropdown;
    Ref<SceneObject> _vipMemberObject;
    Ref<TextLabel> _emptyItemText;
    Ref<ShoppingMallStoreScrollController> _scrollController;
    Ref<UserProfileUI> _vipUserProfile;
    Ref<SceneObject> _vipHostObject; // while there is no member
    Ref<TextLabel> _vipUserGradeText, _vipUserNickText;

    ShoppingMallUtility::CostumeSortType _curDefaultSortType = ShoppingMallUtility::CostumeSortType::Normal;
    CategoryTabType _categoryTab{};
    CostumeTabType _costumeTab{};
    bool _isMyGender = true; // who is being dressed
    ShoppingMallStoreUtility::ItemList _costumeList;
};
