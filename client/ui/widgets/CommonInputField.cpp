#include "client/ui/widgets/CommonInputField.h"

#include "client/base/CommonUtility.h"
#include "client/data/SlangUtility.h"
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
    if (_useRemoveSpace) RemoveSpace(text);
    if (_useRemoveSlang) RemoveSlang(text);
    if (_useSlangFilter) SlangFilter(text);
    return text;
}

std::string CommonInputField::FindSlangText(const std::string& inputText) const {
    if (_slangType == SlangType::Login) return SlangUtility::SlangWordName(inputText);
    return _slangType == SlangType::Chat ? SlangUtility::SlangWordChat(inputText) : "";
}

void CommonInputField::SlangFilter(std::string& inputText) const { ReplaceSlang(inputText, "♡"); }
void CommonInputField::RemoveSlang(std::string& inputText) const { ReplaceSlang(inputText, ""); }

// Again and again: what is left may be a banned word, too.
void CommonInputField::ReplaceSlang(std::string& inputText, std::string_view by) const {
    while (true) {
        std::string word = FindSlangText(inputText);
        if (word.empty()) return;
        inputText = SlangUtility::Replace(inputText, word, by);
    }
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

void CommonInputField::RemoveSpace(std::string& inputText) { inputText = Text::Replace(inputText, " ", ""); }
void CommonInputField::RemoveEmoji(std::string& inputText) { inputText = CommonUtility::ReplaceEmoji(inputText); }
