#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/community/couplestore/CoupleStoreListUtility.h"

class CoupleStoreScrollController;
class Dropdown;
class InputField;

// The couple costumes of a tab, which can be sorted and searched.
class CoupleStorePanel : public CommonBehaviour {
    COMPONENT(CoupleStorePanel, CommonBehaviour)
public:
    void InitDropdown();
    void SetStorePanel(CoupleStoreListUtility::ItemList costumeList, bool resetScrollPosition, bool appearAction);
    void ClearSearch() { _findMsg.clear(); } // another category has been opened

private:
    enum class ViewModeType { Empty, ScrollView, NotFound };
    void UpdateScrollItem(bool resetScrollPosition, bool appearAction);
    void SetViewMode(ViewModeType view);
    void OnDropdownChangedSort(int sortIndex);
    void OnInputField_Find(const std::string& msg);
    void OnClickFindModeOff() { OnInputField_Find(""); }

    Ref<Dropdown> _sortDropdown;
    Ref<InputField> _findInputField;
    Ref<SceneObject> _findOnObject, _findOffObject; // while not searching, and while searching
    Ref<SceneObject> _scrollTopObject;              // the bar with both
    Ref<SceneObject> _emptyItemObject, _notFoundObject;
    Ref<CoupleStoreScrollController> _scrollController;

    CoupleStoreListUtility::SortType _curDefaultSortType = CoupleStoreListUtility::SortType::Normal;
    std::string _findMsg; // without spaces; none while not searching
    CoupleStoreListUtility::ItemList _costumeList;
};
