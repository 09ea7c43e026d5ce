/*
 * Judges typed text by the kind of field it comes from and gives back the form to send. Check runs
 * the rule of the filter on a copy and then applies the length limit; IsValidString reduces its
 * result to yes or no and shows a message on request. The rules for chats and macros may rewrite
 * the copy, the others only judge it. Their word checks go through CheckSlang, which picks the
 * list by SlangType.
 */
#include "client/data/StringFilterUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/base/CommonUtility.h"
#include "client/data/SlangUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/core/Text.h"

#include <algorithm>

namespace StringFilterUtility {

using enum ResultCode;

// Characters that look like nothing at all, and Korean letters that don't form a syllable.
static bool IsFiller(char32_t c) {
    // Four Hangul fillers, then the zero width no-break space and the zero width space.
    return c == 0x3164 || c == 0xFFA0 || c == 0x1160 || c == 0x115F || c == 0xFEFF || c == 0x200B;
}
// The range stops just before the filler U+3164, which IsFiller covers. A lone ㅋ is inside it, the
// full syllable 가 is not.
static bool IsLoneKoreanLetter(char32_t c) { return c >= 0x3131 && c <= 0x3163; }

static ResultCode IsValidName(const std::string& text) {
    if (Text::IsEmptyOrBlank(text)) return EmptyError;
    const std::u32string characters = Text::ToCodePoints(text);
    // White space counts as special here, so a name with a space in it is a CommonError. Fillers
    // and lone letters need tests of their own, because Unicode classes the Hangul ones as
    // letters.
    if (CheckSpecialCharacter(text, /*isSkipWhiteSpace=*/false) || std::ranges::any_of(characters, IsFiller) ||
        std::ranges::any_of(characters, IsLoneKoreanLetter))
        return CommonError;
    return CheckSlang(text, SlangType::Login) ? SlangError : Success;
}

static ResultCode IsValidChat(std::string& text, bool disableReplaceText) {
    // Done before the blank test, so that the test judges what would really be sent.
    text = CommonUtility::ReplaceEmoji(text);
    if (Text::IsEmptyOrBlank(text)) return EmptyError;
    if (disableReplaceText) return CheckSlang(text, SlangType::Chat) ? SlangError : Success;
    text = ReplaceSlang(text, SlangType::Chat);
    return Success;
}

static ResultCode IsValidBoardMessage(const std::string& text) {
    // A board message may be left blank; Title, which shares this rule, refuses blank text before
    // it gets here.
    if (Text::IsEmptyOrBlank(text)) return Success;
    if (CommonUtility::CheckEmoji(text)) return EmojiError;
    return CheckSlang(text, SlangType::Chat) ? SlangError : Success;
}

static ResultCode IsValidChatMacro(std::string& text) {
    text = CommonUtility::ReplaceEmoji(text);
    if (Text::IsEmptyOrBlank(text)) return EmptyError;
    // A macro with a banned word still counts as Success but comes back empty, so the caller has
    // to use the changed text.
    if (CheckSlang(text, SlangType::Chat)) text.clear();
    return Success;
}

static ResultCode Filter(FilterType filter, std::string& text, bool disableReplaceText) {
    switch (filter) {
    case FilterType::None: return Success;
    case FilterType::Name: return IsValidName(text);
    case FilterType::Chat: return IsValidChat(text, disableReplaceText);
    case FilterType::BoardMessage: return IsValidBoardMessage(text);
    case FilterType::BoardMessageCannotNewLine:
        // Tested first, so even a text of nothing but line breaks is a NewLineError, not the
        // Success of a blank message.
        return text.find('\n') != std::string::npos ? NewLineError : IsValidBoardMessage(text);
    case FilterType::Title: return Text::IsEmptyOrBlank(text) ? EmptyError : IsValidBoardMessage(text);
    case FilterType::ChatMacro: return IsValidChatMacro(text);
    }
    return Success;
}

// Null for None, Chat and ChatMacro, whose refusals IsValidString reports without a message.
static const char* ErrorMessage(FilterType filter, ResultCode result) {
    if (result == NewLineError) return "inputfield_cannot_return";
    switch (filter) {
    case FilterType::Title: return "inputfield_error_title";
    case FilterType::BoardMessage:
    case FilterType::BoardMessageCannotNewLine: return "inputfield_error_board";
    case FilterType::Name: return "inputfield_error_name";
    default: return nullptr;
    }
}

ResultCode Check(FilterType filter, const std::string& text, std::string& changeText, Options options) {
    std::string changed = text; // the caller may give the same text twice
    ResultCode result = Filter(filter, changed, options.disableReplaceText);
    // Measures the text as typed, not the rewritten one. It has to happen before changeText is
    // assigned, since both may be the same string.
    const bool isTooLong = options.limitLength >= 0 && Text::Length(text) > options.limitLength;
    changeText = std::move(changed);
    // An error of the rule outranks the length: with a limit of 10, a name of 12 units that holds
    // a banned word gives SlangError.
    return result == Success && isTooLong ? LengthError : result;
}

bool IsValidString(FilterType filter, const std::string& text, std::string& changeText, Options options) {
    const ResultCode result = Check(filter, text, changeText, options);
    if (result == Success || result == EmptyError || !options.useErrorMsg) return result == Success;
    if (const char* message = ErrorMessage(filter, result))
        SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription(message));
    return false;
}

bool IsValidString(FilterType filter, const std::string& text, Options options) {
    std::string changeText;
    return IsValidString(filter, text, changeText, options);
}

bool CheckSlang(const std::string& text, SlangType slangCheckType, std::string* slangText) {
    std::string found;
    if (slangCheckType == SlangType::Login) found = SlangUtility::SlangWordName(text);
    if (slangCheckType == SlangType::Chat) found = SlangUtility::SlangWordChat(text);
    if (slangText) *slangText = found;
    return !found.empty();
}

// Again and again: what is left may be a banned word, too.
std::string ReplaceSlang(std::string text, SlangType checkType, std::string_view by) {
    // Each round masks the one word that CheckSlang reports. The loop ends only when none is
    // found, so the replacement must not form a banned word itself.
    std::string word;
    while (CheckSlang(text, checkType, &word)) text = SlangUtility::Replace(std::move(text), word, by);
    return text;
}

std::string WithoutBlanks(std::string text) {
    // Removes the plain space only; tabs and other white space stay.
    std::erase(text, ' ');
    return text;
}

bool CheckSpecialCharacter(const std::string& text, bool isSkipWhiteSpace) {
    using enum Text::CharacterClass;
    // Settled first, so a blank text gives false even when white space counts as special.
    if (Text::IsEmptyOrBlank(text)) return false;
    if (CommonUtility::CheckEmoji(text)) return true; // also rare letters, which chats would lose
    return std::ranges::any_of(Text::ToCodePoints(text), [=](char32_t c) {
        const Text::CharacterClass kind = Text::ClassOf(c);
        // The flag decides on white space alone: "a b" is special only without it, "a!" either
        // way.
        return kind == Space ? !isSkipWhiteSpace : kind != Letter && kind != Digit && kind != NonSpacingMark;
    });
}

} // namespace StringFilterUtility
