/*
 * Switches between the parts of a searchable list and passes on the words of its search field.
 */
#include "client/ui/lists/SearchPanel.h"

#include "client/ui/widgets/SearchField.h"

DESCRIBE(SearchPanel, _search, _scrollTopObject, _scrollObject, _emptyItemObject, _notFoundObject, OnSearch)

void SearchPanel::SetViewMode(ViewModeType view) {
    // The search bar stays when nothing is found, so the words can be changed.
    _scrollTopObject->SetActive(view != ViewModeType::Empty);
    _scrollObject->SetActive(view == ViewModeType::ScrollView);
    _emptyItemObject->SetActive(view == ViewModeType::Empty);
    _notFoundObject->SetActive(view == ViewModeType::NotFound);
}

const std::string& SearchPanel::FindMsg() const { return _search->Words(); }
void SearchPanel::ClearSearch() { _search->Clear(); }
