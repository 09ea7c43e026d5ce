#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Binding.h"

class InputField;

// A field for the name that the player looks for, with the way out of the search:
//
//     <Rect name="Search" style="search-field" Hint._language="mall_search" onSearch="SearchPanel.OnSearch"/>
class SearchField : public CommonBehaviour {
    COMPONENT(SearchField, CommonBehaviour)
public:
    BindableEvent<> onSearch; // for other words, for the same ones again, or no longer

    const std::string& Words() const { return _words; } // none while not searching
    void Clear();                                       // without telling

private:
    void OnEndEdit(const std::string& text);
    void OnClickEnd() { OnEndEdit(""); }
    void Show(const std::string& words);

    Ref<InputField> _field;
    Ref<SceneObject> _searchOnObject, _searchOffObject; // while not searching, and while searching
    bool _keepsBlanks = false;
    std::string _words;
};
