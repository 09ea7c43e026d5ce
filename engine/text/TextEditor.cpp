#include "engine/text/TextEditor.h"

#include "engine/core/Text.h"

void TextEditor::SetText(std::u16string text) {
    _text = std::move(text);
    MoveTo(_caret);
}

void TextEditor::MoveTo(int place, bool selects) {
    _caret = Text::LastBoundary(_text, place);
    if (!selects) _anchor = _caret;
}

void TextEditor::SelectAll() {
    _anchor = 0;
    _caret = static_cast<int>(_text.size());
}

int TextEditor::Neighbour(int characters) const {
    std::vector<int> boundaries = Text::Boundaries(_text);
    int index = static_cast<int>(std::ranges::find(boundaries, _caret) - boundaries.begin()) + characters;
    return boundaries[std::clamp<int>(index, 0, boundaries.size() - 1)];
}

// Without a step, a selection only ends, at the side to which the caret goes.
void TextEditor::Step(int characters, bool selects) {
    bool ends = _caret != _anchor && !selects;
    MoveTo(!ends ? Neighbour(characters) : characters < 0 ? SelectionStart() : SelectionEnd(), selects);
}

void TextEditor::Erase(int from, int to) {
    _text.erase(from, to - from);
    MoveTo(from);
}

void TextEditor::Insert(std::u16string_view text) {
    int start = SelectionStart();
    _text.replace(start, SelectionEnd() - start, text);
    MoveTo(start + static_cast<int>(text.size()));
}

// Marks on a letter go one by one, as they were typed, but a picture of several characters goes whole.
void TextEditor::EraseBefore() {
    if (_caret != _anchor) return Erase(SelectionStart(), SelectionEnd());
    int start = Neighbour(-1);
    bool isPicture = std::any_of(_text.begin() + start, _text.begin() + _caret, [](char16_t c) {
        return (c >= 0xD800 && c < 0xE000) || c == 0x200D || c == 0xFE0F || c == 0x20E3;
    });
    if (_caret > 0) Erase(isPicture ? start : _caret - 1, _caret);
}

void TextEditor::EraseAfter() {
    if (_caret != _anchor) return Erase(SelectionStart(), SelectionEnd());
    Erase(_caret, Neighbour(1));
}
