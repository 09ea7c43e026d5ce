#pragma once

#include "client/base/CommonBehaviour.h"

class SearchField;

// A list that can be searched by name. In its place something says that there is nothing, or that nothing fits.
class SearchPanel : public CommonBehaviour {
    COMPONENT(SearchPanel, CommonBehaviour)
protected:
    enum class ViewModeType { None, Empty, ScrollView, NotFound };

    virtual void UpdateScrollItem(bool resetScrollPosition, bool appearAction) = 0;
    void SetViewMode(ViewModeType view);
    const std::string& FindMsg() const; // without blanks; none while not searching
    void ClearSearch();

private:
    void OnSearch() { UpdateScrollItem(/*resetScrollPosition=*/true, /*appearAction=*/false); }

    Ref<SearchField> _search;
    Ref<SceneObject> _scrollTopObject; // the bar with the search
    Ref<SceneObject> _scrollObject, _emptyItemObject, _notFoundObject;
};
