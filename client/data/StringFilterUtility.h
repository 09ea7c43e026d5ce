#pragma once

#include "client/data/tables/ChatTables.h"

#include <string>

// Whatever a player types for others to read passes here first:
//
//     std::string name;
//     using Filter = StringFilterUtility::FilterType;
//     if (!StringFilterUtility::IsValidString(Filter::Name, _field->Text(), name,
//                                             {.useErrorMsg = true, .limitLength = 10})) return;
namespace StringFilterUtility {

enum class FilterType : int { None, Name, Chat, BoardMessage, BoardMessageCannotNewLine, Title, ChatMacro };
enum class ResultCode : int { Success, EmptyError, CommonError, EmojiError, SlangError, LengthError, NewLineError };

struct Options {
    bool useErrorMsg = false;        // tells the player why not, except that it is empty
    bool disableReplaceText = false; // a chat line with a banned word is refused instead of getting hearts
    int limitLength = -1;            // in UTF-16 units; below 0 for none
};

// The changed text is the one to be sent.
bool IsValidString(FilterType filter, const std::string& text, std::string& changeText, Options options = {});
bool IsValidString(FilterType filter, const std::string& text, Options options = {});
ResultCode Check(FilterType filter, const std::string& text, std::string& changeText, Options options = {});

std::string WithoutBlanks(std::string text); // names are looked for without them

// The rules themselves.
bool CheckSlang(const std::string& text, SlangType slangCheckType, std::string* slangText = nullptr);
std::string ReplaceSlang(std::string text, SlangType checkType, std::string_view by = "♡"); // each of their letters
// Whether there is anything but letters, digits and marks; false for a blank text.
bool CheckSpecialCharacter(const std::string& text, bool isSkipWhiteSpace);

} // namespace StringFilterUtility
