/*
 * Holds the rules for a mail's title and message, so that the forms limit, filter, count and check
 * them alike. A form calls Prepare when it opens, filters each change through Title or Message,
 * and asks IsValid before it sends.
 */
#include "client/community/mail/MailTexts.h"

#include "client/community/mail/MailBoxPacket.h"
#include "client/data/StringFilterUtility.h"
#include "engine/core/Format.h"
#include "engine/core/Text.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

using Filter = StringFilterUtility::FilterType;
using StringFilterUtility::IsValidString;

void MailTexts::Prepare(InputField& title, InputField& message, TextLabel& count) {
    title.SetCharacterLimit(Limits::MailTitle);
    message.SetCharacterLimit(Limits::Mail);
    // Clearing without notice doesn't reach the form's handlers, so the count is reset by hand
    // below.
    title.SetTextWithoutNotify("");
    message.SetTextWithoutNotify("");
    ShowCount(count, "");
}

static std::string Filtered(Filter filter, const std::string& typed) {
    std::string changed;
    // A text that the filter refuses comes back as typed, and is left for IsValid to judge.
    return IsValidString(filter, typed, changed) ? changed : typed;
}
std::string MailTexts::Title(const std::string& typed) { return Filtered(Filter::Title, typed); }
std::string MailTexts::Message(const std::string& typed) { return Filtered(Filter::BoardMessage, typed); }

void MailTexts::ShowCount(TextLabel& count, const std::string& message) {
    count.SetText(Format("{0}/{1}", Text::Length(message), Limits::Mail));
}

bool MailTexts::IsValid(const std::string& title, const std::string& message, bool useErrorMsg) {
    const StringFilterUtility::Options options{.useErrorMsg = useErrorMsg};
    // The checks stop at the first that fails, the title's before the message's. An empty message
    // is refused without asking the filter, and so without a message from it.
    return IsValidString(Filter::Title, title, options) && !message.empty() &&
           IsValidString(Filter::BoardMessage, message, options) && Text::Length(title) <= Limits::MailTitle &&
           Text::Length(message) <= Limits::Mail;
}
