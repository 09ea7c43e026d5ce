/*
 * Keeps the words of the last finished input in `_words`, and brings the field and the two objects
 * beside it in line with them before it tells its listener.
 */
#include "client/ui/widgets/SearchField.h"

#include "client/data/StringFilterUtility.h"
#include "engine/ui/InputField.h"

DESCRIBE(SearchField, onSearch, _field, _searchOnObject, _searchOffObject, _keepsBlanks, OnEndEdit, OnClickEnd)

void SearchField::Show(const std::string& words) {
    _words = words;
    _field->SetTextWithoutNotify(words);
    _searchOnObject->SetActive(words.empty());
    _searchOffObject->SetActive(!words.empty());
}

void SearchField::Clear() { Show(""); }

void SearchField::OnEndEdit(const std::string& text) {
    if (!IsActiveAndEnabled()) return; // it has ended with its screen
    // Read before Show replaces `_words`: emptying a search is told, while leaving a field empty
    // that was empty before is not.
    const bool wasSearching = !_words.empty();
    Show(_keepsBlanks ? text : StringFilterUtility::WithoutBlanks(text));
    if (wasSearching || !_words.empty()) onSearch();
}
