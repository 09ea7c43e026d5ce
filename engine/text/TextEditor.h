#pragma once

#include <string>
#include <string_view>

// A text in the hands of a player: a caret, a selection, and what keys do to them. Places are in UTF-16 units and never
// lie within a character.
class TextEditor {
public:
    const std::u16string& Text() const { return _text; }
    void SetText(std::u16string text); // the caret keeps its place as far as it can

    int Caret() const { return _caret; }
    int SelectionStart() const { return std::min(_caret, _anchor); }
    int SelectionEnd() const { return std::max(_caret, _anchor); }
    std::u16string Selection() const { return _text.substr(SelectionStart(), SelectionEnd() - SelectionStart()); }

    // With `selects`, what lies between the caret and where it was at first becomes selected.
    void MoveTo(int place, bool selects = false);
    void Step(int characters, bool selects = false);
    void SelectAll();

    void Insert(std::u16string_view text); // in the place of what is selected
    void EraseBefore();                    // that, or the character before the caret
    void EraseAfter();

private:
    int Neighbour(int characters) const;
    void Erase(int from, int to);

    std::u16string _text;
    int _caret = 0, _anchor = 0;
};
