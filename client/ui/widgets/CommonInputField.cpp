/*
 * Cleans a text in place, one optional step after another, with the switches of the template
 * deciding which steps Finish takes. The same steps can be called one by one from outside.
 */
#include "client/ui/widgets/CommonInputField.h"

#include "client/base/CommonUtility.h"
#include "client/data/StringFilterUtility.h"
#include "engine/core/Text.h"

DESCRIBE(CommonInputField, _slangType, _useSlangFilter, _useRemoveSlang, _useRemoveSpecialCharacter, _useRemoveSpace,
         _useEmoji)

void CommonInputField::OnSelect() {
    Base::OnSelect();
    OnSelectInputField();
}

std::string CommonInputField::Finish(std::string text) const {
    if (!_useEmoji) RemoveEmoji(text);
    if (_useRemoveSpecialCharacter) RemoveSpecialCharacter(text);
    // Characters and spaces go before the word checks, so a banned word spread out as "a b c" is
    // joined to "abc" and can be found.
    if (_useRemoveSpace) RemoveSpace(text);
    // With both switches on, removal comes first and the filter gets only what it left.
    if (_useRemoveSlang) RemoveSlang(text);
    if (_useSlangFilter) SlangFilter(text);
    return text;
}

void CommonInputField::SlangFilter(std::string& inputText) const {
    inputText = StringFilterUtility::ReplaceSlang(inputText, _slangType);
}
void CommonInputField::RemoveSlang(std::string& inputText) const {
    inputText = StringFilterUtility::ReplaceSlang(inputText, _slangType, "");
}

void CommonInputField::RemoveSpecialCharacter(std::string& inputText) {
    using enum Text::CharacterClass;
    std::string kept;
    for (char32_t c : Text::ToCodePoints(inputText)) {
        Text::CharacterClass kind = Text::ClassOf(c);
        if (kind != Other && kind != Surrogate) kept += Text::FromCodePoint(c);
    }
    inputText = kept;
}

// Only the plain space goes; tabs and line breaks stay.
void CommonInputField::RemoveSpace(std::string& inputText) { inputText = Text::Replace(inputText, " ", ""); }
void CommonInputField::RemoveEmoji(std::string& inputText) { inputText = CommonUtility::ReplaceEmoji(inputText); }
